/*
 * Covers the general dialogs: quitting, confirmations, errors, hints, loading and waiting covers,
 * and two tutorial pages. Rows made with PopUp supply at most the page's argument, while rows made
 * with Reached run code that opens the page. Names, amounts and the screen spot come from the game
 * handed to each row, so one row yields different contents for an ordinary and an extreme game.
 */
using Dorvane.BaseGame;
using static ZOLT.Client.Tests.Walk.PageRow;
using static ZOLT.PageEnum;

namespace ZOLT.Client.Tests.Walk;

public sealed class DialogsWalk : PageWalk<DialogsWalk>
{
    /// <summary>
    /// The skip-time row hands over functions and not fixed values, so the number and the price are
    /// worked out when they are called: 300 and 3 diamonds in an ordinary game, 500,000 and 9,999
    /// diamonds in an extreme one.
    /// </summary>
    public override IEnumerable<PageRow> Rows =>
    [
        Reached(APP_QUIT, game => QuitDialog.Open(game.Pages)),
        PopUp(APP_SELECT_ABGROUP, game => SelectABGroupPanel.Ask(game.Run.Facade.RequireManager<RemoteManager>(ManagerName.Remote).ConfigLoader)),
        PopUp(BASIC_CONFIRM, game => new ErrorHandlingUIViewParam("Leave the clan?", $"{game.Name} leaves {game.ClanName} and loses all that was asked for.")),
        PopUp(BASIC_ERROR_HANDLING, _ => new ErrorHandlingUIViewParam("No room", "The storage is full.")),
        PopUp(BASIC_DISCONNECTED, _ => new DisconnectedParam(131074, null)),
        PopUp(BASIC_HINT, _ => new SimpleObject<string?>(LumentaLocalization.TryGet("BREEDING_ROOM_NOT_BUILT"))),
        PopUp(BASIC_INFO, game => new BasicInfoPanelParam(LumentaLocalization.TryGet("BATTLE_CHEST_INFO"), game.Spot)),
        PopUp(BASIC_NOTIFICATION, game => new DonateFoodNotification(game.Name)),
        PopUp(BASIC_SKIP_TIME, game => new SkipTimePanelParam(
            LumentaLocalization.TryGet("SHARK_BUSY_TITLE"),
            $"{game.Name} is breeding.",
            new(default, true, "", () => game.IsExtreme ? 500_000 : 300, 600_000, () => WalkGame.Item(ItemTypeConfig.Diamond, game.IsExtreme ? 9999 : 3)),
            () => true)),
        PopUp(BASIC_WIFI_WARNING, game => new SimpleObject<double, bool>(game.Amount * 100.0, false)),
        PopUp(BASIC_WIFI_EXIT) with { Stays = true },
        Reached(BASIC_DOWNLOAD_BLOCKER, game =>
        {
            // The download manager gets its address and version before the blocker is popped up.
            // The address is the local machine, so the row names no outside host.
            game.Run.Engine.Part<OTA.BackgroundDownloadManager>().SetupBackgroundDownloadingURL("http://127.0.0.1/bundles", "1.0");
            game.Pages.PopUpPage(BASIC_DOWNLOAD_BLOCKER);
        }) with { Stays = true },
        PopUp(BASIC_LOADING) with { Stays = true },
        PopUp(BASIC_NETWORK_SLOW) with { Stays = true },
        PopUp(BASIC_NETWORK_WAITING) with { Stays = true },
        PopUp(BASIC_SCENESWITCH_BLOCKER) with { Stays = true },
        PopUp(BASIC_WAITING) with { Stays = true },
        Reached(TUTORIAL, game => TutorialPanelParam.Open(game.Pages, new() { page = TutorialPageEnum.NONTUTORIAL_UI_RATING })),
        PopUp(TUTORIAL_VILLAGE_BLOCKER) with { Stays = true },
    ];
}
