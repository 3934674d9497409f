using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Finds the place along the sides of the screen where something that lies above all pages hides the least.</summary>
public static class EdgeRoom
{
    private const float Margin = 24;
    private const float Step = 24;

    /// <summary>Of two places that are equally free, the higher one is taken: players look for counters there.</summary>
    private const float CostOfDepth = 4;

    /// <summary>Moves an object, whose parent fills the screen, to that place.</summary>
    public static void Put(Placement thing)
    {
        Placement screen = thing.SceneObject.Parent!.GetScript<Placement>()!;
        List<UIBase> blurred = BlurredPages(thing.Engine);
        List<(Area Area, float Weight)> others = [.. thing.Engine.Objects.Roots.SelectMany(static root => root.GetScriptsInTree<Widget>())
            .Where(widget => widget.IsRunning && WeightOf(widget, blurred) > 0 && widget.SceneObject.Parent != thing.SceneObject)
            .Select(widget => (AreaOf(widget.Placement, screen), WeightOf(widget, blurred)))];
        Vector2 size = thing.Size;
        Area best = Enumerable.Range(1, Math.Max(1, (int)((screen.Size.Y - size.Y - Margin) / Step)))
            .SelectMany(row => (Area[])[new(screen.Size.X - Margin - size.X, row * Step, size.X, size.Y), new(Margin, row * Step, size.X, size.Y)])
            .MinBy(place => (place.Top * CostOfDepth) + others.Sum(other => other.Weight * Shared(place, other.Area)));
        (thing.Left, thing.Top) = (best.Left, best.Top);
    }

    /// <summary>The pages behind one that blurs all that it covers: nobody reads them now.</summary>
    private static List<UIBase> BlurredPages(GameEngine engine)
    {
        List<UIBase> pages = [.. engine.Part<CanvasSystem>().Survey().Marks
            .Select(static mark => mark.Widget.SceneObject.GetScriptInParents<UIBase>()).OfType<UIBase>().Distinct()];
        return pages[..Math.Max(0, pages.FindLastIndex(static page => page is { BlockScreenRaycast: true, BlurDesity: > 0 }))];
    }

    /// <summary>How much it matters when a widget is hidden. What belongs to no page lies behind the open one.</summary>
    private static float WeightOf(Widget widget, List<UIBase> blurred) => widget switch
    {
        PageHeader or Counter => 1000,
        PressWidget when widget.SceneObject.GetScript<BackButton>() is not null => 1000,
        _ when widget.SceneObject.GetScriptInParents<UIBase>() is not { } page || blurred.Contains(page) => 0,
        PressWidget or TabBar => 30,
        Label or WaterBar => 5,
        IconView => 1,
        _ => 0,
    };

    private static Area AreaOf(Placement widget, Placement screen)
    {
        CanvasSystem canvases = screen.Engine.Part<CanvasSystem>();
        Vector2 one = canvases.ToWidget(screen, widget.ScreenPoint(Vector2.Zero));
        Vector2 other = canvases.ToWidget(screen, widget.ScreenPoint(Vector2.One));
        (Vector2 corner, Vector2 size) = (Vector2.Min(one, other), Vector2.Abs(other - one));
        return new(corner.X, corner.Y, size.X, size.Y);
    }

    private static float Shared(Area a, Area b) =>
        MathF.Max(0, MathF.Min(a.Right, b.Right) - MathF.Max(a.Left, b.Left)) * MathF.Max(0, MathF.Min(a.Bottom, b.Bottom) - MathF.Max(a.Top, b.Top));
}
