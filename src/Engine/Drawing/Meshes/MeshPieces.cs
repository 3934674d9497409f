namespace Vantor;

/// <summary>Takes meshes apart: into pieces that the graphics card can hold, or into parts that a test chooses.</summary>
public static class MeshPieces
{
    /// <summary>
    /// Pieces of at most <see cref="MeshData.MaxVertices"/> vertices, triangles in their order. A mesh that fits is returned
    /// as it is.
    /// </summary>
    public static IReadOnlyList<MeshData> Split(MeshData mesh)
    {
        if (mesh.Positions.Count <= MeshData.MaxVertices)
        {
            return [mesh];
        }

        List<MeshData> pieces = [];
        for (int first = 0; first < mesh.Indices.Count;)
        {
            pieces.Add(TakePiece(mesh, mesh.Indices, ref first));
        }

        return pieces;
    }

    /// <summary>A new mesh with the chosen triangles and only the vertices that they use.</summary>
    public static MeshData Select(MeshData mesh, Func<int, int, int, bool> keepsTriangle)
    {
        List<int> kept = [];
        for (int i = 0; i < mesh.Indices.Count; i += 3)
        {
            if (keepsTriangle(mesh.Indices[i], mesh.Indices[i + 1], mesh.Indices[i + 2]))
            {
                kept.AddRange(mesh.Indices.GetRange(i, 3));
            }
        }

        return Rebuild(mesh, kept);
    }

    /// <summary>A new mesh of the given triangles, vertices in the order of their first use.</summary>
    internal static MeshData Rebuild(MeshData mesh, List<int> indices)
    {
        int first = 0;
        return TakePiece(mesh, indices, ref first, int.MaxValue);
    }

    private static MeshData TakePiece(MeshData mesh, List<int> indices, ref int first, int maxVertices = MeshData.MaxVertices)
    {
        MeshData piece = new();
        Dictionary<int, int> places = [];
        for (; first < indices.Count && places.Count <= maxVertices - 3; first += 3)
        {
            for (int corner = first; corner < first + 3; corner++)
            {
                int vertex = indices[corner];
                if (!places.TryGetValue(vertex, out int place))
                {
                    place = places.Count;
                    places.Add(vertex, place);
                    CopyVertex(mesh, vertex, piece);
                }

                piece.Indices.Add(place);
            }
        }

        return piece;
    }

    private static void CopyVertex(MeshData from, int vertex, MeshData to)
    {
        to.Positions.Add(from.Positions[vertex]);
        Copy(from.Normals, to.Normals);
        Copy(from.Uvs, to.Uvs);
        Copy(from.Colors, to.Colors);
        Copy(from.Finishes, to.Finishes);
        Copy(from.Light, to.Light);
        Copy(from.Joints, to.Joints);
        Copy(from.Rounds, to.Rounds);

        void Copy<T>(List<T> source, List<T> target)
        {
            if (source.Count > 0)
            {
                target.Add(source[vertex]);
            }
        }
    }
}
