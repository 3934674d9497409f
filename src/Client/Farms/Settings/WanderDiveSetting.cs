using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>How sharks dive to a deeper level of their land.</summary>
[Authored]
public sealed class WanderDiveSetting
{
    /// <summary>Seconds until an ordered dive begins.</summary>
    public float DiveLaunchDelay = 1;

    /// <summary>Seconds that the new team gathers before it dives.</summary>
    public float DiveDelayIntroDuration = 0.8f;

    /// <summary>Sharks set out so many seconds after each other, least and most.</summary>
    public Vector2 DiveDelayToPreparePosition = new(0.05f, 0.25f);

    /// <summary>The way down of each shark.</summary>
    public TrialFarmSharkWanderDiveTimeline? DiveTimeline;

    /// <summary>Surrounds the sharks on their way down.</summary>
    public Template? DiverBackgroundPrefab;

    /// <summary>Units by which the sharks come from above in the end.</summary>
    public float DiveLandHeight = 4;

    public float DiveResetDuration = 1.5f;
    public Template? DiveLandingVFX;
}
