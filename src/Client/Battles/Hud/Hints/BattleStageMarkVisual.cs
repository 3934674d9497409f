using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Keeps a widget over a shark.</summary>
public sealed class BattleStageMarkVisual : Base
{
    [NotAuthored]
    public IBattleSharkDataInfo? Shark { get; set; }

    protected override void OnStart() => OnLateUpdate();

    protected override void OnLateUpdate()
    {
        if (Shark is not null && BattleScreenPoints.Of(this, Shark, BattleSharkVisualHelper.eJoint.BITE_BACK_FIN) is { } point)
        {
            BattleScreenPoints.Put(SceneObject, point);
        }
    }
}
