using Dorvane.BaseGame.Shop.Shared;
using Vantor;
using ZOLT.Client;
using static ZOLT.PromotionPacksManager;

namespace ZOLT;

/// <summary>The promotion that ends next. It also lets new packs present themselves, one at a time.</summary>
public sealed class HudButtonSharkPack : HudButtonBase
{
    private IapShopViewCatagory advertised;

    protected override void OnStart() => Repeat(TickState, 1);

    protected override void OnClick()
    {
        base.OnClick();
        IapManager.ShowIapShop(advertised, "hud_shark_pack");
    }

    private void TickState()
    {
        if (DataManager.SharkShopConfig is null)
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
            PresentPack(PromotionPacksManager);
        }

        (advertised, BasePackSelection? next) = PromotionPacksManager.GetPacksOnSale()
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

    /// <summary>The gift of the day shows on the calendar and the coins in the shop; the others have pages of their own.</summary>
    private void PresentPack(PromotionPacksManager packs)
    {
        IEnumerable<BasePackSelection> levels = packs.GetPromotionPackData(PackCategoryNameEnum.Level).All;
        if (Activate(packs, PackCategoryNameEnum.DailyGift, [packs.DailyGiftPack], RuleFacade.ShouldPopupPack) is not null)
        {
            NewsOfTheDay.OfferLoginGift();
        }
        else if (packs.LevelPack?.IsForPurchase() == false
            && Activate(packs, PackCategoryNameEnum.Level, levels, RuleFacade.ShouldPopupLevelPack) is { } shark)
        {
            IapManager.ShowIapSharkPackPanel(shark, hint: null, scheduled: true);
        }
        else if (Activate(packs, PackCategoryNameEnum.Starter, [packs.StarterPack], RuleFacade.ShouldPopupPack) is { } starter)
        {
            IapManager.ShowIapStarterPanel(starter, hint: null, scheduled: true);
        }
        else
        {
            Activate(packs, PackCategoryNameEnum.SpecialCoin, [packs.SpecialCoinPack], RuleFacade.ShouldPopupSpecialCoinPack);
        }
    }

    /// <summary>Opens the first of a category's packs that a rule wants; null when it wants none.</summary>
    private static BasePackSelection? Activate(
        PromotionPacksManager packs, PackCategoryNameEnum category, IEnumerable<BasePackSelection?> candidates, Func<BasePackSelection?, bool, bool> rule)
    {
        PromotionPackData data = packs.GetPromotionPackData(category);
        BasePackSelection? wanted = candidates.FirstOrDefault(pack => rule(pack, data.packPopup));
        if (wanted is not null)
        {
            packs.ActivePack(category, wanted);
            data.packPopup = false;
        }

        return wanted;
    }
}
