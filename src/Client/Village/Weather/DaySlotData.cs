using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>How the village looks in one part of the day.</summary>
[Authored]
public sealed record DaySlotData
{
    /// <summary>The hour whose light it begins with.</summary>
    public DaySlot Hour { get; init; } = DaySlot.DAY;

    /// <summary>0 for the full day, 1 for the full night: buildings and the sky above the sea follow it.</summary>
    public float m_EmissiveMask { get; init; }

    /// <summary>Multiplies the sun's light.</summary>
    public Vector3 SunTint { get; init; } = Vector3.One;

    /// <summary>Multiplies the colour of the open water near the surface.</summary>
    public Vector3 WaterTopTint { get; init; } = Vector3.One;

    public LightSetting ToLight()
    {
        LightSetting light = Hour switch
        {
            DaySlot.MORNING => VillageLight.Morning,
            DaySlot.NIGHTFALL => VillageLight.Nightfall,
            DaySlot.NIGHT => VillageLight.Night,
            _ => VillageLight.Day,
        };
        return light with
        {
            Sun = light.Sun * SunTint,
            Rim = light.Rim * Vector3.Lerp(Vector3.One, SunTint, 0.5f),
            WaterTop = Vector3.Min(light.WaterTop * WaterTopTint, Vector3.One),
        };
    }
}
