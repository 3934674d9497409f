using System.Numerics;

namespace Vantor;

/// <summary>Water, and whatever else fills a shape up to a wavy edge.</summary>
public sealed record WaterLook
{
    /// <summary>Where the water rises to: (1, 0) fills from the left, (0, -1) from below.</summary>
    public Vector2 Direction { get; init; } = new(1, 0);

    public Rgba Shallow { get; init; } = Rgba.Hex(0x6BF3E6);

    public Rgba Deep { get; init; } = Rgba.Hex(0x1488B8);

    public Rgba Foam { get; init; } = HouseColors.Foam;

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

    /// <summary>The blue head of a page.</summary>
    public static WaterLook Header { get; } = new()
    {
        Direction = new(0, 1), Shallow = Rgba.Hex(0x0F7FB0), Deep = Rgba.Hex(0x45D2DC), Foam = Rgba.White, WaveHeight = 6, WaveLength = 210,
        FoamWidth = 6, Phase = .8f,
    };

    /// <summary>The line below tabs.</summary>
    public static WaterLook TabLine { get; } = new()
    {
        Direction = new(0, -1), Shallow = Rgba.Hex(0x45D2DC), Deep = Rgba.Hex(0x1A93C0), Foam = Rgba.White, WaveHeight = 3, WaveLength = 110,
    };

    /// <summary>Deep water over a skill that needs time.</summary>
    public static WaterLook CoolDown { get; } = new()
    {
        Direction = new(0, -1), Shallow = Rgba.Hex(0x0E4A8C, .82f), Deep = Rgba.Hex(0x061E44, .9f), Foam = Rgba.Hex(0xBFF6FF, .95f),
        WaveHeight = 5, WaveLength = 120, FoamWidth = 6,
    };

    /// <summary>The sand in which the main buttons stand.</summary>
    public static WaterLook Dune { get; } = new()
    {
        Direction = new(0, -1), Shallow = Rgba.Hex(0xF0D19A), Deep = Rgba.Hex(0xC98F52), Foam = Rgba.Hex(0xFFF3D2), WaveHeight = 15,
        WaveLength = 620, FoamWidth = 6, Stands = true, Phase = 1.1f,
    };
}
