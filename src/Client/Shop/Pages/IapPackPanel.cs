using Dorvane.BaseGame.Shop.Shared;

namespace ZOLT;

/// <summary>Presents a promotion. The page leaves when the pack is bought or its time is up.</summary>
public sealed class IapPackPanel : PopupUIPanel
{
    public IapPackView? View { get; set; }

    /// <summary>What the pack is, for its title.</summary>
    public IapShopViewCatagory Category { get; set; }

    public override void SetArg(object? argObj)
    {
        BasePackSelection pack = argObj as BasePackSelection ?? throw new ArgumentException("The page needs a pack", nameof(argObj));
        View!.Ended = () => CloseSelf();
        View.SetData(new IapShopPack(Category, pack));
    }
}
