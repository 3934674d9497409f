using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The village: buildings in the order of their creation, decorations in that of their placement.</summary>
[SerializableDataClass("BuildingDatas")]
public sealed class BuildingDatas : GameData
{
    public const int ConfigMigrationVersionMergeRemoveBuildings = 0;

    [SerializableDataField("buildings")]
    public List<BuildingData> buildings = [];

    [SerializableDataField("decorations")]
    public List<DecorationData> decorations = [];

    [SerializableDataField("config_mver")]
    public int ConfigMigrationVersion;

    /// <summary>How many producers of a kind have begun with a full load, also when they were sold since.</summary>
    [SerializableDataField("first_loads")]
    public Dictionary<string, int> firstLoads = [];
}

/// <summary>A decoration on one cell.</summary>
[SerializableDataClass("DecorationData")]
public sealed class DecorationData : SerializableDataBase
{
    /// <summary>The cell as a record: records hold nothing but records and plain values.</summary>
    [SerializableDataField("pos")]
    private BuildingPosition position = new();

    [SerializableDataField("config_id")]
    public string configId = "";

    public GridPos gridPos
    {
        get => position.ToGridPos();
        set => position = new BuildingPosition(value);
    }
}
