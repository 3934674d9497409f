using System.Numerics;

namespace ZOLT;

/// <summary>Where the player's team and the boss stand while they fight.</summary>
[Authored]
public sealed record RaidBossPhaseVisualSet
{
    /// <summary>In the order of the team.</summary>
    public List<RaidUnitTransData> PlayersTrans { get; init; } = [];

    public RaidUnitTransData BossTrans { get; init; } = new();
}

/// <summary>One place, and the way out of it.</summary>
[Authored]
public sealed record RaidUnitTransData
{
    public Vector3 Position { get; init; }

    /// <summary>Degrees.</summary>
    public Vector3 Rotation { get; init; }

    /// <summary>Where a beaten shark flees.</summary>
    public Vector3 EscapeTarget { get; init; }

    /// <summary>Units a second.</summary>
    public float EscapeSpeed { get; init; } = 5;
}
