using System.Numerics;

namespace Vantor;

/// <summary>A surface of one of the house's materials.</summary>
public sealed class Panel : Widget
{
    public Panel() => TakesTouches = true;

    public Skin Skin { get; set; } = Skin.Sand;

    /// <summary>Replaces the radius of the material.</summary>
    public float? Radius { get; set; }

    /// <summary>Replaces the lip of the material: 0 lies flat.</summary>
    public float? LipHeight { get; set; }

    internal Skin Shape => Radius is null && LipHeight is null
        ? Skin
        : Skin with { Radius = Radius ?? Skin.Radius, LipHeight = LipHeight ?? Skin.LipHeight };

    protected override void Paint(Painter painter) => painter.Panel(Bounds, Shape);

    /// <summary>The colour of the panel at a point of another object, for what has to melt into it.</summary>
    internal Rgba ColorBehind(Transform other, Vector2 point)
    {
        Vector3 here = Transform.PointToLocal(other.PointToWorld(new(point, 0)));
        Skin shape = Shape;
        float height = Placement.Size.Y;
        float down = (height * (1 - Placement.Pivot.Y)) - here.Y;
        return Rgba.Mix(shape.Top, shape.Bottom, Math.Clamp(down / MathF.Max(1, height - shape.LipHeight), 0, 1));
    }
}
