/*
 * Sends a mesh to the card once, in the constructor, and draws it from there. Each piece that
 * MeshPieces cuts becomes a vertex array with its own vertex and index buffers, and both public
 * Draw methods walk these pieces. Later changes of the mesh do not arrive here: GpuStore compares
 * Version and makes a new object.
 */
using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>The triangles of a mesh on the graphics card, in as many pieces as it takes.</summary>
internal sealed class GpuMesh : GpuResource
{
    /// <summary>
    /// Runs follow each other without gaps in the order of the indices, so the End of the last one
    /// is the end of the piece. There must be at least one.
    /// </summary>
    private readonly List<(uint Array, MeshRun[] Runs)> pieces = [];

    /// <param name="withJoints">Sends the vertices as skinned renderers need them; others show the mesh at rest.</param>
    public GpuMesh(Mesh mesh, bool withJoints)
    {
        Version = mesh.Version;
        List<uint> arrays = [];
        List<uint> buffers = [];
        long bytes = 0;
        foreach (MeshData piece in MeshPieces.Split(mesh.Data))
        {
            uint array = Rlgl.LoadVertexArray();
            // The array records the buffers loaded while it is bound, so it is let go only after
            // the indices.
            Rlgl.EnableVertexArray(array);
            if (withJoints)
            {
                buffers.Add(LoadVertices<SkinVertex>(SkinVertex.Pack(piece), SkinVertex.Attributes, ref bytes));
            }
            else
            {
                buffers.Add(LoadVertices<WorldVertex>(WorldVertex.Pack(piece), WorldVertex.Attributes, ref bytes));
            }

            buffers.Add(LoadIndices(piece.Indices, ref bytes));
            Rlgl.DisableVertexArray();
            arrays.Add(array);
            pieces.Add((array, withJoints ? [MeshRun.Whole(piece)] : MeshRun.Cut(piece)));
        }

        mesh.Sent();
        // Uses local lists only, so that the release does not keep this object alive.
        Hold(bytes, () =>
        {
            arrays.ForEach(Rlgl.UnloadVertexArray);
            buffers.ForEach(Rlgl.UnloadVertexBuffer);
        });
    }

    /// <summary>The version of the mesh that the card has.</summary>
    public int Version { get; }

    public void Draw()
    {
        foreach ((uint array, MeshRun[] runs) in pieces)
        {
            Rlgl.EnableVertexArray(array);
            Draw(0, runs[^1].End);
        }

        Rlgl.DisableVertexArray();
    }

    /// <summary>Draws the runs that a camera may see.</summary>
    /// <returns>The number of triangles.</returns>
    public int Draw(in Frustum seen, in Matrix4x4 meshToWorld)
    {
        int drawn = 0;
        foreach ((uint array, MeshRun[] runs) in pieces)
        {
            Rlgl.EnableVertexArray(array);
            int first = 0;
            foreach (MeshRun run in runs)
            {
                // Neighbouring runs in sight share one call. With runs 0-30, 30-60 and 60-90 and
                // the middle one hidden, this draws 0-30, moves first to 60, and the call after
                // the loop draws 60-90: 20 triangles.
                if (!run.IsSeen(seen, meshToWorld))
                {
                    drawn += Draw(first, run.First);
                    first = run.End;
                }
            }

            drawn += Draw(first, runs[^1].End);
        }

        Rlgl.DisableVertexArray();
        return drawn;
    }

    private static unsafe int Draw(int first, int end)
    {
        if (end > first)
        {
            Rlgl.DrawVertexArrayElements(first, end - first, null);
        }

        return (end - first) / 3;
    }

    private static unsafe uint LoadVertices<T>(ReadOnlySpan<T> vertices, ReadOnlySpan<VertexAttribute> attributes, ref long bytes)
        where T : unmanaged
    {
        ReadOnlySpan<byte> data = MemoryMarshal.AsBytes(vertices);
        bytes += data.Length;
        fixed (byte* first = data)
        {
            uint buffer = Rlgl.LoadVertexBuffer(first, data.Length, false);
            // Describes the buffer that was just loaded and is still bound.
            VertexAttribute.Describe(attributes);
            return buffer;
        }
    }

    private static unsafe uint LoadIndices(List<int> indices, ref long bytes)
    {
        ushort[] narrow = new ushort[indices.Count];
        for (int i = 0; i < narrow.Length; i++)
        {
            // Sixteen bits reach up to 65535, and 65536 would turn into 0, so the splitting has to
            // keep pieces within that range.
            narrow[i] = (ushort)indices[i];
        }

        bytes += narrow.Length * sizeof(ushort);
        fixed (ushort* first = narrow)
        {
            return Rlgl.LoadVertexBufferElement(first, narrow.Length * sizeof(ushort), false);
        }
    }
}
