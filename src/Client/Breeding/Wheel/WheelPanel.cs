/*
 * Draws the wheel and moves it. Two arrays hold the field widths: OnUpdate draws shown towards
 * wanted in every frame, and the update methods differ only in how they set the two. StartRotate
 * hands the present odds and the result to a WheelSpin, whose steps OnUpdate adds to rotation
 * until the run has ended and BREED_ROATING_END goes out. Init must come first, since the odds
 * come from its step and Paint takes pictures and colours from its outcomes.
 */
using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The breeding wheel: a field for each outcome, as wide as its odds.</summary>
public sealed class WheelPanel : Widget
{
    private const float SmoothTime = 0.1f;
    /// <summary>
    /// A gap no wider than this is closed at once, so that a field comes to rest exactly on its
    /// goal.
    /// </summary>
    private const float Arrived = 0.00001f;
    private const float BonusAfter = 1;
    private const float TurnBackSeconds = 0.25f;
    private const float PortraitPlace = 0.29f;
    private const float NarrowField = 0.07f;
    private const float GroundSize = 1.16f;

    private GamblingStep model = null!;
    /// <summary>
    /// Paint looks these up by field number, so Init needs an outcome for each of the odds, in the
    /// same order.
    /// </summary>
    private (string Icon, Rgba Color)[] sectors = [];
    private string background = "";
    private float[] shown = [];
    private float[] wanted = [];
    private WheelSpin? spin;
    private float rotation;
    private float lastPeg;

    public bool IsRotating => spin is not null;

    /// <summary>The width of each field as it shows now; they add up to 1.</summary>
    public IReadOnlyList<float> Filled => shown;

    /// <param name="step">Knows the odds.</param>
    /// <param name="outcomes">Give the fields their pictures and colours.</param>
    public void Init(GamblingStep step, IEnumerable<GamblingTargetView> outcomes)
    {
        (model, sectors) = (step, [.. outcomes.Select(static view => (view.Icon, view.Color))]);
        UpdatePossibility(model.GetPossibilities());
    }

    public void InitBackgound(string sprite) => background = sprite;

    /// <summary>Ends a run.</summary>
    /// <param name="resetWheelGroup">The disc turns back to where it began.</param>
    public void Reset(bool resetWheelGroup)
    {
        // Dropping the run here sends no BREED_ROATING_END; only a run that reaches its end does.
        spin = null;
        if (resetWheelGroup)
        {
            StartRoutine(TurnBack(Angles.Between(0, rotation)));
        }
    }

    /// <summary>Shows odds at once.</summary>
    public void UpdatePossibility(float[] possibility)
    {
        // A delayed change that is still waiting would otherwise put its older odds back later.
        StopTimer(nameof(DelayUpdatePossibilityFromOld));
        // The fields get a copy, because OnUpdate writes into shown; wanted keeps the caller's
        // array, which must therefore not be changed afterwards.
        shown = [.. wanted = possibility];
    }

    /// <summary>Lets the fields grow and shrink from earlier odds to the present ones.</summary>
    public void UpdatePossibilityFromOld(float[] oldPossibility)
    {
        UpdatePossibility(oldPossibility);
        // Only the goal moves on, and the gap to the old widths is what OnUpdate then closes.
        wanted = model.GetPossibilities();
    }

    /// <summary>The same, after the earlier odds have shown for a moment.</summary>
    public void DelayUpdatePossibilityFromOld(float[] oldPossibility)
    {
        UpdatePossibility(oldPossibility);
        // The present odds are read when the timer fires, not now.
        StartTimer(nameof(DelayUpdatePossibilityFromOld), BonusAfter, () => UpdatePossibilityFromOld(oldPossibility));
    }

    /// <summary>
    /// The run is reckoned from rotation 0. With odds of 0.5, 0.3 and 0.2 and result 1, the middle
    /// of the field lies 360 × (0.5 + 0.15) = 234 degrees from the top. The wheel turns 5400 - 234
    /// = 5166 degrees, which leaves 126, and 126 + 234 = 360 puts that middle under the pointer.
    /// </summary>
    public void StartRotate(int resultIndex)
    {
        // A TurnBack still under way would write to rotation as well and spoil the stopping place.
        StopRoutines();
        // Ends any growing of the fields, so that the widths on show are those the run is reckoned
        // with.
        UpdatePossibility(model.GetPossibilities());
        (rotation, spin) = (0, new WheelSpin(wanted, resultIndex));
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Engine.Part<GameArt>();
    }

