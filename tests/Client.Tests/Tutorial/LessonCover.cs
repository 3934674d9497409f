using System.Numerics;
using Vantor;

namespace ZOLT.Client.Tests.Tutorial;

/// <summary>Finds what a lesson's fin and words hide of the texts and buttons behind them, or of their own target.</summary>
internal static class LessonCover
{
    /// <summary>Pixels by which things may touch before anybody sees it.</summary>
    private const float Play = 6;

    /// <summary>The village's signs make way while they are drawn.</summary>
    private const int Pictures = 20;

    public static IEnumerable<string> Of(GameEngine engine, TutorialRoot lesson)
    {
        if (lesson.SceneObject.GetScriptInTree<TutorialHotArea>() is not { Speaker: { } words, Fin: { } fin } veil)
        {
            return [];
        }

        CanvasSurvey[] pictures = [.. Enumerable.Range(0, Pictures).Select(_ => engine.Part<CanvasSystem>().Survey())];
        List<CanvasMark> marks = pictures[^1].Marks.FindAll(mark => !mark.Widget.SceneObject.IsWithin(lesson.SceneObject) && mark is { Alpha: > 0.5f }
            && mark.Widget.SceneObject.GetScriptInParents<HudXpAnimation>() is null); // words of a gain are gone in a moment
        UIBase? open = marks.Select(PageOf).LastOrDefault(static page => page?.BlockScreenRaycast == true);
        List<(string Name, Area Box)> things =
        [
            .. from mark in marks.SkipWhile(mark => open is not null && PageOf(mark) != open)
               where mark.Text is not null || mark.Widget is PressWidget or HoldButton
               where !IsReplaced(mark, BoxOf(engine, words))
               select ($"{mark.Widget.SceneObject.Name} \"{mark.Text?.Text.ReplaceLineEndings(" ")}\"", mark.Shown),
        ];
        if (veil.IsOpen)
        {
            things.Add(("its target", BoxOf(engine, veil.Hole)));
        }

        return from part in fin.SceneObject.IsActive ? new[] { words, fin } : [words]
               from thing in things
               where BoxOf(engine, part).Overlap(thing.Box) is { Width: > Play, Height: > Play }
               select $"{part.SceneObject.Name} over {thing.Name}";
    }

    /// <summary>On a full page the words may stand in the place of its title, which says no more than they do.</summary>
    private static bool IsReplaced(CanvasMark mark, Area words) => mark.Widget.SceneObject.Name == "Title" && mark.Shown.Overlap(words) == mark.Shown;

    private static UIBase? PageOf(CanvasMark mark) => mark.Widget.SceneObject.GetScriptInParents<UIBase>();

    private static Area BoxOf(GameEngine engine, Placement place)
    {
        (Vector2 one, Vector2 other) = (place.ScreenPoint(Vector2.Zero), place.ScreenPoint(Vector2.One));
        (Vector2 low, Vector2 high) = (Vector2.Min(one, other), Vector2.Max(one, other));
        return new(low.X, engine.Platform.Window.Height - high.Y, high.X - low.X, high.Y - low.Y);
    }
}
