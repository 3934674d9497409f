using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The kinds of party.</summary>
[GameConfig("Party")]
public class PartyConfig : GameConfigBase
{
    [GameConfigItem("party_list")]
    protected List<PartyConfigElement> party_list = [];

    [GameConfigItem("settings")]
    protected PartySettings settings = new();

    private readonly RowIndex<int, PartyConfigElement> byId = new(row => row.id);

    public PartyConfigElement? Get(int partyId) => byId.Find(party_list, partyId);

    public List<PartyConfigElement> GetAll() => party_list;

    public PartySettings GetSettings() => settings;
}

[SerializableDataClass]
public sealed class PartyConfigElement : SerializableDataBase
{
    [SerializableDataField("id")]
    public int id { get; init; }

    [SerializableDataField("group_id")]
    public int group_id { get; init; }

    /// <summary>Lowest player level.</summary>
    [SerializableDataField("level")]
    public int level { get; init; }

    /// <summary>Highest player level.</summary>
    [SerializableDataField("max_level")]
    public int max_level { get; init; }

    /// <summary>Seconds.</summary>
    [SerializableDataField("prepare_time")]
    public int prepare_time { get; init; }

    /// <summary>Level to which a chosen shark rises.</summary>
    [SerializableDataField("shark_level_reward")]
    public int shark_level_reward { get; init; }

    /// <summary>How many sharks may be chosen.</summary>
    [SerializableDataField("shark_level_reward_amount")]
    public int shark_level_reward_amount { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("shark_num")]
    public int shark_num { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("min_shark_star")]
    public int min_shark_star { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("max_shark_star")]
    public int max_shark_star { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("shark_exp_base")]
    public int shark_exp_base { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("shark_exp_bonus_min")]
    public int shark_exp_bonus_min { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("shark_exp_bonus_max")]
    public int shark_exp_bonus_max { get; init; }

    /// <summary>What the bubbles share, then the pack whose content may replace one of them.</summary>
    [SerializableDataField("animal_rewards")]
    public List<ItemDesc> animal_rewards { get; init; } = [];

    /// <summary>The sea animals that come.</summary>
    [SerializableDataField("breed_ids")]
    public List<string> breed_ids { get; init; } = [];
}

/// <remarks>Times are in seconds.</remarks>
[SerializableDataClass]
public sealed class PartySettings : SerializableDataBase
{
    [SerializableDataField("duration")]
    public int duration { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("popup_max")]
    public int popup_max { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("popup_duration")]
    public int popup_duration { get; init; }

    /// <summary>Between two bubbles, on average.</summary>
    [SerializableDataField("popup_interval")]
    public int popup_interval { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("popup_bonus")]
    public int popup_bonus { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("minimum_animal")]
    public int minimum_animal { get; init; }
}
