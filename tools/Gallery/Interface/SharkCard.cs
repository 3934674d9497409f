/*
 * Draws a card of the shark book and reports taps on it. SharkCard is the cell: it hands its Index
 * to Clicked and keeps a SampleCardFace on the same scene object. The face draws from Entry and
 * Chosen: a Condition that is not empty gives the imprint with its lock, an empty one the
 * portrait. Paint draws the card itself, PaintAbove the tag and the tick, which stick out beyond
 * its edges.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>What the book knows of one shark.</summary>
/// <param name="Condition">Set for sharks that are missing: what it takes to get one.</param>
internal sealed record SharkEntry(string Species, string Name, string Class, Skin Rarity, int Stars, int Level, string Condition = "", bool IsNew = false);

/// <summary>A card of the shark book: a portrait that can be chosen, or the imprint of a missing shark.</summary>
internal sealed class SharkCard : Cell, IPointerClick
{
    public event Action<int>? Clicked;

    /// <summary>
    /// Looks for the script at every access and adds it when there is none yet, so a cell that is
    /// used again keeps its one face.
    /// </summary>
    public SampleCardFace Face => SceneObject.GetScript<SampleCardFace>() ?? SceneObject.AddScript<SampleCardFace>();

    void IPointerClick.OnPointerClick(PointerEvent e) => Clicked?.Invoke(Index);
}

internal sealed class SampleCardFace : PressWidget
{
    private const double GrowTime = .16;

    private double chosenAt = double.NegativeInfinity;

    public SharkEntry Entry { get; set; } = new("reef", "", "bite", Skin.Lagoon, 1, 1);

    public bool Chosen
    {
        get;
        set
        {
            // Compares before the field is written, so setting the same value again leaves the
            // frame's growth alone; a real change starts it from now.
            chosenAt = field == value ? chosenAt : Now;
            field = value;
        }
    }

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        if (Entry.Condition.Length > 0)
        {
            painter.Panel(area, Skin.Imprint);
            painter.Icon($"shark-{Entry.Species}-print", new(area.Centre.X + 3, 141), 246);
            painter.Icon("lock", new(area.Centre.X, 246), 69);
            painter.Text(Entry.Condition, new(area.Centre.X, 321), TextLook.Page(36, Rgba.Hex(0x64462A)), .5f);
            return;
        }

        // Cut off at zero, so the card can sink but not rise above its place.
        float press = MathF.Max(0, Motion.At(painter.Now));
        // Runs from 0 to 1 within GrowTime: .08 after the choice it is .5. A card that is not
        // chosen gets 0 at once, so its frame goes without shrinking.
        float grown = Chosen ? (float)Math.Clamp((painter.Now - chosenAt) / GrowTime, 0, 1) : 0;
        if (grown > 0)
        {
            ChosenFrame.Paint(painter, area, 36, grown, 12);
        }

        Area card = area.Inset(0, 8 * press, 0, 0);
        painter.Panel(card, Skin.Owned with
        {
            LipHeight = 12 * (1 - (press * .7f)),
            Outline = Chosen ? Rgba.Hex(0xB05A0C, .8f) : Rgba.Ink,
            OutlineWidth = Chosen ? 3 : 4.5f,
        });
        // What follows hangs on the card's top, so picture, name, stars and badges sink with it:
        // by 8 at a press of 1, while the lip goes from 12 to 3.6.
        float y = card.Top;
        painter.Panel(new(12, y + 12, area.Width - 24, 219), new Skin
        {
            Top = Entry.Rarity.Top, Bottom = Entry.Rarity.Bottom, Outline = Rgba.Hex(0x0A1C3B, .55f), OutlineWidth = 3, Radius = 26,
            Rim = Rgba.Hex(0x04183A, .25f), WellDepth = 12,
        });
        painter.Glow(new(area.Centre.X, y + 126), 118, Rgba.Hex(0xFFFFFF, .5f));
        painter.Icon("shark-" + Entry.Species, new(area.Centre.X + 3, y + 135), 246);
        painter.Text(Entry.Name, new(area.Centre.X, y + 267), TextLook.Page(42), .5f);
        StarRow.Paint(painter, new(area.Centre.X, y + 321), 45, Entry.Stars, 5, .98f, true);
        // Drawn over portrait, name and stars but before the level and class badges, which
        // therefore stay unshaded.
        if (press > 0)
        {
            painter.Panel(card, Skin.Flat(Rgba.Hex(0x0A1C3B, .14f * press), 36));
        }

        painter.Disc(new(33, y + 33), 33, Skin.Pearl with { LipHeight = 0, OutlineWidth = 4 });
        painter.Text(Entry.Level.ToString(), new(33, y + 33), TextLook.Page(34) with { Fat = .014f }, .5f);
        painter.Icon(Entry.Class, new(area.Width - 33, y + 34), 60);
    }

    protected override void PaintAbove(Painter painter)
    {
        Area area = Bounds;
        if (Entry.IsNew)
        {
            Badge.PaintTag(painter, new(area.Centre.X, -3), "New!");
        }

        if (Chosen)
        {
            painter.Disc(new(area.Width - 3, area.Height - 9), 36, Skin.Kelp with { LipHeight = 6 });
            painter.Icon("sign-tick", new Vector2(area.Width - 3, area.Height - 12), 48);
        }
    }
}
