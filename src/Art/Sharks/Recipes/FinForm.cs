namespace ZOLT.Art.Sharks;

/// <summary>A fin; one without height is none.</summary>
[Authored]
public sealed record FinForm
{
    public float At { get; init; }

    /// <summary>Length of the root.</summary>
    public float Base { get; init; }

    public float Height { get; init; }

    /// <summary>How far the tip lies behind the root, as a share of the height.</summary>
    public float Sweep { get; init; } = 0.6f;

    /// <summary>Length of the tip as a share of the root.</summary>
    public float Tip { get; init; } = 0.2f;

    /// <summary>How hollow the rear edge is.</summary>
    public float Hollow { get; init; } = 0.25f;

    /// <summary>How far the rear end of the root runs out into a tip of its own.</summary>
    public float RearTip { get; init; } = 0.02f;

    /// <summary>Share of the height at which the tip begins to round off.</summary>
    public float Round { get; init; } = 0.82f;

    public float Thickness { get; init; } = 0.014f;

    /// <summary>For paired fins: how far they hang below the horizontal.</summary>
    public float Hang { get; init; }

    /// <summary>For paired fins: where the root lies around the body, 90 is the side.</summary>
    public float Around { get; init; } = 112;
}

[Authored]
public sealed record TailForm
{
    /// <summary>Length of the upper lobe.</summary>
    public float Up { get; init; } = 0.29f;

    public float Down { get; init; } = 0.19f;

    /// <summary>How steeply the lobes stand: 90 is upright.</summary>
    public float Angle { get; init; } = 58;

    public float DownAngle { get; init; } = 52;

    public float Chord { get; init; } = 0.1f;

    /// <summary>Whales' flukes lie flat.</summary>
    public bool Flat { get; init; }
}
