using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>A step on the player's way to prosperity.</summary>
public abstract class Prosperity
{
    /// <summary>The lifetime experience at which the step is reached.</summary>
    public abstract int GetValue();
}

/// <summary>The step of one player level.</summary>
public sealed class LevelProsperity(GameConfigCollection gameConfigCollection, int level) : Prosperity
{
    public static int ExperienceBefore(PlayerLevelConfig levels, int level)
    {
        int sum = 0;
        for (int below = 1; below < level; below++)
        {
            sum += levels.GetExpOfLevel(below);
        }

        return sum;
    }

    public int GetLevel() => level;

    public override int GetValue() => ExperienceBefore(gameConfigCollection.GetPlayerLevelConfig(), level);

    public PlayerLevelUpRewardItem GetItemReward() => new(gameConfigCollection, level);

    public PlayerLevelUpRewardBuilding GetBuildingReward() => new(gameConfigCollection, level);

    public PlayerLevelUpRewardBreed GetBreedReward() => new(gameConfigCollection, level);
}

/// <summary>The step of one row of the table of prosperity rewards.</summary>
public sealed class ExpProsperity(ProsperityRewardConfigItem row) : Prosperity
{
    public override int GetValue() => row.required_prosperity;

    public List<ItemDesc> GetRewards() => row.rewards;
}
