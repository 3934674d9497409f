using System.Numerics;

namespace Vantor;

/// <summary>
/// All numbers that make the light and the water of a scene. Water colours are as on a screen, light is linear and may
/// exceed 1.
/// </summary>
[Authored]
public sealed record LightSetting
{
    /// <summary>Colour of the open water at the top of the picture; the middle and the bottom follow.</summary>
    public Vector3 WaterTop { get; init; }

    public Vector3 WaterMiddle { get; init; }

    public Vector3 WaterBottom { get; init; }

    /// <summary>Points from the scene to the sun.</summary>
    public Vector3 TowardsSun { get; init; } = new(-0.5f, 0.75f, -0.62f);

    public Vector3 Sun { get; init; }

    /// <summary>Light from above where the sun does not reach.</summary>
    public Vector3 Sky { get; init; }

    /// <summary>Light thrown back from below.</summary>
    public Vector3 Ground { get; init; }

    /// <summary>What is left in the deepest crease.</summary>
    public Vector3 Shadow { get; init; }

    /// <summary>Light along upper outlines.</summary>
    public Vector3 Rim { get; init; }

    /// <summary>Strength of baked lamp light.</summary>
    public float Lamps { get; init; }

    /// <summary>Strength of windows, lamps and whatever else shines by itself.</summary>
    public float Windows { get; init; } = 1;

    /// <summary>Share of their own colour that coral and small fish shine with.</summary>
    public float LivingGlow { get; init; }

    public float Caustics { get; init; } = 0.85f;

    public FogSetting Fog { get; init; } = new();

    /// <summary>Extra light from the viewer's side on animals.</summary>
    public float SkinFill { get; init; } = 0.5f;

    /// <summary>A coloured light behind them; no colour, no light.</summary>
    public Vector3 BackLight { get; init; }

    public Vector3 BackLightPosition { get; init; }

    public float BackLightReach { get; init; } = 3.7f;

    /// <summary>Brightness around the place where the sun stands behind the surface.</summary>
    public Vector3 Glare { get; init; }

    /// <summary>That place as shares of the picture's width and height, from the lower left.</summary>
    public Vector2 GlarePlace { get; init; } = new(0.3f, 1.02f);

    /// <summary>Strength of the light shafts.</summary>
    public float Shafts { get; init; }

    public float Exposure { get; init; } = 1;

    /// <summary>How much the corners darken.</summary>
    public float Vignette { get; init; } = 0.3f;

    public float Saturation { get; init; } = 1.08f;

    /// <summary>Halos around the brightest parts.</summary>
    public float Bloom { get; init; } = 1;

    /// <summary>
    /// World units that the painted grain and the waves of the current are drawn for: 5 in a world whose things are five times
    /// as large.
    /// </summary>
    public float Scale { get; init; } = 1;

    /// <summary>Models on pages. Lengths of the world mean nothing there: no fog, no caustics.</summary>
    public static LightSetting Page { get; } = new()
    {
        WaterTop = Hex("3fb4d6"),
        WaterMiddle = Hex("1a6cb4"),
        WaterBottom = Hex("0e2c74"),
        TowardsSun = new(-0.45f, 0.8f, -0.55f),
        Sun = new(1.35f, 1.2f, 0.95f),
        Sky = new(0.22f, 0.4f, 0.58f),
        Ground = new(0.13f, 0.14f, 0.4f),
        Shadow = new(0.03f, 0.05f, 0.16f),
        Rim = new(0.55f, 1.05f, 1.2f),
        Lamps = 0.55f,
        Fog = FogSetting.None,
        Caustics = 0,
    };

