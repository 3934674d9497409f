using Vantor;
using ZOLT.Art;

namespace ZOLT;

[Authored]
public sealed class TrialFarmSharkWanderSceneLandmarkConfig
{
    public string SectionId = "";
    public FarmGround? Ground;

    /// <summary>From the shallow to the deep.</summary>
    public List<TrialFarmSharkWanderSceneLandmarkLevelConfig> Levels = [];
}
