using Dorvane.BaseGame.Shop;
using ZOLT.Client;
using ZOLT.GameAction.Shop;

namespace ZOLT;

/// <summary>Offers of the catalogue as pages show them.</summary>
public static class ShopOffers
{
    public static List<Item> Rewards(this SharkShopOffer offer) => offer.reward?.items.ConvertAll(Spawn) ?? [];

    /// <summary>What the player pays with their own goods; null for an offer of the store.</summary>
    public static Item? Cost(this SharkShopOffer offer) => offer.inGameItemCost?.items is [{ } cost, ..] ? Spawn(cost) : null;

    /// <summary>The shark that the offer is about; null for other goods.</summary>
    public static FishItem? Shark(this SharkShopOffer offer) => ItemPackService.UnpackItems(offer.Rewards()).FirstOrDefault() as FishItem;

    /// <summary>What the offer would bring without its bonus.</summary>
    public static int UsualAmount(this SharkShopOffer offer) => (offer.reward?.items.FirstOrDefault()?.itemAmount ?? 0) - offer.bonus;

    /// <summary>The bonus in percent of the usual amount.</summary>
    public static int BonusPercent(this SharkShopOffer offer) => offer.UsualAmount() is > 0 and var usual ? (int)(offer.bonus * 100L / usual) : 0;

    /// <summary>The shark as it would arrive.</summary>
    public static FishData Preview(this FishItem shark) =>
        new("", "", DataManager.Breeds.Get<Breed>(shark.BreedId), shark.Level, null, isNew: false, skin: 0);

    /// <summary>Says for how many coins the shark shop sells a species to the player; null when it does not.</summary>
    public static string? DescribeSale(string breedId)
    {
        SharkShop? shop = DataManager.SharkShopConfig;
        return shop?.GetCategory(SharkShopRedeemActionHelper.SharkCategory)?.slots.Values
            .Select(slot => shop.GetOffer(slot.offerId)).OfType<SharkShopOffer>()
            .Where(offer => SharkShopRedeemActionHelper.IsOpenTo(DataManager.PlayerData!, shop, offer))
            .FirstOrDefault(offer => ItemConfigService.GetBreedID(DataManager.GameConfigCollection, offer.reward!.items[0].itemId!) == breedId)
            ?.inGameItemCost?.items[0].itemAmount is { } price
            ? LumentaLocalization.TryGet("FARM_SOLD_FOR", ("PRICE", Amounts.Write(price)))
            : null;
    }

    private static Item Spawn(SharkShopOfferInGameItem item) => DataManager.ItemGenerator.SpawnItem(item.itemId!, item.itemAmount);
}
