namespace Vantor;

/// <summary>Shows something at its object's place.</summary>
public abstract class Renderer : Script
{
    private Material? ownMaterial;
    private NamedValues? overrides;

    /// <summary>The material as others use it too: changes to it show everywhere.</summary>
    public Material? SharedMaterial
    {
        get => ownMaterial ?? field;
        set
        {
            field = value;
            ownMaterial = null;
        }
    }

    /// <summary>This renderer's own copy, made when first asked for.</summary>
    [NotAuthored]
    public Material? Material
    {
        get => ownMaterial ??= SharedMaterial?.Copy();
        set => SharedMaterial = value;
    }

    /// <summary>Values that replace the material's for this renderer alone; they copy nothing.</summary>
    public NamedValues Overrides => overrides ??= new NamedValues();

    public bool HasOverrides => overrides is { IsEmpty: false };

    /// <summary>Transparent things of higher layers are drawn later, whatever their distance.</summary>
    public int SortingLayer { get; set; }

    /// <summary>Order within the sorting layer.</summary>
    public int SortingOrder { get; set; }

    /// <summary>
    /// Whether the renderer stands in a page: it is then drawn there, between the widgets before and after it, and no camera of
    /// the world sees it.
    /// </summary>
    public bool IsInPage { get; internal set; }

    /// <summary>The box around everything that is shown, in the world.</summary>
    public abstract Bounds WorldBounds { get; }

    /// <summary>Place in the order in which renderers were switched on: decides between equals.</summary>
    internal int Sequence { get; set; }

    /// <summary>For renderers of the engine: what cannot be drawn is told once and then left out.</summary>
    public void LeaveOut(Exception failure)
    {
        Engine.Log.Failure(failure, ToString());
        Enabled = false;
    }

    private protected override void DropContents()
    {
        SharedMaterial = null;
        overrides = null;
    }

    protected override void OnEnabled() => Engine.Part<DrawingWorld>().Add(this);

    protected override void OnDisabled() => Engine.Part<DrawingWorld>().Remove(this);
}
