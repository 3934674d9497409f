/*
 * Holds one row for each area of the globe and hands the rows out singly by id or as a whole list.
 * The areas form a graph: each row's relations holds area ids, and passing one of them to Get
 * leads to the next row.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The areas of the globe.</summary>
[GameConfig("Exploration")]
public class ExplorationConfig : GameConfigWithElement<ExplorationConfigItem>
{
    private readonly RowIndex<int, ExplorationConfigItem> byId = new(row => row.areaId);

    /// <summary>
    /// Null when no row has this id, so check the result before following a relation.
    /// </summary>
    public ExplorationConfigItem? Get(int areaId) => byId.Find(elements, areaId);

    /// <summary>
    /// Returns the list that Get searches, not a copy, so treat it as read-only.
    /// </summary>
    public List<ExplorationConfigItem> GetAll() => elements;
}

[SerializableDataClass]
public sealed class ExplorationConfigItem : SerializableDataBase
{
    /// <summary>Counted from 0.</summary>
    [SerializableDataField("areaId")]
    public int areaId { get; init; }

    [SerializableDataField("loc_name")]
    public string loc_name { get; init; } = "";

    [SerializableDataField("loc_hint")]
    public string loc_hint { get; init; } = "";

    [SerializableDataField("story_intro_loc")]
    public string story_intro_loc { get; init; } = "";

    [SerializableDataField("story_outro_loc")]
    public string story_outro_loc { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("advantage_family")]
    public string advantage_family { get; init; } = "";

    [SerializableDataField("map_event_point_amount")]
    public int map_event_point_amount { get; init; }

    /// <summary>The areas that can be explored from here.</summary>
    [SerializableDataField("relations")]
    public List<int> relations { get; init; } = [];
}
