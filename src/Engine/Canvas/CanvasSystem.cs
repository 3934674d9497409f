using System.Numerics;

namespace Vantor;

/// <summary>All canvases of an engine: settles their layout, draws them and finds what lies under a finger.</summary>
public sealed class CanvasSystem : IWidgetLayer
{
    /// <summary>Pixels before and behind the window in which models of pages show.</summary>
    private const float ModelDepth = 4000;

    /// <summary>Seconds without a change after which a new size of the window counts.</summary>
    private const double ResizeRest = .25;

    /// <summary>Lengths of the world mean nothing in pages: no fog, no caustics, no lamp behind the shark.</summary>
    private static readonly LightSetting PageLight = LightSetting.SharkPage with
    {
        Fog = FogSetting.None, Caustics = 0, BackLight = Vector3.Zero, SkinFill = .5f,
    };

    private readonly GameEngine engine;
    private readonly List<Canvas> canvases = [];
    private readonly Painter painter;
    private readonly List<Renderer> models = [];
    private Camera? modelCamera;
    private double resizedAt = double.NegativeInfinity;
    private int treeVersion = -1;
    private Vector2 screen;
    private bool changed = true;
    private bool settling;

    public CanvasSystem(GameEngine engine)
    {
        this.engine = engine;
        Pictures = new PictureCache(Atlas);
        painter = new Painter(Batch, Pictures);
        Pointer = new PointerEvents(engine, this);
        engine.Phases.Add(FramePhase.Layout, Settle);
        engine.Input.Widgets = this;
    }

    public CanvasAtlas Atlas { get; } = new();

    public PictureCache Pictures { get; }

    public PointerEvents Pointer { get; }

    /// <summary>What the last call of <see cref="Draw"/> put together.</summary>
    public CanvasBatch Batch { get; } = new();

    /// <summary>Looks at the models that stand in pages: flat, in pixels, from far before the window.</summary>
    public Camera ModelCamera
    {
        get
        {
            if (modelCamera is null)
            {
                modelCamera = SceneObject.NewShelf(engine).AddScript<Camera>();
                (modelCamera.Clear, modelCamera.Effects, modelCamera.IsForPages) = (CameraClear.Depth, false, true);
                (modelCamera.Near, modelCamera.Far) = (1, 2 * ModelDepth);
                modelCamera.Light = PageLight;
            }

            modelCamera.FlatHalfHeight = screen.Y / 2;
            modelCamera.Transform.LocalPosition = new(screen / 2, -ModelDepth);
            return modelCamera;
        }
    }

    /// <summary>Canvases from the lowest to the highest.</summary>
    public IReadOnlyList<Canvas> Canvases => canvases;

    /// <summary>Brings all sizes and places up to date, if anything has changed.</summary>
    public void Settle()
    {
        var size = new Vector2(engine.Platform.Window.Width, engine.Platform.Window.Height);
        if (settling || (!changed && treeVersion == engine.Objects.Version && size == screen))
        {
            return;
        }

        settling = true;
        changed = false;
        resizedAt = size == screen ? resizedAt : engine.Time.RealNow;
        models.ForEach(model => model.IsInPage = false);
        models.Clear();
        treeVersion = engine.Objects.Version;
        screen = size;
        Sort();
        foreach (Canvas canvas in canvases)
        {
            if (canvas.IsTop)
            {
                canvas.Fit(size);
                ArrangeChildren(canvas.SceneObject, canvas.SceneObject.GetScript<Placement>()!);
            }
        }

        settling = false;
    }

    /// <summary>Puts the pictures of all canvases into <see cref="Batch"/>, with their layout settled.</summary>
    public CanvasBatch Draw()
    {
        Settle();
        Pictures.Tidy();
        Pictures.IsResizing = engine.Time.RealNow - resizedAt < ResizeRest;
        Batch.Clear();
        painter.Now = engine.Time.RealNow;
        painter.WindowSize = screen;
        for (int i = 0; i < canvases.Count; i++)
        {
            painter.Scale = TopOf(canvases[i]).Scale;
            painter.Clip = CanvasClip.None;
            painter.Alpha = 1;
            DrawTree(canvases[i].SceneObject);
        }

        painter.EndFrame();
        return Batch;
    }

    /// <summary>All objects with widgets that take touches at a point, front first. Points are pixels from the lower left.</summary>
    public List<SceneObject> HitsAt(Vector2 point)
    {
        Settle();
        var hits = new List<SceneObject>();
        foreach (Canvas canvas in canvases)
        {
            if (AllowsTouches(canvas.SceneObject.Parent))
            {
                CollectHits(canvas.SceneObject, canvas, new(point.X, screen.Y - point.Y), hits);
            }
        }

        hits.Reverse();
        return hits;
    }

    public SceneObject? WidgetAt(Vector2 point)
    {
        List<SceneObject> hits = HitsAt(point);
        return hits.Count > 0 ? hits[0] : null;
    }

    public bool TakeWheel(Vector2 point, float notches) =>
        PointerEvents.Listener<IWheel>(WidgetAt(point)) is { } list && PointerEvents.Send<IWheel>(list, wheel => wheel.OnWheel(notches));

    public bool Covers(Vector2 point, SceneObject model)
    {
        if (model.GetScriptInParents<Canvas>() is not { } canvas || WidgetAt(point) is not { } front)
        {
            return false;
        }

        Canvas above = front.GetScriptInParents<Canvas>()!;
        return above == canvas ? IsDrawnAfter(front, model) : canvases.IndexOf(above) > canvases.IndexOf(canvas);
    }

