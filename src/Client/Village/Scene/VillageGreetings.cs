/*
 * Runs once when the village's scene starts and decides which greeting pages to ask for. The login
 * reward waits in a routine for the shop's config, while the lucky draw is asked for at once, on
 * the first start of a session. Neither opens its page directly: both hand an action to the
 * gameplay bus through Request, and the action checks again when it runs. VillageMemory holds the
 * flags that outlast this script.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.MondayLuckyDraw;
using static ZOLT.FeatureUnlockConfigItem;

namespace ZOLT;

/// <summary>What the village has to tell who comes in: the daily reward, and on Mondays the draw.</summary>
public sealed class VillageGreetings : Base
{
    private VillageMemory Memory => Engine.Part<VillageMemory>();

    /// <summary>
    /// The player's wall clock written as seconds: server time is moved into the player's time zone
    /// first, so that comparisons of dates follow the player's own midnight.
    /// </summary>
    private static long LocalTime => TimeUtil.ConvertDateTimeToSeconds(
        TimeUtil.ConvertUnixTimestampToLocalDateTime(TimeUtil.ServerTime, DataManager.PlayerTimeZoneString));

    protected override void OnStart()
    {
        if (DataManager.PlayerData is null)
        {
            return;
        }

        StartRoutine(InitLoginReward());
        if (!Memory.SessionStarted)
        {
            // Set before the request, so that coming back to the village in the same session
            // doesn't ask for the draw again.
            Memory.SessionStarted = true;
            Request("MondayLuckyDraw", "Show Monday Lucky Draw UI", ShowMondayLuckyDraw);
        }
    }

    private IEnumerator<Wait?> InitLoginReward()
    {
        yield return Wait.Until(static () => DataManager.SharkShopConfig is not null);
        if (!IsOpen(eFeature.DailyLoginReward))
        {
            Engine.Log.Info("login reward feature is not open");
            Memory.LoginRewardShown = true;
        }
        else if (Memory.LoginRewardShown)
        {
            Engine.Log.Info("login reward ui is shown this session");
        }
        else if (DataManager.DailyLogin is { } login && (login.CanClaimBaseReward(LocalTime) || login.CanClaimVipReward(LocalTime)))
        {
            Request("DailyLogin", "daily login ui", () =>
            {
                // Time may pass between request and turn, so the flag is read again here.
                if (!Memory.LoginRewardShown)
                {
                    PageManager?.PopUpPage(PageEnum.DAILYLOGIN, PageAnimationType.NULL, single: true);
                }
            });
        }
        else
        {
            Engine.Log.Info("has claim all daily login reward today");
        }
    }

    /// <summary>Once a day at most.</summary>
    private void ShowMondayLuckyDraw()
    {
        // The page must be registered and its prefab present, the feature unlocked, the draw in
        // one of two states, and its last popup on another local day.
        if (UIPageRegister.GetInstance()?.GetPageInfo(PageEnum.MONDAYLUCKYDRAW) is { } page && Engine.Assets.Exists(page.prefab) && IsOpen(eFeature.MondayLuckyChest) && DataManager.MondayLuckyDraw is { } draw
            && draw.GetState(LocalTime) is MondayLuckyDrawDataProxy.eState.WARM_UP_NOT_JOIN or MondayLuckyDrawDataProxy.eState.ON_GOING_CAN_CLAIM
            && !TimeUtil.IsSameDate(LocalTime, draw.GetLastPopupTime()))
        {
            PageManager?.PopUpPage(PageEnum.MONDAYLUCKYDRAW, PageAnimationType.NULL, single: true);
            GameActionManager?.TryRunAction(new PopupMondayLuckyDraw());
        }
    }

    private static bool IsOpen(eFeature feature) =>
        DataManager.PlayerData is { } player && FeatureUnlockSpecification.SatisfyBy(DataManager.GameConfigCollection, player, feature);

    private void Request(string profile, string log, Action action) =>
        facade.SendMessageCommand("AddGameplayBusRequest", new GameplayBusRequestOrder { ProfileId = profile, Log = log, Action = action });
}
