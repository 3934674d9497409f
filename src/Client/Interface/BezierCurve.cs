using System.Numerics;

namespace ZOLT;

/// <summary>A bow from one point to another that leans towards a third.</summary>
public readonly record struct BezierCurve(Vector3 p0, Vector3 p1, Vector3 p2)
{
    /// <param name="t">0 is the start, 1 the end; the line goes on beyond both.</param>
    public Vector3 CalculateBezierPoint(float t) => ((1 - t) * (1 - t) * p0) + (2 * t * (1 - t) * p1) + (t * t * p2);
}
