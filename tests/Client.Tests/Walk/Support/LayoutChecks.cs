/*
 * Judges the layout of a rendered page from its marks and yields a PageFault for what a player
 * would see as wrong. All chains three passes: OfText looks at single texts, Overhangs at what
 * leaves the screen or its panel, and Overlaps at pairs in each other's way. Boxes are in screen
 * pixels with the top at zero, and Play forgives small differences. IsHidden drops covered texts
 * and overlaps by looking only at later marks, so the list must stay ordered from back to front.
 */
using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Walk;

/// <summary>Finds what is cut, too small, out of its place or in another one's way.</summary>
/// <param name="marks">What one page shows and what stands still, from back to front.</param>
internal sealed class LayoutChecks(IReadOnlyList<CanvasMark> marks, Area screen)
{
    /// <summary>The least size of letters, that of capsules.</summary>
    private const float SmallestText = 27;

    /// <summary>Pixels by which things may touch or stick out before anybody sees it.</summary>
    private const float Play = 6;

    /// <summary>
    /// The pattern on Text.Width also rejects marks without text, which is why later code may use
    /// Text without a null check.
    /// </summary>
    private readonly CanvasMark[] texts = [.. marks.Where(static mark => mark is { Alpha: > 0.5f, Shown: { Width: > 0, Height: > 0 }, Text.Width: > 0 })];

    /// <summary>
    /// A button counts only if it paints a visible surface, so FaceOf finds a mark for it. Distinct
    /// is needed because one widget can paint several marks.
    /// </summary>
    private readonly Widget[] buttons =
    [
        .. marks.Where(static mark => mark is { Alpha: > 0.5f, Widget: PressWidget or HoldButton, Text: null, Shown: { Width: > 0, Height: > 0 } })
            .Select(static mark => mark.Widget).Distinct(),
    ];

    /// <summary>
    /// Only OfText skips texts that are wholly covered; Overhangs still judges them, and Overlaps
    /// tests just the shared part.
    /// </summary>
    public IEnumerable<PageFault> All() => texts.Where(text => !IsHidden(text, text.Shown)).SelectMany(OfText).Concat(Overhangs()).Concat(Overlaps());

    private static string PathOf(Widget widget) => PageFault.PathOf(widget.SceneObject);

    private static string Quote(CanvasMark text) => $"\"{text.Text!.Text.ReplaceLineEndings(" ")}\"";

    /// <summary>
    /// Exempts a widget from Overhangs and Overlaps, while OfText still judges its words.
    /// </summary>
    private static bool MayLieOver(Widget widget) => widget.SceneObject.GetScriptInParents<LiesOver>() is not null;

    private static bool Scrolls(Widget widget) => widget.SceneObject.GetScriptInParents<ScrollArea>() is not null;

    private static bool AreKin(Widget a, Widget b) => a.SceneObject.IsWithin(b.SceneObject) || b.SceneObject.IsWithin(a.SceneObject);

    /// <summary>
    /// Both sides of the shared area must exceed Play: a strip of 200 by 5 pixels does not count.
    /// </summary>
    private static bool Meet(Area a, Area b) => a.Overlap(b) is { Width: > Play, Height: > Play };

    /// <summary>How far something sticks out of a frame, in pixels.</summary>
    private static float Excess(Area inner, Area frame) =>
        MathF.Max(MathF.Max(frame.Left - inner.Left, inner.Right - frame.Right), MathF.Max(frame.Top - inner.Top, inner.Bottom - frame.Bottom));

