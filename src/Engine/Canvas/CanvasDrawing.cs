/*
 * Walks the scene trees of the canvases and turns them into the runs of the batch, or into the
 * marks of a survey when one is given. Draw resets the painter and the batch, then sends each
 * canvas through DrawTree, which paints an object's widgets, its models, its children and last
 * what lies above them. The painter carries alpha and clip down the recursion, so DrawTree puts
 * both back before it returns. ModelCamera reads the painter's window size and therefore fits the
 * window of the latest Draw.
 */
using System.Numerics;

namespace Vantor;

/// <summary>Walks through the trees of canvases and lets widgets draw themselves, each in its place.</summary>
internal sealed class CanvasDrawing(GameEngine engine, CanvasBatch batch, PictureCache pictures)
{
    /// <summary>Pixels before and behind the window in which models of pages show.</summary>
    private const float ModelDepth = 4000;

    private readonly Painter painter = new(batch, pictures);
    private Camera? modelCamera;

    /// <summary>Looks at the models that stand in pages: flat, in pixels, from far before the window.</summary>
    public Camera ModelCamera
    {
        get
        {
            // Made on first use and kept; only size and place are worked out again at each call.
            if (modelCamera is null)
            {
                modelCamera = SceneObject.NewShelf(engine).AddScript<Camera>();
                modelCamera.Clear = CameraClear.Depth;
                modelCamera.Effects = false;
                modelCamera.IsForPages = true;
                (modelCamera.Near, modelCamera.Far) = (1, 2 * ModelDepth);
                modelCamera.Light = LightSetting.Page;
            }

            // Half the height makes one unit one pixel: a window 1080 high gives 540.
            modelCamera.FlatHalfHeight = painter.WindowSize.Y / 2;
            modelCamera.Transform.LocalPosition = new(painter.WindowSize / 2, -ModelDepth);
            return modelCamera;
        }
    }

    /// <summary>What the groups of an object and of all above it leave of its strength.</summary>
    public static float AlphaOf(SceneObject? thing)
    {
        // Strengths multiply up the tree: groups of 0.5 and 0.8 leave 0.4. A running backdrop that
        // is not ready gives 0, which also ends the walk.
        float alpha = 1;
        for (; thing is not null && alpha > 0; thing = thing.Parent)
        {
            alpha *= thing.GetScript<CanvasGroup>() is { Enabled: true } group ? group.Alpha : 1;
            alpha = thing.GetScript<Backdrop>() is { IsRunning: true, IsReady: false } ? 0 : alpha;
        }

        return alpha;
    }

    public void Draw(IReadOnlyList<Canvas> canvases, Vector2 screen, CanvasSurvey? survey = null)
    {
        // Emptied for a survey as well, and DrawModels still fills it then.
        batch.Clear();
        painter.Survey = survey;
        painter.Now = engine.Time.RealNow;
        painter.WindowSize = screen;
        for (int i = 0; i < canvases.Count; i++)
        {
            SceneObject top = canvases[i].SceneObject;
            painter.Scale = CanvasSystem.TopOf(canvases[i]).Scale;
            painter.Clip = CanvasClip.None;
            // Starts at the parent because DrawTree applies the group of the top object itself;
            // starting at the top would count a group of 0.5 twice, as 0.25.
            painter.Alpha = AlphaOf(top.Parent);
            DrawTree(top);
        }

        painter.EndFrame();
    }

    private void DrawTree(SceneObject thing)
    {
        if (thing.GetScript<Backdrop>() is { IsRunning: true, IsReady: false })
        {
            return;
        }

        Placement? placement = thing.GetScript<Placement>();
        float alpha = painter.Alpha;
        CanvasClip clip = painter.Clip;
        if (thing.GetScript<CanvasGroup>() is { Enabled: true } group)
        {
            painter.Alpha *= group.Alpha;
        }

        // At zero the whole branch is skipped, while the restoring below still runs.
        if (painter.Alpha > 0)
        {
            PaintPose pose = placement is null ? default : PaintPose.Of(placement, painter.WindowSize);
            CanvasClip inner = clip;
            // A mask without a placement is ignored, since it has no rectangle to cut with.
            Mask? mask = placement is not null && thing.GetScript<Mask>() is { Enabled: true } cut ? cut : null;
            if (mask is not null)
            {
                inner = mask.Within(clip, pose, placement!.SettledSize, mask.Inverse);
                // An inverse mask cuts the children but not the object's own widgets.
                painter.Clip = mask.Inverse ? clip : inner;
            }

            DrawWidgets(thing, pose, above: false);
            painter.Clip = inner;
            DrawModels(thing);
            for (int i = 0; i < thing.Children.Count; i++)
            {
                SceneObject child = thing.Children[i];
                // A child with an enabled canvas is left out, as it is drawn in its own turn in
                // Draw and would otherwise appear twice.
                if (child.IsActive && !child.Marked && child.GetScript<Canvas>() is not { Enabled: true })
                {
                    // Set anew for each child, and built from the outer clip rather than from
                    // inner, so that an opposite child is not cut by both sides of the same mask.
                    painter.Clip = mask?.IsOppositeFor(child) == true ? mask.Within(clip, pose, placement!.SettledSize, asHole: true) : inner;
                    DrawTree(child);
                }
            }

            // What is painted above the children escapes this object's mask.
            painter.Clip = clip;
            DrawWidgets(thing, pose, above: true);
        }

        painter.Alpha = alpha;
        painter.Clip = clip;
    }

    private void DrawModels(SceneObject thing)
    {
        for (int i = 0; i < thing.Scripts.Count; i++)
        {
            if (thing.Scripts[i] is Renderer { IsRunning: true } model)
            {
                batch.AddModel(model, painter.Clip);
            }
        }
    }

    private void DrawWidgets(SceneObject thing, in PaintPose pose, bool above)
    {
        float alpha = painter.Alpha;
        for (int i = 0; i < thing.Scripts.Count; i++)
        {
            if (thing.Scripts[i] is not Widget { IsRunning: true } widget)
            {
                continue;
            }

            painter.Survey?.Widget = widget;
            // Set afresh for each widget, so that nothing one widget leaves in these three reaches
            // the next.
            painter.Pose = pose;
            painter.Grey = widget.Grey;
            // Multiplies the saved alpha, so two widgets of 0.5 on one object are each drawn at
            // 0.5, not the second at 0.25.
            painter.Alpha = alpha * widget.Alpha;
            try
            {
                if (above)
                {
                    widget.PaintAbove(painter);
                }
                else
                {
                    widget.Paint(painter);
                }
            }
            catch (Exception failure)
            {
                // A widget that throws is logged and the loop goes on; quads it had already added
                // stay in the batch.
                engine.Log.Failure(failure, widget.ToString());
            }
        }

        painter.Alpha = alpha;
        painter.Grey = 0;
    }
}
