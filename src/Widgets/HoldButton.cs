/*
 * Paints a button in layers: the face, then water up to Level, then the words and an optional
 * price. Level is only read here; whoever acts on the hold must raise it and set it back. Press,
 * hover and shake come from Motion at the painter's time.
 */
using System.Numerics;

namespace Vantor;

/// <summary>A button that acts while it is held: bright water fills it from the left, as far as whoever acts says.</summary>
public sealed class HoldButton : PressWidget, ITextWidget
{
    public Skin Skin { get; set; } = Skin.Coral;

    public string Text { get; set; } = "";

    public float TextSize { get; set; } = 54;

    /// <summary>The price of one time, such as "[food]40".</summary>
    public string Price { get; set; } = "";

    /// <summary>How full the button is, 0 to 1.</summary>
    public float Level { get; set; }

    protected override void Paint(Painter painter)
    {
        double now = painter.Now;
        Area area = Bounds;
        area = area with { Left = area.Left + Motion.ShakeAt(now) };
        float radius = MathF.Min(54, area.Height / 2);
        Skin skin = (Disabled ? Skin.Grey : Skin) with { Radius = radius, LipHeight = 18 };
        float press = Motion.At(now);
        // Being held is enough, so the dark ground shows even at Level 0; after release it stays
        // until Level is back at 0. The water then takes the skin's own face colours.
        bool isFilling = !Disabled && (Motion.IsDown || Level > 0);
        Skin ground = isFilling
            ? skin with { Top = Rgba.Mix(skin.Lip, Rgba.Ink, .1f), Bottom = Rgba.Mix(skin.Lip, Rgba.Ink, .3f), RimWidth = 0, Gloss = 0 }
            : skin;
        float middle = Face.Paint(painter, area, ground, press, Motion.HoverAt(now));
        if (isFilling)
        {
            // Repeats the lip formula of Face.Paint with the LipHeight of 18 set above, so the
            // water sinks with the face. Change them together: fully pressed, the lip is 4.5 and
            // the water begins 15.5 below the top.
            float lip = 18 * (press > 0 ? 1 - (.75f * press) : 1 - (.8f * press));
            var water = new WaterLook
            {
                Shallow = skin.Top, Deep = skin.Bottom, Foam = Rgba.White, WaveHeight = 6, WaveLength = 100, FoamWidth = 6,
            };
            painter.Water(area.Inset(3, 18 - lip + 2, 3, lip + 3), radius - 3, Level, water);
        }

        var centre = new Vector2(area.Centre.X, middle);
        TextLook look = TextLook.Button(TextSize, skin);
        if (Price.Length == 0)
        {
            painter.Text(Text, centre, look, .5f, Disabled ? .75f : 1);
            return;
        }

        painter.Text(Text, centre with { Y = middle - (TextSize * .56f) }, look, .5f, Disabled ? .75f : 1);
        PricePill.Paint(painter, centre with { Y = middle + (TextSize * .72f) }, Price, 42, skin);
    }
}
