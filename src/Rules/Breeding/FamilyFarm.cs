using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The areas in which complete shark families produce.</summary>
[SerializableDataClass("FamilyFarm")]
public sealed class FamilyFarm : GameData
{
    [SerializableDataField("areas")]
    public List<FamilyAreaData> areas = [];
}

[SerializableDataClass("FamilyAreaData")]
public sealed class FamilyAreaData : SerializableDataBase
{
    /// <summary>The area's table id in decimal.</summary>
    [SerializableDataField("id")]
    public string id = "";

    /// <summary>The area produces.</summary>
    [SerializableDataField("unlocked")]
    public bool unlocked;

    [SerializableDataField("viewed")]
    public bool viewed;

    /// <summary>Kept in the area until they are collected.</summary>
    [SerializableDataField("products")]
    public List<ItemDesc> products = [];
}
