using System.Numerics;

namespace Vantor;

/// <summary>One particle, in the space of its system.</summary>
public record struct Particle
{
    public Vector3 Position;
    public Vector3 Velocity;

    /// <summary>Seconds since it came out.</summary>
    public float Age;

    /// <summary>Seconds that it lives; at or below its age it is gone.</summary>
    public float Life;

    public float Size;
    public Color32 Color;
}
