/*
 * Holds the pause between banners and a row per message type with its priority and times.
 * GetTypeConfig finds a row through byType, which builds a dictionary over types at the first
 * look-up and uses it again after that. The pause comes straight from settings and needs no
 * look-up.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>How the banners at the top of the screen take turns.</summary>
[GameConfig("ScrollingMessage")]
public class ScrollingMessageConfig : GameConfigBase
{
    [GameConfigItem("settings")]
    protected ScrollingMessageConfigSettingsPart settings = new();

    [GameConfigItem("types")]
    protected List<ScrollingMessageConfigTypeElement> types = [];

    private readonly RowIndex<string, ScrollingMessageConfigTypeElement> byType = new(row => row.message_type);

    /// <summary>Seconds between two banners.</summary>
    public int CDTime => settings.cd_times;

    /// <summary>
    /// Throws for an unknown type, and for null too, since Find returns null in both cases. Of two
    /// rows with the same type the first counts, and upper and lower case differ.
    /// </summary>
    public ScrollingMessageConfigTypeElement GetTypeConfig(string key) =>
        byType.Find(types, key) ?? throw new KeyNotFoundException("Cannot find type:" + key);
}

[SerializableDataClass]
public sealed class ScrollingMessageConfigSettingsPart : SerializableDataBase
{
    [SerializableDataField("cd_times")]
    public int cd_times { get; init; }
}

/// <remarks>Times are in seconds.</remarks>
[SerializableDataClass]
public sealed class ScrollingMessageConfigTypeElement : SerializableDataBase
{
    [SerializableDataField("message_type")]
    public string message_type { get; init; } = "";

    /// <summary>Lower comes first.</summary>
    [SerializableDataField("message_priority")]
    public int message_priority { get; init; }

    /// <summary>After this long, a waiting message is dropped.</summary>
    [SerializableDataField("message_duration")]
    public int message_duration { get; init; }

    [SerializableDataField("message_show_time")]
    public int message_show_time { get; init; }
}
