using System.Numerics;
using Vantor;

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

    /// <summary>Multiplies the skin's colours. Light is linear and may exceed 1.</summary>
    public Vector3 HitColor { get; init; } = Vector3.One;

    /// <summary>How much of it counts, 0 to 1.</summary>
    public float HitWeight { get; init; } = 1;
}
