using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows a place that is opened without a battle. In the game, the battle's cameras take over.</summary>
public sealed class BattleSceneCamera : Base
{
    /// <summary>What it follows, without coming nearer.</summary>
    public Transform? Holder { get; set; }

    protected override void OnStart() => SceneObject.Active = !facade.Contains(ManagerName.Battle);

    protected override void OnUpdate()
    {
        if (Holder is { } followed)
        {
            Transform.Position = followed.Position with { Z = Transform.Position.Z };
        }
    }
}

/// <summary>Turns what it holds slowly round the line of sight.</summary>
public sealed class BattleStageSharkHolder : Base
{
    private const float DegreesASecond = 10;

    protected override void OnUpdate() => Transform.Rotation =
        Quaternion.Concatenate(Transform.Rotation, Angles.ToRotation(new(0, 0, -DegreesASecond * Engine.Time.FrameTime)));
}
