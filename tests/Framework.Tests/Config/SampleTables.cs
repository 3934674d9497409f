/*
 * Supplies the tables, records and derivative that the config tests load. SampleTable is the
 * schema with empty rows, StaticSampleTable fills it in its constructor, and SampleSum counts the
 * rows through the collection it belongs to.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;

namespace Dorvane.BaseGame.Tests.Config;

[SerializableDataClass]
public class SampleCost : SerializableDataBase
{
    [SerializableDataField("id")]
    public string? Id { get; set; }

    [SerializableDataField("amount")]
    public long Amount { get; set; }
}

/// <summary>
/// Stands in a list declared for SampleCost, so its type name must be written for the weight to
/// survive.
/// </summary>
[SerializableDataClass]
public sealed class SampleWeightedCost : SampleCost
{
    [SerializableDataField("weight")]
    public float Weight { get; set; }
}

[SerializableDataClass]
public sealed class SampleRow : SerializableDataBase, IGameConfigItemWithKey
{
    [SerializableDataField("key")]
    public string Key { get; set; } = string.Empty;

    /// <summary>
    /// The two attributes give one property two names, and JSON that is read field by field uses
    /// areaId.
    /// </summary>
    [SerializableDataField("area_id")]
    [JsonProperty("areaId")]
    public int AreaId { get; set; }

    /// <summary>
    /// The default is not empty, so tests can tell a cost that was missing from one that was sent
    /// empty, as in row "a".
    /// </summary>
    [SerializableDataField("cost")]
    public List<SampleCost> Cost { get; set; } = [new() { Id = "101001", Amount = 10 }];

    public string GetConfigItemKey() => Key;
}

[GameConfig("SampleRows")]
public class SampleTable : GameConfigWithKeyElement<SampleRow>
{
    [GameConfigItem("title")]
    protected string? title;

    [GameConfigItem("banned")]
    protected List<string> banned = [];

    /// <summary>
    /// Names an item that does not exist, and holds one entry to show whether a rebuild touches it.
    /// </summary>
    [GameConfigCache("absent")]
    protected Dictionary<string, SampleRow> orphan = new() { ["kept"] = new() };

    public string? Title => title;

    public List<string> Banned => banned;

    public int OrphanCount => orphan.Count;

    /// <summary>
    /// Counts the calls of PostLoad on this one table, so a replaced table starts again from 0.
    /// </summary>
    public int PostLoads { get; private set; }

    public override void PostLoad() => PostLoads++;
}

/// <summary>Built-in rows of <see cref="SampleTable"/>.</summary>
public sealed class StaticSampleTable : SampleTable
{
    public StaticSampleTable()
    {
        configKey = "SampleRows";
        // Text in the shape of a date, which Json.NET by default reads as a date and may write
        // differently. The amount of 1L << 40 below likewise does not fit an int.
        banned = ["2019-05-01T10:00:00"];
        elements =
        [
            new() { Key = "a", AreaId = 3, Cost = [] },
            new() { Key = "b", Cost = [new SampleWeightedCost { Id = "102001", Amount = 1L << 40, Weight = 0.1f }] },
        ];
    }
}

[GameConfig("SampleSecrets")]
public sealed class SampleSecretTable : GameConfigWithElement<SampleCost>, IGameConfigServerOnly;

[GameConfigDerivative("SampleSum")]
public sealed class SampleSum : GameConfigDerivative
{
    /// <summary>
    /// Starts at -1 because 0 is a valid result for an empty table.
    /// </summary>
    public int Rows { get; private set; } = -1;

    public override void ResolveFromGameConfig() =>
        Rows = ((SampleTable)GameConfigCollection.GetConfig("SampleRows")).Elements.Count;
}
