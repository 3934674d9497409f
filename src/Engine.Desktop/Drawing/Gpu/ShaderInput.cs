using System.Numerics;
using Raylib_cs;

namespace Vantor.Desktop;

internal enum ShaderInputType
{
    Float,
    Vector2,
    Vector3,
    Vector4,
    Texture,
    Matrix,
}

/// <summary>A value that a shader reads by name. It remembers what it was last told and stays silent when nothing changed.</summary>
internal sealed class ShaderInput(string name, int place, ShaderInputType type, Vector4 initial)
{
    private Vector4 last = new(float.NaN);
    private int lastSlot = -1;

    public string Name => name;

    public int Place => place;

    public ShaderInputType Type => type;

    public Vector4 Initial => initial;

    public unsafe void Set(Vector4 value)
    {
        if (value == last)
        {
            return;
        }

        last = value;
        Rlgl.SetUniform(place, &value, (int)(ShaderUniformDataType.Float + (int)type), 1);
    }

    public unsafe void SetSlot(int slot)
    {
        if (slot == lastSlot)
        {
            return;
        }

        lastSlot = slot;
        Rlgl.SetUniform(place, &slot, (int)ShaderUniformDataType.Int, 1);
    }
}
