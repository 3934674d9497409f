using System.Numerics;

namespace Vantor;

/// <summary>Brings canvas units of one widget, counted from its upper left corner, onto the screen.</summary>
/// <param name="Origin">The corner in pixels from the upper left of the screen.</param>
/// <param name="Across">What one unit to the right becomes.</param>
/// <param name="Down">What one unit downwards becomes.</param>
public readonly record struct PaintPose(Vector2 Origin, Vector2 Across, Vector2 Down)
{
    /// <summary>The pose of a rectangle of the given size, whose pivot the matrix places on the screen (y up).</summary>
    public static PaintPose From(in Matrix4x4 world, Vector2 size, Vector2 pivot, float screenHeight)
    {
        var across = new Vector2(world.M11, -world.M12);
        var down = new Vector2(-world.M21, world.M22);
        var centre = new Vector2(world.M41, screenHeight - world.M42);
        return new(centre - (across * (size.X * pivot.X)) - (down * (size.Y * (1 - pivot.Y))), across, down);
    }

    /// <summary>The pose of an object of a page, as the last layout left it.</summary>
    public static PaintPose Of(Placement placement, Vector2 screen) =>
        From(placement.Transform.LocalToWorld, placement.SettledSize, placement.Pivot, screen.Y);

    /// <summary>Neither turned nor mirrored: such shapes may rest on whole pixels.</summary>
    public bool IsUpright => MathF.Abs(Across.Y) < 1e-4f && MathF.Abs(Down.X) < 1e-4f && Across.X > 0 && Down.Y > 0;

    public float ScaleX => IsUpright ? Across.X : Across.Length();

    public float ScaleY => IsUpright ? Down.Y : Down.Length();

    public Vector2 ToScreen(Vector2 point) => Origin + (Across * point.X) + (Down * point.Y);

    /// <summary>The units under a pixel; nothing when the widget is squeezed to a line.</summary>
    public Vector2? FromScreen(Vector2 pixel)
    {
        float area = (Across.X * Down.Y) - (Across.Y * Down.X);
        if (MathF.Abs(area) < 1e-9f)
        {
            return null;
        }

        Vector2 way = pixel - Origin;
        return new(((way.X * Down.Y) - (way.Y * Down.X)) / area, ((way.Y * Across.X) - (way.X * Across.Y)) / area);
    }

    /// <summary>Larger or smaller round a point, and turned clockwise.</summary>
    public PaintPose Turn(Vector2 about, float degrees, float zoom = 1)
    {
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        Vector2 across = ((Across * cos) + (Down * sin)) * zoom;
        Vector2 down = ((Down * cos) - (Across * sin)) * zoom;
        Vector2 centre = ToScreen(about);
        return new(centre - (across * about.X) - (down * about.Y), across, down);
    }
}
