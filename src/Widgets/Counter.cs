using System.Numerics;

namespace Vantor;

/// <summary>A dark capsule that counts something: icon, rolling digits and, when one can get more, a plus.</summary>
public sealed class Counter : PressWidget
{
    /// <summary>Seconds in which the digits roll to a new value.</summary>
    public const double RollTime = .6;

    private const double SwellTime = .12;
    private const float LetterSize = 36;

    /// <summary>Where the icon ends, under which no digit may disappear.</summary>
    private const float IconEnd = 81;

    private double from;
    private double target;
    private double changedAt = double.NegativeInfinity;
    private double swelledAt = double.NegativeInfinity;

    public string Icon { get; set; } = "coin";

    public bool HasPlus { get; set; } = true;

    public Skin Skin { get; set; } = Skin.Capsule;

    /// <summary>Puts numbers that are too long into a shorter form; null leaves a number to the drums.</summary>
    [NotAuthored]
    public Func<double, string?>? Shorten { get; set; }

    /// <summary>The digits roll to a new value like drums.</summary>
    public double Value
    {
        get => target;
        set
        {
            if (target != value)
            {
                from = SceneObject is null ? value : ShownAt(Now);
                target = value;
                changedAt = SceneObject is null ? double.NegativeInfinity : Now;
            }
        }
    }

    /// <summary>What the drums show now, on their way to the value.</summary>
    public double Shown => ShownAt(Now);

    /// <summary>Where things fly to that are added, in pixels of the screen from the lower left.</summary>
    public Vector2 IconPlace => Placement.ScreenPoint(new(30 / MathF.Max(1, Placement.Size.X), .5f));

    /// <summary>Shows a value without rolling.</summary>
    public void Show(double value) => (target, from, changedAt) = (value, value, double.NegativeInfinity);

    /// <summary>Something has arrived: the icon swells for a moment.</summary>
    public void Swell() => swelledAt = Now;

    protected override void Paint(Painter painter)
    {
        Area area = Bounds;
        double now = painter.Now;
        double shown = ShownAt(now);
        painter.Panel(area.Inset(15, 0, 0, 0), Skin);
        float right = area.Right - 24;
        if (HasPlus)
        {
            float middle = Face.Paint(
                painter, Area.Disc(new(area.Right - 30, area.Centre.Y + 1), 30), Skin.Kelp with { Radius = 30, LipHeight = 7.5f }, Motion.At(now),
                Motion.HoverAt(now));
            painter.Icon("sign-plus", new(area.Right - 30, middle), 30);
            right = area.Right - 72;
        }

        if (Shorten?.Invoke(shown) is { } text)
        {
            TextLook look = TextLook.Scene(LetterSize) with { EvenDigits = true };
            painter.Text(text, new(right, area.Centre.Y), look with { Size = SizeFor(painter.Width(text, look)) }, 1);
        }
        else
        {
            float size = SizeFor(DigitDrums.Width(shown, LetterSize));
            DigitDrums.Paint(painter, shown, new(right, area.Centre.Y), size, area.Inset(0, 6, 0, 6));
        }

        float swell = (float)Math.Clamp((now - swelledAt) / SwellTime, 0, 1);
        painter.Icon(Icon, new(30, area.Centre.Y), 84, new IconTweak(1, Zoom: 1 + (.18f * MathF.Sin(swell * MathF.PI))));

        // Numbers that find no room beside the icon are written smaller.
        float SizeFor(float width) => LetterSize * MathF.Min(1, (right - IconEnd) / width);
    }

    private double ShownAt(double now) => double.Lerp(from, target, Easing.CubicOut.At((float)((now - changedAt) / RollTime)));
}
