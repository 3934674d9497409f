/*
 * Lets the player pick a team whose wounds carry over, and starts the battle against the opponent
 * at the current win point. Begin counts the sharks that can still fight, shows the opponent and
 * fills the panel. Later team changes and revivals pass through UpdateChooseData, which compares
 * the team with teamCount. Confirming leads to GotoBattle, at once or after a warning, and Living
 * filters both sides there.
 */
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Sharks fight on with the life that their last battles of the event have left them.</summary>
public sealed class BattleChooseEndlessEvent : BattleChooseEventPage<MapEventInstanceBattleEvent>
{
    private int teamCount = ArenaProxy.GroutMemberCount;

    public EndlessEventOpponentTeamView opponentTeam { get; set; } = null!;

    protected override PageEnum Rules => PageEnum.MAPEVENT_ENDLESS_BATTLE_RULE;

    private ArenaPlayer Opponent => e.Data.opponentList![e.WinPoint];

    /// <summary>Those who can still fight, and the life that each begins with.</summary>
    public static (List<FishData> Team, List<int> Lives) Living(IEnumerable<FishData?> team, Func<string, int> lifeOf)
    {
        // A life of 0 drops a shark, and a life below FullHp is raised to it. Both lists keep the
        // same order, so entry i of one belongs to entry i of the other.
        List<FishData> living = [.. team.OfType<FishData>().Where(fish => lifeOf(fish.Id) != 0)];
        return (living, living.ConvertAll(fish => Math.Max(MapEventInstanceBattleEvent.FullHp, lifeOf(fish.Id))));
    }

    public override void OnMessage(IMessage message)
    {
        // A revival can raise the number needed, say from 2 to 3, so it is counted before the
        // unchanged team is judged again.
        CountTeam();
        UpdateChooseData(Team);
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.MAP_EVENT_REVIVE_SHARK);
        base.OnCreated();
    }

    protected override void Begin()
    {
        // Comes before Init, because the panel is already tied to UpdateChooseData, which relies
        // on this count.
        CountTeam();
        opponentTeam.Init(Opponent.sharkData!.battleFishes, e.GetOpponentFishHp);
        List<FishData?> last = [.. (e.Data.lastPlayerTeam ?? []).Select(DataManager.Fishes!.Get)];
        chooseBasePanel.Init([SortedAdults()], [.. Living(last, e.GetPlayerFishHp).Team], ArenaProxy.GroutMemberCount, e);
    }

    /// <summary>
    /// With no living shark teamCount is still 1, so a count of 0 differs from it and the button
    /// stays disabled.
    /// </summary>
    protected override void UpdateChooseData(IReadOnlyList<FishData?> players) =>
        finishChoose.Disabled = Living(players, e.GetPlayerFishHp).Team.Count != teamCount;

    /// <summary>Wounds last until the journey ends, so the player is asked before its first fight.</summary>
    protected override void OnConfirm()
    {
        if (e.IsJoined())
        {
            GotoBattle();
            return;
        }

        PageManager?.PopUpPage(PageEnum.BASIC_ERROR_HANDLING, PageAnimationType.SHOW_WITHOUT_ANIM, single: true, arg: new ErrorHandlingUIViewParam(
            LumentaLocalization.TryGet("EVENT_EXPEDITION_WARNING_2_TITLE"),
            LumentaLocalization.TryGet("EVENT_EXPEDITION_WARNING_2_DES"),
            choose =>
            {
                if (choose == ErrorHandlingUIView.Choose.YES)
                {
                    GotoBattle();
                }
            }));
    }

    /// <summary>A team has three sharks, or as many as can still fight.</summary>
    private void CountTeam() => teamCount = Math.Clamp(Living(SortedAdults(), e.GetPlayerFishHp).Team.Count, 1, ArenaProxy.GroutMemberCount);

    private void GotoBattle()
    {
        (List<FishData> team, List<int> lives) = Living(Team, e.GetPlayerFishHp);
        (List<FishData> against, List<int> livesAgainst) = Living(Opponent.sharkData!.battleFishes, e.GetOpponentFishHp);
        // Checked again here, since time may have passed while the question was open.
        if (MapEventActionHelper.CheckEventExist(e.InstanceId))
        {
            MapEventActionHelper.RunSetLastPlayerTeam(e.InstanceId, team.ConvertAll(static fish => fish.Id));
            Arena.StartBattleEvent(e, team, against, Opponent, lives, livesAgainst);
        }
    }
}
