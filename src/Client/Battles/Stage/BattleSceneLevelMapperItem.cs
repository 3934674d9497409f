using System.Numerics;
using Vantor;

namespace ZOLT;

/// <summary>The places where battles are fought.</summary>
public sealed class BattleLevelAssetConfigData : DataAsset, IAuthoredCheck
{
    public const string Path = "battle/stages/Levels";

    /// <summary>A level may have several rows; chance takes one.</summary>
    public List<BattleSceneLevelMapperItem> BattleLevelAssetMapper { get; } = [];

    void IAuthoredCheck.Check(Action<string> report)
    {
        AssetLibrary assets = GameEngine.Current.Assets;
        foreach (string id in BattleLevelAssetMapper.SelectMany(static row => new[] { row.Patch, row.PatchRaid }).Where(static id => id.Length > 0).Distinct())
        {
            if (!assets.Exists(BattleLevel.ScenePath(id)) || !assets.Exists(BattleLevel.LightPath(id) + AssetPaths.Data))
            {
                report($"the level \"{id}\" has no scene or no light");
            }
        }
    }
}

/// <summary>What a level looks like.</summary>
[Authored]
public sealed record BattleSceneLevelMapperItem
{
    /// <summary>The level, such as "0001" for the first area.</summary>
    public string Level { get; init; } = "";

    /// <summary>The scene that shows it.</summary>
    public string Patch { get; init; } = "";

    /// <summary>The scene for boss fights, if it is another one.</summary>
    public string PatchRaid { get; init; } = "";

    /// <summary>Where skills have their own scene.</summary>
    public Vector3 CutscenePosition { get; init; }

    public Vector3 CutsceneRotation { get; init; }

    public Vector3 RaidCutscenePosition { get; init; }

    public Vector3 RaidCutsceneRotation { get; init; }

    /// <summary>The way of the camera that sees the level; without one it stands still.</summary>
    public Template? environmentCameraPathAsset { get; init; }

    public List<BattleSceneEnvironmentCamPathNode> environmentCameraPathNodes { get; init; } = [];

    public List<BattleSceneEnvironmentCamPathRotationNode> environmentCameraPathRotationNodes { get; init; } = [];

    public float environmentCameraFOV { get; init; } = 50;

    /// <summary>Hangs before that camera.</summary>
    public Template? enviromentCameraDeco { get; init; }
}

/// <summary>A place on the way where the camera rests.</summary>
[Authored]
public sealed record BattleSceneEnvironmentCamPathNode
{
    /// <summary>0 to 1 of the way.</summary>
    public float Percentage { get; init; }

    /// <summary>The fewest and the most seconds of rest.</summary>
    public Vector2 DurationRange { get; init; }

    /// <summary>Share of the way that the camera travels towards this place in a step.</summary>
    public float Speed { get; init; }

    /// <summary>The current that is seen meanwhile.</summary>
    public Template? MotionVFX { get; init; }
}

/// <summary>Where the camera looks at a place of its way.</summary>
[Authored]
public sealed record BattleSceneEnvironmentCamPathRotationNode
{
    public float Percentage { get; init; }

    public Vector3 Rotation { get; init; }
}

/// <summary>The light, the water and the fog of a level.</summary>
public sealed class BattleSceneRenderSettingData : DataAsset
{
    public LightSetting Light { get; set; } = Art.StageLight.Duel;
}
