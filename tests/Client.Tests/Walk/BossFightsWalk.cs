/*
 * Lists the pages of a boss fight event. Most rows need the running event, which Bosses waits for
 * and returns, and hand the page the event itself or some of its ids. The last row plays a whole
 * fight and then lets the game lie for two days, so that the tournament's end is among the news at
 * the next start.
 */
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class BossFightsWalk : PageWalk<BossFightsWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        Reached(BOSSFIGHT_CONTROL_PANEL, game => MapEventsWalk.Visit(game, Bosses(game))),
        Full(BOSSFIGHT_CHOOSE_SHARK, game => Bosses(game).InstanceId),
        PopUp(BOSSFIGHT_INFO, Bosses),
        PopUp(BOSSFIGHT_RULE, Bosses),
        PopUp(BOSSFIGHT_PROGRESSION_REWARDS, game => new BossFightProgressionRewardsParam(Bosses(game), game.Rewards)),
        PopUp(TOURNAMENT_RANK, game => new TournamentRankUIParam(Bosses(game).TournamentId!, Bosses(game).StoryId)),
        Reached(TOURNAMENT_ENDING, game =>
        {
            BattleManager battles = game.Manager<BattleManager>(ManagerName.Battle);
            // The row is after the ending and not the fight, so the match runs without its
            // visuals.
            battles.VirtualMatch.MuteVisual = true;
            game.Manager<ArenaManager>(ManagerName.Arena).StartBossFightEvent(Bosses(game), [.. DataManager.Fishes!.GetAll().Take(3)]);
            battles.SetTimeScale(5);
            game.Until(() => !battles.InBattle, seconds: 300);
            game.Pass(3);
            // Two days are 172800 seconds. The restart has to come after them, because the ending
            // is looked for among the news of a new start.
            game.Run.Sleep(2 * TimeSpan.SecondsPerDay);
            game.Restart();
            game.AwaitAmongNews(TOURNAMENT_ENDING);
        }),
    ];

    internal static MapEventInstanceBossFightEvent Bosses(WalkGame game)
    {
        // The event may arrive some time after the game has begun, and First would fail on an
        // empty list.
        game.Until(static () => DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBossFightEvent>().Any());
        return DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBossFightEvent>().First();
    }
}
