/*
 * Holds one line of dive keyframes as authored data, without logic.
 */
namespace ZOLT;

[Authored]
public sealed class TRialFarmSharkWanderDiveTimelineLine
{
    public List<TrialFarmSharkWanderDiveTimelineKeyframe> Line = [];
}
