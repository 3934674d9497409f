using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What the village's sharks ask for, and how often.</summary>
[GameConfig("ReefQuest")]
public class ReefRequestConfig : GameConfigBase
{
    [GameConfigItem("quests")]
    protected List<ReefRequestConfigElement> quests = [];

    [GameConfigItem("settings")]
    protected ReefRequestGlobalSetting settings = new();

    public List<ReefRequestConfigElement> Quests => quests;

    public ReefRequestGlobalSetting Settings => settings;
}

[SerializableDataClass]
public sealed class ReefRequestConfigElement : SerializableDataBase
{
    [SerializableDataField("quest_id")]
    public int quest_id { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("name_loc")]
    public string name_loc { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("hint_loc")]
    public string hint_loc { get; init; } = "";

    [SerializableDataField("quest_type_id")]
    public int quest_type_id { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("quest_parameter1")]
    public string quest_parameter1 { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("quest_parameter2")]
    public string quest_parameter2 { get; init; } = "";

    /// <summary>The lowest player level at which the row is drawn.</summary>
    [SerializableDataField("require_player_level")]
    public int require_player_level { get; init; }

    /// <summary>The highest player level at which the row is drawn.</summary>
    [SerializableDataField("max_player_level")]
    public int max_player_level { get; init; }

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];
}

[SerializableDataClass]
public sealed class ReefRequestGlobalSetting : SerializableDataBase
{
    /// <summary>Seconds from one refresh to the next; a request lasts as long.</summary>
    [SerializableDataField("refresh_interval")]
    public int refresh_interval { get; init; }

    /// <summary>The fewest requests of a refresh: below the threshold of sharks, and from it on.</summary>
    [SerializableDataField("refresh_min_amounts")]
    public List<int> refresh_min_amounts { get; init; } = [];

    [SerializableDataField("refresh_max_amounts")]
    public List<int> refresh_max_amounts { get; init; } = [];

    [SerializableDataField("threshold")]
    public int threshold { get; init; }

    /// <summary>Weight of a request to level up.</summary>
    [SerializableDataField("type1_weight")]
    public int type1_weight { get; init; }

    /// <summary>Weight of a request to watch a video.</summary>
    [SerializableDataField("type2_weight")]
    public int type2_weight { get; init; }

    /// <summary>The percentage of the needed food that a request to level up asks for.</summary>
    [SerializableDataField("type1_discount")]
    public int type1_discount { get; init; }
}
