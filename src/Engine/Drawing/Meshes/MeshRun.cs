using System.Numerics;
using System.Runtime.InteropServices;

namespace Vantor;

/// <summary>Triangles that follow each other in a mesh and are left out together where no camera sees them.</summary>
/// <param name="First">Place of the first index.</param>
/// <param name="End">Place after the last one.</param>
/// <param name="Box">Around them at rest, in the mesh's own space; empty for triangles that are always drawn.</param>
/// <param name="Sway">How far the current moves them.</param>
public readonly record struct MeshRun(int First, int End, Bounds Box, float Sway)
{
    /// <summary>Short enough to follow the picture's edge, long enough that testing them costs next to nothing.</summary>
    private const int Length = 128 * 3;

    public static MeshRun Whole(MeshData mesh) => new(0, mesh.Indices.Count, Bounds.Empty, 0);

    /// <remarks>Small fish swim far from where their triangles rest, so shoals stay whole.</remarks>
    public static MeshRun[] Cut(MeshData mesh) => mesh.Rounds.Count > 0 || mesh.Indices.Count <= Length
        ? [Whole(mesh)]
        : [.. Enumerable.Range(0, (mesh.Indices.Count + Length - 1) / Length).Select(i => Around(mesh, i * Length))];

    public bool IsSeen(in Frustum seen, in Matrix4x4 meshToWorld) =>
        Box.IsEmpty || seen.Touches(Box.Transformed(meshToWorld).Grown(Sway));

    private static MeshRun Around(MeshData mesh, int first)
    {
        int end = Math.Min(first + Length, mesh.Indices.Count);
        Bounds box = Bounds.Empty;
        float sway = 0;
        foreach (int vertex in CollectionsMarshal.AsSpan(mesh.Indices)[first..end])
        {
            box = box.Including(mesh.Positions[vertex]);
            sway = mesh.Finishes.Count > 0 ? MathF.Max(sway, mesh.Finishes[vertex].Sway) : 0;
        }

        return new MeshRun(first, end, box, sway);
    }
}
