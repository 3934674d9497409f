using System.Numerics;

namespace Vantor;

/// <summary>The top of a tree of widgets. Canvases with a higher order lie above; within one, what comes later in the tree does.</summary>
/// <remarks>
/// A canvas within a canvas shares its units and only has an order of its own. The position of a top canvas and of all
/// below it is that on the screen, in pixels from the lower left.
/// </remarks>
public sealed class Canvas : Script
{
    /// <summary>The size that pages are designed for.</summary>
    public static readonly Vector2 DesignSize = new(1080, 1920);

    private int order;
    private float? matchHeight;
    private float scaleFactor;

    public int Order
    {
        get => order;
        set
        {
            order = value;
            Changed();
        }
    }

    /// <summary>
    /// 0: the width always spans 1080 units; 1: the height always spans 1920; null: as much of both as is needed to show
    /// the whole design.
    /// </summary>
    public float? MatchHeight
    {
        get => matchHeight;
        set
        {
            matchHeight = value;
            Changed();
        }
    }

    /// <summary>Pixels a unit when set by hand; 0 lets the canvas decide.</summary>
    public float ScaleFactor
    {
        get => scaleFactor;
        set
        {
            scaleFactor = value;
            Changed();
        }
    }

    /// <summary>Pixels a canvas unit.</summary>
    public float Scale { get; private set; } = 1;

    /// <summary>Whether no other canvas lies above this one in the tree.</summary>
    public bool IsTop => SceneObject.Parent?.GetScriptInParents<Canvas>() is null;

    protected override void OnCreated()
    {
        if (!SceneObject.TryGetScript<Placement>(out _))
        {
            SceneObject.AddScript<Placement>();
        }
    }

    protected override void OnEnabled() => Engine.Part<CanvasSystem>().Add(this);

    protected override void OnDisabled() => Engine.Part<CanvasSystem>().Remove(this);

    /// <summary>Spans the screen.</summary>
    internal void Fit(Vector2 screen)
    {
        Vector2 fit = screen / DesignSize;
        Scale = scaleFactor > 0 ? scaleFactor : matchHeight is { } match ? float.Lerp(fit.X, fit.Y, match) : MathF.Min(fit.X, fit.Y);
        Scale = MathF.Max(Scale, 1e-3f);
        var place = SceneObject.GetScript<Placement>()!;
        place.Put((screen / 2) - (place.Pivot * screen / Scale), screen / Scale);
        if (Transform.LocalScale.X != Scale)
        {
            Transform.LocalScale = new(Scale);
        }
    }

    private void Changed()
    {
        if (SceneObject is not null)
        {
            Engine.Part<CanvasSystem>().LayoutChanged();
        }
    }
}
