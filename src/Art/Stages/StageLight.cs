using Vantor;

namespace ZOLT.Art;

/// <summary>The light in which sharks are shown from near.</summary>
public static class StageLight
{
    /// <summary>One shark before a stage set.</summary>
    public static LightSetting SharkPage { get; } = LightSetting.Page with
    {
        Caustics = 0.75f,
        Fog = new() { Start = 8.8f, Rate = 0.115f },
        SkinFill = 0.16f,
        BackLight = new(1.7f, 0.75f, 0.95f),
        BackLightPosition = new(3.4f, 1.6f, 2.2f),
        Glare = new(0.2f, 0.36f, 0.38f),
        GlarePlace = new(0.42f, 1.02f),
        Shafts = 0.55f,
        Vignette = 0.45f,
    };

    /// <summary>The arena, lit from straight above.</summary>
    public static LightSetting Duel { get; } = new()
    {
        WaterTop = Tone.Hex("1f66a4"),
        WaterMiddle = Tone.Hex("0f3274"),
        WaterBottom = Tone.Hex("080f34"),
        TowardsSun = new(0.1f, 0.95f, -0.25f),
        Sun = new(0.46f, 0.6f, 0.74f),
        Sky = new(0.07f, 0.13f, 0.27f),
        Ground = new(0.07f, 0.06f, 0.2f),
        Shadow = new(0.01f, 0.02f, 0.07f),
        Rim = new(0.35f, 0.75f, 1),
        Lamps = 0.72f,
        Caustics = 0.7f,
        Fog = new() { Start = 11, Rate = 0.066f },
        SkinFill = 0.14f,
        Glare = new(0.14f, 0.32f, 0.44f),
        GlarePlace = new(0.5f, 1.04f),
        Shafts = 0.6f,
        Exposure = 1.06f,
        Vignette = 0.6f,
        Saturation = 1.12f,
    };
}
