using Raylib_cs;

namespace Vantor.Desktop;

/// <summary>One value of every vertex: what a shader reads at <c>layout(location = …)</c>.</summary>
/// <param name="AreBytes">Four bytes that stand for 0 to 1; otherwise floats.</param>
internal readonly record struct VertexAttribute(int Parts, bool AreBytes = false)
{
    public int Size => AreBytes ? Parts : Parts * sizeof(float);

    /// <summary>Describes vertices that hold the attributes one after the other.</summary>
    /// <param name="first">The vertex in the buffer that index 0 means.</param>
    public static void Describe(ReadOnlySpan<VertexAttribute> attributes, int first = 0)
    {
        int stride = 0;
        foreach (VertexAttribute attribute in attributes)
        {
            stride += attribute.Size;
        }

        int offset = first * stride;
        for (int i = 0; i < attributes.Length; i++)
        {
            VertexAttribute attribute = attributes[i];
            int type = attribute.AreBytes ? Rlgl.UNSIGNED_BYTE : Rlgl.FLOAT;
            Rlgl.SetVertexAttribute((uint)i, attribute.Parts, type, attribute.AreBytes, stride, offset);
            Rlgl.EnableVertexAttribute((uint)i);
            offset += attribute.Size;
        }
    }
}
