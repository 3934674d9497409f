namespace Vantor;

/// <summary>
/// Triangles that renderers show. The graphics card gets them when they are first drawn, and again after
/// <see cref="Changed"/>.
/// </summary>
public sealed class Mesh : Asset
{
    private Bounds? bounds;

    public Mesh(MeshData data, string name = "")
    {
        data.Verify();
        Data = data;
        TriangleCount = data.TriangleCount;
        Name = name;
    }

    /// <summary>Empty when the graphics card alone still has the triangles.</summary>
    public MeshData Data { get; private set; }

    /// <summary>Nobody reads the triangles but the graphics card: they leave the memory when it has them.</summary>
    public bool IsForCardOnly { get; init; }

    public int TriangleCount { get; private set; }

    public Bounds Bounds => bounds ??= Data.ComputeBounds();

    /// <summary>Grows with every change, so that the drawing half knows when to send the triangles again.</summary>
    public int Version { get; private set; }

    /// <summary>Shows other triangles from now on, or the same ones after they were edited.</summary>
    public void Changed(MeshData? data = null)
    {
        data ??= Data;
        data.Verify();
        Data = data;
        TriangleCount = data.TriangleCount;
        bounds = null;
        Version++;
    }

    /// <summary>The graphics card has the triangles now.</summary>
    public void Sent()
    {
        if (IsForCardOnly)
        {
            bounds = Bounds;
            Data = new MeshData();
        }
    }

    /// <summary>The triangles go, and whoever still shows the mesh shows a plain box of its size.</summary>
    protected override void OnUnloaded() => Changed(StandIns.BoxFor(Data));
}
