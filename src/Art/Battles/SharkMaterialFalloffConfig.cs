using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The values of a shark's skin that let it shine along its outline and take on another colour.</summary>
/// <param name="Power">The higher, the narrower the shine.</param>
/// <param name="HitWeight">How much of the skin's own colours <paramref name="HitColor"/> covers, 0 to 1.</param>
public readonly record struct SharkMaterialFalloffConfig(Vector4 Color, float Intensity, float Power, Vector4 HitColor, float HitWeight)
{
    private const string ColorName = "_FalloffColor";
    private const string IntensityName = "_FalloffIntensity";
    private const string PowerName = "_FalloffPower";
    private const string HitColorName = "_HitColor";
    private const string HitWeightName = "_WeightOfHit";

    /// <summary>What a material does not name is 0.</summary>
    public static SharkMaterialFalloffConfig Of(Material material) => new(
        material.Values.GetVector(ColorName),
        material.Values.GetFloat(IntensityName),
        material.Values.GetFloat(PowerName),
        material.Values.GetVector(HitColorName),
        material.Values.GetFloat(HitWeightName));

    public static SharkMaterialFalloffConfig Lerp(SharkMaterialFalloffConfig from, SharkMaterialFalloffConfig to, float part) => new(
        Vector4.Lerp(from.Color, to.Color, part),
        float.Lerp(from.Intensity, to.Intensity, part),
        float.Lerp(from.Power, to.Power, part),
        Vector4.Lerp(from.HitColor, to.HitColor, part),
        float.Lerp(from.HitWeight, to.HitWeight, part));

    public void WriteTo(Material material)
    {
        material.Values.SetVector(ColorName, Color);
        material.Values.SetFloat(IntensityName, Intensity);
        material.Values.SetFloat(PowerName, Power);
        material.Values.SetVector(HitColorName, HitColor);
        material.Values.SetFloat(HitWeightName, HitWeight);
    }
}
