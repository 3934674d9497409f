/*
 * Fills the widget's bounds by the painter's water drawing, with one look in sand colours that all
 * instances share and none changes.
 */
using Vantor;

namespace ZOLT;

/// <summary>The sand in which the main buttons stand.</summary>
public sealed class Dune : Widget
{
    private static readonly WaterLook Sand = new()
    {
        Direction = new(0, -1), Shallow = Rgba.Hex(0xF0D19A), Deep = Rgba.Hex(0xC98F52), Foam = Rgba.Hex(0xFFF3D2), WaveHeight = 15,
        WaveLength = 620, FoamWidth = 6, Stands = true, Phase = 1.1f,
    };

    protected override void Paint(Painter painter) => painter.Water(Bounds, 0, .84f, Sand);
}
