using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>A change of a shark's colours over time, such as the flash of a wound.</summary>
[Authored]
public sealed record FalloffVFXOrderConfig
{
    public BattleSharkMaterialPatcher.eOrderModel Model { get; init; }

    public BattleSharkMaterialPatcher.eTimeModel TimeModel { get; init; }

    /// <summary>The points of the curve, in any order.</summary>
    public List<FalloffVFXOrderEventConfig> Events { get; init; } = [];

    /// <summary>The time of the last point.</summary>
    public float Duration => Events.Select(static point => point.TimeStamp).Append(0).Max();
}

/// <summary>A point of the curve.</summary>
[Authored]
public sealed record FalloffVFXOrderEventConfig
{
    /// <summary>The shark's own colours.</summary>
    public bool UsingDefault { get; init; }

    /// <summary>Seconds after the beginning.</summary>
    public float TimeStamp { get; init; }

    /// <summary>Light along the outline.</summary>
    public Color32 Color { get; init; }

    public float Intensity { get; init; }

    /// <summary>The higher, the narrower that light.</summary>
    public float Power { get; init; } = 2;

    /// <summary>Covers the skin's colours.</summary>
    public Color32 HitColor { get; init; }

    /// <summary>How much of them, 0 to 1.</summary>
    public float HitWeight { get; init; }

    /// <param name="own">The values of the shark's own material.</param>
    public SharkMaterialFalloffConfig ValuesOr(SharkMaterialFalloffConfig own) =>
        UsingDefault ? own : new(Color.ToVector4(), Intensity, Power, HitColor.ToVector4(), HitWeight);
}
