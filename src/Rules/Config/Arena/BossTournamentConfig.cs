using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The fights of the boss tournament, with what they pay and who may take part.</summary>
[GameConfig("BossTournament")]
public class BossTournamentConfig : GameConfigBase
{
    [GameConfigItem("progression_rewards2")]
    protected List<BossTournamentProgressionRewardConfigElement> progression_rewards2 = [];

    [GameConfigItem("leaderboard_rewards")]
    protected List<BossTournamentRankRewardConfigElement> leaderboard_rewards = [];

    [GameConfigItem("boss_table")]
    protected List<BossConfigElement> boss_table = [];

    [GameConfigItem("breed_bonus")]
    protected List<BossFightBreedBonusConfigElement> breed_bonus = [];

    [GameConfigItem("banned_breed")]
    protected List<string> banned_breed = [];

    /// <param name="fightNumber">Counted from 0; fights beyond the table repeat its last row.</param>
    public BossTournamentProgressionRewardConfigElement GetProgressionReward(int fightNumber) =>
        progression_rewards2[Math.Min(fightNumber, progression_rewards2.Count - 1)];

    /// <inheritdoc cref="GetProgressionReward"/>
    public BossConfigElement GetBoss(int fightNumber) => boss_table[Math.Min(fightNumber, boss_table.Count - 1)];

    /// <summary>The rewards of the last row whose rank is not beyond <paramref name="rank"/>.</summary>
    public List<ItemDesc> GetRankReward(int rank)
    {
        BossTournamentRankRewardConfigElement row = leaderboard_rewards.FindLast(row => row.rank <= rank)
            ?? throw new ArgumentOutOfRangeException(nameof(rank), rank, "No reward row starts at or before this rank.");
        return row.rewards;
    }

    public List<BossFightBreedBonusConfigElement> GetRecommendBreeds() => breed_bonus;

    /// <summary>The skill that the species has in these fights only.</summary>
    public string? GetBonus(string breedId) => breed_bonus.Find(row => row.breed_id == breedId)?.bonus;

    /// <summary>The species may not take part.</summary>
    public bool IsBanned(string breedId) => banned_breed.Contains(breedId);
}

[SerializableDataClass]
public sealed class BossTournamentProgressionRewardConfigElement : SerializableDataBase
{
    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("level")]
    public int level { get; init; }

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];
}

[SerializableDataClass]
public sealed class BossTournamentRankRewardConfigElement : SerializableDataBase
{
    [SerializableDataField("rank")]
    public int rank { get; init; }

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];
}

/// <summary>A boss, with its level and where on the globe it stands.</summary>
[SerializableDataClass]
public sealed class BossConfigElement : SerializableDataBase
{
    [SerializableDataField("level")]
    public int level { get; init; }

    [SerializableDataField("area_id")]
    public int area_id { get; init; }

    [SerializableDataField("spot_id")]
    public int spot_id { get; init; }

    [SerializableDataField("breed")]
    public string breed { get; init; } = "";
}

/// <summary>A passive skill that sharks of a species get in boss fights.</summary>
[SerializableDataClass]
public sealed class BossFightBreedBonusConfigElement : SerializableDataBase
{
    [SerializableDataField("breed_id")]
    public string breed_id { get; init; } = "";

    [SerializableDataField("bonus")]
    public string bonus { get; init; } = "";
}
