using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The breeding wheel: a field for each outcome, as wide as its odds.</summary>
public sealed class WheelPanel : Widget
{
    private const float GlidePull = 6;
    private const float PortraitPlace = 0.29f;
    private const float NarrowField = 0.07f;

    /// <summary>The colours of parent A, parent B and the child.</summary>
    public static readonly IReadOnlyList<Rgba> Colors = [Rgba.Hex(0x3FD6EA), Rgba.Hex(0xA77BFF), Rgba.Hex(0xFFCF3F)];

    private float[] shown = [];
    private float[] wanted = [];
    private string[] portraits = [];
    private WheelSpin? spin;
    private float rotation;
    private float lastPeg;

    public bool IsRotating => spin is not null;

    /// <summary>The wheel has come to rest.</summary>
    public event Action? Stopped;

    /// <param name="icons">The portraits on the fields.</param>
    /// <param name="possibilities">The odds as shares of one.</param>
    public void Init(string[] icons, float[] possibilities)
    {
        portraits = icons;
        UpdatePossibility(possibilities);
    }

    /// <summary>Shows odds at once.</summary>
    public void UpdatePossibility(float[] possibilities) => shown = [.. wanted = possibilities];

    /// <summary>Lets the fields grow and shrink to new odds.</summary>
    public void GlideTo(float[] possibilities) => wanted = possibilities;

    public void StartRotate(int outcome)
    {
        UpdatePossibility(wanted);
        rotation = 0;
        spin = new WheelSpin(wanted, outcome);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Engine.Part<GameArt>();
    }

    protected override void OnUpdate()
    {
        float pull = 1 - MathF.Exp(-GlidePull * Engine.Time.FrameTime);
        for (int i = 0; i < shown.Length; i++)
        {
            shown[i] = float.Lerp(shown[i], wanted[i], pull);
        }

        if (spin is null)
        {
            return;
        }

        rotation = (rotation + spin.Advance(Engine.Time.FrameTime)) % 360;
        if (spin.HasEnded)
        {
            spin = null;
            Stopped?.Invoke();
        }
    }

    protected override void Paint(Painter painter)
    {
        Vector2 middle = Bounds.Centre;
        float size = Bounds.Height;
        painter.Glow(middle with { Y = middle.Y + 24 }, size * .58f, Rgba.Hex(0x03102A, .5f));
        float from = rotation;
        for (int i = 0; i < shown.Length; i++)
        {
            painter.Icon("wheel-field", middle, size, new IconTweak(1, Turn: from, Tint: Colors[i], Fill: shown[i], FillKind: PictureFill.Clockwise));
            from += shown[i] * 360;
        }

        from = rotation;
        for (int i = 0; i < shown.Length; i++)
        {
            PaintPortrait(painter, i, from + (shown[i] * 180));
            painter.Icon("wheel-spoke", middle, size, new IconTweak(1, Turn: from));
            from += shown[i] * 360;
        }

        painter.Icon("wheel-rim", middle, size, new IconTweak(1, Turn: rotation));
        painter.Icon("wheel-hub", middle, size * .2f);
        painter.Icon("wheel-pointer", new(middle.X, size * .035f), size * .14f, new IconTweak(1, Turn: Tick()));
    }

    /// <summary>The pegs of the rim knock the pointer aside.</summary>
    private float Tick()
    {
        const float between = 360f / 24;
        float peg = rotation % between / between;
        lastPeg = IsRotating ? float.Lerp(lastPeg, -14 * (1 - peg), .5f) : lastPeg * .8f;
        return lastPeg;
    }

    private void PaintPortrait(Painter painter, int index, float angle)
    {
        if (shown[index] < NarrowField)
        {
            return;
        }

        (float sin, float cos) = MathF.SinCos(angle * MathF.PI / 180);
        Vector2 place = Bounds.Centre + (new Vector2(sin, -cos) * (Bounds.Height * PortraitPlace));
        float size = Bounds.Height * Math.Clamp(shown[index] * .9f, .13f, .24f);
        painter.Disc(place, size / 2, Skin.Pearl with { LipHeight = 0, Gloss = 0, OutlineWidth = 4 });
        painter.Icon(portraits[index], place, size * 1.05f);
    }
}
