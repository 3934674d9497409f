using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The food factories that the player may build. A shark opens those that make its food.</summary>
public sealed class FoodFactoryCollectionProxy : RecordProxy<FoodFactoryCollection>
{
    public List<string> GetAllFactories() => Record.collections;

    /// <summary>What the player's sharks eat, each food once.</summary>
    public List<string> GetAllFood() =>
        [.. DataOwner!.GetFishes().GetAll().Select(fish => fish.Breed.Food).Distinct()];

    public void InitDefaultFactories(ItemActionContext itemActionContext)
    {
        foreach (FishData fish in DataOwner!.GetFishes().GetAll())
        {
            OnFishAdded(fish, itemActionContext);
        }
    }

    public void OnFishAdded(FishData fish, ItemActionContext itemActionContext)
    {
        foreach (string factoryId in GetFactoriesByFood(fish.Breed.Food))
        {
            TryAddFoodFactory(factoryId, itemActionContext);
        }
    }

    /// <summary>The buildings of which some level makes a food.</summary>
    public List<string> GetFactoriesByFood(string food)
    {
        BuildingConfig buildings = GameConfigCollection.GetBuildingConfig();
        return
        [
            .. GameConfigCollection.GetProduceConfig().GetByItemID(food)
                .Select(row => buildings.GetWithLevelId(row.building_level_id)?.id
                    ?? throw new KeyNotFoundException($"No building has the level {row.building_level_id} that makes {food}."))
                .Distinct(),
        ];
    }

    /// <summary>Opens a factory, once, and pays what opening it brings.</summary>
    public void TryAddFoodFactory(string factoryId, ItemActionContext itemActionContext)
    {
        if (Record.collections.Contains(factoryId))
        {
            return;
        }

        Record.collections.Add(factoryId);
        SendUnlockRewards(factoryId, itemActionContext);
        DataOwner!.OnPlayerDataUpdatedWithString(PlayerDataUpdateEventConst.FOOD_FACTORY_UNLOCKED, factoryId);
    }

    public List<Item> SendUnlockRewards(string factoryId, ItemActionContext itemActionContext) =>
        RewardsProduceHelper.UnPackRewards(
            itemActionContext,
            GameConfigCollection.GetBuildingConfig().Get(factoryId)?.GetShopItem().unlock_rewards ?? []);

    /// <summary>Notes a sold factory: while it is built up again, its levels pay no bonus a second time.</summary>
    public void AddSoldCollection(int level) =>
        Record.soldCollections.Add(new FoodFactorySoldStatus { currentLevel = 1, maxLevel = level });

    public FoodFactorySoldStatus? GetSoldStatusByTargetLevel(int targetLevel) =>
        Record.soldCollections.Find(status => status.currentLevel == targetLevel);

    public void UpdateSoldCollection(int targetLevel)
    {
        if (GetSoldStatusByTargetLevel(targetLevel) is not { } status)
        {
            return;
        }

        if (status.currentLevel >= status.maxLevel)
        {
            Record.soldCollections.Remove(status);
        }
        else
        {
            status.currentLevel++;
        }
    }

    public bool CanGetConstructBonus(int targetLevel) => GetSoldStatusByTargetLevel(targetLevel) is null;
}
