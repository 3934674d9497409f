using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class FamilyFarmProxy : RecordProxy<FamilyFarm>;
