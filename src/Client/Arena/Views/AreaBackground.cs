/*
 * Paints a panel in the water colours of an area, with a glow and seven bubbles rising over it.
 * Show has to run first: it builds the skin that Paint reads, and until then Paint draws nothing.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The water of one of the globe's areas, as a ground for words and pictures.</summary>
public sealed class AreaBackground : Widget
{
    private const string Path = "arena/Waters";
    private const int Bubbles = 7;

    private Skin? ground;

    public void Show(int areaId)
    {
        List<AreaWater> waters = Engine.Assets.Load<AreaWaters>(Path)!.Areas;
        // Ids past the end wrap round: with 5 waters, id 7 takes entry 2. The list must hold at
        // least one entry.
        AreaWater water = waters[areaId % waters.Count];
        ground = Skin.DeepWell with { Top = water.Top, Bottom = water.Bottom, Radius = 36 };
    }

    protected override void Paint(Painter painter)
    {
        if (ground is null)
        {
            return;
        }

        Area area = Bounds;
        painter.Panel(area, ground);
        painter.Glow(area.Centre, area.Width / 2, Rgba.White.Fade(0.16f), adds: true, squash: area.Height / area.Width);
        for (int i = 0; i < Bubbles; i++)
        {
            // A bubble's way takes 12.5 seconds (1 / 0.08), and neighbours are 0.37 of it apart:
            // at time 0, bubble 3 stands at 1.11 % 1 = 0.11.
            float risen = (float)(((painter.Now * 0.08) + (i * 0.37)) % 1);
            Vector2 place = new(area.Left + (area.Width * (i + 0.5f) / Bubbles), float.Lerp(area.Bottom - 24, area.Top + 24, risen));
            painter.Icon("bubble", place, 18 + (i % 3 * 9), 0.4f * MathF.Sin(risen * MathF.PI));
        }
    }
}

/// <summary>The colours of each area's water, in the order of their ids.</summary>
public sealed class AreaWaters : DataAsset
{
    public List<AreaWater> Areas = [];
}

[Authored]
public sealed class AreaWater
{
    public Rgba Top;

    public Rgba Bottom;
}
