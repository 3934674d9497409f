using System.Numerics;

namespace Vantor;

/// <summary>Water, and whatever else fills a shape up to a wavy edge.</summary>
public sealed record WaterLook
{
    /// <summary>Where the water rises to: (1, 0) fills from the left, (0, -1) from below.</summary>
    public Vector2 Direction { get; init; } = new(1, 0);

    public Rgba Shallow { get; init; } = Rgba.Hex(0x6BF3E6);

    public Rgba Deep { get; init; } = Rgba.Hex(0x1488B8);

    public Rgba Foam { get; init; } = Rgba.Hex(0xEFFFFF);

    public float FoamWidth { get; init; } = 4.5f;

    public float WaveHeight { get; init; } = 3;

    public float WaveLength { get; init; } = 60;

    public float Gloss { get; init; }

    /// <summary>Waves that stand, as those of sand do.</summary>
    public bool Stands { get; init; }

    /// <summary>Shifts the waves so that neighbours don't move alike.</summary>
    public float Phase { get; init; }

    /// <summary>The fill of a bar; everything follows from its height.</summary>
    public static WaterLook Bar(float height, Rgba top, Rgba bottom) => new()
    {
        Shallow = top, Deep = bottom, WaveHeight = height * .07f, WaveLength = height * .9f, Gloss = .38f,
    };
}
