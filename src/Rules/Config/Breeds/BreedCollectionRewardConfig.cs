using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Rewards for the number of species collected.</summary>
[GameConfig("BreedCollectionReward")]
public class BreedCollectionRewardConfig : GameConfigWithElement<BreedCollectionRewardConfigItem>
{
    /// <summary>The rows by rising number of species.</summary>
    public List<BreedCollectionRewardConfigItem> SortedElements { get; protected set; } = [];

    public override void PostLoad()
    {
        base.PostLoad();
        SortedElements = [.. elements.OrderBy(row => row.breed_amount)];
    }

    /// <summary>The next reward after the one paid for <paramref name="breedAmount"/> species, or none.</summary>
    public BreedCollectionRewardConfigItem? GetTargetConfig(int breedAmount) =>
        SortedElements.Find(row => row.breed_amount > breedAmount);
}

[SerializableDataClass]
public sealed class BreedCollectionRewardConfigItem : SerializableDataBase
{
    [SerializableDataField("breed_amount")]
    public int breed_amount { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("reward_id")]
    public string reward_id { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("reward_amount")]
    public int reward_amount { get; init; }
}
