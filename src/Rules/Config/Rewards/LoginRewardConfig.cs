using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What each login day gives.</summary>
[GameConfig("LoginReward")]
public class LoginRewardConfig : GameConfigBase
{
    [GameConfigItem("rewards")]
    protected List<LoginRewardConfigItem> rewards = [];

    [GameConfigItem("rewards_sp")]
    protected List<LoginRewardConfigItem> rewards_sp = [];

    /// <summary>The rewards of a login day, counted from 1: those of a special day, or else of the repeating cycle.</summary>
    /// <remarks>A table without a cycle gives nothing on an ordinary day.</remarks>
    public List<ItemDesc> GetByDay(int day)
    {
        if (rewards_sp.Find(row => row.day == day) is { } special)
        {
            return special.rewards;
        }

        return rewards.Count == 0 ? [] : rewards[(day - 1) % rewards.Count].rewards;
    }

    /// <summary>Whether a special login day gives a shark of this species.</summary>
    public bool IsBreedUnlockedByLoginReward(string breedID, GameConfigCollection gameConfigCollection)
    {
        ItemConfig items = gameConfigCollection.GetItemConfig();
        return rewards_sp.Any(row => row.rewards.FirstOrDefault() is { } reward
            && ItemTypeConfig.TypeOf(reward.id) == ItemTypeConfig.Type.SHARK
            && items.Get(reward.id)?.type_obj == breedID);
    }
}

[SerializableDataClass]
public sealed class LoginRewardConfigItem : SerializableDataBase
{
    [SerializableDataField("day")]
    public int day { get; init; }

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];
}
