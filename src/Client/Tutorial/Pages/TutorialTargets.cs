using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Finds what a lesson points at, on pages and in the scene.</summary>
public static class TutorialTargets
{
    /// <summary>
    /// The first object that shows and lies at a path. The path may begin anywhere: "Hud/Foot/Shark" and "Raise/LevelUp" are both
    /// found, wherever the first of them stands. "@Shark" is the first thing with that tag, "#4601" the first building of that kind.
    /// </summary>
    public static SceneObject? Find(GameEngine engine, string path)
    {
        int slash = path.IndexOf('/');
        string first = slash < 0 ? path : path[..slash];
        return path.StartsWith('@') ? engine.Objects.FindWithTag(path[1..])
            : path.StartsWith('#')
                ? engine.Objects.FindScripts<BuildingBase>().Find(building => building.ConstructInfo?.data.ConfigId == path[1..])?.SceneObject
            : slash < 0 ? engine.Objects.Find(path)
            : engine.Objects.First(thing => thing.Name == first && thing.FindChild(path[(slash + 1)..]) is { IsActive: true })?.FindChild(path[(slash + 1)..]);
    }

    /// <summary>Where the thing is on the screen, in units of the page that wants to point at it; null while it is out of sight.</summary>
    /// <param name="page">Fills the screen.</param>
    /// <param name="target">A widget, or a thing of the scene.</param>
    /// <param name="sceneSize">Width and height that a thing of the scene gets; zero for as much as is seen of it.</param>
    public static Area? AreaOf(Placement page, SceneObject target, Vector2 sceneSize)
    {
        CanvasSystem canvases = page.Engine.Part<CanvasSystem>();
        if (target.GetScript<Placement>() is { } widget)
        {
            if (IsCovered(canvases, page, widget))
            {
                return null;
            }

            float words = target.GetScript<RoundButton>()?.WordsReach / widget.Size.Y ?? 0;
            Vector2 corner = canvases.ToWidget(page, widget.ScreenPoint(new(0, -words)));
            Vector2 end = canvases.ToWidget(page, widget.ScreenPoint(Vector2.One));
            (Vector2 low, Vector2 high) = (Vector2.Min(corner, end), Vector2.Max(corner, end));
            return new Area(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }

        SceneObject heart = target.GetScript<BuildingBase>()?.GetLocationOfVfx() ?? target; // A building's own place is the ground below it.
        if (AppFacade.Instance.GetManager<CameraManager>(ManagerName.CameraManager)?.VillageCamera.OrNull() is not { } camera
            || camera.WorldToScreen(heart.Transform.Position) is not { Z: > 0 } place)
        {
            return null;
        }

        Vector2 middle = OnPage(place);
        if (sceneSize != Vector2.Zero)
        {
            return Area.Around(middle, sceneSize.X, sceneSize.Y);
        }

        if (target.GetScript<VillageSign>() is { IsRunning: true } sign)
        {
            return sign.PlaceAround(middle, page.Engine.Part<VillageSignList>().Zoom);
        }

        Bounds box = target.GetScriptsInTree<Renderer>().Aggregate(Bounds.Empty, static (all, part) => all.Union(part.WorldBounds));
        Vector2[] corners = [.. box.Corners.Select(corner => OnPage(camera.WorldToScreen(corner)))];
        Vector2 first = corners.Aggregate(Vector2.Min);
        Vector2 last = corners.Aggregate(Vector2.Max);
        return new Area(first.X, first.Y, last.X - first.X, last.Y - first.Y);

        Vector2 OnPage(Vector3 seen) => canvases.ToWidget(page, seen.AsVector2());
    }

    /// <summary>Whether another page lies over a widget, between it and the page that points at it.</summary>
    private static bool IsCovered(CanvasSystem canvases, Placement page, Placement widget)
    {
        int order = OrderOf(page.SceneObject);
        SceneObject? front = canvases.HitsAt(widget.ScreenMiddle).Find(hit => OrderOf(hit) < order);
        return front is not null && front.GetScriptInParents<UIBase>() != widget.SceneObject.GetScriptInParents<UIBase>();

        static int OrderOf(SceneObject thing) => thing.GetScriptInParents<Canvas>()!.Order;
    }
}
