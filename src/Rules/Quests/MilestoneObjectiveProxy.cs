using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class MilestoneObjectiveProxy : RecordProxy<MilestoneObjective>;
