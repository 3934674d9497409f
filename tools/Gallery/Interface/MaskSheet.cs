/*
 * Sets out samples of masking and filling in four bands: masked windows, a table of fill kinds,
 * three moving buttons and a faded group. Fill builds them once with fixed coordinates, and
 * afterwards the Swing scripts keep the three buttons moving on each update. The masks and the
 * fading sit on parent objects, so the widgets below them are ordinary ones.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Gallery;

/// <summary>Masks, holes, fills that grow, grey, and things that turn.</summary>
public sealed class MaskSheet : InterfaceEntry
{
    public override string Name => "masks";

    public override string Summary => "masks, holes, linear and radial fills, turned and grey widgets";

    protected override void Fill(SceneObject page)
    {
        page.Add<Panel>(24, 24, 1032, 1872, panel => panel.Radius = 60);
        page.Add<PageHeader>(27, 27, 1026, 117, header => (header.Text, header.TextSize, header.Radius) = ("Masks and fills", 60, 56));
        (string Name, float Radius, float Softness, bool Inverse)[] masks = [("square", 0, 0, false), ("round", 99, 0, false), ("soft", 60, 60, false),
            ("hole", 99, 0, true)];
        for (int i = 0; i < masks.Length; i++)
        {
            float x = 66 + (i * 243);
            SceneObject window = new(masks[i].Name, page);
            bool hole = masks[i].Inverse;
            // The hole is a window of 120 centred in the 210 square that the other samples use,
            // hence the shift of 45. Its children start at -45 to undo that shift, so its panel
            // covers the full square around the hole.
            window.AddScript<Placement>(p => (p.Left, p.Top, p.Width, p.Height) = (hole ? x + 45 : x, hole ? 245 : 200, hole ? 120 : 210, hole ? 120 : 210));
            window.AddScript<Mask>(mask => (mask.Radius, mask.Softness, mask.Inverse) = (masks[i].Radius, masks[i].Softness, hole));
            // In the other samples the panel sticks out 20 units on all sides, so that there is
            // something for the mask to cut off.
            window.Add<Panel>(hole ? -45 : -20, hole ? -45 : -20, hole ? 210 : 250, hole ? 210 : 250, panel => panel.Skin = Skin.Lagoon);
            window.Add<IconView>(hole ? -55 : -10, hole ? -55 : -10, 230, 230, view => view.Icon = "clan");
            if (masks[i].Name == "round")
            {
                window.Add<InverseMaskedImage>(-12, -12, 234, 234, static veil => veil.Color = Rgba.Hex(0x14336B, .5f));
            }

            Say(page, masks[i].Name, x + 105, 445, 30, Small());
        }

        PictureFill[] fills = Enum.GetValues<PictureFill>();
        // Starts at 1 to leave out the enum's lowest value. Columns are 162 apart, so the page has
        // room for six kinds; a seventh would reach x 1176, beyond 1080.
        for (int i = 1; i < fills.Length; i++)
        {
            float x = 54 + ((i - 1) * 162);
            for (int step = 0; step < 3; step++)
            {
                // A faint grey coin lies under the filled one at the same spot, so that the
                // missing part can be seen. The steps fill .2, .5 and .8.
                page.Add<IconView>(x, 500 + (step * 170), 150, 150, view => (view.Icon, view.Grey, view.Alpha) = ("coin", 1, .35f));
                page.Add<IconView>(x, 500 + (step * 170), 150, 150, view =>
                    (view.Icon, view.FillKind, view.Fill) = ("coin", fills[i], .2f + (step * .3f)));
            }

            Say(page, fills[i].ToString(), x + 75, 1030, 24, Small());
        }

        for (int i = 0; i < 3; i++)
        {
            SceneObject tilted = new("Tilted", page);
            tilted.AddScript<Placement>(p => (p.Left, p.Top, p.Width, p.Height) = (90 + (i * 318), 1130, 264, 150));
            // The first button turns about Z, the second about Y; the zero axis of the third makes
            // Swing change its size instead.
            tilted.AddScript<Swing>(swing => swing.Axis = i switch { 0 => Vector3.UnitZ, 1 => Vector3.UnitY, _ => Vector3.Zero });
            tilted.Add<Button>(button => (button.Skin, button.Text, button.Detail) = (Skin.Violet, "Swing", "[diamond]45"));
        }

        SceneObject faded = new("Faded", page);
        faded.AddScript<Placement>(p => (p.Left, p.Top, p.Width, p.Height) = (90, 1400, 900, 400));
        // Set once on the parent, so the button, bar and label need no alpha of their own.
        faded.AddScript<CanvasGroup>(group => group.Alpha = .5f);
        faded.Add<Button>(0, 0, 400, 150, button => (button.Skin, button.Text) = (Skin.Coral, "Half there"));
        faded.Add<WaterBar>(440, 40, 440, 54, bar => bar.Show(.6f));
        faded.Add<Label>(0, 180, 880, 80, label => (label.Text, label.Size, label.Style) = ("A group at half its strength [food]", 48, TextStyle.Scene));
    }

    private sealed class Swing : Script
    {
        public Vector3 Axis { get; set; }

        protected override void OnUpdate()
        {
            // Runs between -1 and 1, and repeats whenever RealNow has grown by 2π / 1.5, about
            // 4.19.
            float wave = MathF.Sin((float)Engine.Time.RealNow * 1.5f);
            // Angles go from -40 to 40 about the axis. With a zero axis they stay zero, and the
            // scale runs from .75 to 1.25 instead.
            Transform.LocalAngles = Axis * (wave * 40);
            Transform.LocalScale = Axis == Vector3.Zero ? new(1 + (wave * .25f)) : Vector3.One;
        }
    }
}
