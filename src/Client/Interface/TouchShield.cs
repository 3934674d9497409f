using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Shows nothing and keeps all touches from what lies behind.</summary>
public sealed class TouchShield : Widget
{
    public TouchShield() => TakesTouches = true;

    protected override bool Hits(Vector2 point) => true;
}
