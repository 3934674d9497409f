/*
 * Lists the pages around a battle: the pause, the two results and the gacha that follows a result.
 * Duel and Raid only start a battle; Finish takes one of them, waits until the battle runs, speeds
 * it up and stays until a result page is open. The gacha row goes on from there through the button
 * of the result.
 */
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class BattlesWalk : PageWalk<BattlesWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        Reached(BATTLE_RESUME, game =>
        {
            Duel(game);
            game.Await<BattleSceneResumePanelController>();
            // While there is no service the comparison with null is false, so this waits for the
            // battle to exist and then to be past frame 30.
            game.Until(() => Battles(game).Service?.Frame > 30);
            Battles(game).PauseAndPlay();
        }),
        Reached(BATTLE_RESULT, game => Finish(game, Duel)),
        Reached(BATTLE_RESULT_RAID, game => Finish(game, Raid)),
        Reached(ARENA_GACHA, game =>
        {
            Finish(game, Duel);
            BattleResultUIView result = game.Await<BattleResultUIView>();
            // The button isn't there as soon as the page is; a click before it is active would be
            // no click a player could make.
            game.Until(() => result.okButton.SceneObject.IsActive);
            result.okButton.Click();
        }),
    ];

    private static BattleManager Battles(WalkGame game) => game.Manager<BattleManager>(ManagerName.Battle);

    private static void Duel(WalkGame game)
    {
        ArenaManager arena = game.Manager<ArenaManager>(ManagerName.Arena);
        arena.MatchNormal(action => arena.StartBattle(action!));
    }

    private static void Raid(WalkGame game) => game.Manager<ArenaManager>(ManagerName.Arena).StartBossFightEvent(
        BossFightsWalk.Bosses(game), [.. DataManager.Fishes!.GetAll().Take(3)]);

    private static void Finish(WalkGame game, Action<WalkGame> begin)
    {
        begin(game);
        // The time scale is set only once the battle runs, since before that there is nothing to
        // speed up.
        game.Until(() => Battles(game).InBattle);
        Battles(game).SetTimeScale(5);
        // Either result ends the wait, so the same steps serve duels and raids.
        game.Until(() => game.OpenPages.Any(static page => page is BATTLE_RESULT or BATTLE_RESULT_RAID), seconds: 300);
    }
}
