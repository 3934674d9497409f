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

/// <summary>Its id is that of the area.</summary>
[SerializableDataClass("FamilyAreaData")]
public sealed class FamilyAreaData : FarmField;
