using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The part of the screen that belongs to the fighters. The interface keeps to a band above it and one below.</summary>
public static class BattleFreeSpace
{
    /// <summary>Share of the screen's height that the interface takes at the top.</summary>
    public const float TopBand = 0.19f;

    /// <summary>The same at the foot.</summary>
    public const float BottomBand = 0.24f;

    /// <summary>In shares of the screen from its lower left.</summary>
    public static Viewport Area { get; } = new(0, BottomBand, 1, 1 - TopBand - BottomBand);

    /// <param name="point">Shares of the screen from its lower left.</param>
    public static bool Contains(Vector2 point) => point.X is >= 0 and <= 1 && point.Y is >= BottomBand and <= 1 - TopBand;
}
