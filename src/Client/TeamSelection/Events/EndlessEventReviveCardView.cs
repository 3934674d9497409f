/*
 * Shows a revive button on the card of a shark whose life is 0, and runs the revival after the
 * player confirms it in a panel. ShowRevivePanel is static because the endless list opens the same
 * panel when such a shark is tapped.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;
using ZOLT.GameAction.MapEvent.BattleEvent;

namespace ZOLT;

/// <summary>The button on a card that brings back a shark which an endless event has knocked out.</summary>
public sealed class EndlessEventReviveCardView : BattleChooseExtra
{
    private MapEventInstanceBattleEvent e = null!;
    private string fishId = "";

    public PressWidget bRevive { get; set; } = null!;

    /// <summary>Promises a revival, as long as one is left.</summary>
    public SceneObject oReviveView { get; set; } = null!;

    public static void ShowRevivePanel(AppFacade facade, MapEventInstanceBattleEvent e, string fishId)
    {
        // Refused before the panel opens, so the player is not asked about a revival that cannot
        // happen.
        if (!CanRevive(e))
        {
            facade.ShowHint("EVENT_EXPEDITION_REVIVE_MAXCOUNT");
            return;
        }

        FeaturePages.PopUp(
            PageEnum.MAPEVENT_ENDLESS_BATTLE_REVIVE, PageAnimationType.SHOW_WITHOUT_ANIM, new EndlessBattleRevivePanelParam(OnConfirmRevive, e, fishId));

        void OnConfirmRevive()
        {
            if (MapEventActionHelper.RunReviveShark(e.InstanceId, fishId))
            {
                // Sent only after the action succeeds; the page then recounts its team and the
                // list refreshes its cards.
                facade.SendMessageCommand(NotiConst.MAP_EVENT_REVIVE_SHARK);
            }
        }
    }

    public override void Show(FishData fish, object? customData)
    {
        (e, fishId) = ((MapEventInstanceBattleEvent)customData!, fish.Id);
        bRevive.SceneObject.Active = e.GetPlayerFishHp(fishId) == 0;
        oReviveView.Active = bRevive.SceneObject.Active && CanRevive(e);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        // The fields are read at the tap, so the button serves the shark that Show set last.
        bRevive.AddButtonClickEvent(() => ShowRevivePanel(facade, e, fishId));
    }

    private static bool CanRevive(MapEventInstanceBattleEvent e) => ReviveSharkActionHelper.CanRevive(DataManager.GameConfigCollection, e);
}
