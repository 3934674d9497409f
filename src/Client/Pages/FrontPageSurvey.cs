using Vantor;

namespace ZOLT;

/// <summary>Picks from a survey what the player looks at: the page in front and all that lies before it.</summary>
public static class FrontPageSurvey
{
    /// <summary>Whatever is taller is the ground on which a page's things stand.</summary>
    public const float TallestThing = 420;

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
}
