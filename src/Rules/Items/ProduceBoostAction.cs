/*
 * Produce adds a productivity boost to the player's BoostData, with the building and rate of the
 * spawned item and NeverEnds as its time. The action takes no amount, so each call adds one boost.
 */
namespace ZOLT;

/// <summary>Speeds up one kind of food building for good.</summary>
public sealed class ProduceBoostAction(ItemActionContext context, string itemId) : ItemAction(context), IProducable, IQueryable
{
    private const int NeverEnds = -1;

    private readonly ProduceBoostItem boostItem =
        (ProduceBoostItem)context.GameConfigCollection.GetItemFactory().SpawnItem(itemId, 1);

    public ProduceBoostItem Value() => boostItem;

    public ProduceItemNotification Produce()
    {
        Context.PlayerData.GetBoostData().AddBoostData(
            BoostData.TargetType.PRODUCTIVITY, boostItem.BuildingID, boostItem.ItemId, boostItem.BoostRate, NeverEnds);
        return new ProduceItemNotification(true, boostItem);
    }

    public bool Enough() => throw new NotSupportedException();

    /// <summary>
    /// PackAction.Overload leaves boosts out before asking, so a pack that holds one does not run
    /// into this exception.
    /// </summary>
    public bool Overload() => throw new NotSupportedException();

    public Item? Own() => throw new NotSupportedException();

    public Item? Missing() => throw new NotSupportedException();

    public bool Valid() => true;
}
