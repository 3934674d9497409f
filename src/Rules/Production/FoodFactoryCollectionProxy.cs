using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class FoodFactoryCollectionProxy : RecordProxy<FoodFactoryCollection>
{
    public void InitDefaultFactories(ItemActionContext itemActionContext) => throw new NotImplementedException();

    public void OnFishAdded(FishData fish, ItemActionContext itemActionContext) => throw new NotImplementedException();
}
