using System.Numerics;

namespace Vantor;

/// <summary>A colour of four bytes, as vertices and pictures hold it.</summary>
public readonly record struct Color32(byte R, byte G, byte B, byte A = 255);

/// <summary>
/// Light that a vertex received when its scene was baked: night and day are then only other numbers in the shader.
/// </summary>
/// <param name="Occlusion">0 in a deep crease, 1 in the open.</param>
/// <param name="Sun">Share of the sun that reaches the vertex.</param>
/// <param name="Lamps">Colour of the lamp light that reaches the vertex, linear.</param>
public readonly record struct BakedLight(float Occlusion, float Sun, Vector3 Lamps)
{
    public static readonly BakedLight Open = new(1, 1, Vector3.Zero);
}

/// <summary>Up to four joints that move a vertex; the weights add up to one.</summary>
public readonly record struct JointWeights(byte Joint0, byte Joint1, byte Joint2, byte Joint3, Vector4 Weights);

/// <summary>
/// The triangles of a mesh before they are sent to the graphics card. Worker threads build them; lists that a mesh does
/// not need stay empty, all others have one entry a vertex.
/// </summary>
public sealed class MeshData
{
    /// <summary>Indices are 16 bits wide on the graphics card.</summary>
    public const int MaxVertices = 65530;

    public List<Vector3> Positions { get; } = [];

    public List<Vector3> Normals { get; } = [];

    public List<Vector2> Uvs { get; } = [];

    public List<Color32> Colors { get; } = [];

    public List<BakedLight> Light { get; } = [];

    public List<JointWeights> Joints { get; } = [];

    /// <summary>Three indices a triangle, clockwise when seen from the front.</summary>
    public List<int> Indices { get; } = [];
}
