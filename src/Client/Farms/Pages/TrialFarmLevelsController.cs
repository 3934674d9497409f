/*
 * Draws up to seven levels of a land as discs on a bar, with the next level larger than the rest.
 * Init works out the visible range once and Paint only reads it, so Init must run again when the
 * land's level changes.
 */
using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The depths of a land around the next one, as beads on a string: reached, next and still to come.</summary>
public sealed class TrialFarmLevelsController : Widget
{
    private const int MostShown = 7;
    private const float Step = 120;
    private const float StringWidth = 12;

    private int first;
    private int count;
    private int next;

    public void Init(string sectionID)
    {
        int all = DataManager.TrialFarm!.GetLevelAmount(sectionID);
        next = DataManager.TrialFarm.GetLandLevel(sectionID) + 1;
        count = Math.Min(all, MostShown);
        // Puts the next level in the middle and keeps the range within the land. With 20 levels,
        // next 10 shows 7 to 13, next 2 shows 1 to 7, and next 19 shows 14 to 20.
        first = Math.Clamp(next - (count / 2), 1, all - count + 1);
    }

    protected override void Paint(Painter painter)
    {
        Vector2 start = Bounds.Centre - new Vector2((count - 1) * Step / 2, 0);
        painter.Panel(new Area(start.X, start.Y - (StringWidth / 2), (count - 1) * Step, StringWidth), Skin.Flat(Rgba.Hex(0xD9BC8C)));
        for (int i = 0; i < count; i++)
        {
            int level = first + i;
            Vector2 middle = start + new Vector2(i * Step, 0);
            Skin skin = level < next ? Skin.Lagoon : level == next ? Skin.Sun : Skin.Grey;
            float radius = Bounds.Height * (level == next ? 0.5f : 0.34f);
            painter.Disc(middle, radius, skin);
            painter.Text($"{level}", middle - new Vector2(0, 3), TextLook.Button(radius, skin), 0.5f);
        }
    }
}
