using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>How far the player has been shown the game.</summary>
[SerializableDataClass("TutorialStatus")]
public sealed class TutorialStatus : GameData
{
    [SerializableDataField("is_active")]
    public bool is_active = true;

    /// <summary>Kinds of building that carry a hint.</summary>
    [SerializableDataField("building_hints")]
    public List<BuildingType> building_hints = [];

    [SerializableDataField("building_config_id_hints")]
    public List<string> building_config_id_hints = [];

    /// <summary>Names of page elements that carry a hint.</summary>
    [SerializableDataField("ui_hints")]
    public List<string> ui_hints = [];

    [SerializableDataField("gameplay_marks")]
    public List<TutorialGameplayMarkData> gameplay_marks = [];

    /// <summary>Each finished or skipped tutorial once, in the order of finishing.</summary>
    [SerializableDataField("complete_tutorials")]
    public List<TutorialStepStatus> complete_tutorials = [];

    [SerializableDataField("exchanged_coupon_id")]
    public List<string> exchanged_coupon_id = [];
}

/// <summary>A finished tutorial.</summary>
[SerializableDataClass("TutorialStepStatus")]
public sealed class TutorialStepStatus : SerializableDataBase
{
    [SerializableDataField("id")]
    public string id = "";

    /// <summary>The script collection's id, followed by its version.</summary>
    [SerializableDataField("collection_id")]
    public string? collection_id;

    [SerializableDataField("version")]
    public string? version;

    [SerializableDataField("finish_time")]
    public long finish_timestamp;
}

/// <summary>A mark that tutorials set to remember something.</summary>
[SerializableDataClass("TutorialGameplayMarkData")]
public sealed class TutorialGameplayMarkData : SerializableDataBase
{
    [SerializableDataField("id")]
    public string id = "";

    /// <summary>Server seconds at which it was last set.</summary>
    [SerializableDataField("time")]
    public long time;

    /// <summary>How often it was set again after the first time.</summary>
    [SerializableDataField("count")]
    public int count;
}
