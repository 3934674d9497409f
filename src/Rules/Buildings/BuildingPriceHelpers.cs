using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;

namespace ZOLT;

public static class BuyBuildingHelper
{
    /// <exception cref="ValidationException">There is no such kind of building.</exception>
    public static List<Item> GetCosts(GameConfigCollection gameConfigCollection, string? buildingConfigId) =>
        gameConfigCollection.GetBuildingConfig().Get(buildingConfigId) is { } row
            ? BuildingActionHelper.Spawn(gameConfigCollection, row.GetCosts(1))
            : throw new ValidationException("Invalid building config id " + buildingConfigId);

    public static bool CanBuy(BuyBuilding source, GameConfigCollection gameConfigCollection, ItemActionContext itemActionContext) =>
        ItemQueryService.Enough(itemActionContext, GetCosts(gameConfigCollection, source.buildingConfigId));

    /// <summary>What the player lacks of each cost, 0 of those that are covered.</summary>
    public static List<Item?> Missing(
        BuyBuilding source, GameConfigCollection gameConfigCollection, ItemActionContext itemActionContext) =>
        GetCosts(gameConfigCollection, source.buildingConfigId)
            .ConvertAll(cost => ItemQueryService.Missing(itemActionContext, cost.ItemId, cost.Amount));
}

/// <remarks>Below the level that the next step asks for, an upgrade is dearer, not impossible.</remarks>
public static class UpgradeBuildingHelper
{
    public static bool IsMaxLevel(UpgradeBuilding source, PlayerData data)
    {
        BuildingData building = BuildingActionHelper.GetBuilding(data, source.buildingId);
        return building.Level >= building.MaxLevel;
    }

    /// <summary>The player is below the level that the next step asks for.</summary>
    public static bool IsLocked(UpgradeBuilding source, PlayerData data) =>
        NextLevel(source, data) is { } next && data.GetPlayerStatus().Level < next.unlock_level;

    /// <summary>The price of the next level; none at the highest.</summary>
    public static List<Item> GetCosts(UpgradeBuilding source, GameConfigCollection gameConfigCollection, PlayerData playerData) =>
        GetCosts(source, gameConfigCollection, playerData, IsLocked(source, playerData));

    /// <summary>What the next level costs a player who has reached the level for it; none at the highest.</summary>
    public static List<Item> GetNextCosts(UpgradeBuilding source, GameConfigCollection gameConfigCollection, PlayerData playerData) =>
        GetCosts(source, gameConfigCollection, playerData, isLocked: false);

    public static bool Affordable(
        UpgradeBuilding source, GameConfigCollection gameConfigCollection, PlayerData data, ItemActionContext itemActionContext) =>
        ItemQueryService.Enough(itemActionContext, GetCosts(source, gameConfigCollection, data));

    /// <remarks>A second upgrade over a running one would start it anew, and its price would be lost.</remarks>
    public static bool CanUpgrade(
        UpgradeBuilding source, GameConfigCollection gameConfigCollection, PlayerData data, ItemActionContext itemActionContext) =>
        BuildingActionHelper.GetBuilding(data, source.buildingId).IsWorking()
        && !IsMaxLevel(source, data)
        && Affordable(source, gameConfigCollection, data, itemActionContext);

    /// <summary>What the player lacks of the price.</summary>
    public static List<Item> ComputeMissingResource(
        UpgradeBuilding source, GameConfigCollection gameConfigCollection, PlayerData data, ItemActionContext itemActionContext) =>
    [
        .. from cost in GetCosts(source, gameConfigCollection, data)
           where !ItemQueryService.Enough(itemActionContext, cost.ItemId, cost.Amount)
           let missing = ItemQueryService.Missing(itemActionContext, cost.ItemId, cost.Amount)
           where missing is not null
           select missing,
    ];

    private static List<Item> GetCosts(
        UpgradeBuilding source, GameConfigCollection gameConfigCollection, PlayerData playerData, bool isLocked)
    {
        if (IsMaxLevel(source, playerData))
        {
            return [];
        }

        long share = Math.Max(0, 100 - gameConfigCollection.GetGlobalSettingConfig().BuildingUpgradeCostSubBonus);
        BuildingsProxy buildings = playerData.GetBuildings();
        List<Item> costs = isLocked
            ? buildings.GetNextLevelBuildingForceCosts(source.buildingId!)
            : buildings.GetNextLevelBuildingCosts(source.buildingId!);
        costs.ForEach(cost => cost.Amount = ((cost.Amount * share) + 99) / 100);
        return costs;
    }

    private static BuildingLevelConfigItem? NextLevel(UpgradeBuilding source, PlayerData data)
    {
        BuildingData building = BuildingActionHelper.GetBuilding(data, source.buildingId);
        return building.GetLevelDataByLevel(building.Level);
    }
}

public static class SkipBuildingTimeHelper
{
    /// <summary>Seconds.</summary>
    public static int GetLeftTime(SkipBuildingTime source, PlayerData data, long actionTime) =>
        BuildingActionHelper.GetBuilding(data, source.buildingId).ConstructLeftTime(actionTime);

    /// <summary>Seconds that the whole construction takes.</summary>
    public static int GetNeedTime(SkipBuildingTime source, PlayerData data) =>
        BuildingActionHelper.GetBuilding(data, source.buildingId).CostTime();

    public static Item GetSkipCost(
        SkipBuildingTime source, GameConfigCollection gameConfigCollection, PlayerData data, long actionTime) =>
        gameConfigCollection.ComputeSkipCost(GetLeftTime(source, data, actionTime));

    public static bool CanSkip(
        SkipBuildingTime source,
        GameConfigCollection gameConfigCollection,
        PlayerData data,
        ItemActionContext itemActionContext,
        long actionTime) =>
        ItemQueryService.Enough(itemActionContext, [GetSkipCost(source, gameConfigCollection, data, actionTime)]);
}

public static class SellBuildingHelper
{
    public static Item Price(SellBuilding source, PlayerData data, long actionTime) =>
        BuildingActionHelper.GetBuilding(data, source.buildingId).GetSellPrice(actionTime);

    /// <summary>A breeding or a training goes on in the building; it would never end without it.</summary>
    public static bool IsInUse(SellBuilding source, PlayerData data) =>
        data.GetBreedingStatuses().Find(source.buildingId ?? "") is { state: not BreedingState.NULL }
        || data.GetTrainingStatuses().Find(source.buildingId)?.IsTraining == true;
}
