using System.Numerics;

namespace Vantor;

/// <summary>
/// Light that a vertex received when its scene was baked: night and day are then only other numbers in the shader.
/// </summary>
/// <remarks>A scene may have a million vertices, and nobody sees more than eleven bits of a light.</remarks>
public readonly record struct BakedLight
{
    public static readonly BakedLight Open = new(1, 1, Vector3.Zero);

    private readonly Half occlusion;
    private readonly Half sun;
    private readonly Half red;
    private readonly Half green;
    private readonly Half blue;

    /// <param name="occlusion">0 in a deep crease, 1 in the open.</param>
    /// <param name="sun">Share of the sun that reaches the vertex.</param>
    /// <param name="lamps">Colour of the lamp light that reaches the vertex, linear.</param>
    public BakedLight(float occlusion, float sun, Vector3 lamps)
    {
        (this.occlusion, this.sun) = ((Half)occlusion, (Half)sun);
        Lamps = lamps;
    }

    public float Occlusion => (float)occlusion;

    public float Sun => (float)sun;

    public Vector3 Lamps
    {
        get => new((float)red, (float)green, (float)blue);
        init => (red, green, blue) = ((Half)value.X, (Half)value.Y, (Half)value.Z);
    }
}
