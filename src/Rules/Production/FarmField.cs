using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>A place that makes things while it is open, and keeps them until they are collected.</summary>
[SerializableDataClass("FarmField")]
public abstract class FarmField : SerializableDataBase
{
    /// <summary>What the tables call it.</summary>
    [SerializableDataField("id")]
    public string id = "";

    [SerializableDataField("unlocked")]
    public bool unlocked;

    /// <summary>The player has looked at it since it is open.</summary>
    [SerializableDataField("viewed")]
    public bool viewed;

    [SerializableDataField("products")]
    public List<ItemDesc> products = [];
}
