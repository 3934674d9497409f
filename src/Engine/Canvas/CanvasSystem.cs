using System.Numerics;

namespace Vantor;

/// <summary>All canvases of an engine: settles their layout, draws them and finds what lies under a finger.</summary>
public sealed class CanvasSystem
{
    /// <summary>Seconds without a change after which a new size of the window counts.</summary>
    private const double ResizeRest = .25;

    private readonly GameEngine engine;
    private readonly List<Canvas> canvases = [];
    private readonly CanvasDrawing drawing;
    private readonly List<Renderer> models = [];
    private double resizedAt = double.NegativeInfinity;
    private int treeVersion = -1;
    private Vector2 screen;
    private bool changed = true;
    private bool settling;

    public CanvasSystem(GameEngine engine)
    {
        this.engine = engine;
        Pictures = new PictureCache(Atlas, engine.Log);
        drawing = new CanvasDrawing(engine, Batch, Pictures);
        Pointer = new PointerEvents(engine, this);
        engine.Phases.Add(FramePhase.Layout, Settle);
    }

    public CanvasAtlas Atlas { get; } = new();

    public PictureCache Pictures { get; }

    public PointerEvents Pointer { get; }

    /// <summary>What the last call of <see cref="Draw"/> put together.</summary>
    public CanvasBatch Batch { get; } = new();

    /// <summary>Looks at the models that stand in pages.</summary>
    public Camera ModelCamera => drawing.ModelCamera;

    /// <summary>Brings all sizes and places up to date, if anything has changed.</summary>
    public void Settle()
    {
        var size = new Vector2(engine.Platform.Window.Width, engine.Platform.Window.Height);
        if (settling || (!changed && treeVersion == engine.Objects.Version && size == screen))
        {
            return;
        }

        settling = true;
        try
        {
            Arrange(size);
        }
        finally
        {
            settling = false;
        }
    }

    /// <summary>Puts the pictures of all canvases into <see cref="Batch"/>, with their layout settled.</summary>
    public CanvasBatch Draw()
    {
        Settle();
        Pictures.Tidy();
        Pictures.IsResizing = engine.Time.RealNow - resizedAt < ResizeRest;
        drawing.Draw(canvases, screen);
        return Batch;
    }

    /// <summary>Lists what <see cref="Draw"/> would show, without painting a letter or an icon.</summary>
    public CanvasSurvey Survey()
    {
        Settle();
        CanvasSurvey survey = new();
        drawing.Draw(canvases, screen, survey);
        return survey;
    }

    /// <summary>All objects with widgets that take touches at a point, front first. Points are pixels from the lower left.</summary>
    public List<SceneObject> HitsAt(Vector2 point)
    {
        Settle();
        return CanvasHits.At(canvases, new(point.X, screen.Y - point.Y), screen);
    }

    /// <summary>The front widget at a place that takes touches, or null.</summary>
    public SceneObject? WidgetAt(Vector2 point)
    {
        List<SceneObject> hits = HitsAt(point);
        return hits.Count > 0 ? hits[0] : null;
    }

    /// <summary>Gives the wheel to a list under the pointer; false when there is none.</summary>
    public bool TakeWheel(Vector2 point, float notches) =>
        PointerEvents.Listener<IWheel>(WidgetAt(point)) is { } list && PointerEvents.Send<IWheel>(list, wheel => wheel.OnWheel(notches));

    /// <summary>Whether widgets drawn above this object of a page keep the touch from it. Objects of the world are never covered.</summary>
    public bool Covers(Vector2 point, SceneObject model)
    {
        if (model.GetScriptInParents<Canvas>() is not { } canvas || WidgetAt(point) is not { } front)
        {
            return false;
        }

        Canvas above = front.GetScriptInParents<Canvas>()!;
        return above == canvas ? CanvasHits.IsDrawnAfter(front, model) : canvases.IndexOf(above) > canvases.IndexOf(canvas);
    }

    /// <summary>How much of an object's strength the pages around it leave: 0 while they hide it, as before they come.</summary>
    public static float AlphaOf(SceneObject thing) => CanvasDrawing.AlphaOf(thing);

    /// <summary>Whether the pages around an object take touches: not while they come or go.</summary>
    public static bool AllowsTouches(SceneObject thing) => CanvasHits.AllowsTouches(thing);

    /// <summary>Pixels a canvas unit where an object stands.</summary>
    public float ScaleAt(SceneObject? thing) => thing.OrNull()?.GetScriptInParents<Canvas>() is { } canvas ? TopOf(canvas).Scale : 1;

    /// <summary>The point under a pixel in the units of an object's rectangle, counted from its upper left corner.</summary>
    public Vector2 ToWidget(Placement placement, Vector2 point)
    {
        Settle();
        return PaintPose.Of(placement, screen).FromScreen(new(point.X, screen.Y - point.Y)) ?? Vector2.Zero;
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

    internal static Canvas TopOf(Canvas canvas)
    {
        while (canvas.SceneObject.Parent?.GetScriptInParents<Canvas>() is { } above)
        {
            canvas = above;
        }

        return canvas;
    }

    private void Arrange(Vector2 size)
    {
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

    private void Sort()
    {
        // Equal orders keep the sequence in which the canvases appeared, so the sort has to be stable.
        Canvas[] sorted = [.. canvases.OrderBy(canvas => canvas.Order)];
        canvases.Clear();
        canvases.AddRange(sorted);
    }
}
