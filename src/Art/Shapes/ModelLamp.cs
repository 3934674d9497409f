using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>A lamp of a model: its light is baked into what stands around it.</summary>
/// <param name="Color">Linear; may exceed 1.</param>
/// <param name="Halo">How wide its visible shine is, in reaches; 0 for light without a visible source.</param>
public readonly record struct ModelLamp(Vector3 Position, Vector3 Color, float Reach, float Halo = 1)
{
    /// <summary>What it gives to the light that is baked.</summary>
    public BakedLamp Light => new(Position, Color, Reach);
}
