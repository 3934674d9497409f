/*
 * Shows the landmark exploration pages, from an area's control panel to the ending. The first two
 * rows get there through OpenArea, the confirmations only need an argument, and the ending is
 * played through with cheats and an action.
 */
using ZOLT.GameAction.LandMarkExploration;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class LandmarksWalk : PageWalk<LandmarksWalk>
{
    public override IEnumerable<PageRow> Rows =>
    [
        Reached(LMEXPLORE_CONTROL_PANEL, game => OpenArea(game)),
        Reached(LMEXPLORE_CHOOSE_SHARK, game => OpenArea(game).joinBtn.Click()),
        PopUp(LMEXPLORE_START_CONFIRM, _ => new ErrorHandlingUIViewParam(null, null)),
        PopUp(LMEXPLORE_DELETE_SHARK_CONFIRM,
            game => new LMExploreDeleteSharkConfirmParam(null, null, null, WalkGame.Item(ItemTypeConfig.Diamond, game.Amount))),
        PopUp(LMEXPLORE_ENDING, game =>
        {
            // A shark is added first because the exploration sends the last entry of Fishes; the
            // exploration has to be started before it can be ended.
            game.Cheat("shark.add 200047 500");
            game.Do(new StartExplore { areaId = 0, fishes = [DataManager.Fishes!.GetAll()[^1].Id] });
            game.Cheat("landmark.end 1");
            game.Pass(2);
            return 0;
        }),
    ];

    private static LMExploreControlPanel OpenArea(WalkGame game)
    {
        ArenaWalk.Enter(game, new(ArenaWorldFocusData.Type.ArenaLevel, 0));
        return game.Await<LMExploreControlPanel>();
    }
}
