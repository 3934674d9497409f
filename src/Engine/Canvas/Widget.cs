using System.Numerics;

namespace Vantor;

/// <summary>Something that a page shows. It draws itself into the rectangle of its object's placement.</summary>
public abstract class Widget : Script
{
    private Placement? placement;

    public Placement Placement => placement ??= SceneObject.GetScript<Placement>() ?? SceneObject.AddScript<Placement>();

    /// <summary>Whether touches stop here rather than at what lies behind.</summary>
    public bool TakesTouches { get; set; }

    /// <summary>Touches this far beyond the edges still count: small marks are easier to hit.</summary>
    public float TouchMargin { get; set; }

    /// <summary>Share of grey; that of no other widget changes.</summary>
    public float Grey { get; set; }

    public float Alpha { get; set; } = 1;

    /// <summary>Real time in seconds: the interface moves by it, also while the game stands still.</summary>
    protected double Now => Engine.Time.RealNow;

    /// <summary>Size of the widget, once layout has settled; the corner is the origin.</summary>
    protected Area Bounds
    {
        get
        {
            Vector2 size = Placement.Size;
            return new(0, 0, size.X, size.Y);
        }
    }

    protected override void OnCreated() => _ = Placement;

    /// <summary>Draws the widget, below its children.</summary>
    protected internal virtual void Paint(Painter painter)
    {
    }

    /// <summary>Draws what lies above the children.</summary>
    protected internal virtual void PaintAbove(Painter painter)
    {
    }

    /// <summary>Whether a point, counted from the upper left corner, lies on the widget.</summary>
    protected internal virtual bool Hits(Vector2 point) => Bounds.Inset(-TouchMargin).Contains(point);

    /// <summary>Tells the layout that the widget wants another size.</summary>
    protected void SizeChanged()
    {
        if (SceneObject is not null)
        {
            Engine.Part<CanvasSystem>().LayoutChanged();
        }
    }
}
