/*
 * Shows or hides itself by the same rule that puts the gift in the shop, at the start and at each
 * PACK_UPDATED.
 */
using Dorvane.BaseGame.Shop.Shared;
using Vantor;

namespace ZOLT;

/// <summary>Leads from the calendar to the login gift, while that is on sale.</summary>
public sealed class IapDailyGiftOfferView : View
{
    public PressWidget ShowButton { get; set; } = null!;

    private BasePackSelection? Pack => PromotionPacksManager.DailyGiftPack;

    public override void OnMessage(IMessage message) => Refresh();

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.PACK_UPDATED);
        base.OnCreated();
        // The button shows only after Refresh has found a pack to sell, hence no null check here.
        ShowButton.AddButtonClickEvent(() => IapManager.ShowIapDailyGiftPackPanel(Pack!, hint: null, scheduled: false));
    }

    protected override void OnStart() => Refresh();

    private void Refresh() => SceneObject.Active = RuleFacade.ShouldShowPackInShop(Pack, forShark: false);
}
