using Dorvane.BaseGame.Essential.Messages;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Hands the player what was paid for in the store.</summary>
public sealed class IapRedeemMessageProcessor : PlayerMessageProcessor
{
    protected override IReadOnlyCollection<string> MessageTypes { get; } = ["IapRedeem"];

    protected override void ProcessMsg(PlayerMessage message)
    {
        PlayerMessageItemDTO[] goods = facade.GetManager<PlayerMessageManager>(ManagerName.PlayerMessage)!.RunMessageActionAndDelete(message.msgId) ?? [];
        if (goods.Length > 0)
        {
            AudioManager?.Play("ZOLTUILevelUpOs");
            Show([.. goods.Select(MailItems.Of)]);
        }

        if (message.properties?.GetValueOrDefault("offer_id") is { } offer)
        {
            facade.GetManager<PromotionPacksManager>(ManagerName.PromotionPacks)?.OnOfferPurchased(offer);
        }
    }

    private void Show(List<Item> items)
    {
        foreach (FishItem shark in items.OfType<FishItem>())
        {
            TutorialPanelParam.Open(
                this, new TutorialPanelParam_GainShark { BreedId = shark.BreedId, ContentLocalization = "SHARK_PACK_RECEIVE_TEXT" }, PopUpLayer.ECONOMY);
        }

        if (items.FindAll(static item => item is not FishItem) is { Count: > 0 } others)
        {
            PageManager?.PopUpPage(
                PopUpLayer.ECONOMY, PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM, new GetRewardsParam { rewardItems = others });
        }
    }
}
