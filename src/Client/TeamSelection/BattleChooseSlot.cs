using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>One place of a team: a shark's card, or a hollow that waits for one.</summary>
public sealed class BattleChooseSlot : Base
{
    private BattleChooseStatus status = null!;

    public SharkCardController sharkCard { get; set; } = null!;

    public BattleChooseSlotEmptyView emptyView { get; set; } = null!;

    /// <summary>Takes the shark out of the team; shows while the slot is chosen.</summary>
    public PressWidget removeButton { get; set; } = null!;

    /// <summary>Sharks that an event has lent keep their place; a tap tells about them.</summary>
    public bool HoldsLentSharks { get; set; }

    [NotAuthored]
    public int index { get; private set; }

    [NotAuthored]
    public FishData? fishData { get; private set; }

    private bool IsHeld => HoldsLentSharks && BattleChooseStatus.IsEventFish(fishData);

    private BattleChooseItem CardState => sharkCard.SceneObject.GetScript<BattleChooseItem>()!;

    public void Init(int place, BattleChooseStatus chooseStatus)
    {
        (index, status) = (place, chooseStatus);
        sharkCard.SetCallback(_ => OnSharkSelected(), null);
        emptyView.AddButtonClickEvent(OnSharkSelected);
        removeButton.AddButtonClickEvent(Remove);
    }

    public void SetData(FishData? fish, bool showLevel)
    {
        bool isOther = fish is not null && fish.Id != fishData?.Id;
        fishData = fish;
        sharkCard.SceneObject.Active = fish is not null;
        emptyView.SceneObject.Active = fish is null;
        if (fish is not null)
        {
            sharkCard.Init(fish);
        }

        if (isOther)
        {
            sharkCard.SceneObject.GetScript<SharkCardFace>()!.Arrive();
        }

        Refresh(showLevel);
    }

    /// <summary>Shows whether the slot is chosen, or could be the other half of an exchange.</summary>
    public void Refresh(bool showLevel)
    {
        bool isChosen = status.CurrentChooseIndex == index;
        if (fishData is { } fish)
        {
            CardState.SetData(new(fish, isChosen, IsShake(), showLevel, customData: status.CustomData));
            CardState.SceneObject.GetScript<SharkCardFace>()!.Tag = IsHeld ? LumentaLocalization.TryGet("TEAM_GUEST") : "";
        }
        else
        {
            emptyView.ChangeState(IsChangeTarget(), IsShake());
        }

        removeButton.SceneObject.Active = isChosen && CanMove();
    }

    /// <summary>Whether the shark may be pulled to another place.</summary>
    public bool CanMove() => fishData is not null && !IsHeld;

    /// <summary>Whether a tap on the slot would change the team now.</summary>
    public bool IsChangeTarget() =>
        !IsHeld && status.IsModify && (status.CurrentChooseIndex == index || fishData is not null || status.ReplaceData is not null);

    private void OnSharkSelected()
    {
        if (IsHeld)
        {
            SharkInfo.Open(PageManager!, fishData!);
        }
        else if (!status.IsModify || fishData is null || IsChangeTarget())
        {
            AudioManager?.Play("ZOLTUIPediaSwitchOs");
            status.OnClickSlot(index);
        }
    }

    private bool IsShake() => IsChangeTarget() && status.CurrentChooseIndex != index;

    private void Remove()
    {
        FishData fish = fishData!;
        status.EndModify();
        status.RemoveFish(fish);
    }
}
