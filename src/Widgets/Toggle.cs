/*
 * Holds a yes or no and draws it as a sliding pearl or a ticked box. A click goes through the IsOn
 * setter, which stamps the time and raises Changed. Paint works out from that stamp how far the
 * change has come, so nothing has to be advanced between frames.
 */
using System.Numerics;

namespace Vantor;

/// <summary>A switch whose pearl swims from one side to the other, or a box with a tick.</summary>
public sealed class Toggle : PressWidget
{
    private const double SlideTime = .16;

    private bool isOn;
    private double changedAt = double.NegativeInfinity;

    /// <summary>The value has changed, by a finger or by code.</summary>
    public event Action<bool>? Changed;

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn != value)
            {
                // Value and stamp are set before the event, so a handler that reads IsOn gets the
                // new value.
                isOn = value;
                // Outside a scene the change counts as long past, and no slide is shown later.
                changedAt = SceneObject is null ? double.NegativeInfinity : Now;
                Changed?.Invoke(value);
            }
        }
    }

    /// <summary>A box with a tick in place of the switch.</summary>
    public bool IsBox { get; set; }

    protected override void OnClick() => IsOn = !isOn;

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        float t = Easing.Smooth.At((float)((painter.Now - changedAt) / SlideTime));
        // Runs backwards when switching off: at t = .25 it is .25 on the way on and .75 on the way
        // off.
        float on = isOn ? t : 1 - t;
        var off = new Skin
        {
            Top = Rgba.Hex(0xCBB083), Bottom = Rgba.Hex(0xDEC79C), Rim = Rgba.Hex(0x5A3A18, .5f), OutlineWidth = 4.5f, WellDepth = 9,
        };
        if (IsBox)
        {
            painter.Panel(area, off with { Radius = 18 });
            if (on > 0)
            {
                painter.Panel(area, Skin.Kelp with { Radius = 18, LipHeight = 6 }, on);
                painter.Icon("sign-tick", area.Centre with { Y = area.Centre.Y - 3 }, area.Height * .86f, new IconTweak(on, Zoom: .6f + (.4f * on)));
            }

            return;
        }

        float radius = area.Height / 2;
        painter.Panel(area, off with { Radius = radius });
        if (on > 0)
        {
            painter.Panel(
                area,
                off with { Radius = radius, Top = Rgba.Hex(0x45D2DC), Bottom = Rgba.Hex(0x1488B8), Rim = Rgba.Hex(0x04183A, .35f) },
                on);
        }

        // The centre keeps one radius from both ends: at 100 by 60 it travels from 30 to 70.
        var knob = new Vector2(float.Lerp(radius, area.Width - radius, on), radius - 2);
        painter.Disc(knob, radius - 3, Skin.Pearl with { LipHeight = 6 });
    }
}
