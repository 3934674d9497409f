using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class SeaAnimalInteractionProxy : RecordProxy<SeaAnimalInteractionData>;
