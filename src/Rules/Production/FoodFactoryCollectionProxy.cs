using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class FoodFactoryCollectionProxy : RecordProxy<FoodFactoryCollection>;
