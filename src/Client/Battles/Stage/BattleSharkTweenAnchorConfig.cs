using Vantor;

namespace ZOLT;

/// <summary>Where the sharks of one team come from and go to.</summary>
[Authored]
public sealed class BattleSharkTweenAnchorConfig
{
    public required Transform SWITCH_ON_FROM { get; set; }

    public required Transform SWITCH_OFF_TO { get; set; }

    /// <summary>Where a beaten shark sinks.</summary>
    public required Transform LOSE_AWAY_TO { get; set; }

    public required Transform CHALLENGE_FROM { get; set; }
}
