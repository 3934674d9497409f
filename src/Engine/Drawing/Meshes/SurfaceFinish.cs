namespace Vantor;

/// <summary>What a surface is made of: chooses the painted grain, and who glows at night.</summary>
public enum SurfaceKind : byte
{
    /// <summary>Wood, sand, cloth, metal: a soft grain. The fog of a slope hardly touches it.</summary>
    Plain,

    /// <summary>Rock: painted stone relief.</summary>
    Rock,

    /// <summary>Brain coral: painted winding ridges. Glows in its own colour at night.</summary>
    RidgedCoral,

    /// <summary>Other coral and small animals: smooth. Glows in its own colour at night.</summary>
    Coral,
}

/// <summary>How the surface at a vertex answers light and water.</summary>
/// <remarks>Kept short, as there is one for each vertex in memory.</remarks>
public readonly record struct SurfaceFinish
{
    public static readonly SurfaceFinish Plain = new(SurfaceKind.Plain);

    private readonly Half gloss;
    private readonly Half glow;
    private readonly Half sway;

    /// <param name="gloss">0 dull, 1 polished brass.</param>
    /// <param name="glow">
    /// 0 none; up to 1 the surface shines by itself in its own colour; above 1 ever brighter. Only plain surfaces glow this way.
    /// </param>
    /// <param name="sway">How far, in world units, the current moves the vertex: weed has 0 at the root and most at its tip.</param>
    public SurfaceFinish(SurfaceKind kind, float gloss = 0.2f, float glow = 0, float sway = 0)
    {
        (Kind, this.gloss) = (kind, (Half)gloss);
        (Glow, Sway) = (glow, sway);
    }

    public SurfaceKind Kind { get; }

    public float Gloss => (float)gloss;

    public float Glow
    {
        get => (float)glow;
        init => glow = (Half)value;
    }

    public float Sway
    {
        get => (float)sway;
        init => sway = (Half)value;
    }
}
