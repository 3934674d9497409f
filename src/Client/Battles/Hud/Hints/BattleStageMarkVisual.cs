using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Keeps a widget over a shark. It is away while the camera looks elsewhere.</summary>
public sealed class BattleStageMarkVisual : Base
{
    [NotAuthored]
    public IBattleSharkDataInfo? Shark { get; set; }

    public eJoint Joint { get; set; } = eJoint.BITE_BACK_FIN;

    protected override void OnStart() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        if (Shark is not null && BattleScreenPoints.Of(this, Shark, Joint) is { } point)
        {
            BattleScreenPoints.Put(SceneObject, point);
            Transform.LocalScale = BattleScreenPoints.IsSeen(Engine, point) ? Vector3.One : Vector3.Zero;
        }
    }
}
