using System.Numerics;

namespace Vantor;

/// <summary>Cuts an object and all below it to its rectangle. Touches that fall outside of what shows pass through.</summary>
public sealed class Mask : Script
{
    public float Radius { get; set; }

    /// <summary>Width over which the edge fades.</summary>
    public float Softness { get; set; }

    /// <summary>Cuts a hole in the shape of the rectangle instead; only children are cut then.</summary>
    public bool Inverse { get; set; }

    /// <summary>How far children may show beyond the sides and beyond top and bottom.</summary>
    public Vector2 Beyond { get; set; }

    /// <summary>Whether a child shows where its neighbours don't.</summary>
    internal bool IsOppositeFor(SceneObject child) => !Inverse && child.GetScript<InverseMaskedImage>() is not null;

    /// <summary>The clip for the children, within the one that already holds.</summary>
    internal CanvasClip Within(CanvasClip outer, in PaintPose pose, Vector2 size, bool asHole)
    {
        float scale = MathF.Min(pose.ScaleX, pose.ScaleY);
        Vector2 low = pose.ToScreen(-Beyond);
        Vector2 high = pose.ToScreen(size + Beyond);
        if (Radius == 0 && Softness == 0 && !asHole && pose.IsUpright)
        {
            int x = (int)MathF.Round(low.X);
            int y = (int)MathF.Round(low.Y);
            var window = new PixelArea(x, y, (int)MathF.Round(high.X) - x, (int)MathF.Round(high.Y) - y);
            return outer with { Window = outer.Window?.Overlap(window) ?? window };
        }

        Vector2 whole = size + (2 * Beyond);
        var half = new Vector2(whole.X * pose.ScaleX, whole.Y * pose.ScaleY) / 2;
        var shape = new ShapeMask(
            pose.ToScreen(size / 2), half, MathF.Min(Radius * scale, MathF.Min(half.X, half.Y)), MathF.Max(1, Softness * scale), asHole);

        // Two shapes can hold at once: of more, the outermost and the innermost do.
        return outer.Outer is null ? outer with { Outer = shape } : outer with { Inner = shape };
    }

    internal bool Shows(Vector2 point, Vector2 size)
    {
        float radius = MathF.Min(Radius, MathF.Min(size.X, size.Y) / 2);
        Vector2 away = Vector2.Abs(point - (size / 2)) - (size / 2) - Beyond + new Vector2(radius);
        float distance = MathF.Min(MathF.Max(away.X, away.Y), 0) + Vector2.Max(away, Vector2.Zero).Length() - radius;
        return distance < 0 != Inverse;
    }
}
