using System.Numerics;

namespace ZOLT.Art;

/// <summary>A battle ground while it is drawn: sand around the origin, the viewer far out on the z axis.</summary>
internal sealed class GroundSketch(int seed)
{
    /// <summary>Where the ring around the fight ends.</summary>
    public const float Edge = 9.2f;

    public ShapePen Pen { get; } = new(seed);

    public PlantNursery Plants { get; } = new();

    public Random Chance { get; } = new(seed);

    /// <summary>A place around the middle: 0 degrees lies behind it, positive ones on the right.</summary>
    public static Vector3 Around(float degrees, float radius, float height = 0)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector3(sin * radius, height, -cos * radius);
    }

    /// <summary>The angle at a share of the half ring, from left to right.</summary>
    /// <param name="clear">Degrees that stay free on both sides of the middle.</param>
    public static float Aside(float share, float spread, float clear)
    {
        float side = (share * 2) - 1;
        return MathF.CopySign(clear + (MathF.Abs(side) * (spread - clear)), side);
    }

    /// <summary>Moves the pen to such a place; what is drawn faces the middle.</summary>
    public ShapePen.Moved At(float degrees, float radius, float height = 0, float size = 1, float turn = 0) =>
        Pen.At(Around(degrees, radius, height), turnY: turn - degrees, size: size);

    /// <summary>Spreads things over the half ring behind the fight, evenly but not in rank and file.</summary>
    public void Spread(int count, Vector2 radii, Vector2 sizes, float spread, float clear, Action<int> draw)
    {
        for (int i = 0; i < count; i++)
        {
            float degrees = Aside((i + Pen.Between(0.2f, 0.8f)) / count, spread, clear);
            using (At(degrees, Pen.Between(radii.X, radii.Y), size: Pen.Between(sizes.X, sizes.Y), turn: Pen.Between(-30, 30)))
            {
                draw(i);
            }
        }
    }
}