    protected override void OnUpdate()
    {
        // A critically damped step that begins at rest in every frame.
        float x = 2 * Engine.Time.FrameTime / SmoothTime;
        // The share of the gap that is left after this frame. At 60 frames a second x is 0.33 and
        // about 0.956 is left; a frame of 0.1 seconds gives x = 2 and leaves 0.44.
        float left = (1 + x) / (1 + x + (0.48f * x * x) + (0.235f * x * x * x));
        for (int i = 0; i < shown.Length; i++)
        {
            float way = (shown[i] - wanted[i]) * left;
            shown[i] = wanted[i] + (MathF.Abs(way) > Arrived ? way : 0);
        }

        if (spin is null)
        {
            return;
        }

        rotation = (rotation + spin.Advance(Engine.Time.FrameTime)) % 360;
        if (spin.HasEnded)
        {
            FinishRotate();
        }
    }

    protected override void Paint(Painter painter)
    {
        Vector2 middle = Bounds.Centre;
        float size = Bounds.Height;
        painter.Glow(middle with { Y = middle.Y + 24 }, size * .58f, Rgba.Hex(0x03102A, .5f));
        painter.Icon(background, middle, size * GroundSize);
        float from = rotation;
        for (int i = 0; i < shown.Length; i++)
        {
            painter.Icon("wheel-field", middle, size, new IconTweak(1, Turn: from, Tint: sectors[i].Color, Fill: shown[i], FillKind: PictureFill.Clockwise));
            from += shown[i] * 360;
        }

        // A second pass, so that no field is painted over the portrait or spoke of its neighbour.
        from = rotation;
        for (int i = 0; i < shown.Length; i++)
        {
            // 180 times the share is half the field's angle, which places the portrait in its
            // middle.
            PaintPortrait(painter, i, from + (shown[i] * 180));
            painter.Icon("wheel-spoke", middle, size, new IconTweak(1, Turn: from));
            from += shown[i] * 360;
        }

        painter.Icon("wheel-rim", middle, size, new IconTweak(1, Turn: rotation));
        painter.Icon("wheel-hub", middle, size * .2f);
        painter.Icon("wheel-pointer", new(middle.X, size * .035f), size * .14f, new IconTweak(1, Turn: Tick()));
    }

    private void FinishRotate()
    {
        // Cleared before the message goes out, so that listeners already find IsRotating false.
        spin = null;
        AppFacade.Instance.SendMessageCommand(NotiConst.BREED_ROTATING_END);
    }

    private IEnumerator<Wait?> TurnBack(float from)
    {
        // The share runs from 0 to 1, so a start of 90 degrees stands at 45 when the share is a
        // half, and ends at 0.
        yield return Wait.Over(TurnBackSeconds, Easing.Smooth, share => rotation = from * (1 - share));
    }

    /// <summary>The pegs of the rim knock the pointer aside.</summary>
    private float Tick()
    {
        const float between = 360f / 24;
        // How far the rim is between two pegs, from 0 to 1. At 20 degrees, with pegs 15 apart, it
        // is 5 / 15 = 0.33; the pointer then goes half the way to -14 × 0.67 = -9.3 degrees.
        // Without a run it sinks back by a fifth at each painting.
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
        // Angle 0 is the top and angles grow clockwise, hence the minus before the cosine: y
        // points down.
        Vector2 place = Bounds.Centre + (new Vector2(sin, -cos) * (Bounds.Height * PortraitPlace));
        // A share of 0.2 gives a disc of 0.18 of the height; the limits keep small fields readable
        // and large ones from crowding the wheel.
        float size = Bounds.Height * Math.Clamp(shown[index] * .9f, .13f, .26f);
        painter.Disc(place, size / 2, Skin.Pearl with { LipHeight = 0, Gloss = 0, OutlineWidth = 4 });
        painter.Icon(sectors[index].Icon, place, size * (index == IncreaseFoalPossibilityHelper.ChildIndex ? 1.2f : 0.72f));
    }
}
