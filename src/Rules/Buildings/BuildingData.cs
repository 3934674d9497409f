using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>One building of the village.</summary>
[SerializableDataClass("BuildingData")]
public sealed class BuildingData : SerializableDataBase
{
    [SerializableDataField("version")]
    public int version;

    [SerializableDataField("uid")]
    public string? uid;

    /// <summary>Counted from 1.</summary>
    [SerializableDataField("level")]
    public int level;

    /// <summary>The building's row in the building table.</summary>
    [SerializableDataField("config_id")]
    public string configId = "";

    [SerializableDataField("state")]
    public BuildingDataState state;

    /// <summary>Server seconds at which the running construction or upgrade started.</summary>
    [SerializableDataField("construct_time")]
    public long construct_time;

    /// <summary>The first construction has been claimed.</summary>
    [SerializableDataField("usable")]
    public bool usable;

    [SerializableDataField("pos")]
    public BuildingPosition pos = new();
}

public enum BuildingDataState
{
    /// <summary>Waits for its unlock conditions.</summary>
    LOCK = 0,

    /// <summary>A construction or an upgrade runs.</summary>
    CONSTRUCTING = 1,

    WORKING = 2,
}
