/*
 * Resolves an item id to a shark item, then spawns that shark and registers it with the player's
 * collection. Enough and Missing throw, so the action serves for producing and counting, not for
 * checking a cost.
 */
namespace ZOLT;

/// <summary>Gives the player one shark, whatever amount its reward carries.</summary>
public sealed class FishAction(ItemActionContext context, string itemId) : ItemAction(context), IProducable, IQueryable
{
    /// <summary>
    /// The cast fails on construction if the id belongs to another kind of item.
    /// </summary>
    private readonly FishItem fish = (FishItem)context.GameConfigCollection.GetItemFactory().SpawnItem(itemId, 1);

    public FishItem Value() => fish;

    public ProduceItemNotification Produce()
    {
        FishDatasProxy sharks = Context.PlayerData.GetFishes();
        FishData newShark = sharks.SpawnNewShark(Context.ProfileId, fish.Name, fish.BreedId, fish.Level, null);
        sharks.CollectNewShark(newShark, Context, Context.Tessel, Context.Reason, fish.ItemId);
        return new ProduceItemNotification(true, fish);
    }

    public bool Enough() => throw new NotSupportedException();

    public bool Overload() => false;

    /// <summary>
    /// Counts by species alone, whatever level the item names.
    /// </summary>
    public Item? Own() => Spawn(fish.ItemId, Context.PlayerData.GetFishes().GetAllWithBreedId(fish.BreedId).Count);

    public Item? Missing() => throw new NotSupportedException();

    public bool Valid() => true;
}
