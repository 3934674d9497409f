namespace ZOLT;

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