    private IEnumerable<PageFault> OfText(CanvasMark mark)
    {
        (TextBlock text, string path) = (mark.Text!, PathOf(mark.Widget));
        if (text.IsCut)
        {
            yield return new($"cut text at {path}", Quote(mark));
        }

        if (text.BreaksWord)
        {
            yield return new($"broken word at {path}", Quote(mark));
        }

        // The half pixel agrees with the rounding in the message: size 28 at zoom 0.94 is 26.32
        // and is reported as 26, while 26.6 would read 27 and passes.
        if (text.Look.Size * mark.Zoom < SmallestText - 0.5f)
        {
            yield return new($"small text at {path}", $"{Quote(mark)} has size {text.Look.Size * mark.Zoom:0}");
        }

        if (mark.Widget is Button or HoldButton or Tile or PageHeader or WaterBar && mark.Box.Width > BoxOf(mark.Widget.SceneObject).Width)
        {
            yield return new($"text wider than {path}", Quote(mark));
        }
    }

    private IEnumerable<PageFault> Overhangs()
    {
        IEnumerable<(Widget Widget, Area Box, string Name)> things =
        [
            .. texts.Select(static text => (text.Widget, text.Shown, Quote(text))),
            .. buttons.Select(button => (button, ShownOf(button), "the button")),
            .. marks.Where(static mark => mark is { Widget: Panel, Alpha: > 0.5f, Shown: { Width: > 0, Height: > 0 } })
                .Select(static card => (card.Widget, card.Shown, "the panel")),
        ];
        foreach ((Widget widget, Area box, string name) in things.Where(static thing => !MayLieOver(thing.Widget)))
        {
            // Panels and things in a scroll area may leave the screen, but still go on to the
            // panel test. Anything reported here skips that test, so one box yields one fault at
            // most.
            if (widget is not Panel && !Scrolls(widget) && Excess(box, screen) is > Play and var beyond)
            {
                yield return new($"off the screen at {PathOf(widget)}", $"{name} by {beyond:0}");
            }
            else if (PanelThatShouldHold(widget) is { } panel && Excess(box, BoxOf(panel)) is > Play and var excess)
            {
                yield return new($"outside its panel at {PathOf(widget)}", $"{name} leaves {panel.Name} by {excess:0}");
            }
        }
    }

    /// <summary>The nearest panel around a widget, unless the layout itself puts the widget on or beyond its edge, as it does with badges.</summary>
    private SceneObject? PanelThatShouldHold(Widget widget)
    {
        if (widget is RoundButton)
        {
            // Their words stand below them.
            return null;
        }

        // Climbs one parent at a time and compares each object with its direct parent, ending at
        // the page's root.
        for (SceneObject thing = widget.SceneObject; thing.Parent is { } parent && thing.GetScript<UIBase>() is null; thing = parent)
        {
            // BoxOf needs a Placement on both objects, and the content of a scroll area may be
            // larger than its frame.
            if (thing.GetScript<Placement>() is not { } place || parent.GetScript<Placement>() is null || parent.GetScript<ScrollArea>() is not null)
            {
                return null;
            }

            bool isArranged = !place.Free && (parent.GetScript<ListLayout>() is not null || parent.GetScript<Grid>() is not null);
            // Sticking out of the direct parent counts as intended for a thing of fixed size. One
            // that fits its content may simply have grown too long, so it needs a negative offset
            // to be excused; otherwise the climb goes on and the overhang can be reported. Things
            // arranged by a list or grid are never excused here.
            if (!isArranged && Excess(BoxOf(thing), BoxOf(parent)) > Play && (!(place.FitWidth || place.FitHeight) || IsPutOutside(place)))
            {
                return null;
            }

            if (parent.GetScript<Panel>() is { Enabled: true })
            {
                return parent;
            }
        }

        return null;

        static bool IsPutOutside(Placement place) => place.Left < 0 || place.Right < 0 || place.Top < 0 || place.Bottom < 0;
    }

