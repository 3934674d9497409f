using System.Numerics;

namespace ZOLT;

[Authored]
public sealed class TrialFarmSharkWanderDiveTimelineKeyframe
{
    public Vector3 Position;

    /// <summary>Seconds on the way there.</summary>
    public float Duration = 0.5f;

    /// <summary>A movement with which the way begins.</summary>
    public string AnimationTrigger = "";
}
