/*
 * Describes the tournaments on offer and the state of their rankings. A TournamentConfigCollection
 * nests configs, their events, the rewards of each event by rank and the items of each reward. A
 * TournamentStatusResponseDto answers a query about the ranking with entries of one shared type
 * for the player and for the top list.
 */
using Dorvane.BaseGame.Core;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Tournament;

[SerializableDataClass("TournamentConfigCollection")]
public sealed class TournamentConfigCollection : SerializableDataBase
{
    [SerializableDataField("configs")]
    public List<TournamentConfig> Configs { get; set; } = [];
}

/// <summary>A tournament and the time in which it runs.</summary>
[SerializableDataClass("TournamentConfig")]
public sealed class TournamentConfig : EventActivity
{
    [SerializableDataField("id")]
    public string? Id { get; set; }

    [SerializableDataField("name")]
    public string? Name { get; set; }

    [SerializableDataField("type")]
    public string? Type { get; set; }

    /// <summary>
    /// Has no initial value, unlike Configs, so code must expect null as well as an empty list.
    /// </summary>
    [SerializableDataField("event_list")]
    public List<TournamentEventConfig>? EventList { get; set; }
}

[SerializableDataClass("TournamentEventConfig")]
public sealed class TournamentEventConfig : SerializableDataBase
{
    [SerializableDataField("event_id")]
    public string? EventId { get; set; }

    /// <summary>
    /// Null until it is filled, while Customs below starts as an empty list.
    /// </summary>
    [SerializableDataField("rewards")]
    public List<TournamentReward>? Rewards { get; set; }

    [SerializableDataField("customs")]
    public List<CustomsObject> Customs { get; set; } = [];
}

/// <summary>A free parameter of a tournament's event.</summary>
[SerializableDataClass("CustomsObject")]
public sealed class CustomsObject : SerializableDataBase
{
    [SerializableDataField("key")]
    public string? Key { get; set; }

    /// <summary>
    /// Text whatever it stands for, so a number in it has to be parsed by its reader.
    /// </summary>
    [SerializableDataField("value")]
    public string? Value { get; set; }
}

/// <summary>What a place in the ranking gives.</summary>
[SerializableDataClass("TournamentReward")]
public sealed class TournamentReward : SerializableDataBase
{
    [SerializableDataField("rank")]
    public int Rank { get; set; }

    [SerializableDataField("itemRewards")]
    public List<ItemReward> ItemRewards { get; set; } = [];
}

[SerializableDataClass("ItemReward")]
public sealed class ItemReward : SerializableDataBase
{
    [SerializableDataField("id")]
    public string? id;

    [SerializableDataField("amount")]
    public int amount;
}

/// <summary>The player's own place and the best ones.</summary>
[SerializableDataClass("TournamentStatusResponseDto")]
public sealed class TournamentStatusResponseDto : SerializableDataBase
{
    /// <summary>
    /// Null when the answer holds no entry for the player, so check it before reading a rank or
    /// score.
    /// </summary>
    [SerializableDataField("my_status")]
    public TournamentPlayerStatus? MyStatus { get; set; }

    [SerializableDataField("has_got_reward")]
    public bool HasGotReward { get; set; }

    [SerializableDataField("top_list")]
    public List<TournamentPlayerStatus>? TopList { get; set; }
}

/// <summary>
/// The serialized class name is shorter than the type name; renaming the type leaves the serialized
/// name unchanged.
/// </summary>
[SerializableDataClass("TournamentStatus")]
public sealed class TournamentPlayerStatus : SerializableDataBase
{
    [SerializableDataField("profile_id")]
    public string? ProfileId { get; set; }

    [SerializableDataField("name")]
    public string? Name { get; set; }

    /// <summary>Place in the ranking.</summary>
    [SerializableDataField("index")]
    public int Index { get; set; }

    [SerializableDataField("score")]
    public int Score { get; set; }

    /// <summary>
    /// Serialized in a different style from has_got_reward in the enclosing answer; the two names
    /// are not interchangeable.
    /// </summary>
    [SerializableDataField("HasGotReward")]
    public bool HasGotReward { get; set; }
}
