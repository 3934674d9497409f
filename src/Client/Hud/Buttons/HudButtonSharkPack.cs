/*
 * A tick each second does two separate jobs. It first gives PresentPack the chance to open one new
 * offer, then picks the level or loser pack with the least time left and dresses the button with
 * its countdown and shark. The category of that pack is kept in advertised, so that a click opens
 * the shop at the same place.
 */
using Dorvane.BaseGame.Shop.Shared;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The promotion that ends next. It also lets new packs present themselves, one at a time.</summary>
public sealed class HudButtonSharkPack : HudButtonBase
{
    /// <summary>
    /// Written by each full tick and read by the click; it keeps its default while no such pack is
    /// on sale, but the button is inactive then.
    /// </summary>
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

        // Offers wait while a page is open or a building is being edited. Without a PageManager
        // the comparison with false fails, so nothing is presented either.
        if (PageManager?.IsAnyPageShowed() == false && PutBuilding is not { Editing: true })
        {
            PresentPack(PromotionPacksManager);
        }

        (advertised, BasePackSelection? next) = PromotionPacksManager.GetPacksOnSale()
            .Where(static one => one.Kind is IapShopViewCatagory.LEVEL_PACK or IapShopViewCatagory.LOSER_PACK)
            .OrderBy(static one => one.Pack.GetLeftTimeBeforeOff()).FirstOrDefault();
        // With packs that end in 300 and 50 seconds, the one with 50 is shown; with none, the
        // button goes.
        SceneObject.Active = next is not null;
        if (next is not null)
        {
            RoundButton button = SceneObject.GetScript<RoundButton>()!;
            FishData? shark = next.GetOffer()!.Shark()?.Preview();
            button.Text = TimeManager.GetTimeStr(next.GetLeftTimeBeforeOff());
            // A pack without a shark gets the gift icon and, as the pattern below fails on null,
            // the deep skin.
            button.Icon = shark is null ? "gift" : ItemIcons.OfShark(shark.Breed) + "-round";
            button.Skin = shark is { IsMaxLevel: true } ? Skin.Sun : Skin.Deep;
        }
    }

    /// <summary>The gift of the day shows on the calendar and the coins in the shop; the others have pages of their own.</summary>
    private void PresentPack(PromotionPacksManager packs)
    {
        // Used only while LevelPack exists and is not for purchase; a null LevelPack skips this
        // branch.
        IEnumerable<BasePackSelection> levels = packs.GetPromotionPackData(PackCategoryNameEnum.Level).All;
        // The order of the branches is the priority: the first Present that returns a pack ends
        // the chain, so a tick presents one at most and the rest wait for a later tick.
        if (packs.Present(PackCategoryNameEnum.DailyGift, [packs.DailyGiftPack], RuleFacade.ShouldPopupPack) is not null)
        {
            NewsOfTheDay.OfferLoginGift();
        }
        else if (packs.LevelPack?.IsForPurchase() == false
            && packs.Present(PackCategoryNameEnum.Level, levels, RuleFacade.ShouldPopupLevelPack) is { } shark)
        {
            IapManager.ShowIapSharkPackPanel(shark, hint: null, scheduled: true);
        }
        else if (packs.Present(PackCategoryNameEnum.Starter, [packs.StarterPack], RuleFacade.ShouldPopupPack) is { } starter)
        {
            IapManager.ShowIapStarterPanel(starter, hint: null, scheduled: true);
        }
        else
        {
            // The result is dropped because no page is opened for coins here.
            packs.Present(PackCategoryNameEnum.SpecialCoin, [packs.SpecialCoinPack], RuleFacade.ShouldPopupSpecialCoinPack);
        }
    }
}
