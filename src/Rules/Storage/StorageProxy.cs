using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class StorageProxy : RecordProxy<StorageData>;
