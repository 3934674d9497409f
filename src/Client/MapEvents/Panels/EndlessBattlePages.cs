using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <param name="OnClose">Shows what the journey has paid.</param>
public sealed record EndlessEventCongratulationParam(Action OnClose);

/// <summary>The player has won the whole journey.</summary>
public sealed class EndlessEventCongratulation : PopupUIPanel
{
    private EndlessEventCongratulationParam? param;

    public override void SetArg(object? argObj) => param = argObj as EndlessEventCongratulationParam;

    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (IsValid)
        {
            base.CloseSelf(animType);
            param?.OnClose();
        }
    }
}

/// <summary>Which shark is to be revived, for which event, and what does it.</summary>
public sealed record EndlessBattleRevivePanelParam(Action OnConfirmRevive, MapEventInstanceBattleEvent e, string fishId);

/// <summary>Brings a shark back that was beaten on the journey, a few times and for a price.</summary>
public sealed class EndlessBattleRevivePanel : PopupUIPanel
{
    private EndlessBattleRevivePanelParam data = null!;

    public CostButtonController bCost { get; set; } = null!;

    public SharkCardController card { get; set; } = null!;

    public ITextWidget tReviveCount { get; set; } = null!;

    public override void SetArg(object? argObj)
    {
        data = Need<EndlessBattleRevivePanelParam>(argObj);
        card.Init(DataManager.Fishes!.Get(data.fishId)!);
        int all = DataManager.ConfigEndlessBattle.GetReviveTimes();
        tReviveCount.SetRawText(LumentaLocalization.TryGet("EVENT_REVIVES_LEFT", ("NUMBER", all - data.e.Data.reviveCount), ("ALL", all)));
        bCost.SetData(DataManager.ItemGenerator.SpawnItem(DataManager.ConfigEndlessBattle.GetReviveCost()[0]));
        bCost.OnButtonClick = () =>
        {
            if (IsValid)
            {
                data.OnConfirmRevive();
            }

            CloseSelf();
        };
    }
}
