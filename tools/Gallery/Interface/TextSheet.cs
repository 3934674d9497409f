/*
 * Fills one page with samples of text from top to bottom: lines in growing sizes, four boxes with
 * the same story under different rules for breaking, then marks, foreign letters and styles. A
 * running y carries the position, so an added size moves everything after it down. The panel
 * behind it all ends at 1896, and the samples have to stay above that.
 */
using Vantor;

namespace ZOLT.Gallery;

/// <summary>What texts can do: styles, marks, breaking, shrinking, numbers, letters of other languages.</summary>
public sealed class TextSheet : InterfaceEntry
{
    private const string Story = "Nibbles was born under the old jetty. She still brings <color=gain>40</color> [food] home each night, "
        + "and <color=missing>nobody</color> knows where she finds them.";

    public override string Name => "text";

    public override string Summary => "styles, marks, line breaks, sizes from 27 to 132";

    protected override void Fill(SceneObject page)
    {
        page.Add<Panel>(24, 24, 1032, 1872, panel => panel.Radius = 60);
        page.Add<PageHeader>(27, 27, 1026, 117, header => (header.Text, header.TextSize, header.Radius) = ("Text", 60, 56));
        float y = 210;
        foreach (int size in (int[])[27, 30, 33, 36, 42, 48, 63, 72])
        {
            Say(page, $"{size} Tower of Village WAVE", 66, y, size);
            // The step grows with the size, 36.45 after 27 and 97.2 after 72; the eight steps add
            // up to 473.85, so the boxes start at 683.85.
            y += size * 1.35f;
        }

        (string Head, Action<Label> Set)[] blocks =
        [
            ("Wraps, left", label => label.Wraps = true),
            ("Wraps, centred", label => (label.Wraps, label.Align) = (true, .5f)),
            ("Two lines at most", label => (label.Wraps, label.Lines) = (true, 2)),
            ("Shrinks, then ends", label => label.Lines = 1),
        ];
        for (int i = 0; i < blocks.Length; i++)
        {
            // Remainder and whole division make two columns: box 2 has left 66 and top y + 330,
            // box 3 has left 546 and the same top.
            float left = 66 + (i % 2 * 480);
            float top = y + (i / 2 * 330);
            Say(page, blocks[i].Head, left, top, 30, Small(0));
            page.Add<Panel>(left, top + 30, 456, 270, panel => panel.Skin = Skin.Card);
            page.Add<Label>(left + 21, top + 39, 414, 252, label =>
            {
                label.Text = Story;
                label.Size = 33;
                label.AlignDown = 0;
                label.Bold = false;
                // Reads i when the lambda runs. The loop's rounds share a single i, so this has to
                // run within its round; after the loop i is 4, past the last block.
                blocks[i].Set(label);
            });
        }

        // Two rows of 330 and a gap of 30; a third row of boxes would need a larger step.
        y += 690;
        Say(page, $"{TextMarkup.Plain("<size=90>Bob [coin]")} says \u00BC 3  \u00BD 12  \u00BE 7 <b>", 66, y, 33);
        Say(page, "Grüße, ça va? Привет! Γειά σου. 你好 ←→ €", 66, y + 54, 36);
        page.Add<Panel>(48, y + 96, 984, 210, panel => panel.Skin = Skin.Capsule with { Radius = 42 });
        Say(page, "Over the scene: 48\u2009250 [coin]", 84, y + 150, 48, label => label.Style = TextStyle.Scene);
        Say(page, "Level 14", 1000, y + 150, 42, label => (label.Style, label.Align, label.Color) = (TextStyle.Scene, 1, Rgba.Hex(0xFFE9A8)));
        Say(page, "Treasure!", 84, y + 238, 90, label => label.Style = TextStyle.Display);
        Say(page, "128", 1000, y + 238, 96, label =>
        {
            label.Style = TextStyle.Scene;
            label.Align = 1;
            label.Slant = .16f;
            label.Color = Rgba.Hex(0xFFF6C0);
            label.BottomColor = Rgba.Hex(0xFF8A2C);
            label.OutlineColor = Rgba.Hex(0x6E1530);
        });
    }
}
