using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Prints short texts with a picture over the stage, such as what a bubble has done.</summary>
public sealed class BattleStageHintHolder : Script
{
    public Template EnergyPackHintPrefab { get; set; } = null!;

    public float EnergyPackHintLifeTime { get; set; } = 1.3f;

    /// <param name="point">Pixels of the screen from the lower left.</param>
    public void Print(Vector2 point, string text, string? picture)
    {
        SceneObject hint = EnergyPackHintPrefab.Copy(SceneObject);
        hint.GetScript<BattleStageHintAnimation>()!.SetData(text, picture);
        hint.GetScript<BattleHintMotion>()?.LifeTime = EnergyPackHintLifeTime;
        BattleScreenPoints.Put(hint, point);
        hint.Destroy(EnergyPackHintLifeTime);
    }
}
