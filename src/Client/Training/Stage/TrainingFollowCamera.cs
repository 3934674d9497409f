using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Turns the stage's camera, level and from where it stands, after a shark that trains. Otherwise it looks ahead.</summary>
public sealed class TrainingFollowCamera : Script
{
    private const float Pull = 3;

    public SharkStageTrain Stage { get; set; } = null!;

    /// <summary>Degrees to either side; the set ends beyond them.</summary>
    public float MostTurn { get; set; } = 8;

    protected override void OnUpdate()
    {
        Vector3 way = Stage.Focus is { } focus ? focus - Transform.Position : Vector3.UnitZ;
        float turn = Math.Clamp(float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)), -MostTurn, MostTurn);
        Transform.Rotation = Blend.Lerp(Transform.Rotation, Angles.ToRotation(0, turn, 0), Pull * Engine.Time.FrameTime);
    }
}
