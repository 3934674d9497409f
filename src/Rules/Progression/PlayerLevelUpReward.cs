using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>One side of what a player level brings.</summary>
public abstract class PlayerLevelUpReward
{
    public abstract bool HasReward { get; }
}

/// <summary>The buildings that a level adds to the shop.</summary>
public sealed class PlayerLevelUpRewardBuilding : PlayerLevelUpReward
{
    public PlayerLevelUpRewardBuilding(GameConfigCollection gameConfigCollection, int playerLevel)
    {
        BuildingConfig config = gameConfigCollection.GetBuildingConfig();
        foreach (BuildingConfigItem building in config.Elements)
        {
            if (building.GetShopItem().IsRemoved())
            {
                continue;
            }

            if (building.type == (int)BuildingType.FACTORY)
            {
                int before = config.GetFoodFactoryAmount(playerLevel - 1);
                bool rises = config.GetFoodFactoryAmount(playerLevel) > before;
                NewFoodFactory |= rises && before == 0;
                PlusFoodFactory |= rises && before != 0;
            }
            else if (building.PlayerUnlockLevel(playerLevel, 1))
            {
                NewElemets.Add(building.id);
            }
            else if (building.PlayerUnlockNextOne(playerLevel))
            {
                PlusElemets.Add(building.id);
            }
        }
    }

    /// <summary>The first food factory may be built.</summary>
    public bool NewFoodFactory { get; }

    /// <summary>One more food factory may be built.</summary>
    public bool PlusFoodFactory { get; }

    /// <summary>Kinds of building that the shop now sells.</summary>
    public List<string> NewElemets { get; } = [];

    /// <summary>Kinds of building of which one more may be built.</summary>
    public List<string> PlusElemets { get; } = [];

    public override bool HasReward =>
        NewFoodFactory || PlusFoodFactory || NewElemets.Count > 0 || PlusElemets.Count > 0;
}

/// <summary>The species that a level unlocks.</summary>
public sealed class PlayerLevelUpRewardBreed(GameConfigCollection gameConfigCollection, int playerLevel) : PlayerLevelUpReward
{
    public List<Breed> Breeds { get; } = gameConfigCollection.GetBreedRepository().GetBreedsWithConditon<Breed>(
        breed => breed.CanUnlockWithPlayerLevelUp() && breed.UnlockPlayerLevel == playerLevel);

    public override bool HasReward => Breeds.Count > 0;
}

/// <summary>The items that a level gives.</summary>
public sealed class PlayerLevelUpRewardItem(GameConfigCollection gameConfigCollection, int playerLevel) : PlayerLevelUpReward
{
    public List<Item> Items { get; } = gameConfigCollection.GetPlayerLevelConfig().GetRewards(playerLevel)
        .ConvertAll(gameConfigCollection.GetItemFactory().SpawnItem);

    public override bool HasReward => Items.Count > 0;

    public bool HasChestReward => Items.Exists(item => item is PackItem);
}
