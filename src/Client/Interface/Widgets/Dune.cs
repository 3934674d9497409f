using Vantor;

namespace ZOLT;

/// <summary>The sand in which the main buttons stand.</summary>
public sealed class Dune : Widget
{
    protected override void Paint(Painter painter) => painter.Water(Bounds, 0, .84f, WaterLook.Dune);
}
