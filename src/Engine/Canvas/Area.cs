using System.Numerics;

namespace Vantor;

/// <summary>A rectangle in canvas units, counted from the upper left corner as one reads.</summary>
public readonly record struct Area(float Left, float Top, float Width, float Height)
{
    public float Right => Left + Width;

    public float Bottom => Top + Height;

    public Vector2 Centre => new(Left + (Width / 2), Top + (Height / 2));

    public static Area Around(Vector2 centre, float width, float height) =>
        new(centre.X - (width / 2), centre.Y - (height / 2), width, height);

    public static Area Disc(Vector2 centre, float radius) => Around(centre, 2 * radius, 2 * radius);

    public Area Inset(float all) => Inset(all, all, all, all);

    public Area Inset(float left, float top, float right, float bottom) =>
        new(Left + left, Top + top, Width - left - right, Height - top - bottom);

    /// <summary>What two areas have in common; it has no width or no height when they lie apart.</summary>
    public Area Overlap(Area other)
    {
        (float left, float top) = (MathF.Max(Left, other.Left), MathF.Max(Top, other.Top));
        return new(left, top, MathF.Max(0, MathF.Min(Right, other.Right) - left), MathF.Max(0, MathF.Min(Bottom, other.Bottom) - top));
    }

    /// <summary>The smallest area that holds both.</summary>
    public Area Union(Area other)
    {
        (float left, float top) = (MathF.Min(Left, other.Left), MathF.Min(Top, other.Top));
        return new(left, top, MathF.Max(Right, other.Right) - left, MathF.Max(Bottom, other.Bottom) - top);
    }

    public bool Contains(Vector2 point) =>
        point.X >= Left && point.X < Right && point.Y >= Top && point.Y < Bottom;
}
