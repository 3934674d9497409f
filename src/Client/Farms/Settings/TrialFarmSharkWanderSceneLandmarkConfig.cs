using ZOLT.Art;

namespace ZOLT;

[Authored]
public sealed class TrialFarmSharkWanderSceneLandmarkConfig
{
    public string SectionId = "";

    /// <summary>The walls between which sharks dive here.</summary>
    public FarmGround? DiveBackgroundAsset;

    /// <summary>From the shallow to the deep.</summary>
    public List<TrialFarmSharkWanderSceneLandmarkLevelConfig> Levels = [];
}
