/*
 * Finds the object under each finger and tells its scripts of press, drag and release. The
 * constructor hooks two steps into the frame: Sample looks up what lies below each finger, and
 * Deliver turns that and the touch phase into calls, so Sample has to run first. What lies below
 * is found afresh each time, while a pressed object is kept from the start of its touch to the
 * end. The list of hits is one shared buffer, to be read before the next query.
 */
using System.Numerics;

namespace Vantor;

/// <summary>
/// Brings touches to the nearest collider under them: first to models that stand in pages, then to what the camera drawn last
/// sees of the world.
/// </summary>
internal sealed class ColliderTouches
{
    /// <summary>
    /// Rays for pages start here and look along positive z, so models in pages must lie beyond this
    /// depth.
    /// </summary>
    private const float PageDepth = -100_000;

    private readonly GameEngine engine;
    private readonly List<RayHit> hits = [];
    private readonly Dictionary<int, SceneObject> pressed = [];
    private readonly Dictionary<int, SceneObject> below = [];

    public ColliderTouches(GameEngine engine)
    {
        this.engine = engine;
        engine.Phases.Add(FramePhase.TouchesSampled, Sample);
        engine.Phases.Add(FramePhase.PointerEvents, Deliver, order: 1);
    }

    private void Sample()
    {
        // Needed before the loop: Add would throw for a finger that was found in the last frame
        // too.
        below.Clear();
        // By number, since walking an interface allocates.
        for (int i = 0; i < engine.Input.Touches.Count; i++)
        {
            Touch touch = engine.Input.Touches[i];
            if (!touch.IsWheel && Find(touch) is { } thing)
            {
                below.Add(touch.Finger, thing);
            }
        }
    }

    private SceneObject? Find(Touch touch) => FindInPages(touch) ?? FindInWorld(touch);

    private SceneObject? FindInPages(Touch touch)
    {
        // Pages stand in a space of pixels and are seen along z.
        engine.Part<ColliderWorld>().Meet(new Ray(new Vector3(touch.Position, PageDepth), Vector3.UnitZ), hits);
        // Takes the first hit that fits, which relies on Meet listing hits from near to far. A
        // covered model is passed over, and the search goes on behind it.
        foreach (RayHit hit in hits)
        {
            if (IsInPage(hit) && !engine.Part<CanvasSystem>().Covers(touch.Position, hit.SceneObject))
            {
                return hit.SceneObject;
            }
        }

        return null;
    }

    private SceneObject? FindInWorld(Touch touch)
    {
        IReadOnlyList<Camera> cameras = engine.Part<DrawingWorld>().Cameras;
        Camera? last = null;
        SceneObject? found = null;
        for (int i = 0; i < cameras.Count; i++)
        {
            Camera camera = cameras[i];
            // Skips cameras that draw into a target or are covered, and those below the best one
            // so far. At equal depth the later camera wins.
            if (camera.Target is not null || camera.Covered || (last is not null && camera.Depth < last.Depth))
            {
                continue;
            }

            // Only a camera that hits something becomes the last one, so an upper camera that sees
            // nothing here lets a lower one answer.
            if (Nearest(camera, touch) is { } hit)
            {
                (last, found) = (camera, hit);
            }
        }

        return found;
    }

    private SceneObject? Nearest(Camera camera, Touch touch)
    {
        engine.Part<ColliderWorld>().Meet(camera.ScreenRay(touch.Position), hits, camera.Far, camera.LayerMask);
        foreach (RayHit hit in hits)
        {
            // Models in pages are left to FindInPages, which also asks whether widgets cover them.
            if (!IsInPage(hit))
            {
                return hit.SceneObject;
            }
        }

        return null;
    }

    private static bool IsInPage(in RayHit hit) => hit.SceneObject.GetScriptInParents<Canvas>() is not null;

    private void Deliver()
    {
        for (int i = 0; i < engine.Input.Touches.Count; i++)
        {
            Touch touch = engine.Input.Touches[i];
            if (touch.IsWheel)
            {
                continue;
            }

            SceneObject? under = below.GetValueOrDefault(touch.Finger).OrNull();
            // A touch that begins beside all colliders is not remembered, so sliding onto one
            // later brings no drag or release.
            if (touch.Phase == TouchPhase.Began && under is not null)
            {
                pressed[touch.Finger] = under;
                // From here on the finger belongs to this object: drags reach it even when the
                // finger has moved off.
                Tell(under, t => t.OnPress(touch));
            }
            else if (touch.Phase == TouchPhase.Moved && pressed.TryGetValue(touch.Finger, out SceneObject? dragged))
            {
                Tell(dragged, t => t.OnDrag(touch));
            }
            else if (touch.IsOver && pressed.Remove(touch.Finger, out SceneObject? released))
            {
                // A cancelled touch counts as outside, even if the finger is still on the object.
                bool inside = touch.Phase == TouchPhase.Ended && under == released;
                Tell(released, t => t.OnRelease(touch, inside));
            }
        }
    }

    private void Tell(SceneObject thing, Action<IColliderTouch> call)
    {
        // Life and count are checked before each script, since a listener may destroy the object
        // or change its scripts.
        for (int i = 0; thing.Alive() && i < thing.Scripts.Count; i++)
        {
            if (thing.Scripts[i] is IColliderTouch listener and Script { IsRunning: true })
            {
                engine.Guard.Run(thing.Scripts[i], _ => call(listener));
            }
        }
    }
}
