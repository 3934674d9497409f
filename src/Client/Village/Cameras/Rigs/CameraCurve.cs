using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A camera's move as a bow over three objects. Each holds its field of view in its x scale.</summary>
public sealed class CameraCurve : Script
{
    /// <summary>Until here the camera looks as it does at the start.</summary>
    private const float TurnBegins = 0.7f;

    public Transform p0 { get; set; } = null!;

    public Transform p1 { get; set; } = null!;

    public Transform p2 { get; set; } = null!;

    /// <param name="t">From 0 to 1.</param>
    public Vector3 GetPosition(float t) => new BezierCurve(p0.LocalPosition, p1.LocalPosition, p2.LocalPosition).CalculateBezierPoint(t);

    /// <summary>Degrees. Each angle takes the short way.</summary>
    public Vector3 GetRotation(float t)
    {
        Vector3 from = p0.WorldAngles;
        Vector3 to = p2.WorldAngles;
        float share = Blend.Part(TurnBegins, 1, t);
        return new Vector3(Blend.LerpAngle(from.X, to.X, share), Blend.LerpAngle(from.Y, to.Y, share), Blend.LerpAngle(from.Z, to.Z, share));
    }

    public float GetFov(float t) => new BezierCurve(p0.LocalScale, p1.LocalScale, p2.LocalScale).CalculateBezierPoint(t).X;
}
