using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class LandMarkCollectionProxy : RecordProxy<LandMarkCollection>;
