using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Keeps a widget over a shark.</summary>
public sealed class BattleStageMarkVisual : Base
{
    [NotAuthored]
    public IBattleSharkDataInfo? Shark { get; set; }

    public BattleSharkVisualHelper.eJoint Joint { get; set; } = BattleSharkVisualHelper.eJoint.BITE_BACK_FIN;

    protected override void OnStart() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        if (Shark is not null && BattleScreenPoints.Of(this, Shark, Joint) is { } point)
        {
            BattleScreenPoints.Put(SceneObject, point);
        }
    }
}
