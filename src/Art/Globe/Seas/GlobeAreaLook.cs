using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The look of water on a globe. Colours are as on a screen.</summary>
[Authored]
public sealed record GlobeAreaLook
{
    /// <summary>Far from any shore.</summary>
    public Vector3 WaterCol { get; set; }

    public Vector3 ShallowCol { get; set; }

    /// <summary>What the water turns into towards the horizon.</summary>
    public Vector3 AirCol { get; set; }

    /// <summary>The ground that shows through the water before a beach.</summary>
    public Vector3 ShoreLandCol { get; set; }

    /// <summary>How much waves and the net of light shine.</summary>
    public float CubeIntensity { get; set; } = 1;

    /// <summary>How fine that net is across and along, then how fast it drifts.</summary>
    public Vector4 NormalTiling { get; set; } = Vector4.One;

    /// <summary>How far from a beach the ground shows.</summary>
    public float WaterDepth { get; set; } = 0.3f;

    /// <summary>Tells a material of <see cref="Shaders.Sea"/>.</summary>
    internal void Paint(Material water)
    {
        water.Values.SetVector("waterColor", new Vector4(WaterCol, 1));
        water.Values.SetVector("shallowColor", new Vector4(ShallowCol, 1));
        water.Values.SetVector("airColor", new Vector4(AirCol, 1));
        water.Values.SetVector("shoreLandColor", new Vector4(ShoreLandCol, 1));
        water.Values.SetVector("tiling", NormalTiling);
        water.Values.SetFloat("intensity", CubeIntensity);
        water.Values.SetFloat("depth", WaterDepth);
    }
}
