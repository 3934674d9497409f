/*
 * Answers which objects lie under a pixel by walking the canvases in the order given, parents
 * before children, and turning the list round at the end. Collect leaves out closed branches and
 * applies masks as the drawing does, while IsHit asks the widgets of one object. IsDrawnAfter
 * compares places in the tree alone, without any geometry. Nothing is kept between calls, and the
 * layout has to be settled beforehand because placements are read as they stand.
 */
using System.Numerics;

namespace Vantor;

/// <summary>Finds the widgets under a point.</summary>
internal static class CanvasHits
{
    /// <summary>All objects with widgets that take touches there, front first.</summary>
    /// <param name="pixel">Counted from the upper left.</param>
    public static List<SceneObject> At(IReadOnlyList<Canvas> canvases, Vector2 pixel, Vector2 screen)
    {
        var hits = new List<SceneObject>();
        foreach (Canvas canvas in canvases)
        {
            // Collect checks groups only from the canvas downwards, so those above a nested canvas
            // are checked here.
            if (AllowsTouches(canvas.SceneObject.Parent))
            {
                Collect(canvas.SceneObject, canvas, pixel, screen, hits);
            }
        }

        hits.Reverse();
        return hits;
    }

    /// <summary>Whether the first object comes later in the tree than the second. Children come after their parents.</summary>
    public static bool IsDrawnAfter(SceneObject first, SceneObject second)
    {
        List<SceneObject> a = PathTo(first);
        List<SceneObject> b = PathTo(second);
        int depth = 0;
        while (depth < a.Count && depth < b.Count && a[depth] == b[depth])
        {
            depth++;
        }

        // The paths part at depth. A child counts as after its parent, an object is not after
        // itself, and of two siblings the one with index 3 is after the one with index 1.
        return depth < a.Count && (depth == b.Count || a[depth].SiblingIndex > b[depth].SiblingIndex);

        static List<SceneObject> PathTo(SceneObject thing)
        {
            var path = new List<SceneObject>();
            for (SceneObject? at = thing; at is not null; at = at.Parent)
            {
                path.Insert(0, at);
            }

            return path;
        }
    }

    /// <summary>Whether no group around an object lets touches through.</summary>
    public static bool AllowsTouches(SceneObject? thing)
    {
        for (; thing is not null; thing = thing.Parent)
        {
            if (thing.GetScript<CanvasGroup>() is { TakesTouches: false, Enabled: true })
            {
                return false;
            }
        }

        return true;
    }

    private static void Collect(SceneObject thing, Canvas canvas, Vector2 pixel, Vector2 screen, List<SceneObject> hits)
    {
        if (!thing.IsActive || thing.Marked || thing.GetScript<CanvasGroup>() is { TakesTouches: false, Enabled: true }
            || (thing != canvas.SceneObject && thing.GetScript<Canvas>() is { Enabled: true }))
        {
            return;
        }

        // Stays true without a placement or a point, so such an object is not hit itself but its
        // children are still searched.
        bool childrenShow = true;
        Mask? mask = thing.GetScript<Mask>() is { Enabled: true } cut ? cut : null;
        if (thing.GetScript<Placement>() is { } placement && PaintPose.Of(placement, screen).FromScreen(pixel) is { } point)
        {
            childrenShow = mask is null || mask.Shows(point, placement.SettledSize);
            // An inverse mask hides only children, so the object's own widgets can be hit even
            // inside the hole. The mask is not null here, because only a mask can make
            // childrenShow false.
            if ((childrenShow || mask!.Inverse) && IsHit(thing, point))
            {
                hits.Add(thing);
            }
        }

        for (int i = 0; i < thing.Children.Count; i++)
        {
            // Ordinary children are searched where the mask shows them, opposite ones exactly
            // where it does not.
            if (childrenShow != (mask?.IsOppositeFor(thing.Children[i]) ?? false))
            {
                Collect(thing.Children[i], canvas, pixel, screen, hits);
            }
        }
    }

    private static bool IsHit(SceneObject thing, Vector2 point)
    {
        for (int i = 0; i < thing.Scripts.Count; i++)
        {
            // One widget that is hit is enough, so an object is listed once however many it has.
            if (thing.Scripts[i] is Widget { TakesTouches: true, IsRunning: true } widget && widget.Hits(point))
            {
                return true;
            }
        }

        return false;
    }
}
