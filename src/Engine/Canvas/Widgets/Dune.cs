namespace Vantor;

/// <summary>The sand in which the main buttons stand.</summary>
public sealed class Dune : Widget
{
    protected internal override void Paint(Painter painter) => painter.Water(Bounds, 0, .84f, WaterLook.Dune);
}
