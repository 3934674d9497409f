using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>All lands of the trials: the family of each, what they bring, and where the player fights next.</summary>
public sealed class TrialFarmlandListPanel : PopupUIPanel
{
    /// <summary>What all families bring in an hour.</summary>
    public ITextWidget speedText { get; set; } = null!;

    /// <summary>What complete families add.</summary>
    public ITextWidget boostText { get; set; } = null!;

    public CellList scroller { get; set; } = null!;

    /// <summary>Carries a <see cref="TrailFarmlandItemView"/>.</summary>
    public Template cellViewPrefab { get; set; } = null!;

    public float cellSize { get; set; } = 550;

    /// <summary>Shown while the treasure of a family without a land waits.</summary>
    public SceneObject Landless { get; set; } = null!;

    public SharkFamilyIconView LandlessIcon { get; set; } = null!;

    public ITextWidget LandlessName { get; set; } = null!;

    public PressWidget LandlessTreasure { get; set; } = null!;

    /// <remarks>The globe turns to a land: the list makes room.</remarks>
    public override void OnMessage(IMessage message) => CloseSelf(PageAnimationType.HIDE_FROM_LEFT);

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.TRIAL_FOCUS_CAMERA);
        base.OnCreated();
        LandlessTreasure.AddButtonClickEvent(() =>
        {
            if (FamilyTreasure.FindLandlessFamily() is { } family && FamilyTreasure.Collect(this, family))
            {
                ShowLandless();
            }
        });
    }

    protected override void OnStart()
    {
        base.OnStart();

        // Sharks whose land is still closed bring nothing: the total is the sum of the cards.
        FamilyFarmProxy farm = DataManager.FamilyFarm!;
        speedText.SetRawText(FarmLand.PerHour(farm.Areas.Where(area => farm.IsAreaProducing(area.id)).Sum(area => farm.GetProduceSpeed(area.id))));
        boostText.SetRawText($"+{farm.ComputeBoostRate()}%");
        ShowLandless();
        scroller.Shown += static (cell, _) => cell.SceneObject.Name = $"TrailFarmlandItem_{cell.Index}";
        scroller.Show(
            TrialManager.TrialBattleConfiguration.Sections.FindAll(static section => !section.Disable),
            _ => cellSize,
            land => scroller.Take<Cell>(cellViewPrefab, cell => cell.SceneObject.GetScript<TrailFarmlandItemView>()!.Init(land.Id)));
    }

    private void ShowLandless()
    {
        int? family = FamilyTreasure.FindLandlessFamily();
        Landless.Active = family is not null;
        if (family is { } waiting)
        {
            LandlessIcon.Init(waiting);
            LandlessIcon.IsGilded = true;
            LandlessName.SetLocalization(LocalizeKeyEncoder.FamilyName(waiting));
        }
    }
}
