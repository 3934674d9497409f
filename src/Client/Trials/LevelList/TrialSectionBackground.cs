using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The water of a section with its land mark. The farther the section, the darker the sea.</summary>
public sealed class TrialSectionBackground : Widget
{
    private static readonly (Rgba Top, Rgba Bottom)[] Seas =
    [
        (Rgba.Hex(0x4CC8D8), Rgba.Hex(0x1878B8)), (Rgba.Hex(0x2A8CD0), Rgba.Hex(0x1B3F9C)), (Rgba.Hex(0x4A50B8), Rgba.Hex(0x20206C)),
        (Rgba.Hex(0x2A1F68), Rgba.Hex(0x0A0828)),
    ];

    private string landmark = "";
    private float depth;

    /// <param name="section">Whose sea it is.</param>
    /// <param name="share">0 for the first section, 1 for the last.</param>
    public void Show(TrialBattleSectionConfig section, float share) => (landmark, depth) = (section.UIEntrySprite, share);

    protected override void Paint(Painter painter)
    {
        float place = depth * (Seas.Length - 1.001f);
        (Rgba top, Rgba bottom) = Seas[(int)place];
        (Rgba nextTop, Rgba nextBottom) = Seas[(int)place + 1];
        float share = place - (int)place;
        Area area = Bounds;
        painter.Panel(area, new Skin { Top = Rgba.Mix(top, nextTop, share), Bottom = Rgba.Mix(bottom, nextBottom, share), OutlineWidth = 0 });
        painter.Glow(new Vector2(area.Centre.X, area.Height * .35f), area.Width * .75f, Rgba.Hex(0xFFFFFF, .16f));
        painter.Icon(landmark, new Vector2(area.Centre.X, area.Height * .4f), area.Width * .9f, new IconTweak(.3f));
    }
}
