using System.Numerics;
using Vantor;
using ZOLT.Art;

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

    public Template? WanderIntroVFX;
    public float WanderIntroVFXLifeTime = 2;

    /// <summary>Units a second with which sharks come.</summary>
    public float WanderIntroSpeed = 3.6f;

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

    public TrialFarmSharkWanderSceneLandmarkConfig? Find(string sectionId) => Sections.Find(section => section.SectionId == sectionId);

    /// <summary>The look of a land at a depth; beyond the last one it stays.</summary>
    public TrialFarmSharkWanderSceneLandmarkLevelConfig? FindLevel(string sectionId, int level) =>
        Find(sectionId) is { Levels.Count: > 0 } land ? land.Levels[Math.Clamp(level - 1, 0, land.Levels.Count - 1)] : null;
}

[Authored]
public sealed class TrialFarmSharkWanderSceneLandmarkConfig
{
    public string SectionId = "";
    public FarmGround? Ground;

    /// <summary>From the shallow to the deep.</summary>
    public List<TrialFarmSharkWanderSceneLandmarkLevelConfig> Levels = [];
}

[Authored]
public sealed class TrialFarmSharkWanderSceneLandmarkLevelConfig
{
    /// <summary>The water above, as on a screen.</summary>
    public Vector3 BackgroundColor;

    /// <summary>The water in the distance and below.</summary>
    public Vector3 FogColor;

    public List<TrialFarmSharkWanderFeedFoodConfig> FeedingFoods = [];

    /// <summary>One of the foods, by their weights.</summary>
    public TrialFarmSharkWanderFeedFoodConfig? GetRandomFeedingFood(SceneRandom chance)
    {
        int place = chance.Range(0, FeedingFoods.Sum(static food => food.Weights));
        return FeedingFoods.Find(food => (place -= food.Weights) < 0);
    }
}

/// <summary>A place for a shark.</summary>
[Authored]
public sealed class TrialFarmSharkWanderMemberLocation
{
    public Vector3 Place;

    /// <summary>Degrees by which it shows the player its face.</summary>
    public float Turn = 18;

    /// <summary>From nose to tail.</summary>
    public float Length = 2;
}

/// <summary>What a visit to the farm shows.</summary>
public sealed class TrialFarmWanderSceneData
{
    public string SectionId { get; set; } = "";

    /// <summary>How deep the land has been explored, counted from 1.</summary>
    public int Level { get; set; } = 1;

    public List<TrialFarmWanderSceneSharkData> Sharks { get; } = [];

    /// <summary>What the scene is doing, for those that don't know it.</summary>
    public TrialFarmSharkWanderView.eState State { get; set; }
}

/// <param name="Skin">The look's name; empty for the species' own.</param>
public sealed record TrialFarmWanderSceneSharkData(string BreedId, string Skin = "");

/// <summary>How often sharks do what.</summary>
public sealed class TrialFarmSharkWanderBehaviorWeightConfig : DataAsset
{
    public List<TrialFarmSharkWanderBehaviorWeightConfigStateItem> Behaivors = [];
}

[Authored]
public sealed class TrialFarmSharkWanderBehaviorWeightConfigStateItem
{
    public TrialFarmSharkWanderView.eState BehaivorType;
    public int Weight;
}
