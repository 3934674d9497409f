using Dorvane.BaseGame.Shop.Shared;

namespace ZOLT;

/// <summary>Presents a promotion. The page leaves when the pack is bought or its time is up.</summary>
public sealed class IapPackPanel : PopupUIPanel
{
    private BasePackSelection? pack;

    public IapPackView View { get; set; } = null!;

    /// <summary>What the pack is, for its title.</summary>
    public IapShopViewCatagory Category { get; set; }

    public override void SetArg(object? argObj)
    {
        pack = argObj as BasePackSelection ?? throw new ArgumentException("The page needs a pack", nameof(argObj));
        bool isForLosers = facade.GetManager<PromotionPacksManager>(ManagerName.PromotionPacks)!.LoserPack == pack;
        View.Init(isForLosers ? IapShopViewCatagory.LOSER_PACK : Category, pack);
    }

    public override void OnMessage(IMessage message)
    {
        if (!RuleFacade.ShouldShowPackInShop(pack))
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
