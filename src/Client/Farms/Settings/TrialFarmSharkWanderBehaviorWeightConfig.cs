namespace ZOLT;

/// <summary>How often sharks do what.</summary>
public sealed class TrialFarmSharkWanderBehaviorWeightConfig : DataAsset
{
    public List<TrialFarmSharkWanderBehaviorWeightConfigStateItem> Behaivors = [];
}
