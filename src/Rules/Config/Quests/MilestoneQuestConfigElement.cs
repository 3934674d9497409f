using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>One milestone quest.</summary>
[SerializableDataClass]
public sealed class MilestoneQuestConfigElement : SerializableDataBase
{
    [SerializableDataField("quest_id")]
    public int quest_id { get; init; }

    /// <summary>The quest's kind, a <see cref="MilestoneQuestConfig.Type"/>.</summary>
    [SerializableDataField("quest_type_id")]
    public int quest_type_id { get; init; }

    [SerializableDataField("quest_icon")]
    public string? quest_icon { get; init; }

    [SerializableDataField("name_loc")]
    public string name_loc { get; init; } = "";

    [SerializableDataField("hint_loc")]
    public string hint_loc { get; init; } = "";

    /// <summary>Read by the quest's kind; null when the row sets none.</summary>
    [SerializableDataField("quest_parameter1")]
    public string? quest_parameter1 { get; init; }

    [SerializableDataField("quest_parameter2")]
    public string? quest_parameter2 { get; init; }

    [SerializableDataField("require_player_level")]
    public int require_player_level { get; init; }

    [SerializableDataField("disabled")]
    public bool disabled { get; init; }

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];

    /// <summary>The price of finishing the quest at once; the first entry counts.</summary>
    [SerializableDataField("skip_costs")]
    public List<ItemDesc> skip_costs { get; init; } = [];
}
