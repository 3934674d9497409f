using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>How many buildings of a kind a player has and may have. The shop's page and the server both go by it.</summary>
public sealed class BuildingShopRules(GameConfigCollection tables, PlayerData player)
{
    /// <summary>Whether there are golden fisheries beside the common ones.</summary>
    public bool HasDeluxeFisheries => FeatureUnlockSpecification.SatisfyBy(tables, player, FeatureUnlockConfigItem.eFeature.Subscription);

    private int Level => player.GetPlayerStatus().Level;

    public static bool IsDeluxeFishery(string buildingId) => BuildingConfig.DeluxeFisheries.Contains(buildingId);

    public static bool IsDeluxe(string buildingId) => BuildingConfig.SellableBuildingIds.Contains(buildingId);

    public int Owned(string buildingId) => player.GetBuildings().GetWithConfigId(buildingId).Count;

    /// <summary>Whether the shop sells a building to the player, if he may have one more.</summary>
    public bool IsOffered(BuildingConfigItem row) => row.GetShopItem() is var offer && offer.FromShop() && !offer.IsRemoved() && (BuildingType)row.type switch
    {
        BuildingType.DECORATION => true,
        BuildingType.FACTORY => player.GetFoodFactoryCollection().GetAllFactories().Contains(row.id) && (HasDeluxeFisheries || !IsDeluxeFishery(row.id)),
        _ => Level >= offer.unlock_level,
    };

    /// <summary>How many the player may have now: the list names the level at which each next one is allowed.</summary>
    public int Cap(BuildingConfigItem row) => (row.cap_level ?? []).FindLastIndex(level => level <= Level) + 1;

    /// <summary>Fisheries share their number; every other kind has a level and a number of its own.</summary>
    public bool CanHaveMore(BuildingConfigItem row) => (BuildingType)row.type switch
    {
        BuildingType.DECORATION => true,
        BuildingType.FACTORY => OwnedFactories(IsDeluxeFishery(row.id)) < FactoryCapacity(IsDeluxeFishery(row.id)),
        _ => Level >= row.GetShopItem().unlock_level && Owned(row.id) < Cap(row),
    };

    /// <summary>The level that allows another one; 0 when none will.</summary>
    public int NextUnlockLevel(BuildingConfigItem row) => row.cap_level is { } levels && Owned(row.id) < levels.Count ? levels.Find(level => level > Level) : 0;

    public int OwnedFactories(bool deluxe) =>
        player.GetBuildings().GetWithType(BuildingType.FACTORY).Count(building => IsDeluxeFishery(building.ConfigId) == deluxe);

    public int FactoryCapacity(bool deluxe) => FactoryCapacity(deluxe, Level);

    /// <summary>The next level that allows more factories, and how many more; null when no level does.</summary>
    public (int Level, int More)? NextFactories(bool deluxe)
    {
        for (int level = Level + 1; level <= tables.GetPlayerLevelConfig().Elements.Count; level++)
        {
            if (FactoryCapacity(deluxe, level) - FactoryCapacity(deluxe) is not 0 and var more)
            {
                return (level, more);
            }
        }

        return null;
    }

    private int FactoryCapacity(bool deluxe, int level) =>
        deluxe ? tables.GetBuildingConfig().GetDeluxeFoodFactoryAmount(level) : tables.GetBuildingConfig().GetFoodFactoryAmount(level);
}
