using Dorvane.BaseGame.Core.Utils;
using Dorvane.ClientSDK;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.MondayLuckyDraw;
using ZOLT.UI.DailyLogin;
using static ZOLT.FeatureUnlockConfigItem;
using static ZOLT.MondayLuckyDrawDataProxy;

namespace ZOLT;

/// <summary>The gifts of the day. They are asked for when the village is loaded, and wait for a free moment.</summary>
internal static class NewsOfTheDay
{
    private static AppFacade Facade => AppFacade.Instance;

    private static PageManager? Pages => Facade.GetManager<PageManager>(ManagerName.PageManager);

    /// <summary>Offers the daily gifts at each load until they have been shown, and again at midnight. Their page needs the shop's offers.</summary>
    public static IEnumerator<Wait?> InitLoginReward(Base village)
    {
        yield return Wait.Until(() => village.RemoteManager.RemoteService.GetActionClient<SharkShopActionClient>()?.Shop is not null);
        while (true)
        {
            OfferLoginReward(village.Engine.Log);
            long day = PlayerDay.LocalTime;
            do
            {
                yield return Wait.Seconds(1);
            }
            while (DataManager.PlayerData is null || TimeUtil.IsSameDate(day, PlayerDay.LocalTime));
        }
    }

    /// <summary>A login gift has come on sale. The calendar shows it, also to who has seen that today.</summary>
    public static void OfferLoginGift()
    {
        LoginRewardPanel.IsPopUp = false;
        Facade.AskBus(GamePlayBusId.DailyLogin, "daily login ui push pack", OpenLoginReward);
    }

    /// <summary>The lucky draw is offered once after the game has started, and a party that the login has brought is told of.</summary>
    public static void OnSessionStarted()
    {
        Facade.AskBus(GamePlayBusId.MondayLuckyDraw, "Show Monday Lucky Draw UI", OpenLuckyDraw);
        if (DataManager.PartyStatus!.GetSystemParty() is { isStarted: false })
        {
            Facade.SendMessageCommand(PlayerDataUpdateEventConst.SYSTEM_PARTY_CREATED);
        }
    }

    private static void OfferLoginReward(GameLog log)
    {
        if (!DataManager.IsOpen(eFeature.DailyLoginReward))
        {
            log.Debug("login reward feature is not open");
            LoginRewardPanel.IsPopUp = true;
        }
        else if (LoginRewardPanel.IsPopUp)
        {
            log.Debug("login reward ui is shown this session");
        }
        else if (LoginRewardPanel.CanClaim)
        {
            Facade.AskBus(GamePlayBusId.DailyLogin, "daily login ui", OpenLoginReward);
        }
        else
        {
            log.Debug("has claim all daily login reward today");
        }
    }

    /// <remarks>A login gift that waits to present itself does so now, or it would open the page once more.</remarks>
    private static void OpenLoginReward()
    {
        if (!LoginRewardPanel.IsPopUp)
        {
            PromotionPacksManager packs = Facade.RequireManager<PromotionPacksManager>(ManagerName.PromotionPacks);
            packs.Present(PackCategoryNameEnum.DailyGift, [packs.DailyGiftPack], static (pack, _) => RuleFacade.ShouldPopupPack(pack, isNew: true));
            Pages?.PopUpPage(PageEnum.DAILYLOGIN, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
        }
    }

    private static void OpenLuckyDraw()
    {
        if (!DataManager.IsOpen(eFeature.MondayLuckyChest))
        {
            return;
        }

        bool wasShownToday = TimeUtil.IsSameDate(DataManager.MondayLuckyDraw!.GetLastPopupTime(), PlayerDay.LocalTime);
        if (!wasShownToday
            && Facade.RequireManager<MondayLuckyDrawManager>(ManagerName.MondayLuckyDraw).GetState() is eState.WARM_UP_NOT_JOIN or eState.ON_GOING_CAN_CLAIM)
        {
            Pages?.PopUpPage(PageEnum.MONDAYLUCKYDRAW, PageAnimationType.SHOW_WITHOUT_ANIM, single: true);
            Facade.GameActions.TryRunAction(new PopupMondayLuckyDraw());
        }
    }
}
