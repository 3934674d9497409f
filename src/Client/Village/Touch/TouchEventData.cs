using System.Numerics;

namespace ZOLT;

/// <summary>One finger on something in the scene.</summary>
public struct TouchEventData
{
    /// <summary>Pixels from the lower left.</summary>
    public Vector2 mouseDownPosition;

    /// <summary>Where the touched thing was met.</summary>
    public Vector3 raycastHitPosition;

    /// <summary>Seconds for which the finger has rested.</summary>
    public float holdDuration;
}
