using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.Shop.Shared;
using Vantor;

namespace ZOLT;

/// <param name="Hint">Words above the pack, in the player's language.</param>
public sealed record IapPackPanelParam(BasePackSelection Pack, string? Hint = null);

/// <summary>Presents a promotion. The page leaves when the pack is bought or its time is up.</summary>
public sealed class IapPackPanel : PopupUIPanel
{
    private BasePackSelection? pack;

    public IapPackView View { get; set; } = null!;

    public Label _hintText { get; set; } = null!;

    /// <summary>What the pack is. Those after a lost battle share the page of the level's packs.</summary>
    public IapShopViewCatagory Category { get; set; }

    public override void SetArg(object? argObj)
    {
        (pack, string? hint) = Need<IapPackPanelParam>(argObj);
        if (pack.GetOffer() is not { } offer)
        {
            Engine.Log.Error("No offer of:" + pack.offerId);
            StartTimer(nameof(Leave), 0, Leave);
            return;
        }

        View.Init(offer.offerType == SharkShopOfferType.LoserPack ? IapShopViewCatagory.LOSER_PACK : Category, pack);
        _hintText.SceneObject.Active = !string.IsNullOrEmpty(hint);
        _hintText.SetRawText(hint ?? "");
    }

    public override void OnMessage(IMessage message)
    {
        if (!RuleFacade.ShouldShowPackPage(pack, forShark: Category == IapShopViewCatagory.LEVEL_PACK))
        {
            CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
        }
    }

    protected override void OnCreated()
    {
        MessageList.Add(NotiConst.PACK_UPDATED);
        base.OnCreated();
    }
}
