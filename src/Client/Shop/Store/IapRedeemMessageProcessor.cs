using Dorvane.BaseGame.Essential.Messages;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.DailyLogin;

namespace ZOLT;

/// <summary>Hands the player what was paid for in the store.</summary>
public sealed class IapRedeemMessageProcessor : PlayerMessageProcessor
{
    protected override IReadOnlyCollection<string> MessageTypes { get; } = [MsgTypes.IAP_REDEEM];

    protected override void ProcessMsg(PlayerMessage message)
    {
        PlayerMessageItemDTO[] goods = facade.GetManager<PlayerMessageManager>(ManagerName.PlayerMessage)!.RunMessageActionAndDelete(message.msgId) ?? [];
        if (goods.Length > 0)
        {
            AudioManager?.Play("ZOLTUILevelUpOs");
            AudioManager?.Play("ZOLTSFXFXFlyingCoinClaimOs");
            Show([.. ItemPackService.UnpackItems(goods.Select(MailItems.Of)).SelectMany(Open)]);
        }

        if (message.properties?.GetValueOrDefault("offer_id") is { } offer)
        {
            facade.GetManager<PromotionPacksManager>(ManagerName.PromotionPacks)?.OnOfferPurchased(offer);
        }
        else
        {
            Engine.Log.Error("Iap Redeem Message Don't contain offer_id!");
        }
    }

    /// <summary>A login gift shows what it pays at once, and today's part if the calendar has been seen already.</summary>
    private IEnumerable<Item> Open(Item item)
    {
        if (item is not LoginGiftItem { Config: { } gift })
        {
            return [item];
        }

        long now = PlayerDay.LocalTime;
        bool paysToday = !DataManager.DailyLogin!.CanClaimBaseReward(now)
            && GameActionManager!.TryRunAction(new ClaimVipDailyLoginReward { localTimestamp = now });
        if (paysToday)
        {
            facade.SendMessageCommand(NotiConst.COLLECT_LOGIN_VIP);
        }

        return gift.items.Concat(paysToday ? gift.daily_item : []).Select(DataManager.ItemGenerator.SpawnItem);
    }

    private void Show(List<Item> items)
    {
        foreach (FishItem shark in items.OfType<FishItem>())
        {
            TutorialPanelParam.Open(
                this,
                new TutorialPanelParam_GainShark { BreedId = shark.BreedId, Level = shark.Level, ContentLocalization = "SHARK_PACK_RECEIVE_TEXT" },
                PopUpLayer.ECONOMY);
        }

        if (items.FindAll(static item => item is not FishItem) is { Count: > 0 } others)
        {
            PageManager?.PopUpPage(
                PopUpLayer.ECONOMY, PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM, new GetRewardsParam { rewardItems = others });
        }
    }
}
