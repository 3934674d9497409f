using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class TrialFarmProxy : RecordProxy<TrialFarm>;