    private IEnumerable<PageFault> Overlaps()
    {
        CanvasMark[] words = [.. texts.Where(static text => !MayLieOver(text.Widget))];
        Widget[] faces = [.. buttons.Where(static button => !MayLieOver(button))];
        foreach ((CanvasMark below, CanvasMark above) in Pairs(words))
        {
            // Testing the lower text is enough, since a surface over both also comes after it in
            // marks.
            if (Meet(below.Shown, above.Shown) && below.Text!.Text != above.Text!.Text && !IsHidden(below, below.Shown.Overlap(above.Shown)))
            {
                yield return new($"overlap of {PathOf(below.Widget)} and {PathOf(above.Widget)}", $"{Quote(below)} and {Quote(above)}");
            }
        }

        // What lies wholly on a button, or is small and lies on its corner, is its badge.
        foreach ((Widget below, Widget above) in Pairs(faces).Where(static pair => !AreKin(pair.Below, pair.Above)))
        {
            (Area low, Area high) = (ShownOf(below), ShownOf(above));
            // With a button of 100 by 100, a sibling of 40 by 40 is a badge (1600 < 2500), but one
            // of 60 by 60 is not (3600).
            bool isBadge = below.SceneObject.Parent == above.SceneObject.Parent && high.Width * high.Height < low.Width * low.Height / 4;
            if (!isBadge && Cross(low, high) && !IsHidden(FaceOf(below), low.Overlap(high), but: above))
            {
                yield return new($"overlap of {PathOf(below)} and {PathOf(above)}", "two buttons");
            }
        }

        foreach ((CanvasMark text, Widget button) in words.SelectMany(text => faces.Select(button => (text, button))))
        {
            Area shared = text.Shown.Overlap(ShownOf(button));
            // Either of the two may be in front, so both are tested for a cover. The button itself
            // is left out of the first test, or its own face would hide the very overlap sought.
            if (!AreKin(text.Widget, button) && text.Widget is not Badge && Cross(text.Shown, ShownOf(button))
                && !IsHidden(text, shared, but: button) && !IsHidden(FaceOf(button), shared))
            {
                yield return new($"overlap of {PathOf(text.Widget)} and {PathOf(button)}", $"{Quote(text)} and a button");
            }
        }

        // Each must also stick out of the other, so a text wholly inside a button does not cross
        // it.
        static bool Cross(Area a, Area b) => Meet(a, b) && Excess(a, b) > Play && Excess(b, a) > Play;

        // Yields each pair once with the earlier item as Below: three items give 0-1, 0-2 and 1-2.
        static IEnumerable<(T Below, T Above)> Pairs<T>(T[] all) => all.SelectMany((below, i) => all.Skip(i + 1).Select(above => (below, above)));
    }

    /// <summary>Whether a surface of another widget is painted over that part of a mark.</summary>
    private bool IsHidden(CanvasMark mark, Area part, Widget? but = null) => marks.SkipWhile(other => !ReferenceEquals(other, mark))
        .Any(cover => cover is { Text: null, Alpha: > 0.8f } && cover.Widget != mark.Widget && cover.Widget != but && Excess(part, cover.Shown) <= 1);

    /// <summary>The largest surface that a button paints.</summary>
    private CanvasMark FaceOf(Widget button) =>
        marks.Where(mark => mark.Widget == button).MaxBy(static mark => mark.Text is null ? mark.Box.Width * mark.Box.Height : 0)!;

    /// <summary>
    /// Cuts the painted surface to the layout box, so paint beyond that box causes no overlap.
    /// </summary>
    private Area ShownOf(Widget button) => FaceOf(button).Shown.Overlap(BoxOf(button.SceneObject));

    private Area BoxOf(SceneObject thing)
    {
        Placement place = thing.GetScript<Placement>()!;
        (Vector2 low, Vector2 high) = (place.ScreenPoint(Vector2.Zero), place.ScreenPoint(Vector2.One));
        // ScreenPoint counts upwards and Area downwards: on a screen 1920 high, corners at 100 and
        // 300 give a top of 1620 and a height of 200. Min, Max and Abs keep the size positive when
        // the corners come swapped.
        return new(MathF.Min(low.X, high.X), screen.Height - MathF.Max(low.Y, high.Y), MathF.Abs(high.X - low.X), MathF.Abs(high.Y - low.Y));
    }
}
