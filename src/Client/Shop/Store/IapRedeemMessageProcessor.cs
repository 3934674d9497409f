/*
 * Presents a redeemed store purchase to the player. ProcessMsg runs the message's action to get
 * the goods, sends each through Show, which picks the effect by kind, and then reports the offer
 * to PromotionPacksManager. Packs and login gifts run as routines with pauses, so their later
 * effects can appear after the offer has been reported.
 */
using System.Numerics;
using Dorvane.BaseGame.Essential.Messages;
using Vantor;
using ZOLT.Client;
using ZOLT.UI.DailyLogin;

namespace ZOLT;

/// <summary>Hands the player what was paid for in the store.</summary>
public sealed class IapRedeemMessageProcessor : PlayerMessageProcessor
{
    /// <summary>Seconds between two things of a pack, and before the day's part of a login gift.</summary>
    private const float PackPause = 0.6f;
    private const float GiftPause = 1;

    protected override IReadOnlyCollection<string> MessageTypes { get; } = [MsgTypes.IAP_REDEEM];

    protected override void ProcessMsg(PlayerMessage message)
    {
        // A null result counts as no goods: sounds and effects are skipped, yet the offer below is
        // still reported.
        List<ReceivedItem> goods = PlayerMessageManager.RunMessageActionAndDelete(message.msgId) ?? [];
        if (goods.Count > 0)
        {
            AudioManager.Play("ZOLTUILevelUpOs");
            AudioManager.Play("ZOLTSFXFXFlyingCoinClaimOs");
            goods.ForEach(Show);
        }

        if (message.properties?.GetValueOrDefault("offer_id") is { } offer)
        {
            PromotionPacksManager.OnOfferPurchased(offer);
        }
        else
        {
            Engine.Log.Error("Iap Redeem Message Don't contain offer_id!");
        }
    }

    private void Show(ReceivedItem bought)
    {
        if (bought.Item is PackItem)
        {
            StartRoutine(ShowPack(bought.Given));
        }
        else
        {
            Show(bought.Item);
        }
    }

    private void Show(Item item)
    {
        // A kind without a case shows nothing, and neither does a login gift whose Config is null.
        switch (item)
        {
            case Currency:
                Fly(item);
                break;
            case FishItem shark:
                TutorialPanelParam_GainShark.PresentGift(this, shark.BreedId, shark.Level, PopUpLayer.ECONOMY);
                break;
            case LoginGiftItem { Config: { } gift }:
                StartRoutine(ShowLoginGift(gift));
                break;
        }
    }

    private IEnumerator<Wait?> ShowPack(List<Item> contents)
    {
        foreach (Item item in contents)
        {
            // Other kinds are not shown but still cost their pause: with currency, another kind
            // and a fish, the fish comes after 1.2 seconds.
            if (item is Currency or FishItem)
            {
                Show(item);
            }

            yield return Wait.Seconds(PackPause);
        }
    }

    /// <summary>A player who buys it in the shop after today's gift of the calendar gets today's part there too.</summary>
    private IEnumerator<Wait?> ShowLoginGift(LoginRewardBonusConfigItem gift)
    {
        Fly(DataManager.ItemGenerator.SpawnItem(gift.items[0]));
        if (PageManager?.GetPopUpPageInfo(PageEnum.IAP_SHOP) is null)
        {
            yield break;
        }

        yield return Wait.Seconds(GiftPause);
        // The claim stands last because && stops at the first false: it is tried only for a
        // logged-in player whose base reward is no longer claimable, as things stand after the
        // pause.
        if (LoginManager.Logined && !LoginRewardActionHelper.CanClaimBase && LoginRewardActionHelper.ClaimVipReward(this))
        {
            Fly(DataManager.ItemGenerator.SpawnItem(gift.daily_item[0]));
            facade.SendMessageCommand(NotiConst.COLLECT_LOGIN_VIP);
        }
    }

    private void Fly(Item item)
    {
        Vector2 middle = new(Engine.Platform.Window.Width / 2, Engine.Platform.Window.Height / 2);
        facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(item, middle));
    }
}
