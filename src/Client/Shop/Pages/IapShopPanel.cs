using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.Shop.Shared;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>A pack in the shop, with the section it belongs to.</summary>
public sealed record IapShopPack(IapShopViewCatagory Category, BasePackSelection Pack);

/// <summary>The shop: promotions that are open for the player, then coins and diamonds.</summary>
public sealed class IapShopPanel : PopupUIPanel
{
    private IapShopViewCatagory defaultCatagory;

    public UIList? Packs { get; set; }

    public UIList? Coins { get; set; }

    public SceneObject? CoinTitle { get; set; }

    public UIList? Diamonds { get; set; }

    public SceneObject? DiamondTitle { get; set; }

    /// <summary>Says that there is nothing to buy yet.</summary>
    public SceneObject? Empty { get; set; }

    public ScrollArea? Area { get; set; }

    /// <summary>Takes the section to begin with.</summary>
    public override void SetArg(object? argObj) => defaultCatagory = argObj is IapShopViewCatagory category ? category : IapShopViewCatagory.NULL;

    public override void OnMessage(IMessage message)
    {
        base.OnMessage(message);
        if (message.Name == PromotionPacksManager.SharkPackUpdated && IsValid)
        {
            Refresh();
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(PromotionPacksManager.SharkPackUpdated);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        Refresh();
        if (defaultCatagory == IapShopViewCatagory.COIN)
        {
            Area!.Offset = Area.Most;
        }
    }

    private void Refresh()
    {
        Packs!.Fill(FindPacks());
        int offers = Fill(Coins!, CoinTitle!, "coin") + Fill(Diamonds!, DiamondTitle!, "iap");
        Empty!.Active = offers == 0 && Packs.Count == 0;
    }

    private static int Fill(UIList list, SceneObject title, string category)
    {
        SharkShop? shop = DataManager.SharkShopConfig;
        list.Fill(shop?.GetCategory(category) is { } slots
            ? ShopPromotionManager.SlotsOf(slots).Select(slot => shop.GetOffer(slot.offerId)).OfType<SharkShopOffer>()
            : []);
        title.Active = list.SceneObject.Active = list.Count > 0;
        return list.Count;
    }

    private IEnumerable<IapShopPack> FindPacks()
    {
        PromotionPacksManager manager = facade.GetManager<PromotionPacksManager>(ManagerName.PromotionPacks)!;
        PromotionPacksManager.PromotionPackData level = manager.GetPromotionPackData(PackCategoryNameEnum.Level);
        (IapShopViewCatagory Category, BasePackSelection? Pack)[] candidates =
        [
            (IapShopViewCatagory.LEVEL_PACK, level.packs.Concat(level.localPacks).FirstOrDefault(RuleFacade.ShouldShowPackInShop)),
            (IapShopViewCatagory.LOSER_PACK, manager.LoserPack),
            (IapShopViewCatagory.STARTER_PACK, manager.StarterPack),
            (IapShopViewCatagory.SPECIAL_COIN_PACK, manager.SpecialCoinPack),
            (IapShopViewCatagory.DAILY_GIFT_PACK, manager.DailyGiftPack),
        ];
        return candidates
            .Where(static candidate => RuleFacade.ShouldShowPackInShop(candidate.Pack))
            .Select(static candidate => new IapShopPack(candidate.Category, candidate.Pack!));
    }
}
