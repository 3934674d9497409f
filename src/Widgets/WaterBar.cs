namespace Vantor;

/// <summary>A quantity in a hollow, shown as water. What is gained shows ahead in pale green; what is lost drains after a moment.</summary>
public sealed class WaterBar : Widget, ITextWidget
{
    private const double TrailWait = .35;
    private const double TrailDrain = .4;
    private const double RiseTime = .3;
    private const float Inset = 4.5f;

    private float level;
    private float from;
    private float trail;
    private double changedAt = double.NegativeInfinity;

    /// <summary>0 to 1.</summary>
    public float Level
    {
        get => level;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (value == level)
            {
                return;
            }

            if (SceneObject is not null)
            {
                double now = Now;
                trail = MathF.Max(TrailAt(now), value);
                from = LevelAt(now);
                changedAt = now;
            }

            level = value;
        }
    }

    /// <summary>The level that one more step would reach; shown ahead of the water.</summary>
    public float Ahead { get; set; }

    /// <summary>Where the pale trail of a loss ends, for owners that let it drain in their own time.</summary>
    public float? Trail { get; set; }

    public Skin Skin { get; set; } = Skin.Lagoon;

    /// <summary>Replaces the colours of the material.</summary>
    public Rgba? TopColor { get; set; }

    public Rgba? BottomColor { get; set; }

    /// <summary>Whether the hollow is pressed into sand; otherwise it is dark, as on cards over the scene.</summary>
    public bool OnSand { get; set; } = true;

    /// <summary>Stands in the middle of the bar.</summary>
    public string Text { get; set; } = "";

    /// <summary>0 takes two thirds of the height.</summary>
    public float TextSize { get; set; }

    /// <summary>Shows a level at once, without rising or draining.</summary>
    public void Show(float value)
    {
        level = from = trail = Math.Clamp(value, 0, 1);
        changedAt = double.NegativeInfinity;
    }

    protected override void Paint(Painter painter)
    {
        double now = painter.Now;
        Area area = Bounds;
        Area water = area.Inset(Inset);
        float shown = LevelAt(now);
        float lost = Trail ?? TrailAt(now);
        painter.Panel(area, OnSand ? Skin.SandWell : Skin.DeepWell);
        if (Ahead > shown)
        {
            Behind(Ahead, Rgba.Hex(0xD6FF9A), Rgba.Hex(0x8FDB57));
        }
        else if (lost > shown + .002f)
        {
            Behind(lost, Rgba.Hex(0xFFFBE0), Rgba.Hex(0xFFE08A));
        }

        (Rgba top, Rgba bottom) = Colors();
        painter.Water(water, 99, shown, WaterLook.Bar(area.Height, top, bottom) with { Phase = area.Width });
        if (Text.Length > 0)
        {
            TextLook look = TextLook.Scene(TextSize > 0 ? TextSize : area.Height * .667f) with { EvenDigits = true };
            painter.Text(Text, area.Centre with { Y = area.Centre.Y - 1 }, painter.Fit(Text, look, area.Width - (4 * Inset)), .5f);
        }

        void Behind(float to, Rgba top, Rgba bottom) => painter.Water(
            water with { Width = water.Width * to }, 99, 1, new WaterLook { Shallow = top, Deep = bottom, FoamWidth = 0, WaveHeight = 0 });
    }

    private (Rgba Top, Rgba Bottom) Colors() =>
        (TopColor ?? (Skin == Skin.Lagoon ? Rgba.Hex(0x6BF3E6) : Skin.Top), BottomColor ?? Skin.Bottom);

    private float LevelAt(double now)
    {
        float t = (float)Math.Clamp((now - changedAt) / RiseTime, 0, 1);

        // Water rises, but a loss shows at once: the trail tells of it.
        return level < from ? level : float.Lerp(from, level, Easing.CubicOut.At(t));
    }

    private float TrailAt(double now) =>
        float.Lerp(trail, level, (float)Math.Clamp((now - changedAt - TrailWait) / TrailDrain, 0, 1));
}
