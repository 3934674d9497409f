using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>How the village looks in one part of the day: a place between full day and full night, and its own colours.</summary>
[Authored]
public sealed record DaySlotData
{
    /// <summary>0 for the full day, 1 for the full night: lamps, windows and living light follow it.</summary>
    public float m_EmissiveMask { get; init; }

    /// <summary>Multiplies the sun's light.</summary>
    public Vector3 SunTint { get; init; } = Vector3.One;

    /// <summary>Multiplies the colours of the open water from its top down.</summary>
    public Vector3 WaterTopTint { get; init; } = Vector3.One;

    public Vector3 WaterMiddleTint { get; init; } = Vector3.One;

    /// <summary>Multiplies the glare of the sun behind the surface.</summary>
    public Vector3 GlareTint { get; init; } = Vector3.One;

    public LightSetting ToLight()
    {
        LightSetting light = LightSetting.Blend(VillageLight.Day, VillageLight.Night, m_EmissiveMask);
        return light with
        {
            Sun = light.Sun * SunTint,
            Rim = light.Rim * Vector3.Lerp(Vector3.One, SunTint, 0.5f),
            WaterTop = Vector3.Min(light.WaterTop * WaterTopTint, Vector3.One),
            WaterMiddle = Vector3.Min(light.WaterMiddle * WaterMiddleTint, Vector3.One),
            Glare = light.Glare * GlareTint,
        };
    }
}
