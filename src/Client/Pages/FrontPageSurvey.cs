using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Picks from a survey what the player looks at: the page in front and all that lies before it.</summary>
public static class FrontPageSurvey
{
    /// <summary>Whatever is taller is the ground on which a page's things stand.</summary>
    public const float TallestThing = 420;

    /// <summary>Letters from this size on say what a page is about, also where it has no header.</summary>
    private const float TitleSize = 63;

    /// <summary>So far, as a share of their size, letters such as g and their outline reach below the line.</summary>
    private const float Hang = .32f;

    public static bool IsTitle(Widget widget) => widget is PageHeader or Label { Size: >= TitleSize };

    /// <summary>It has faded in.</summary>
    public static bool IsPlain(CanvasMark mark) => mark is { Alpha: > .5f, Shown: { Width: > 0, Height: > 0 } };

    public static UIBase? PageOf(Widget widget) => widget.SceneObject.GetScriptInParents<UIBase>();

    /// <summary>The texts and surfaces in sight, from back to front.</summary>
    /// <param name="survey">All that the canvases show.</param>
    /// <param name="counts">False for widgets that are no part of the view.</param>
    /// <param name="page">The foremost page that keeps touches from what lies below it; null when none does.</param>
    public static List<CanvasMark> FindInFront(this CanvasSurvey survey, Predicate<Widget> counts, out UIBase? page)
    {
        List<CanvasMark> marks = survey.Marks.FindAll(mark => IsPlain(mark) && counts(mark.Widget));
        UIBase? front = marks.Select(static mark => PageOf(mark.Widget)).LastOrDefault(static page => page is { BlockScreenRaycast: true });
        page = front;
        return front is null ? marks : marks[marks.FindIndex(mark => PageOf(mark.Widget) == front)..];
    }

    /// <summary>What the player must be able to see and press, in units of a rectangle.</summary>
    /// <param name="survey">All that the canvases show.</param>
    /// <param name="rect">The rectangle.</param>
    /// <param name="gap">Stays free around each thing.</param>
    /// <param name="counts">False for widgets that are no part of the view.</param>
    public static List<Area> FindTaken(this CanvasSurvey survey, Placement rect, float gap, Predicate<Widget> counts)
    {
        List<CanvasMark> marks = survey.FindInFront(counts, out _);
        HashSet<UIBase?> pages = [.. marks.Select(static mark => PageOf(mark.Widget))];
        float height = rect.Engine.Platform.Window.Height;
        return
        [
            .. from mark in marks
               where mark.Text is not null || mark.Widget is PressWidget or VillageSigns or LevelRing
               select rect.AreaBetween(new(mark.Shown.Left, height - mark.Shown.Bottom - HangOf(mark)), new(mark.Shown.Right, height - mark.Shown.Top), gap),
            .. from picture in survey.Icons.Select(static icon => icon.Widget).Distinct()
               where pages.Contains(PageOf(picture)) && counts(picture) && picture.Placement.Size.Y < TallestThing
               select rect.AreaBetween(picture.Placement.ScreenPoint(Vector2.Zero), picture.Placement.ScreenPoint(Vector2.One), gap),
        ];

        // Small letters hang into the gap, those of a title reach through it.
        float HangOf(CanvasMark mark) => mark.Text is { Height: > 0 } text && text.Words.AsSpan().ContainsAny("gjpqy,;")
            ? MathF.Max(0, (text.Look.Size * Hang) - gap) * mark.Box.Height / text.Height
            : 0;
    }

    /// <summary>What lies between two corners on the screen, and so much around it, in units of a rectangle.</summary>
    public static Area AreaBetween(this Placement rect, Vector2 low, Vector2 high, float gap)
    {
        (Vector2 corner, Vector2 end) = (rect.LocalOf(low), rect.LocalOf(high));
        return new Area(corner.X, corner.Y, end.X - corner.X, end.Y - corner.Y).Inset(-gap);
    }

    /// <summary>A point of the screen, in units of a rectangle.</summary>
    public static Vector2 LocalOf(this Placement rect, Vector2 pixel) => rect.Transform.PointToLocal(new Vector3(pixel, 0)).AsVector2();
}
