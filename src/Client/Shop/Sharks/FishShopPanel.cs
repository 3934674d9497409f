using Dorvane.BaseGame.Shop;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.Shop;

namespace ZOLT;

/// <summary>The page of the shop for sharks. It has the species that the player knows, and closes after a purchase, whatever comes of that.</summary>
public sealed class FishShopPanel : UIPanel
{
    /// <summary>Holds a <see cref="FishShopItemView"/> for each ware.</summary>
    public UIList listObj { get; set; } = null!;

    /// <summary>Says that there is nothing to buy yet.</summary>
    public SceneObject Empty { get; set; } = null!;

    public override void OnMessage(IMessage message) => Back();

    public override void Back()
    {
        PageManager!.DestroyAllPages(PageAnimationType.HIDE_FROM_BOTTOM);
        facade.SendMessageCommand(NotiConst.VILLAGE_CAMERA_RELEASE);
    }

    protected override void OnCreated()
    {
        MessageList.AddRange([NotiConst.FISH_SHOP_BUY_SUC, NotiConst.FISH_SHOP_BUY_FAIL]);
        base.OnCreated();
    }

    protected override void OnStart()
    {
        base.OnStart();
        InitList();
    }

    private void InitList()
    {
        SharkShop? shop = DataManager.SharkShopConfig;
        listObj.Fill((shop?.GetCategory(SharkShopRedeemActionHelper.SharkCategory)?.slots.Values ?? Enumerable.Empty<SharkShopSlot>())
            .Select(slot => shop!.GetOffer(slot.offerId))
            .Where(offer => offer is not null && SharkShopRedeemActionHelper.IsOpenTo(DataManager.PlayerData!, shop!, offer)));
        Empty.Active = listObj.Count == 0;
    }
}
