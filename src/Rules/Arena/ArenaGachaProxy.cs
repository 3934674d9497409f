using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class ArenaGachaProxy : RecordProxy<ArenaGacha>;
