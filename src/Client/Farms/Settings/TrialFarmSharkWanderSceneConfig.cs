using System.Numerics;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>How the scene of farming sharks looks and moves, and the place where it meets the pages of the farm.</summary>
/// <remarks>The pages write what the scene shall show and read what it is doing; neither needs to hold the other.</remarks>
public sealed class TrialFarmSharkWanderSceneConfig : DataAsset
{
    public const string Path = "farms/Farm";

    /// <summary>What each section's land looks like.</summary>
    public List<TrialFarmSharkWanderSceneLandmarkConfig> Sections = [];

    /// <summary>Units a second with which the land passes by.</summary>
    public float LandmarkBackgroundSpeed = 0.8f;

    /// <summary>The places of the sharks, the foremost first.</summary>
    public List<TrialFarmSharkWanderMemberLocation> Members = [];

    /// <summary>Seconds until something happens again, least and most.</summary>
    public Vector2 BehaivorTriggerDelay = new(3, 6);

    public TrialFarmSharkWanderBehaviorWeightConfig? BehaivorWeight;

    /// <summary>So many times as fast does the game run while something is skipped.</summary>
    public float SkipBehaviorSpeedFactor = 10;

    /// <summary>From the camera to where the water begins to hide things, and to where it has hidden them.</summary>
    public float FogStartDist = 10.5f;

    public float FogEndDist = 46;

    public Template? WanderIntroVFX;
    public float WanderIntroVFXLifeTime = 2;

    /// <summary>Units a second with which sharks come.</summary>
    public float WanderIntroSpeed = 7;

    /// <summary>From here sharks come, seen from their places.</summary>
    public Vector3 WanderIntroFrom = new(-5, 1.2f, 0);

    public BattleCameraShakeConfig FeedCameraShakeConfig = new();

    public WanderFeedingSetting Feeding = new();
    public WanderFightSetting Fight = new();
    public WanderDiveSetting Dive = new();
    public TrialFarmSharkWanderBoostConfig? BoostConfig;

    /// <summary>The living scene, if there is one.</summary>
    [NotAuthored]
    public TrialFarmSharkWanderView? CurrentView;

    [NotAuthored]
    public TrialFarmWanderSceneData CurrentWanderData = new();

    [NotAuthored]
    public bool IsBoostOrdered;

    [NotAuthored]
    public bool IsDiveDeeperOrdered;

    /// <summary>For developers: any depth, and one species in ten.</summary>
    public void GenerateRandomWanderData(SceneRandom chance)
    {
        List<string> breeds = [.. DataManager.Breeds.GetBreedIDsWithConditon<Breed>(_ => chance.Range(0, 10) == 0)];
        CurrentWanderData.Level = chance.Range(1, 7);
        CurrentWanderData.Sharks.Clear();
        CurrentWanderData.Sharks.AddRange(
            (breeds.Count > 0 ? breeds : ["200001", "100001", "300001"]).Select(static breed => new TrialFarmWanderSceneSharkData(breed)));
    }

    public TrialFarmSharkWanderSceneLandmarkConfig? Find(string sectionId) => Sections.Find(section => section.SectionId == sectionId);

    /// <summary>The look of a land at a depth; beyond the last one it stays.</summary>
    public TrialFarmSharkWanderSceneLandmarkLevelConfig? FindLevel(string sectionId, int level) =>
        Find(sectionId) is { Levels.Count: > 0 } land ? land.Levels[Math.Clamp(level - 1, 0, land.Levels.Count - 1)] : null;
}
