using Vantor;

namespace ZOLT;

/// <summary>One building on the village's grid: its record, the cells that it covers and the object that shows it.</summary>
public sealed class BuildingConstructInfo(BuildingData data)
{
    public BuildingData data { get; set; } = data;

    /// <summary>In the order of the building's footprint.</summary>
    public MoveGridInfo[] gridpos { get; set; } = [];

    /// <summary>The building's own cell.</summary>
    public GridPos gridCenter { get; set; } = GridPos.NullValue;

    /// <summary>It cannot stand there.</summary>
    public bool collisionAll { get; set; }

    public SceneObject? buildingObj { get; set; }

    public BuildingBase? BuildingScript => buildingObj.OrNull()?.GetScript<BuildingBase>();

    public BuildingConstructInfo Clone() => new(data)
    {
        gridpos = [.. gridpos], gridCenter = gridCenter, collisionAll = collisionAll, buildingObj = buildingObj,
    };
}

/// <summary>A cell under a building.</summary>
/// <param name="collision">Something stands there already, or nothing can.</param>
public readonly record struct MoveGridInfo(GridPos pos, bool collision);
