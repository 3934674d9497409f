using Vantor;

namespace ZOLT;

/// <summary>Where the sharks of one team come from, fight and go to.</summary>
[Authored]
public sealed class BattleSharkTweenAnchorConfig
{
    public Transform SWITCH_ON_FROM { get; set; } = null!;

    public Transform SWITCH_OFF_TO { get; set; } = null!;

    /// <summary>Where a beaten shark flees.</summary>
    public Transform LOSE_AWAY_TO { get; set; } = null!;

    public Transform CHALLENGE_FROM { get; set; } = null!;

    /// <summary>Where the nose of the fighting shark is between its bites, and where it points.</summary>
    public Transform FIGHT_AT { get; set; } = null!;
}
