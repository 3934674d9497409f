using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>A bubble with what a building has made. It swells as the goods grow, and dances when there is no room for more.</summary>
public sealed class GoodsSign : VillageSign
{
    private const float Smallest = 33;
    private const float Largest = 46;

    private string icon = "";
    private bool isFull;
    private float share;

    public override Area Extent => Area.Around(Vector2.Zero, 2 * Largest, 2.2f * Largest);

    /// <summary>Puts one over the roof of a building, switched off.</summary>
    public static GoodsSign Over(BuildingBase building)
    {
        SceneObject place = new("Goods", building.GetLocationOfVfx());
        place.Transform.LocalPosition = new Vector3(0, BuildingLook.Height * ReefPlan.CellSize * 0.3f, 0);
        return place.AddScript<GoodsSign>(static sign => sign.Enabled = false);
    }

    public void Show(string goodsIcon, bool full, float filled) => (icon, isFull, share) = (goodsIcon, full, filled);

    public override void Paint(Painter painter, Vector2 middle)
    {
        float radius = float.Lerp(Smallest, Largest, share);
        middle.Y += (isFull ? 9 : 4) * (float)Math.Sin((painter.Now * (isFull ? 4 : 2)) + Transform.Position.X);
        if (isFull)
        {
            painter.Glow(middle, 110, Rgba.Hex(0xFFE08A, .3f), adds: true);
        }

        painter.Disc(middle, radius, (isFull ? Skin.Sun : Skin.Pearl) with { Radius = radius, LipHeight = 6 });
        painter.Icon(icon, middle - new Vector2(0, 4), MathF.Round(radius * 1.45f));
    }
}
