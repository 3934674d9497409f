using System.Numerics;
using System.Runtime.InteropServices;

namespace Vantor;

/// <summary>
/// A corner of a panel or of water. Every parameter of the shape rides along, so that all panels of a canvas share one
/// buffer and one draw call.
/// </summary>
[StructLayout(LayoutKind.Sequential)]
public struct ShapeVertex
{
    /// <summary>Place on the screen in pixels from the upper left.</summary>
    public Vector2 Position;

    /// <summary>Place within the shape, in pixels from its centre.</summary>
    public Vector2 Local;

    public Vector4 Size;
    public Vector4 Line;
    public Vector4 Face;
    public Color32 Color0;
    public Color32 Color1;
    public Color32 Color2;
    public Color32 Color3;
    public Color32 Color4;
    public Color32 Color5;
}

/// <summary>A corner of a picture, of a letter or of plain colour.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct SpriteVertex
{
    public Vector2 Position;
    public Vector2 Uv;
    public Color32 Color;

    /// <summary>1 for letters, whose alpha holds a distance; 0 for pictures.</summary>
    public float IsLetter;

    /// <summary>Letters: the distance at which they end, and how sharp that edge is.</summary>
    public float Threshold;
    public float Slope;

    /// <summary>Pictures: share of grey. Letters: the distance at which a hollow begins, 0 for none.</summary>
    public float Grey;
}
