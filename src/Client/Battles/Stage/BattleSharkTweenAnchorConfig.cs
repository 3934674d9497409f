using Vantor;

namespace ZOLT;

/// <summary>Where the sharks of one team come from and go to.</summary>
[Authored]
public sealed class BattleSharkTweenAnchorConfig
{
    public Transform SWITCH_ON_FROM { get; set; } = null!;

    public Transform SWITCH_OFF_TO { get; set; } = null!;

    /// <summary>Where a beaten shark sinks.</summary>
    public Transform LOSE_AWAY_TO { get; set; } = null!;

    public Transform CHALLENGE_FROM { get; set; } = null!;
}
