/*
 * Keeps a list of short-lived texts and draws each from its age alone. Show stamps an entry with
 * the current time, OnUpdate drops it once .7 seconds have passed, and Paint works out height,
 * zoom and fade afresh from the time since the stamp, so no entry changes after it is added.
 * Places are kept in screen pixels and converted to the widget's units on every paint.
 */
using System.Numerics;

namespace Vantor;

/// <summary>What a rising text tells of.</summary>
public enum RisingKind
{
    Hit,
    Critical,
    Healing,
    Gain,
}

/// <summary>Numbers and words that spring up somewhere, rise and fade: hits, healing, things gained. Fills the page.</summary>
/// <remarks>None leaves the window at its sides, however near the edge it begins.</remarks>
public sealed class RisingTexts : Widget
{
    private const double SpringTime = .12;
    private const double RiseTime = .7;
    private const float Height = 90;
    private const float Spring = 1.4f;
    private const float EdgeRoom = 12;
    private const float Lean = .16f;

    private readonly List<Rising> texts = [];

    /// <summary>Nothing rises at the moment.</summary>
    public bool IsEmpty => texts.Count == 0;

    private sealed record Rising(string Text, Vector2 Place, TextLook Look, double Start);

    /// <param name="place">Pixels of the screen from the lower left.</param>
    public void Show(string text, Vector2 place, RisingKind kind, float size = 78) => texts.Add(new Rising(text, place, LookOf(kind, size), Now));

    public void Clear() => texts.Clear();

    protected override void OnUpdate() => texts.RemoveAll(text => Now > text.Start + RiseTime);

    protected override void Paint(Painter painter)
    {
        CanvasSystem canvases = Engine.Part<CanvasSystem>();
        float left = canvases.ToWidget(Placement, Vector2.Zero).X;
        float right = canvases.ToWidget(Placement, new(Engine.Platform.Window.Width, 0)).X;
        foreach (Rising text in texts)
        {
            double age = painter.Now - text.Start;
            float risen = Easing.QuadOut.At((float)(age / RiseTime));
            float zoom = float.Lerp(Spring, 1, Easing.CubicOut.At((float)(age / SpringTime)));
            // Half the width as zoomed at this moment, so a text held at the edge moves closer to
            // it while its zoom falls from 1.4 to 1.
            float half = (painter.Width(text.Text, text.Look) * zoom / 2) + EdgeRoom;
            Vector2 place = canvases.ToWidget(Placement, text.Place) - new Vector2(0, Height * risen);
            // For a text wider than the window the left bound exceeds the right one. Math.Clamp
            // would throw there; in this order the right bound wins.
            place.X = MathF.Min(MathF.Max(place.X, left + half), right - half);
            // Full until .5 seconds and gone at .7: at .6 it is (.7 - .6) / .2 = .5.
            float alpha = Math.Clamp((float)((RiseTime - age) / .2), 0, 1);
            using (painter.With(painter.Pose.Turn(place, 0, zoom)))
            {
                painter.Text(text.Text, place, text.Look, .5f, alpha);
            }
        }
    }

    private static TextLook LookOf(RisingKind kind, float size)
    {
        // Hit has no arm of its own and takes the last one, as any kind without an arm does.
        var (top, bottom, line, slant) = kind switch
        {
            RisingKind.Critical => (0xFFF6C0u, 0xFF8A2Cu, 0x6E1530u, Lean),
            RisingKind.Healing => (0xE9FFC8u, 0x5BD35Au, 0x0F4A30u, 0),
            RisingKind.Gain => (0xFFFFFFu, 0xFFC56Bu, 0x0A1C3Bu, 0),
            _ => (0xFFFFFFu, 0xFFD2C2u, 0x6E1530u, Lean),
        };
        return TextLook.Scene(size, Rgba.Hex(top)) with { Bottom = Rgba.Hex(bottom), OutlineColor = Rgba.Hex(line), Outline = .09f, Slant = slant };
    }
}
