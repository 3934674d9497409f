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
    public float DiveDelayIntroDuration = 0.4f;

    /// <summary>Sharks set out so many seconds after each other, least and most.</summary>
    public Vector2 DiveDelayToPreparePosition = new(0.05f, 0.25f);

    /// <summary>The way down of each shark.</summary>
    public TrialFarmSharkWanderDiveTimeline? DiveTimeline;

    /// <summary>For each place, where its old shark leaves to.</summary>
    public List<Vector3> LeaveAnchor = [];

    /// <summary>From their places to where the new sharks take their run-up.</summary>
    public Vector3 RunUp = new(8, 0.5f, 0);

    /// <summary>For each place, where its shark begins to dive, and how it is turned then.</summary>
    public List<Vector3> DiveStartAnchors = [];

    public List<Vector3> DiveRotation = [];

    /// <summary>Seconds until the chasm begins to pass by.</summary>
    public float DiveDashBackgroundMoveDelay;

    /// <summary>Where the chasm's top is at first, and in the end.</summary>
    public Vector3 DiveDashBackgroundStartPosition;

    public Vector3 DiveDashBackgroundEndPosition;
    public float DiveDashBackgroundDuration = 3;

    /// <summary>Units by which the sharks come from above in the end.</summary>
    public float DiveLandHeight = 5;

    public float DiveResetDuration = 1.5f;
    public Template? DiveLandingVFX;
}
