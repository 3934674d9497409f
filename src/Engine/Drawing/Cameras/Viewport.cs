using System.Numerics;

namespace Vantor;

/// <summary>A part of the picture, in shares of its width and height from the lower left.</summary>
public readonly record struct Viewport(float X, float Y, float Width, float Height)
{
    public static readonly Viewport Full = new(0, 0, 1, 1);

    internal Vector2 Corner => new(X, Y);

    internal Vector2 Size => new(Width, Height);
}
