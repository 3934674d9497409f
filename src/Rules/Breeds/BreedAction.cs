/*
 * Turns an item into an unlocked species. Produce unlocks it only if it is still locked, and the
 * notification tells whether it was new.
 */
namespace ZOLT;

/// <summary>Unlocks a species in the player's encyclopedia.</summary>
public sealed class BreedAction(ItemActionContext context, string itemId) : ItemAction(context), IProducable, IQueryable
{
    /// <summary>
    /// The id must belong to a BreedItem, or the cast throws.
    /// </summary>
    private readonly BreedItem breedItem =
        (BreedItem)context.GameConfigCollection.GetItemFactory().SpawnItem(itemId, 1);

    private BreedCollectionProxy Collection => Context.PlayerData.GetBreedCollections();

    public ProduceItemNotification Produce()
    {
        // Read before unlocking, as Valid turns false afterwards.
        bool isNew = Valid();
        if (isNew)
        {
            Collection.Unlock(breedItem.BreedId, Context.Tessel, BreedUnlockReason.Chest, breedItem.ItemId);
        }

        return new ProduceItemNotification(isNew, breedItem);
    }

    public bool Enough() => true;

    public bool Overload() => false;

    public Item? Own() => Spawn(breedItem.ItemId, Valid() ? 0 : 1);

    public Item? Missing() => throw new NotSupportedException();

    public bool Valid() => !Collection.IsUnlocked(breedItem.BreedId);
}
