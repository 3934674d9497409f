/*
 * Offers the lent sharks of PickTeam as one sorted group with no places filled beforehand; a
 * missing PickTeam gives an empty list. On confirming, the opponents are generated for the chosen
 * team, and without them no battle starts.
 */
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Three of the sharks that an event lends fight a battle.</summary>
public sealed class BattleChooseNStarEvent : BattleChooseEventPage<MapEventInstanceBattleEvent>
{
    public NStarPreviewView previewView { get; set; } = null!;

    protected override PageEnum Rules => PageEnum.MAPEVENT_NSTAR_RULE;

    protected override void Begin()
    {
        chooseBasePanel.Init([[.. (e.PickTeam ?? []).Order(new BattleEventComparer())]], [], ArenaProxy.GroutMemberCount);
        previewView.Init(e);
    }

    protected override void OnConfirm()
    {
        List<FishData> team = ChosenSharks;
        if (MapEventActionHelper.GenerateBattleEventOpponentTeam(e.InstanceId, team) is { } opponentTeam)
        {
            Arena.StartBattleEvent(e, team, opponentTeam, null, null, null);
        }
    }
}
