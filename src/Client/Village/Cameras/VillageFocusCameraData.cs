using Vantor;

namespace ZOLT;

/// <summary>Where the free camera should go, and how near.</summary>
public sealed record VillageFocusCameraData
{
    public SceneObject? TargetObj { get; init; }

    public float OffsetX { get; init; }

    public float OffsetY { get; init; }

    public float OffsetZ { get; init; }

    /// <summary>0 for the nearest zoom, 1 for the farthest.</summary>
    public float ZPercent { get; init; }
}
