using Dorvane.BaseGame.Core.Random;

namespace ZOLT;

/// <summary>Opens one pack, whatever amount its reward carries.</summary>
/// <remarks>Client and server open the same pack from the same generator, so the order of the draws is fixed.</remarks>
public abstract class PackAction(ItemActionContext context, string itemId)
    : ItemAction(context), IPreProducable, IProducable, IQueryable
{
    private readonly ProduceResult produceResult = new();
    private PackPath? outer;
    private PackPath? path;

    protected PackItem Pack { get; } =
        context.GameConfigCollection.GetItemFactory().SpawnItem(itemId, 1) as PackItem
        ?? throw new ItemActionInvalidException(itemId);

    protected IRandom Random =>
        Context.Random ?? throw new InvalidOperationException("A pack is drawn only while an action runs");

    private PackPath Path => path ??= PackPath.Enter(outer, Pack);

    /// <summary>What an item gave: for a pack what its action drew, for anything else the item itself.</summary>
    public static List<Item> GetUnpackedRewards(IPreProducable? itemAction, Item item) =>
        item is PackItem && itemAction is PackAction action ? [.. action.produceResult.SucItems] : [item];

    public ProduceResult GetProduceResult() => produceResult;

    public ProduceItemNotification PreProduce()
    {
        ProduceItemNotification notification = new(Pack);
        Draw(notification);
        notification.IsSuc = true;
        return notification;
    }

    public ProduceItemNotification Produce()
    {
        PreProduce();
        ProduceItemNotification notification = new(true, Pack);
        ItemActionFactory factory = Context.GameConfigCollection.GetItemActionFactory();
        foreach (Item item in produceResult.SucItems)
        {
            notification.AddNotification(factory.CreateProducableAction(Context, item).Produce());
        }

        return notification;
    }

    public bool Enough() => throw new NotSupportedException();

    public bool Overload()
    {
        ItemActionFactory factory = Context.GameConfigCollection.GetItemActionFactory();
        foreach (Item item in Pack.GetSubItems())
        {
            ItemAction action = factory.CreateAction(Context, item.ItemId, item.Amount);
            if (action is PackAction inner)
            {
                inner.outer = Path;
            }

            // A boost takes no room and cannot be asked.
            if (action is not ProduceBoostAction && ((IQueryable)action).Overload())
            {
                return true;
            }
        }

        return false;
    }

    public Item? Own() => Pack;

    public Item? Missing() => throw new NotSupportedException();

    public bool Valid() => true;

    /// <summary>Draws the pack's contents and gives each of them to <see cref="Give"/>.</summary>
    protected abstract void Draw(ProduceItemNotification notification);

    /// <summary>Adds an entry to the result, or, for a pack, what is drawn from it now. An entry of no use is left out.</summary>
    protected void Give(Item entry, ProduceItemNotification notification)
    {
        if (!ItemQueryService.Valid(Context, entry.ItemId))
        {
            return;
        }

        if (entry is not PackItem)
        {
            produceResult.SucItems.Add(entry);
            notification.AddNotification(new ProduceItemNotification(true, entry));
            return;
        }

        PackAction inner = (PackAction)Context.GameConfigCollection.GetItemActionFactory()
            .CreateAction(Context, entry.ItemId, entry.Amount);
        inner.outer = Path;
        notification.AddNotification(inner.PreProduce());
        produceResult.SucItems.AddRange(inner.produceResult.SucItems);
    }

    /// <summary>Records an entry that the draw did not give.</summary>
    protected void Fail(Item entry, ProduceItemNotification notification)
    {
        produceResult.FailItems.Add(entry);
        notification.AddNotification(new ProduceItemNotification(false, entry));
    }

    /// <summary>What an opening drew.</summary>
    public sealed class ProduceResult
    {
        /// <summary>In the order of the draws; packs inside the pack are replaced by what they gave.</summary>
        public List<Item> SucItems { get; } = [];

        /// <summary>Entries whose roll failed.</summary>
        public List<Item> FailItems { get; } = [];
    }
}
