/*
 * Queues the daily login reward and the lucky draw on the gameplay bus once the village's camera
 * intro has ended. Execute opens no page itself; it checks which features are unlocked and hands
 * over actions that run later. Because things may change while they wait, each action checks its
 * own conditions again before it opens a page.
 */
using ZOLT.Client;
using ZOLT.GameAction.MondayLuckyDraw;
using ZOLT.UI.DailyLogin;
using static ZOLT.FeatureUnlockConfigItem;
using static ZOLT.MondayLuckyDrawDataProxy;

namespace ZOLT;

/// <summary>When the player has come to the village, the gifts of the day wait for a free moment.</summary>
[MessageCommand(NotiConst.VILLAGE_CAMERA_INTRO_END)]
public sealed class NewsOfTheDayCommand : ControllerCommand
{
    private const int SecondsPerDay = 86400;

    private static PageManager? Pages => Facade.GetManager<PageManager>(ManagerName.PageManager);

    public override void Execute(IMessage message)
    {
        if (IsOpen(eFeature.DailyLoginReward) && LoginRewardPanel.CanClaim)
        {
            Ask(GamePlayBusId.DailyLogin, "daily login ui", static () =>
            {
                // The reward may have been claimed while the request waited.
                if (LoginRewardPanel.CanClaim)
                {
                    Pages?.PopUpPage(PageEnum.DAILYLOGIN, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
                }
            });
        }

        if (IsOpen(eFeature.MondayLuckyChest))
        {
            AskForLuckyDraw();
        }
    }

    /// <summary>
    /// Kept apart from Execute because OpenLuckyDraw calls it again to queue itself anew.
    /// </summary>
    private static void AskForLuckyDraw() => Ask(GamePlayBusId.MondayLuckyDraw, "Show Monday Lucky Draw UI", OpenLuckyDraw);

    private static void OpenLuckyDraw()
    {
        if (Pages?.IsAnyPageShowed() == true)
        {
            // Another gift came in the same moment: one after the other.
            AskForLuckyDraw();
            return;
        }

        // Whole division turns seconds into day numbers: 86399 gives day 0 and 86400 day 1. Both
        // times have to be on the player's local clock for the days to change at his midnight.
        bool wasShownToday = DataManager.MondayLuckyDraw!.GetLastPopupTime() / SecondsPerDay == PlayerDay.LocalTime / SecondsPerDay;
        // The pattern covers both states, so neither escapes the check for today. A missing
        // manager yields null, which matches neither state, and nothing opens.
        if (!wasShownToday
            && Facade.GetManager<MondayLuckyDrawManager>(ManagerName.MondayLuckyDraw)?.GetState() is eState.WARM_UP_NOT_JOIN or eState.ON_GOING_CAN_CLAIM)
        {
            Pages?.PopUpPage(PageEnum.MONDAYLUCKYDRAW, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
            Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions.TryRunAction(new PopupMondayLuckyDraw());
        }
    }

    /// <summary>
    /// Before the player's data has loaded, every feature counts as closed.
    /// </summary>
    private static bool IsOpen(eFeature feature) =>
        DataManager.PlayerData is { } player && FeatureUnlockSpecification.SatisfyBy(DataManager.GameConfigCollection, player, feature);

    private static void Ask(string profile, string log, Action action) => Facade.SendMessageCommand(
        NotiConst.ADD_GAMEPLAYBUS_REQUEST, new GameplayBusRequestOrder { ProfileId = profile, Log = log, Action = action });
}
