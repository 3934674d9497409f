using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Finds the place along the sides of the screen where something that lies above all pages hides the least.</summary>
public static class EdgeRoom
{
    private const float Margin = 24;
    private const float Step = 24;

    /// <summary>Kept free around everything else.</summary>
    private const float Air = 12;

    /// <summary>Of two places that are equally free, the higher one is taken: players look for counters there.</summary>
    private const float CostOfDepth = 4;

    /// <summary>Moves an object, whose parent fills the screen, to that place.</summary>
    public static void Put(Placement thing)
    {
        Placement screen = thing.SceneObject.Parent!.GetScript<Placement>()!;
        List<UIBase> unread = UnreadPages(thing.Engine);
        List<(Area Area, float Weight)> others = [.. thing.Engine.Objects.Roots.SelectMany(static root => root.GetScriptsInTree<Script>())
            .Where(part => part is (Widget or PageShark) and { IsRunning: true } && part.SceneObject.Parent != thing.SceneObject)
            .Select(part => (Part: part, Weight: WeightOf(part, unread)))
            .Where(static other => other.Weight > 0)
            .Select(other => (AreaOf(other.Part, screen).Inset(-Air), other.Weight))];
        Vector2 size = thing.Size;
        Area best = Enumerable.Range(1, Math.Max(1, (int)((screen.Size.Y - size.Y - Margin) / Step)))
            .SelectMany(row => (Area[])[new(screen.Size.X - Margin - size.X, row * Step, size.X, size.Y), new(Margin, row * Step, size.X, size.Y)])
            .MinBy(place => (place.Top * CostOfDepth) + others.Sum(other => other.Weight * Shared(place, other.Area)));
        (thing.Left, thing.Top) = (best.Left, best.Top);
    }

    /// <summary>The pages behind one that blurs all that it covers, or will as soon as it shows, and those that close: nobody reads them now.</summary>
    private static List<UIBase> UnreadPages(GameEngine engine)
    {
        List<UIBase> pages = [.. engine.Part<CanvasSystem>().Canvases.SelectMany(static canvas => canvas.SceneObject.GetScriptsInTree<UIBase>()
            .Where(page => page.SceneObject.GetScriptInParents<Canvas>() == canvas))];
        int front = pages.FindLastIndex(static page => page is { IsValid: true, BlockScreenRaycast: true, BlurDesity: > 0 });
        return [.. pages.Where((page, i) => i < front || page is { Page: not null, IsValid: false })];
    }

    /// <summary>How much it matters when a part of a page is hidden. What belongs to no page lies behind the open one.</summary>
    private static float WeightOf(Script part, List<UIBase> unread)
    {
        UIBase? page = part.SceneObject.GetScriptInParents<UIBase>();
        return part switch
        {
            _ when page is not null && unread.Contains(page) => 0,
            PageHeader or Counter => 1000,
            PressWidget when part.SceneObject.GetScript<BackButton>() is not null => 1000,
            _ when page is null => 0,
            PressWidget or TabBar => 30,
            Label or WaterBar or IconView or PageShark => 5,
            _ => 0,
        };
    }

    private static Area AreaOf(Script part, Placement screen)
    {
        CanvasSystem canvases = screen.Engine.Part<CanvasSystem>();
        Placement place = part.SceneObject.GetScript<Placement>()!;
        if (part is PageShark shark)
        {
            return Area.Around(canvases.ToWidget(screen, place.ScreenMiddle), shark.Length, shark.Length / 2);
        }

        Vector2 one = canvases.ToWidget(screen, place.ScreenPoint(Vector2.Zero));
        Vector2 other = canvases.ToWidget(screen, place.ScreenPoint(Vector2.One));
        (Vector2 corner, Vector2 size) = (Vector2.Min(one, other), Vector2.Abs(other - one));
        return new(corner.X, corner.Y, size.X, size.Y);
    }

    private static float Shared(Area a, Area b) =>
        MathF.Max(0, MathF.Min(a.Right, b.Right) - MathF.Max(a.Left, b.Left)) * MathF.Max(0, MathF.Min(a.Bottom, b.Bottom) - MathF.Max(a.Top, b.Top));
}
