using System.Numerics;
using Vantor;

namespace ZOLT.Art;

/// <summary>The village's light at the hours of the day, measured for its grid.</summary>
public static class VillageLight
{
    /// <summary>Clear water under a golden sun.</summary>
    public static LightSetting Morning { get; } = Measured(LightSetting.Blend(LightSetting.Day, LightSetting.Night, 0.22f) with
    {
        WaterTop = Tone.Hex("6cd6de"),
        WaterMiddle = Tone.Hex("2f8cc4"),
        Sun = new Vector3(1.2f, 0.86f, 0.62f),
        Lamps = LightSetting.Day.Lamps,
        Glare = new Vector3(0.62f, 0.3f, 0.04f),
    });

    public static LightSetting Day { get; } = Measured(LightSetting.Day);

    /// <summary>Red behind violet water; the windows take over.</summary>
    public static LightSetting Nightfall { get; } = Measured(LightSetting.Blend(LightSetting.Day, LightSetting.Night, 0.55f) with
    {
        WaterTop = Tone.Hex("f08f6a"),
        WaterMiddle = Tone.Hex("6a4fa0"),
        Sun = new Vector3(0.85f, 0.46f, 0.36f),
        Lamps = LightSetting.Day.Lamps,
        Glare = new Vector3(0.46f, 0.2f, 0.1f),
    });

    /// <summary>The moon is full: an empty terrace and a dark shark must still be told from the rock.</summary>
    public static LightSetting Night { get; } = Measured(LightSetting.Night with
    {
        Sun = new Vector3(0.14f, 0.22f, 0.36f),
        Sky = new Vector3(0.075f, 0.125f, 0.26f),
        SkinFill = 2.6f,
    });

    private static LightSetting Measured(LightSetting light) => light with
    {
        Scale = ReefPlan.CellSize,
        Fog = light.Fog with
        {
            Start = light.Fog.Start * ReefPlan.CellSize,
            Rate = light.Fog.Rate / ReefPlan.CellSize,

            // The player goes down many rows: closed terraces are dark by themselves.
            BelowRate = 0,
            FrontDistance = light.Fog.FrontDistance * ReefPlan.CellSize,
            BehindRate = light.Fog.BehindRate / ReefPlan.CellSize,
        },
    };
}
