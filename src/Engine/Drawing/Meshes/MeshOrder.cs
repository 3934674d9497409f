using System.Numerics;

namespace Vantor;

/// <summary>Leaves out and arranges triangles for a camera whose direction hardly changes.</summary>
public static class MeshOrder
{
    /// <summary>
    /// Drops the triangles that turn their backs to every camera looking along a direction within an angle of the given one.
    /// </summary>
    /// <param name="viewDirection">Where the camera looks, not where it stands.</param>
    /// <param name="spreadDegrees">Half the field of view plus what the camera may turn.</param>
    public static MeshData WithoutBacks(MeshData mesh, Vector3 viewDirection, float spreadDegrees)
    {
        Vector3 towardsViewer = -Vector3.Normalize(viewDirection);
        float limit = -MathF.Sin(float.DegreesToRadians(spreadDegrees));
        return MeshPieces.Select(mesh, (a, b, c) =>
        {
            Vector3 front = FrontOf(mesh.Positions[a], mesh.Positions[b], mesh.Positions[c]);
            return Vector3.Dot(front, towardsViewer) >= limit * front.Length();
        });
    }

    /// <summary>
    /// Sorts triangles by blocks of space, near blocks first: covered pixels are then skipped, and neighbours share vertices
    /// that are still at hand.
    /// </summary>
    public static MeshData NearFirst(MeshData mesh, Vector3 viewDirection, float blockSize)
    {
        Vector3 forward = Vector3.Normalize(viewDirection);
        List<int> order = Enumerable.Range(0, mesh.TriangleCount)
            .Select(triangle =>
            {
                Vector3 corner = mesh.Positions[mesh.Indices[triangle * 3]];
                return (Triangle: triangle,
                    Depth: (int)MathF.Floor(Vector3.Dot(corner, forward) / blockSize),
                    Row: (int)MathF.Floor(corner.Y / blockSize),
                    Column: (int)MathF.Floor(corner.X / blockSize));
            })
            .OrderBy(block => block.Depth).ThenByDescending(block => block.Row).ThenBy(block => block.Column)
            .SelectMany(block => mesh.Indices.GetRange(block.Triangle * 3, 3))
            .ToList();
        return MeshPieces.Rebuild(mesh, order);
    }

    /// <summary>Turns every triangle so that its front lies where the normals of its corners point.</summary>
    public static void TurnFrontsToNormals(MeshData mesh)
    {
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            int a = mesh.Indices[i];
            int b = mesh.Indices[i + 1];
            int c = mesh.Indices[i + 2];
            Vector3 normal = mesh.Normals[a] + mesh.Normals[b] + mesh.Normals[c];
            if (Vector3.Dot(FrontOf(mesh.Positions[a], mesh.Positions[b], mesh.Positions[c]), normal) < 0)
            {
                (mesh.Indices[i + 1], mesh.Indices[i + 2]) = (c, b);
            }
        }
    }

    /// <summary>Points out of the front of a triangle; its length is twice the area.</summary>
    internal static Vector3 FrontOf(Vector3 a, Vector3 b, Vector3 c) => Vector3.Cross(b - a, c - a);
}
