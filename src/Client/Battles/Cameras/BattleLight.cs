using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The light in which the sharks of a battle are seen.</summary>
public static class BattleLight
{
    private static readonly Vector3 Daylight = new(1.3f, 1.22f, 1.05f);

    /// <summary>
    /// Sharks stand out from any level: they keep their own colours in clear daylight, with a hint of the level's, a bright
    /// outline, and warm light from behind.
    /// </summary>
    /// <param name="middle">Of the fight.</param>
    public static LightSetting OnSharks(LightSetting level, Vector3 middle = default) => level with
    {
        TowardsSun = Vector3.Normalize(new Vector3(-0.15f, 0.8f, -0.58f)),
        Sun = Vector3.Lerp(Daylight, level.Sun, 0.15f),
        Sky = Vector3.Lerp(new Vector3(0.36f, 0.44f, 0.54f), level.Sky, 0.2f),
        Ground = Vector3.Lerp(new Vector3(0.26f, 0.26f, 0.36f), level.Ground, 0.2f),
        Rim = (level.Rim * 0.9f) + new Vector3(0.35f),
        Caustics = 0.45f,
        SkinFill = 0.8f,
        Fog = FogSetting.None,
        BackLight = new Vector3(1.2f, 0.6f, 0.25f),
        BackLightPosition = middle + new Vector3(3, -2, 2.4f),
        BackLightReach = 3.4f,
    };
}
