using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Walk;

/// <summary>A place on a page that answers a finger.</summary>
/// <param name="Copy">Which of the equal rows or cards, or which tab.</param>
/// <param name="IsCross">It shows the sign of a way out.</param>
internal sealed record PressTarget(string Path, int Copy, Vector2 Point, bool IsTab = false, bool IsBack = false, bool IsCross = false)
{
    /// <summary>All that a finger can reach: of equal rows or cards the first and the last. What hides the others comes last.</summary>
    public static List<PressTarget> On(SceneObject page)
    {
        IEnumerable<SceneObject> reached = Listeners(page).Where(IsReached);
        return [.. reached.GroupBy(PageFault.PathOf).SelectMany(static equal => Of(equal.Key, [.. equal])).OrderBy(static at => (at.IsBack, at.IsTab))];
    }

    /// <summary>Whether the page shows a button, whatever covers it.</summary>
    public static bool AnyOn(SceneObject page) => Listeners(page).Any(static thing => thing.GetScript<Button>() is not null);

    /// <summary>The page that takes the touches for all of this one's buttons, if there is one.</summary>
    public static UIBase? CoverOf(SceneObject page) => Listeners(page).ToList() is [var first, ..] all && !all.Exists(IsReached)
        ? page.Engine.Part<CanvasSystem>().HitsAt(first.ScreenMiddle()).Select(PageAround).FirstOrDefault(static found => found is not null)
        : null;

    /// <summary>A page's backdrop is not a part of it but stands right before it.</summary>
    private static UIBase? PageAround(SceneObject thing) => thing.GetScriptInParents<UIBase>()
        ?? (thing.GetScriptInParents<Texture2DBlur>()?.SceneObject is { Parent: { } layer } backdrop
            ? layer.Children.ElementAtOrDefault(backdrop.SiblingIndex + 1)?.GetScriptInTree<UIBase>()
            : null);

    private static IEnumerable<SceneObject> Listeners(SceneObject page) => page.GetScriptsInTree<Script>()
        .Where(static script => script is { IsRunning: true } and (IPointerClick or IPointerDown) and not (ScrollArea or Slider))
        .Select(static script => script.SceneObject).Where(static thing => thing.GetScript<Placement>() is not null).Distinct();

    private static IEnumerable<PressTarget> Of(string path, SceneObject[] equal) => equal[0].GetScript<TabBar>() is { } bar
        ? bar.Tabs.Select((_, i) => new PressTarget(path, i, bar.Placement.ScreenPoint(new((i + 0.5f) / bar.Tabs.Count, 0.5f)), IsTab: true))
        : ((SceneObject[])[equal[0], equal[^1]]).Distinct()
            .Select((thing, i) => new PressTarget(
                path, i, thing.ScreenMiddle(), IsBack: thing.GetScript<BackButton>() is not null,
                IsCross: thing.GetScript<RoundButton>() is { Icon: "sign-cross" or "sign-back" }));

    private static bool IsReached(SceneObject thing)
    {
        IWindow window = thing.Engine.Platform.Window;
        return thing.ScreenMiddle() is { X: >= 0, Y: >= 0 } point && point.X < window.Width && point.Y < window.Height
            && thing.Engine.Part<CanvasSystem>().WidgetAt(point)?.IsWithin(thing) == true;
    }
}