    public static LightSetting Day { get; } = new()
    {
        WaterTop = Hex("66dbe8"),
        WaterMiddle = Hex("1f86cc"),
        WaterBottom = Hex("123a92"),
        Sun = new(1.12f, 1, 0.78f),
        Sky = new(0.3f, 0.47f, 0.62f),
        Ground = new(0.17f, 0.15f, 0.4f),
        Shadow = new(0.05f, 0.09f, 0.25f),
        Rim = new(0.25f, 0.62f, 0.8f),
        Lamps = 0.2f,
        Windows = 0.8f,
        Fog = FogSetting.Slope,
        Glare = new(0.3f, 0.4f, 0.34f),
        Shafts = 0.34f,
    };

    public static LightSetting Night { get; } = new()
    {
        WaterTop = Hex("1c4a8e"),
        WaterMiddle = Hex("122a6a"),
        WaterBottom = Hex("0a1036"),
        Sun = new(0.08f, 0.15f, 0.27f),
        Sky = new(0.05f, 0.1f, 0.22f),
        Ground = new(0.03f, 0.03f, 0.11f),
        Shadow = new(0.01f, 0.01f, 0.05f),
        Rim = new(0.14f, 0.42f, 0.8f),
        Lamps = 0.8f,
        Windows = 1.05f,
        LivingGlow = 0.34f,
        Caustics = 0.9f,
        Fog = FogSetting.Slope with { BelowHeight = -7, BelowRate = 0.05f, BehindRate = 0.2f },
        Glare = new(0.05f, 0.13f, 0.24f),
        Shafts = 0.5f,
        Exposure = 1.12f,
        Vignette = 0.42f,
        Saturation = 1.1f,
    };

    /// <summary>A setting between two others: 0 is the first, 1 the second.</summary>
    public static LightSetting Blend(LightSetting from, LightSetting to, float share)
    {
        float t = Math.Clamp(share, 0, 1);
        return t switch
        {
            0 => from,
            1 => to,
            _ => new LightSetting
            {
                WaterTop = Vector3.Lerp(from.WaterTop, to.WaterTop, t),
                WaterMiddle = Vector3.Lerp(from.WaterMiddle, to.WaterMiddle, t),
                WaterBottom = Vector3.Lerp(from.WaterBottom, to.WaterBottom, t),
                TowardsSun = Vector3.Lerp(from.TowardsSun, to.TowardsSun, t),
                Sun = Vector3.Lerp(from.Sun, to.Sun, t),
                Sky = Vector3.Lerp(from.Sky, to.Sky, t),
                Ground = Vector3.Lerp(from.Ground, to.Ground, t),
                Shadow = Vector3.Lerp(from.Shadow, to.Shadow, t),
                Rim = Vector3.Lerp(from.Rim, to.Rim, t),
                Lamps = float.Lerp(from.Lamps, to.Lamps, t),
                Windows = float.Lerp(from.Windows, to.Windows, t),
                LivingGlow = float.Lerp(from.LivingGlow, to.LivingGlow, t),
                Caustics = float.Lerp(from.Caustics, to.Caustics, t),
                Fog = FogSetting.Blend(from.Fog, to.Fog, t),
                SkinFill = float.Lerp(from.SkinFill, to.SkinFill, t),
                BackLight = Vector3.Lerp(from.BackLight, to.BackLight, t),
                BackLightPosition = Vector3.Lerp(from.BackLightPosition, to.BackLightPosition, t),
                BackLightReach = float.Lerp(from.BackLightReach, to.BackLightReach, t),
                Glare = Vector3.Lerp(from.Glare, to.Glare, t),
                GlarePlace = Vector2.Lerp(from.GlarePlace, to.GlarePlace, t),
                Shafts = float.Lerp(from.Shafts, to.Shafts, t),
                Exposure = float.Lerp(from.Exposure, to.Exposure, t),
                Vignette = float.Lerp(from.Vignette, to.Vignette, t),
                Saturation = float.Lerp(from.Saturation, to.Saturation, t),
                Bloom = float.Lerp(from.Bloom, to.Bloom, t),
                Scale = float.Lerp(from.Scale, to.Scale, t),
            },
        };
    }

    private static Vector3 Hex(string color) => Color32.FromHex(color).ToVector3();
}
