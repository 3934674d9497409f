using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Shop;
using Dorvane.BaseGame.Shop.Shared;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The time in which a promotion can be bought: it begins when the pack is presented.</summary>
public static class BasePackSelectionExtention
{
    /// <summary>Server seconds at which the pack was last presented; 0 for never.</summary>
    public static long GetActiveTime(this BasePackSelection pack) => DataManager.Shop!.GetShowedPackageTimestamp(pack.promotionId!);

    public static bool IsPurchased(this BasePackSelection pack) => DataManager.Shop!.IsPackagePurchased(pack.promotionId!);

    public static long GetLeftTimeBeforeOff(this BasePackSelection pack) => pack.GetActiveTime() + pack.interval - TimeUtil.ServerTime;

    public static bool IsForPurchase(this BasePackSelection pack) =>
        !pack.IsPurchased() && pack.GetActiveTime() > 0 && pack.GetLeftTimeBeforeOff() > 0;

    public static SharkShopOffer? GetOffer(this BasePackSelection pack) => DataManager.SharkShopConfig?.GetOffer(pack.offerId);

    /// <summary>The species of the shark that the pack brings first; null for other packs.</summary>
    public static string? GetRewardBreedID(this BasePackSelection pack) => (pack.GetOffer()?.Rewards().FirstOrDefault() as FishItem)?.BreedId;

    /// <summary>A shark that the player has already is not offered.</summary>
    public static bool IsBreedOwned(this BasePackSelection pack) =>
        pack.GetRewardBreedID() is { } breed && DataManager.Fishes!.OwnsBreed(breed);
}
