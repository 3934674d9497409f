using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Turns the stage's camera, level and from where it stands, after a shark that trains. Otherwise it looks ahead.</summary>
public sealed class TrainingFollowCamera : Script
{
    private const float Pull = 3;

    public SharkStageTrain Stage { get; set; } = null!;

    protected override void OnFixedStep()
    {
        Vector3 way = Stage is { state: SharkStageTrain.TrainStageState.TRAINING, SharkTrans: { } shark } ? shark.Position - Transform.Position : Vector3.UnitZ;
        Transform.Rotation = Blend.Lerp(Transform.Rotation, Angles.LookRotation(way with { Y = 0 }), Pull * Engine.Time.FrameTime);
    }
}
