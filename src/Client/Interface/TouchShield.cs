using Vantor;

namespace ZOLT;

/// <summary>Shows nothing and keeps touches from what lies behind it.</summary>
public sealed class TouchShield : Widget
{
    public TouchShield() => TakesTouches = true;
}
