using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>A chest's keys: those that the player has shine in their slots, the others are missing there.</summary>
public sealed class ArenaChestProgressBar : Widget
{
    /// <summary>In a narrower slot a key would be a scratch, so the slot itself lights up.</summary>
    private const float LeastKey = 54;

    private const double ShineTime = 0.45;

    private static readonly Skin Empty = Skin.Flat(Rgba.Hex(0x3A6298), 12);
    private static readonly Skin Lit = Skin.Sun with { Radius = 12, LipHeight = 0, OutlineWidth = 0, ShadowBlur = 0, ShadowDrop = 0 };

    private int current;
    private int total = 1;
    private int shining = -1;
    private double shinesSince;

    public ITextWidget? tCurrent { get; set; }

    [NotAuthored]
    public int Current => current;

    public void SetProgress(int keys, int of)
    {
        (current, total) = (keys, Math.Max(1, of));
        tCurrent?.SetRawText($"[key]{keys}/{of}");
    }

    /// <summary>A key has just come into its slot, counted from 0.</summary>
    public void Shine(int index) => (shining, shinesSince) = (index, Now);

    protected override void Paint(Painter painter)
    {
        float step = Bounds.Width / total;
        float size = Bounds.Height;
        for (int i = 0; i < total; i++)
        {
            Vector2 place = new(Bounds.Left + (step * (i + 0.5f)), Bounds.Centre.Y);
            float age = i == shining ? (float)((painter.Now - shinesSince) / ShineTime) : 1;
            if (age < 1)
            {
                painter.Glow(place, size * (1 + age), Rgba.Hex(0xFFE98A, 1 - age));
            }

            painter.Panel(new Area(place.X - (step / 2) + 3, Bounds.Top, step - 6, size), i < current ? Lit : Empty);
            if (step >= LeastKey)
            {
                painter.Icon(
                    "key", place, size, i < current ? new IconTweak(1, Zoom: age < 1 ? 1.5f - (0.5f * age) : 1) : new IconTweak(0.6f, Grey: 1, Zoom: 0.8f));
            }
        }
    }
}
