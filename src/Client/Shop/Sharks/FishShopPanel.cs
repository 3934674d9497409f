using Vantor;

namespace ZOLT;

/// <summary>The page of a shop for sharks. It has no wares yet; a purchase ends it, whatever comes of that.</summary>
public sealed class FishShopPanel : UIPanel
{
    /// <summary>Holds a <see cref="FishShopItemView"/> for each ware.</summary>
    public UIList listObj { get; set; } = null!;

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
}

/// <summary>A ware of the shop for sharks. No action buys one, so a touch always ends with what the player lacks.</summary>
public sealed class FishShopItemView : Base
{
    public PressWidget button { get; set; } = null!;

    protected override void OnCreated() => button.AddButtonClickEvent(() => facade.SendMessageCommand(NotiConst.ON_MISSING_ITEM, new MissingUIViewParam
    {
        SucAction = () => facade.SendMessageCommand(NotiConst.FISH_SHOP_BUY_SUC),
        FailAction = () => facade.SendMessageCommand(NotiConst.FISH_SHOP_BUY_FAIL),
    }));
}
