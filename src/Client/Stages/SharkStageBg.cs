using System.Numerics;
using Vantor;
using ZOLT.Art;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Puts the waters of a family behind the sharks of a stage, and lights the stage as they are lit.</summary>
public sealed class SharkStageBg : Script
{
    /// <summary>Grounds are drawn for two teams and a far camera.</summary>
    private const float GroundScale = 0.55f;

    private const float SpotlightFill = 0.5f;

    private static readonly Vector3 GroundPlace = new(0, -1.9f, 0.3f);

    private SceneObject? scenery;
    private SceneObject? drift;

    public Camera Camera { get; set; } = null!;

    /// <summary>A shark swims in these waters, and is lit as before the scallop however dark they are.</summary>
    public bool HasSpotlight { get; set; }

    /// <summary>How much the ground grows in a wide window. A picture that is never wider than usual needs 0.</summary>
    public float GroundSpread { get; set; } = 1.15f;

    /// <summary>The family whose waters are shown.</summary>
    [NotAuthored]
    public int? FamilyID { get; private set; }

    /// <summary>The light that suits a shark before these waters.</summary>
    [NotAuthored]
    public Rgba Haze { get; private set; }

    public void Refresh(string breedID) => Show(DataManager.Breeds.Get<IBreedClassifiable>(breedID).FamilyID);

    /// <summary>What drifts through the water begins anew each time, even in the same waters.</summary>
    public void Show(int familyID)
    {
        FamilyWaters waters = FamilyWaters.Of(Engine, familyID);
        if (familyID != FamilyID)
        {
            (FamilyID, Haze) = (familyID, waters.Haze);
            Build(waters);
        }

        drift.OrNull()?.Destroy();
        drift = waters.Effect?.Copy(SceneObject);
    }

    private void Build(FamilyWaters waters)
    {
        scenery.OrNull()?.Destroy();
        scenery = new SceneObject("Waters", SceneObject);
        if (waters.Ground is { } recipe)
        {
            SceneObject ground = new("Ground", scenery);
            (ground.Transform.LocalPosition, ground.Transform.LocalScale) = (GroundPlace, new Vector3(GroundScale));
            ground.AddScript<BattleGround>(script =>
            {
                (script.Recipe, script.Spread) = (recipe, GroundSpread);
                script.Springs.AddRange([new Vector3(-4.5f, 0, 3), new Vector3(4.8f, 0, 4)]);
            });
        }
        else
        {
            scenery.AddScript<ScallopStage>();
        }

        LightSetting light = waters.Light;
        if (HasSpotlight && waters.Water is not null)
        {
            light = light with { Sun = StageLight.SharkPage.Sun, Rim = StageLight.SharkPage.Rim, SkinFill = SpotlightFill };
        }

        Camera.Light = light with { BackLightPosition = light.BackLightPosition + Transform.Position };
    }
}
