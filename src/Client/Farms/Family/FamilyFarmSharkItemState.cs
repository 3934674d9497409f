using Vantor;
using static ZOLT.FamilyFarmSharkItem;

namespace ZOLT;

/// <summary>One way in which a row of the family farm can stand. It reads the player's records anew each time.</summary>
public abstract class FamilyFarmSharkItemState : Base
{
    /// <summary>What the row shows in this state.</summary>
    public List<eUIElement> UIElements { get; } = [];

    public abstract eState STATE_ENUM { get; }

    protected FamilyFarmSharkItem Visual { get; private set; } = null!;

    protected FamilyFarmSharkItemUIElementController UI => Visual.UIController;

    public void Init(FamilyFarmSharkItem row)
    {
        Visual = row;
        OnInit();
    }

    public abstract bool IsStateActive();

    /// <summary>Comes once a second while the row is in this state.</summary>
    public virtual void OnUpdateVisual()
    {
    }

    protected abstract void OnInit();

    protected FishData? GetSharkWithBreed() => Visual.SharkData;

    protected bool IsFoodEnoughToFeedLevelUp() =>
        GetSharkWithBreed() is { IsMaxLevel: false } shark && ProduceManager.HasFoodForNextLevel(shark);

    protected bool IsBreedRecipeUnloecked() => BreedingHelper.IsUnlocked(Visual.Breed.BreedId);

    /// <summary>The room in which the species is on its way, or null.</summary>
    protected string? GetBreedingBuildingId() => GoBreedingHelper.GetBreedingRoomID(Visual.Breed.BreedId);

    /// <summary>Seconds until the player's first shark of the species is there; null unless one is on its way.</summary>
    protected int? GetBreedingLeftTime() => GetSharkWithBreed() is null && GetBreedingBuildingId() is { } room ? BreedingHelper.GetLeftTime(room) : null;

    protected void Bind(eUIElement button, Action press) => UI.GetGO(button).GetScript<PressWidget>().AddButtonClickEvent(press);

    protected void GoToBreedingRoom()
    {
        GoBreedingHelper.GoToBreedingRoom(Visual.Breed.BreedId);
        PageManager?.RemovePopupPage(PageEnum.FAMILYFARM_LIST);
    }
}

public sealed class FamilyFarmSharkItemState_RECIPE_LOCK : FamilyFarmSharkItemState
{
    public override eState STATE_ENUM => eState.RECIPE_LOCK;

    public override bool IsStateActive() => !IsBreedRecipeUnloecked();

    protected override void OnInit() => UI.GetText(eUIElement.LOCK_RECIPE_HINT).SetRawText(
        BreedUnlockFilter.SelectPedia(Visual.Breed.BreedId).FirstOrDefault() ?? LumentaLocalization.TryGet("FARM_SPECIES_LOCKED"));
}

public sealed class FamilyFarmSharkItemState_RECIPE_AVAILABLE : FamilyFarmSharkItemState
{
    public override eState STATE_ENUM => eState.RECIPE_AVAILABLE;

    public override bool IsStateActive() => GetSharkWithBreed() is null && GetBreedingBuildingId() is null && IsBreedRecipeUnloecked();

    /// <remarks>Who cannot breed now is told why, and keeps the page.</remarks>
    protected override void OnInit() => Bind(eUIElement.LAUNCH_BREEDING_BUTTON, () =>
    {
        GoBreedingHelper.OpenUI(Visual.Breed.BreedId, "idle");
        if (GoBreedingHelper.CanOpenUI(Visual.Breed.BreedId))
        {
            PageManager?.RemovePopupPage(PageEnum.FAMILYFARM_LIST);
        }
    });
}

public sealed class FamilyFarmSharkItemState_BREEDING_IN_PROGRESS : FamilyFarmSharkItemState
{
    public override eState STATE_ENUM => eState.BREEDING_IN_PROGRESS;

    public override bool IsStateActive() => GetBreedingLeftTime() > 0;

    public override void OnUpdateVisual() => UI.GetGO(eUIElement.BREEDING_LEFT_TIME_PROGRESS_BAR).GetScript<CooldownTimeBar>()!
        .UpdateCooldownView(GetBreedingLeftTime() ?? 0, BreedingHelper.GetNeedTime(GetBreedingBuildingId()!));

    protected override void OnInit() => Bind(eUIElement.CHECK_BREEDING_BUTTON, GoToBreedingRoom);
}

public sealed class FamilyFarmSharkItemState_BREEDING_PICK_UP : FamilyFarmSharkItemState
{
    public string READY_LOC { get; set; } = "GENERAL_READY";

    public override eState STATE_ENUM => eState.BREEDING_PICK_UP;

    public override bool IsStateActive() => GetBreedingLeftTime() < 1;

    public override void OnUpdateVisual()
    {
        CooldownTimeBar bar = UI.GetGO(eUIElement.BREEDING_LEFT_TIME_PROGRESS_BAR).GetScript<CooldownTimeBar>()!;
        bar.UpdateCooldownView(1, 1);
        bar.timeText.SetRawText(LumentaLocalization.TryGet(READY_LOC));
    }

    protected override void OnInit() => Bind(eUIElement.CLAIM_BREEDING_BUTTON, GoToBreedingRoom);
}
