using Dorvane.BaseGame.Shop;
using ZOLT.Client;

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

    private static Item Spawn(SharkShopOfferInGameItem item) => DataManager.ItemGenerator.SpawnItem(item.itemId!, item.itemAmount);
}
