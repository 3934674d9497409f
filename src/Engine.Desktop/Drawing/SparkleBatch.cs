using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Turns sparkles into quads that face the camera and draws them in one go.</summary>
internal sealed class SparkleBatch : GpuResource
{
    private const int Capacity = MeshData.MaxVertices / 4;

    private static readonly VertexAttribute[] Attributes = [new(3), new(2), new(4, AreBytes: true)];

    private readonly Corner[] corners = new Corner[Capacity * 4];
    private readonly uint array;
    private readonly uint buffer;

    public unsafe SparkleBatch()
    {
        array = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, corners.Length * sizeof(Corner), true);
        VertexAttribute.Describe(Attributes);
        ushort[] indices = new ushort[Capacity * 6];
        for (int quad = 0; quad < Capacity; quad++)
        {
            ReadOnlySpan<ushort> order = [0, 1, 2, 0, 2, 3];
            for (int i = 0; i < order.Length; i++)
            {
                indices[(quad * 6) + i] = (ushort)((quad * 4) + order[i]);
            }
        }

        uint elements;
        fixed (ushort* first = indices)
        {
            elements = Rlgl.LoadVertexBufferElement(first, indices.Length * sizeof(ushort), false);
        }

        Rlgl.DisableVertexArray();
        (uint releasedArray, uint releasedBuffer) = (array, buffer);
        Hold(corners.Length * sizeof(Corner), () =>
        {
            Rlgl.UnloadVertexArray(releasedArray);
            Rlgl.UnloadVertexBuffer(releasedBuffer);
            Rlgl.UnloadVertexBuffer(elements);
        });
    }

    /// <param name="columns">Cells in a row of the picture.</param>
    /// <param name="rows">Rows of cells.</param>
    public void Draw(List<Sparkle> sparkles, Camera camera, int columns, int rows)
    {
        for (int first = 0; first < sparkles.Count; first += Capacity)
        {
            Draw(CollectionsMarshal.AsSpan(sparkles).Slice(first, Math.Min(Capacity, sparkles.Count - first)), camera, columns, rows);
        }
    }

    private unsafe void Draw(ReadOnlySpan<Sparkle> sparkles, Camera camera, int columns, int rows)
    {
        int count = sparkles.Length;
        Vector3 right = camera.Transform.Right;
        Vector3 up = camera.Transform.Up;
        Vector3 eye = camera.Transform.Position;
        Vector2 cell = new(1f / columns, 1f / rows);
        for (int i = 0; i < count; i++)
        {
            ref readonly Sparkle sparkle = ref sparkles[i];
            (Vector3 across, Vector3 upwards) = AxesOf(sparkle, right, up, eye);
            Vector2 corner = new Vector2(sparkle.Cell % columns, sparkle.Cell / columns % rows) * cell;
            Span<Corner> quad = corners.AsSpan(i * 4, 4);
            quad[0] = new Corner(sparkle.Position - across + upwards, corner, sparkle.Color);
            quad[1] = new Corner(sparkle.Position + across + upwards, corner + new Vector2(cell.X, 0), sparkle.Color);
            quad[2] = new Corner(sparkle.Position + across - upwards, corner + cell, sparkle.Color);
            quad[3] = new Corner(sparkle.Position - across - upwards, corner + new Vector2(0, cell.Y), sparkle.Color);
        }

        fixed (Corner* first = corners)
        {
            Rlgl.UpdateVertexBuffer(buffer, first, count * 4 * sizeof(Corner), 0);
        }

        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArrayElements(0, count * 6, null);
        Rlgl.DisableVertexArray();
    }

    /// <summary>From the middle of a sparkle to its right and upper edge.</summary>
    private static (Vector3 Across, Vector3 Up) AxesOf(in Sparkle sparkle, Vector3 right, Vector3 up, Vector3 eye)
    {
        float half = sparkle.Size / 2;
        if (sparkle.Along != Vector3.Zero)
        {
            Vector3 side = Vector3.Cross(sparkle.Along, eye - sparkle.Position);
            float length = side.Length();
            return (sparkle.Along / 2, length > 1e-6f ? side * (half / length) : up * half);
        }

        if (sparkle.Turn == 0)
        {
            return (right * half, up * half);
        }

        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(sparkle.Turn));
        return (((right * cos) + (up * sin)) * half, ((up * cos) - (right * sin)) * half);
    }

    [StructLayout(LayoutKind.Sequential)]
    private readonly record struct Corner(Vector3 Position, Vector2 Uv, Color32 Color);
}
