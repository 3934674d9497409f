using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Draws a number for the animator whenever a state begins, so that what follows differs from time to time.</summary>
public sealed class SharkRandomIntChecker : StateScript
{
    public eNumberType NumberType { get; set; }

    public string Param { get; set; } = "";

    /// <summary>Least and most. Whole numbers are rounded, so the outermost two come half as often as the others.</summary>
    public Vector2 ValueRange { get; set; }

    public enum eNumberType
    {
        INT = 0,
        FLOAT = 1,
    }

    public override void OnEnter(Animator animator, int layer)
    {
        float value = animator.Engine.Random.Range(ValueRange);
        animator.Set(Param, NumberType == eNumberType.INT ? MathF.Round(value) : value);
    }
}
