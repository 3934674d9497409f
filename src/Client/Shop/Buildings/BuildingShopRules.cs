using ZOLT.Client;

namespace ZOLT;

/// <summary>How many buildings of a kind the player has and may have.</summary>
public static class BuildingShopRules
{
    private static readonly string[] DeluxeFisheries = ["1006", "1007", "1008", "1009", "1010"];
    private static readonly string[] OtherDeluxe = ["3004", "3103"];

    public static bool IsDeluxeFishery(string buildingId) => DeluxeFisheries.Contains(buildingId);

    public static bool IsDeluxe(string buildingId) => IsDeluxeFishery(buildingId) || OtherDeluxe.Contains(buildingId);

    public static int Owned(string buildingId) => DataManager.Buildings!.GetWithConfigId(buildingId).Count;

    /// <summary>How many the player may have now: the list names the level at which each next one is allowed.</summary>
    public static int CapAt(BuildingConfigItem row, int playerLevel) => (row.cap_level ?? []).FindLastIndex(level => level <= playerLevel) + 1;

    public static bool CanHaveMore(BuildingShopItemData offer, int playerLevel) => offer.state switch
    {
        BuildingListView.eState.BUILDING => Owned(offer.BuildingId) < CapAt(offer.Row, playerLevel),
        BuildingListView.eState.FOOD_FACTORY when IsDeluxeFishery(offer.BuildingId) is var deluxe =>
            OwnedFactories(deluxe) < FactoryCapacity(deluxe, playerLevel),
        _ => true,
    };

    /// <summary>The level that allows another one; 0 when none will.</summary>
    public static int NextUnlockLevel(BuildingConfigItem row, int playerLevel) => (row.cap_level ?? []).Find(level => level > playerLevel);

    public static int OwnedFactories(bool deluxe) =>
        DataManager.Buildings!.GetWithType(BuildingType.FACTORY).Count(building => IsDeluxeFishery(building.ConfigId) == deluxe);

    public static int FactoryCapacity(bool deluxe, int playerLevel) => deluxe
        ? DataManager.ConfigBuilding.GetDeluxeFoodFactoryAmount(playerLevel)
        : DataManager.ConfigBuilding.GetFoodFactoryAmount(playerLevel);

    /// <summary>The next level that allows more factories, and how many more; null when no level does.</summary>
    public static (int Level, int More)? NextFactories(bool deluxe, int playerLevel)
    {
        int now = FactoryCapacity(deluxe, playerLevel);
        for (int level = playerLevel + 1; level <= DataManager.GameConfigCollection.GetPlayerLevelConfig().Elements.Count; level++)
        {
            if (FactoryCapacity(deluxe, level) - now is not 0 and var more)
            {
                return (level, more);
            }
        }

        return null;
    }
}
