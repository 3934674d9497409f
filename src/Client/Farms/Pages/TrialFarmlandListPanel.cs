using Dorvane.BaseGame;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>All lands of the trials: who works there, what they bring, and where the player fights next.</summary>
public sealed class TrialFarmlandListPanel : PopupUIPanel
{
    /// <summary>What all farms bring in an hour.</summary>
    public ITextWidget speedText { get; set; } = null!;

    /// <summary>What complete families add.</summary>
    public ITextWidget boostText { get; set; } = null!;

    public UIList list { get; set; } = null!;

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
        TrialFarmProxy lands = DataManager.TrialFarm!;
        long speed = lands.Lands.Where(land => lands.IslandProducing(land.id)).Sum(land => lands.GetProduceSpeed(land.id, land.level));
        speed += DataManager.FamilyFarm!.Areas.Where(area => DataManager.FamilyFarm.IsAreaProducing(area.id))
            .Sum(area => DataManager.FamilyFarm.GetProduceSpeed(area.id));
        speedText.SetRawText($"{Amounts.Write(speed)}[food] {LumentaLocalization.TryGet("FARM_PER_HOUR")}");
        boostText.SetRawText($"+{DataManager.FamilyFarm.ComputeBoostRate()}%");
        list.Fill(DataManager.GameConfigCollection.GetTrialConfig().GetAll().Select(static section => section.section_id)
            .Except(TrialManager!.TrialBattleConfiguration.Sections.Where(static section => section.Disable).Select(static section => section.Id)));
    }
}
