/*
 * Lists the arena's pages for the walk, each with the way to bring it up. Reached rows play the
 * game until the page appears, while PopUp and Full rows name the page and, where it needs one, a
 * function for its argument. Enter is the shared way to the globe, and other walks can use it with
 * a place to fly to.
 */
using Dorvane.BaseGame;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class ArenaWalk : PageWalk<ArenaWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        Reached(ARENA, game => Enter(game)),
        Reached(ARENA_BATTLE_CONTROL, game => Enter(game)),
        Reached(ARENA_EXPLORE_CONTROL, game =>
        {
            // The tier is set before the globe is entered, so that the arena is already loaded
            // with it.
            game.Cheat("arena.tier 2", "arena.enteredtier 2");
            Enter(game);
        }),
        Reached(ARENA_LEGACY_TIER_UP, game =>
        {
            Enter(game);
            // The page needs the exploration group as its argument, and that can be awaited only
            // once Enter has led to the globe.
            game.Pages.PopUpPage(ARENA_LEGACY_TIER_UP, arg: game.Await<ExplorationGroup>());
        }) with { Stays = true },
        Full(ARENA_MAIN_PANEL),
        PopUp(ARENA_TIER_LIST_PANEL),
        PopUp(ARENA_TIERUP_PANEL, _ => 1),
        PopUp(ARENA_LEVEL_INFO, _ => new SimpleObject<int, ArenaLevelInfoPanel.eState>(1, ArenaLevelInfoPanel.eState.SHOW_SUMMARY)),
        PopUp(ARENA_TEAM_NOT_FULL, _ => new ErrorHandlingUIViewParam(null, null)),
        PopUp(ARENA_BATTLE_HINT),
        PopUp(ARENA_EDIT_TEAM_HINT),
        PopUp(ARENA_BLOCKER) with { Stays = true },
        Full(BATTLE_CHOOSE_DETAIL),
        PopUp(BATTLE_SKIP_OPPONENT),
    ];

    /// <summary>Goes to the globe, where the camera flies to a place.</summary>
    internal static void Enter(WalkGame game, ArenaWorldFocusData? place = null)
    {
        game.Quiet();
        // Set before the message that starts the change of scene. Without a place this writes
        // null, so one left by an earlier visit is not flown to.
        game.Manager<ArenaManager>(ManagerName.Arena).BufferedFocusData = place;
        game.Send(NotiConst.HUD_ENTER_BATTLE);
        game.AwaitPage(ARENA);
    }
}
