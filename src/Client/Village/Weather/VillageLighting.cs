using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>Puts the light of the hour, the weather and the place of the camera together.</summary>
public sealed class VillageLighting(GameEngine engine)
{
    /// <summary>The light of the time of day, before weather darkens it.</summary>
    public LightSetting Hour
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    } = LightSetting.Day;

    /// <summary>Light above the surface, while the camera is there.</summary>
    public LightSetting? Above
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    /// <summary>Takes the place of the hour's fog, for views from farther away.</summary>
    public FogSetting? Fog
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    /// <summary>0 for a clear sky, 1 for a storm.</summary>
    public float Gloom { get; private set; }

    /// <summary>Lightning above the surface.</summary>
    public float Flash { get; private set; }

    public void SetWeather(float gloom, float flash)
    {
        if (gloom != Gloom || flash != Flash)
        {
            (Gloom, Flash) = (gloom, flash);
            Apply();
        }
    }

    private void Apply()
    {
        LightSetting light = Above ?? (Fog is null ? Hour : Hour with { Fog = Fog });
        engine.Part<DrawingWorld>().Light = Gloom == 0 && Flash == 0 ? light : light with
        {
            Sun = (light.Sun * (1 - (0.65f * Gloom))) + (new Vector3(0.6f, 0.75f, 1) * Flash),
            Sky = light.Sky * (1 - (0.2f * Gloom) + Flash),
            WaterTop = Dim(light.WaterTop, light.WaterMiddle),
            WaterMiddle = Dim(light.WaterMiddle, light.WaterBottom),
            Shafts = light.Shafts * (1 - (0.9f * Gloom)),
            Glare = (light.Glare * (1 - (0.8f * Gloom))) + new Vector3(0.7f * Flash),
            Caustics = light.Caustics * (1 - (0.7f * Gloom)),
            LivingGlow = light.LivingGlow + (0.2f * Gloom),
            Exposure = light.Exposure * (1 - (0.2f * Gloom)),
            Saturation = light.Saturation * (1 - (0.2f * Gloom)),
            Vignette = light.Vignette + (0.2f * Gloom),
        };
    }

    /// <summary>Under clouds the upper water looks like that below it; lightning shows it again.</summary>
    private Vector3 Dim(Vector3 water, Vector3 below) =>
        Vector3.Min(Vector3.Lerp(water, below, 0.5f * Gloom) + (new Vector3(0.3f, 0.36f, 0.4f) * Flash), Vector3.One);
}
