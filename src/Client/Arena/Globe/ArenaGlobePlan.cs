using System.Numerics;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Where the arena's areas lie on its globe, in the order of their ids.</summary>
public sealed class ArenaGlobePlan : DataAsset
{
    public List<ArenaGlobePlace> Areas = [];
}

[Authored]
public sealed class ArenaGlobePlace
{
    /// <summary>Degrees around the globe's upright axis, from the side that looks at the viewer.</summary>
    public float Longitude;

    /// <summary>Degrees above the middle.</summary>
    public float Latitude;

    public IslandSight Sight;

    /// <summary>Leads away from the globe.</summary>
    public Vector3 Way => GlobeShape.WayTo(Longitude, Latitude);
}
