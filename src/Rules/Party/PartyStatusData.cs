using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The parties of a player.</summary>
[SerializableDataClass("PartyStatus")]
public sealed class PartyStatusData : GameData
{
    [SerializableDataField("player_party")]
    public PartyData? playerParty;

    /// <summary>A party that the game grants; it goes before the player's own.</summary>
    [SerializableDataField("system_party")]
    public PartyData? systemParty;
}

[SerializableDataClass("PartyData")]
public sealed class PartyData : SerializableDataBase
{
    [SerializableDataField("party_uid")]
    public string partyUid = "";

    /// <summary>The kind of party.</summary>
    [SerializableDataField("party_id")]
    public int partyId;

    /// <summary>Server seconds from which the party may start.</summary>
    [SerializableDataField("start_time")]
    public long startTime;

    [SerializableDataField("is_started")]
    public bool isStarted;

    /// <summary>The guests' uids, those who may gain levels first.</summary>
    [SerializableDataField("fishes")]
    public List<string> fishes = [];

    /// <summary>The guest now offered for the level reward; -1 for none.</summary>
    [SerializableDataField("fish_select_index")]
    public int fishSelectIndex;

    [SerializableDataField("rewards")]
    public PartyRewardsData rewards = new();

    [SerializableDataField("is_system_party")]
    public bool isSystemParty;

    /// <summary>The guest now offered for the level reward, if there is one.</summary>
    public string? OfferedFishId => fishes.ElementAtOrDefault(fishSelectIndex);
}

[SerializableDataClass("PartyRewardsData")]
public sealed class PartyRewardsData : SerializableDataBase
{
    /// <summary>So many bubbles are paid however short the party was.</summary>
    private const int LeastPaid = 3;

    /// <summary>The reward of each bubble in the order in which they appear, fixed when the party starts.</summary>
    [SerializableDataField("bubbles")]
    public List<ItemDesc> bubbles = [];

    /// <summary>The sharks chosen for the level reward.</summary>
    [SerializableDataField("level_up_fishes")]
    public List<string> levelUpFishes = [];

    /// <summary>Their levels before the reward.</summary>
    [SerializableDataField("level_up_fishes_levels")]
    public List<int> levelUpFishOriginalLevel = [];

    [SerializableDataField("bubble_cliam_amount")]
    public int bubbleClaimAmount;

    /// <summary>What the party pays: one entry for each kind of item, in the order in which they first appeared.</summary>
    public List<ItemDesc> GetClaimedBubbleRewards() =>
    [
        .. bubbles.Take(Math.Max(LeastPaid, bubbleClaimAmount))
            .GroupBy(static bubble => bubble.id)
            .Select(static same => new ItemDesc { id = same.Key, amount = same.Sum(static bubble => bubble.amount) }),
    ];
}
