namespace ZOLT;

/// <summary>The ways down of a team: one line for each place.</summary>
public sealed class TrialFarmSharkWanderDiveTimeline : DataAsset
{
    public List<TRialFarmSharkWanderDiveTimelineLine> Timelines = [];
}
