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

    /// <remarks>The globe turns to a land: the list makes room.</remarks>
    public override void OnMessage(IMessage message) => CloseSelf(PageAnimationType.HIDE_FROM_LEFT);

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.TRIAL_FOCUS_CAMERA);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();

        // Sharks whose land is still closed bring nothing: the total is the sum of the cards.
        FamilyFarmProxy farm = DataManager.FamilyFarm!;
        speedText.SetRawText(FarmLand.PerHour(farm.Areas.Where(area => farm.IsAreaProducing(area.id)).Sum(area => farm.GetProduceSpeed(area.id))));
        boostText.SetRawText($"+{farm.ComputeBoostRate()}%");
        scroller.Shown += static (cell, _) => cell.SceneObject.Name = $"TrailFarmlandItem_{cell.Index}";
        scroller.Show(
            TrialManager.TrialBattleConfiguration.Sections.FindAll(static section => !section.Disable),
            _ => cellSize,
            land => scroller.Take<Cell>(cellViewPrefab, cell => cell.SceneObject.GetScript<TrailFarmlandItemView>()!.Init(land.Id)));
    }
}
