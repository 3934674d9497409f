using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>An arrow over a building to which a lesson or a go button leads. Whatever swims there passes behind it.</summary>
public sealed class PointHereSign : VillageSign
{
    /// <summary>The camera comes so near that the place over a high roof lies behind the menu.</summary>
    public override float LongestPush => 300;

    /// <summary>It stands on its place, the roof, however near the camera is.</summary>
    public override Area Extent => new(-63, -156, 126, 156);

    public override void Paint(Painter painter, Vector2 middle)
    {
        Vector2 centre = middle + Extent.Centre + new Vector2(0, 15 * MathF.Sin((float)painter.Now * 4));
        painter.Disc(centre, 63, Skin.Coral);
        painter.Icon("sign-down", centre - new Vector2(0, 5), 84);
    }
}
