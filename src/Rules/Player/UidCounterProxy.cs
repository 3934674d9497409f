using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class UidCounterProxy : RecordProxy<UidCounter>;