    /// <summary>Pixels a canvas unit where an object stands.</summary>
    internal float ScaleAt(SceneObject? thing) => thing.OrNull()?.GetScriptInParents<Canvas>() is { } canvas ? TopOf(canvas).Scale : 1;

    /// <summary>The point under a pixel in the units of an object's rectangle, counted from its upper left corner.</summary>
    public Vector2 ToWidget(Placement placement, Vector2 point)
    {
        Settle();
        return PoseOf(placement).FromScreen(new(point.X, screen.Y - point.Y)) ?? Vector2.Zero;
    }

    internal void Add(Canvas canvas)
    {
        canvases.Add(canvas);
        changed = true;
    }

    internal void Remove(Canvas canvas)
    {
        canvases.Remove(canvas);
        changed = true;
    }

    internal void LayoutChanged() => changed = true;

    /// <summary>Whether the first object comes later in the tree than the second. Children come after their parents.</summary>
    private static bool IsDrawnAfter(SceneObject first, SceneObject second)
    {
        List<SceneObject> a = PathTo(first);
        List<SceneObject> b = PathTo(second);
        int depth = 0;
        while (depth < a.Count && depth < b.Count && a[depth] == b[depth])
        {
            depth++;
        }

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

    private static Canvas TopOf(Canvas canvas)
    {
        while (canvas.SceneObject.Parent?.GetScriptInParents<Canvas>() is { } above)
        {
            canvas = above;
        }

        return canvas;
    }

    private static bool AllowsTouches(SceneObject? thing)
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

    private void ArrangeChildren(SceneObject thing, Placement inside)
    {
        for (int i = 0; i < thing.Scripts.Count; i++)
        {
            if (thing.Scripts[i] is Renderer model)
            {
                model.IsInPage = true;
                models.Add(model);
            }
        }

        IArranger? arranger = thing.GetScript<IArranger>();
        if (arranger is Script { Enabled: true })
        {
            arranger.Arrange(inside.SettledSize, inside.Pivot);
        }
        else
        {
            arranger = null;
        }

        for (int i = 0; i < thing.Children.Count; i++)
        {
            SceneObject child = thing.Children[i];
            if (!child.Active || child.Marked)
            {
                continue;
            }

            Placement? own = child.GetScript<Placement>();
            if (own is not null && (arranger is null || own.Free || child.Parent != thing))
            {
                own.Arrange(inside.SettledSize, inside.Pivot);
            }

            ArrangeChildren(child, own ?? inside);
        }
    }

    private PaintPose PoseOf(Placement placement) =>
        PaintPose.From(placement.Transform.LocalToWorld, placement.SettledSize, placement.Pivot, screen.Y);

    private void Sort()
    {
        // Equal orders keep the sequence in which the canvases appeared, so the sort has to be stable.
        Canvas[] sorted = [.. canvases.OrderBy(canvas => canvas.Order)];
        canvases.Clear();
        canvases.AddRange(sorted);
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

        if (painter.Alpha > 0)
        {
            PaintPose pose = placement is null ? default : PoseOf(placement);
            CanvasClip inner = clip;
            if (placement is not null && thing.GetScript<Mask>() is { Enabled: true } mask)
            {
                inner = mask.Within(clip, pose, placement.SettledSize);
                painter.Clip = mask.Inverse ? clip : inner;
            }

            DrawWidgets(thing, pose, above: false);
            painter.Clip = inner;
            DrawModels(thing);
            for (int i = 0; i < thing.Children.Count; i++)
            {
                SceneObject child = thing.Children[i];
                if (child.IsActive && !child.Marked && child.GetScript<Canvas>() is not { Enabled: true })
                {
                    DrawTree(child);
                }
            }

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
                Batch.AddModel(model, painter.Clip);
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

            painter.Pose = pose;
            painter.Grey = widget.Grey;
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
                engine.Log.Failure(failure, widget.ToString());
            }
        }

        painter.Alpha = alpha;
        painter.Grey = 0;
    }

    private void CollectHits(SceneObject thing, Canvas canvas, Vector2 pixel, List<SceneObject> hits)
    {
        if (!thing.IsActive || thing.Marked || thing.GetScript<CanvasGroup>() is { TakesTouches: false, Enabled: true }
            || (thing != canvas.SceneObject && thing.GetScript<Canvas>() is { Enabled: true }))
        {
            return;
        }

        bool childrenShow = true;
        if (thing.GetScript<Placement>() is { } placement && PoseOf(placement).FromScreen(pixel) is { } point)
        {
            Mask? mask = thing.GetScript<Mask>();
            childrenShow = mask is not { Enabled: true } || mask.Shows(point, placement.SettledSize);
            if ((childrenShow || mask!.Inverse) && IsHit(thing, point))
            {
                hits.Add(thing);
            }
        }

        for (int i = 0; childrenShow && i < thing.Children.Count; i++)
        {
            CollectHits(thing.Children[i], canvas, pixel, hits);
        }
    }

    private static bool IsHit(SceneObject thing, Vector2 point)
    {
        for (int i = 0; i < thing.Scripts.Count; i++)
        {
            if (thing.Scripts[i] is Widget { TakesTouches: true, IsRunning: true } widget && widget.Hits(point))
            {
                return true;
            }
        }

        return false;
    }
}
