using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class ArenaProxy : RecordProxy<Arena>;
