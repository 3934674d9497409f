using System.Numerics;
using Vantor;
using ZOLT.Art;

namespace ZOLT;

/// <summary>Where a family of sharks is at home.</summary>
public sealed class FamilyWaters : DataAsset
{
    private const float HazeStrength = 0.82f;

    /// <summary>The icon that stands for the family.</summary>
    public string Emblem { get; set; } = "fin";

    /// <summary>The ground of its emblem.</summary>
    public Rgba Color { get; set; } = Rgba.Hex(0x1488B8);

    /// <summary>None leaves the family before the giant scallop.</summary>
    public BattleGroundRecipe? Ground { get; set; }

    /// <summary>Gives the colours of the water and the lamps.</summary>
    public BattleSceneRenderSettingData? Water { get; set; }

    /// <summary>What drifts through the water: embers, snow, sparks.</summary>
    public Template? Effect { get; set; }

    /// <summary>The water's colours, with the sun in front and the fog close behind: the shark stays bright in the darkest place.</summary>
    public LightSetting Light => Water?.Light is { } far
        ? far with
        {
            TowardsSun = StageLight.SharkPage.TowardsSun,
            Sun = Vector3.Lerp(far.Sun, StageLight.SharkPage.Sun, 0.4f),
            Fog = StageLight.SharkPage.Fog with { Start = 9.5f },
            SkinFill = 0.3f,
        }
        : StageLight.SharkPage;

    /// <summary>The water's own colour as a soft light behind a shark, equally bright in all waters.</summary>
    public Rgba Haze
    {
        get
        {
            Vector3 water = Light.WaterMiddle;
            water *= HazeStrength / MathF.Max(water.X, MathF.Max(water.Y, water.Z));
            return new(water.X, water.Y, water.Z);
        }
    }

    /// <summary>A family that came with newer tables has no waters of its own and gets the scallop.</summary>
    public static FamilyWaters Of(GameEngine engine, int familyId) =>
        engine.Assets.Load<FamilyWaters>($"stages/families/Family{familyId}") ?? new FamilyWaters();
}
