namespace Vantor;

/// <summary>What a surface is made of: chooses the painted grain, and who glows at night.</summary>
public enum SurfaceKind : byte
{
    /// <summary>Wood, sand, cloth, metal: a soft grain. Fog behind the terrace fronts hardly touches it.</summary>
    Plain,

    /// <summary>Reef rock: painted stone relief.</summary>
    Rock,

    /// <summary>Brain coral: painted winding ridges. Glows in its own colour at night.</summary>
    RidgedCoral,

    /// <summary>Other coral and small animals: smooth. Glows in its own colour at night.</summary>
    Coral,
}

/// <summary>How the surface at a vertex answers light and water.</summary>
/// <param name="Gloss">0 dull, 1 polished brass.</param>
/// <param name="Glow">
/// 0 none; up to 1 the surface shines by itself in its own colour; above 1 ever brighter. Only plain surfaces glow this way.
/// </param>
/// <param name="Sway">How far, in world units, the current moves the vertex: weed has 0 at the root and most at its tip.</param>
public readonly record struct SurfaceFinish(SurfaceKind Kind, float Gloss = 0.2f, float Glow = 0, float Sway = 0)
{
    public static readonly SurfaceFinish Plain = new(SurfaceKind.Plain);
}
