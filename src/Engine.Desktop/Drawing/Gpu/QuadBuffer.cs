/*
 * Keeps a growing vertex buffer for quads and draws runs of them through one fixed pattern of
 * 16-bit indices. Send fills the buffer from its start and, when it is too small, has Reserve
 * replace all card objects. Draw then splits a run into parts that the indices can reach, and
 * LookFrom moves the start of the attributes for quads further on. Call Send first, then Use, then
 * Draw, because a Send that grows the buffer leaves no vertex array bound.
 */
using System.Runtime.CompilerServices;
using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>Sends quads of one kind of vertex to the graphics card, all at once, and draws runs of them.</summary>
internal sealed unsafe class QuadBuffer<T> : GpuResource
    where T : unmanaged
{
    /// <summary>Indices are 16 bits wide, so one look at the buffer covers so many quads.</summary>
    private const int Window = 16383;

    private readonly VertexAttribute[] attributes;
    private uint vertexArray;
    private uint vertices;
    private int capacity;
    private int windowStart;

    public QuadBuffer(params VertexAttribute[] attributes)
    {
        this.attributes = attributes;
        Reserve(1024);
    }

    public void Send(ReadOnlySpan<T> data)
    {
        if (data.Length > 4 * capacity)
        {
            // Lengths count vertices, four to a quad: 5000 vertices on a capacity of 1024 reserve
            // max(1250, 2048) = 2048 quads.
            Reserve(Math.Max(data.Length / 4, 2 * capacity));
        }

        if (data.Length > 0)
        {
            fixed (T* first = data)
            {
                Rlgl.UpdateVertexBuffer(vertices, first, data.Length * sizeof(T), 0);
            }
        }
    }

    public void Use() => Rlgl.EnableVertexArray(vertexArray);

    public void Draw(int firstQuad, int count)
    {
        while (count > 0)
        {
            int part = Math.Min(count, Window);
            // With 20000 quads from 0, the first part draws 16383; the other 3617 pass the
            // window's end, so it moves to quad 16383.
            if (firstQuad < windowStart || firstQuad + part > windowStart + Window)
            {
                LookFrom(firstQuad);
            }

            Rlgl.DrawVertexArrayElements((firstQuad - windowStart) * 6, part * 6, null);
            firstQuad += part;
            count -= part;
        }
    }

    private void Reserve(int quads)
    {
        capacity = quads;
        // The release below captures locals, since the next Reserve overwrites the fields before
        // it disposes the old objects.
        uint array = vertexArray = Rlgl.LoadVertexArray();
        Rlgl.EnableVertexArray(array);
        uint buffer = vertices = Rlgl.LoadVertexBuffer(null, 4 * quads * sizeof(T), true);
        LookFrom(0);

        var pattern = new ushort[6 * Window];
        for (int i = 0; i < Window; i++)
        {
            ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
            for (int k = 0; k < 6; k++)
            {
                pattern[(6 * i) + k] = (ushort)((4 * i) + corners[k]);
            }
        }

        uint indices;
        fixed (ushort* first = pattern)
        {
            indices = Rlgl.LoadVertexBufferElement(first, pattern.Length * sizeof(ushort), false);
        }

        Rlgl.DisableVertexArray();
        Dispose();
        Hold(4L * quads * Unsafe.SizeOf<T>(), () =>
        {
            Rlgl.UnloadVertexArray(array);
            Rlgl.UnloadVertexBuffer(buffer);
            Rlgl.UnloadVertexBuffer(indices);
        });
    }

    /// <summary>Lets index 0 mean the first corner of a later quad.</summary>
    private void LookFrom(int quad)
    {
        windowStart = quad;
        Rlgl.EnableVertexBuffer(vertices);
        VertexAttribute.Describe(attributes, 4 * quad);
    }
}
