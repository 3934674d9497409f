using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Shop.Shared;

namespace ZOLT;

/// <summary>The player's first purchase, and the promotions that were or may be offered.</summary>
public sealed class ShopProxy : RecordProxy<ShopData>
{
    public bool HasPurchased => Record.IsPaied();

    public override void AssignGameData(GameData? gameData)
    {
        base.AssignGameData(gameData);

        // A promotion without a category cannot be offered again.
        Record.promoitionPackages.RemoveAll(package => package.type is null);
    }

    public override void OnMigration()
    {
        if (Record.version == ShopData.MigratePromotionPackLogicToSharedCode)
        {
            Record.version++;
        }
    }

    /// <returns>False when there was a purchase before; then nothing has changed.</returns>
    public bool AddFirstPurchased(string offerId)
    {
        if (HasPurchased)
        {
            return false;
        }

        Record.firstPurchase.Add(offerId);
        return true;
    }

    public void RefreshPendingPacks() =>
        PackPromotionHelper.Refresh(DataOwner!, GameConfigCollection, Record.pendingPromoitionPacks);

    public List<PromotionPackageData> GetAllPromotionPackage() => Record.promoitionPackages;

    /// <summary>By the name of the category.</summary>
    public Dictionary<string, List<BasePackSelection>> GetAllPendingPackage() => Record.pendingPromoitionPacks.GetAllPacks();

    /// <summary>Opens an offer, or opens it again; a known one keeps its first terms.</summary>
    public void SetShowedPackage(string type, string offerId, string promotionId, int interval, long timestamp)
    {
        if (Find(promotionId) is not { } package)
        {
            package = new PromotionPackageData
            {
                type = type,
                offer_id = offerId,
                promotion_id = promotionId,
                interval = interval,
            };
            Record.promoitionPackages.Add(package);
        }

        package.timestamp = timestamp;
    }

    public void PurchasePackage(string promotionId)
    {
        if (Find(promotionId) is { } package)
        {
            package.purchased = true;
        }
    }

    public bool IsPackagePurchased(string promotionId) => Find(promotionId) is { purchased: true };

    /// <summary>Server seconds at which the offer last opened; 0 for never.</summary>
    public long GetShowedPackageTimestamp(string promotionId) => Find(promotionId)?.timestamp ?? 0;

    private PromotionPackageData? Find(string promotionId) =>
        Record.promoitionPackages.Find(package => package.promotion_id == promotionId);
}
