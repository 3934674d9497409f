/*
 * Shows a mesh and keeps its world box until the mesh, its version or the transform's version
 * changes.
 */
namespace Vantor;

/// <summary>Shows a mesh.</summary>
public sealed class MeshRenderer : Renderer
{
    private Bounds bounds;
    private (Mesh? Mesh, int Version, uint Pose) boundsAre;

    public Mesh? Mesh { get; set; }

    public override Bounds WorldBounds
    {
        get
        {
            (Mesh?, int, uint) now = (Mesh, Mesh?.Version ?? 0, Transform.Version);
            if (boundsAre != now)
            {
                // Without a mesh the box is empty, and Transformed returns an empty box unchanged.
                bounds = (Mesh?.Bounds ?? Bounds.Empty).Transformed(Transform.LocalToWorld);
                boundsAre = now;
            }

            return bounds;
        }
    }

    private protected override void DropContents()
    {
        base.DropContents();
        (Mesh, boundsAre) = (null, default);
    }
}
