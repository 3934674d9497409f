using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class BreedCollectionProxy : RecordProxy<BreedCollections>;
