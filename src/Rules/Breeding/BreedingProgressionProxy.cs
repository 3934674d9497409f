using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class BreedingProgressionProxy : RecordProxy<BreedingStatusesData>;
