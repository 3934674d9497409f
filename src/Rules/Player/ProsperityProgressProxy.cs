using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class ProsperityProgressProxy : RecordProxy<ProsperityProgress>;
