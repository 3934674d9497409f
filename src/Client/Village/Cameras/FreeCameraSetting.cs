namespace ZOLT;

/// <summary>How far a free camera may zoom, measured from the distance at which it starts.</summary>
[Authored]
public sealed class FreeCameraSetting
{
    /// <summary>How much a pinch does.</summary>
    public float zSpeed { get; set; } = 1.4f;

    /// <summary>The nearest offset.</summary>
    public float zMin { get; set; } = -6;

    /// <summary>The farthest offset.</summary>
    public float zMax { get; set; } = 120;
}
