using Dorvane.BaseGame.Shop.Shared;
using Vantor;
using ZOLT.Client;
using static ZOLT.PromotionPacksManager;

namespace ZOLT;

/// <summary>The promotion that ends next. It also lets new packs present themselves, one at a time.</summary>
public sealed class HudButtonSharkPack : HudButtonBase
{
    /// <summary>The packs that present themselves in the village, the most urgent first.</summary>
    private static readonly (PackCategoryNameEnum Category, PageEnum Page)[] Presented =
    [
        (PackCategoryNameEnum.DailyGift, PageEnum.IAP_DAILYGIFTPACK_PANEL),
        (PackCategoryNameEnum.Level, PageEnum.IAP_SHARKPACK_PANEL),
        (PackCategoryNameEnum.Starter, PageEnum.IAP_STARTERPACK_PANEL),
        (PackCategoryNameEnum.SpecialCoin, PageEnum.IAP_SPECIALCOINPACK_PANEL),
    ];

    private IapShopViewCatagory advertised;

    private PromotionPacksManager? Packs => facade.GetManager<PromotionPacksManager>(ManagerName.PromotionPacks);

    protected override void OnStart() => Repeat(TickState, 1);

    protected override void OnClick()
    {
        base.OnClick();
        IapManager!.ShowIapShop(advertised, "hud_shark_pack");
    }

    private void TickState()
    {
        if (Packs is not { } packs || DataManager.SharkShopConfig is null)
        {
            SceneObject.Active = false;
            return;
        }

        if (CheckFeatureLocked())
        {
            return;
        }

        if (PageManager?.IsAnyPageShowed() == false && PutBuilding is not { Editing: true })
        {
            PresentPack(packs);
        }

        (advertised, BasePackSelection? next) = packs.GetPacksOnSale()
            .Where(static one => one.Kind is IapShopViewCatagory.LEVEL_PACK or IapShopViewCatagory.LOSER_PACK)
            .OrderBy(static one => one.Pack.GetLeftTimeBeforeOff()).FirstOrDefault();
        SceneObject.Active = next is not null;
        if (next is not null)
        {
            RoundButton button = SceneObject.GetScript<RoundButton>()!;
            FishData? shark = next.GetOffer()!.Shark()?.Preview();
            button.Text = TimeManager.GetTimeStr(next.GetLeftTimeBeforeOff());
            button.Icon = shark is null ? "gift" : ItemIcons.OfShark(shark.Breed) + "-round";
            button.Skin = shark is { IsMaxLevel: true } ? Skin.Sun : Skin.Deep;
        }
    }

    private void PresentPack(PromotionPacksManager packs)
    {
        foreach ((PackCategoryNameEnum category, PageEnum page) in Presented)
        {
            PromotionPackData data = packs.GetPromotionPackData(category);
            Func<BasePackSelection?, bool, bool> wanted =
                category == PackCategoryNameEnum.SpecialCoin ? RuleFacade.ShouldPopupSpecialCoinPack : RuleFacade.ShouldPopupPack;
            bool isOneOpen = category == PackCategoryNameEnum.Level && packs.LevelPack is { } current && current.IsForPurchase();
            if (!isOneOpen && data.packs.Concat(data.localPacks).FirstOrDefault(pack => wanted(pack, data.packPopup)) is { } pack)
            {
                packs.ActivePack(category, pack);
                data.packPopup = false;
                IapManager!.ShowPack(page, pack);
                return;
            }
        }
    }
}
