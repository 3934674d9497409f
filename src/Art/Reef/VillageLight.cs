using Vantor;

namespace ZOLT.Art;

/// <summary>The village's light at the hours of the day, measured for its grid.</summary>
public static class VillageLight
{
    public static LightSetting Day { get; } = Measured(LightSetting.Day);

    public static LightSetting Night { get; } = Measured(LightSetting.Night);

    private static LightSetting Measured(LightSetting light) => light with
    {
        Scale = ReefPlan.CellSize,
        Fog = light.Fog with
        {
            Start = light.Fog.Start * ReefPlan.CellSize,
            Rate = light.Fog.Rate / ReefPlan.CellSize,
            BelowHeight = -13 * ReefPlan.CellSize,
            BelowRate = light.Fog.BelowRate / ReefPlan.CellSize,
            FrontDistance = light.Fog.FrontDistance * ReefPlan.CellSize,
            BehindRate = light.Fog.BehindRate / ReefPlan.CellSize,
        },
    };
}
