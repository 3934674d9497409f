using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class MapEventProxy : RecordProxy<MapEvent>;
