using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>The player, reason and time of a change of items.</summary>
public sealed class ItemActionContext
{
    /// <summary>Null where nothing may be drawn: in the questions that pages ask.</summary>
    public IRandom? Random { get; init; }

    public required string ProfileId { get; init; }

    /// <summary>Tracking records tell it: as a rule the name of the running action.</summary>
    public required string? Reason { get; init; }

    public required PlayerData PlayerData { get; init; }

    public required GameConfigCollection GameConfigCollection { get; init; }

    /// <summary>Server seconds of the running action; 0 in the questions that pages ask.</summary>
    public long ActionTime { get; init; }

    /// <summary>Null when nothing is tracked.</summary>
    public TesselClient? Tessel { get; init; }
}
