using System.Numerics;

namespace Vantor;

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
