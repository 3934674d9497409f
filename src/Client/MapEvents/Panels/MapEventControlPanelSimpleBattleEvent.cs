/*
 * Runs the control panel of a battle event in which sharks are lent or must have a given number of
 * stars. The base panel supplies the event, the join button and the common refresh. Join picks the
 * page for choosing sharks by SubMode, and Refresh uses the same SubMode to show one of the two
 * mode views.
 */
using Vantor;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Battles with sharks that the event lends, or with those of one number of stars.</summary>
public sealed class MapEventControlPanelSimpleBattleEvent : MapEventControlPanelBattleEvent
{
    public ITextWidget conquerCondition { get; set; } = null!;

    public SceneObject teaseMode { get; set; } = null!;

    /// <summary>Bears an <see cref="IBattleEventView"/>.</summary>
    public SceneObject nstarMode { get; set; } = null!;

    /// <summary>
    /// The team helper is asked only while PickTeam is null. If it yields null too, the method ends
    /// and no choosing page opens.
    /// </summary>
    protected override void Join(MapEventInstanceBattleEvent e)
    {
        if (e.PickTeam is null && MapEventActionHelper.GenerateBattleEventPlayerTeam(eventInstanceId) is null)
        {
            return;
        }

        ChooseSharks(
            e.SubMode == MapEventConfigBattleEvent.eSubMode.TEASE ? PageEnum.MAPEVENT_TEASE_CHOOSE_SHARK : PageEnum.MAPEVENT_NSTAR_CHOOSE_SHARK,
            PageAnimationType.SHOW_FROM_RIGHT);
    }

    protected override void Refresh()
    {
        base.Refresh();
        if (IsValid && Battles is { } e)
        {
            teaseMode.Active = e.SubMode == MapEventConfigBattleEvent.eSubMode.TEASE;
            nstarMode.Active = e.SubMode == MapEventConfigBattleEvent.eSubMode.NSTAR;
            // Init runs in TEASE as well, while nstarMode is hidden. First throws if the object
            // bears no IBattleEventView.
            nstarMode.Scripts.OfType<IBattleEventView>().First().Init(e);
            conquerCondition.SetRawText(LumentaLocalization.TryGet("EVENT_BATTLE_AMOUNT", ("AMOUNT", e.MaxPoint)));
            joinBtn.SetRawText(LumentaLocalization.TryGet(e.IsJoined() ? "GENERAL_GO_ON" : "EVENT_JOIN"));
        }
    }
}
