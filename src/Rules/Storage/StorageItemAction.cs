namespace ZOLT;

/// <summary>Moves stored goods.</summary>
public sealed class StorageItemAction<TStorageItem> : ItemAction, IConsumable, IProducable, IQueryable
    where TStorageItem : StorageItem
{
    private readonly TStorageItem delta;
    private readonly StorageProxy storage;
    private readonly long originalAmount;

    public StorageItemAction(ItemActionContext context, string itemId, long amount)
        : base(context)
    {
        storage = context.PlayerData.GetStorage();
        delta = (TStorageItem)Spawn(itemId, amount);
        originalAmount = storage.GetItemAmount(itemId);
    }

    public Item Value() => delta;

    public void Consume()
    {
        if (!Enough())
        {
            throw new InsufficientResourcesException();
        }

        Apply(-delta.Amount);
    }

    /// <summary>Gives the goods even when there is no room: who must not, asks <see cref="Overload"/> first.</summary>
    public ProduceItemNotification Produce()
    {
        Apply(delta.Amount);
        return new ProduceItemNotification(true, delta);
    }

    public bool Enough() => originalAmount >= delta.Amount;

    /// <summary>One delivery may pass the store's limit, the next is refused.</summary>
    public bool Overload() => storage.IsCapacityCheckActive && storage.IsFull(storage.GetItemStockType(delta.ItemId));

    public Item? Own() => Spawn(delta.ItemId, Math.Max(0, originalAmount));

    public Item? Missing() => Spawn(delta.ItemId, Math.Max(0, delta.Amount - originalAmount));

    public bool Valid() => true;

    private void Apply(long change)
    {
        string itemId = delta.ItemId;
        storage.AddItem(itemId, change);
        Context.PlayerData.Save();
        long holding = storage.GetItemAmount(itemId);
        Context.PlayerData.OnPlayerDataUpdatedWithObject(
            PlayerDataUpdateEventConst.FOOD_CHANGE, new StorageChangedEvent(itemId, holding, change));

        if (Context.Tessel is { } tessel)
        {
            int capacity = storage.GetCapacity(itemId);
            tessel.NewSigmaGroupWaveBuilder()
                .AddName("player_inventory")
                .AddString("reason", Context.Reason)
                .AddNumber("item_id", delta.RealItemId.ToString())
                .AddNumber("item_amount", change)
                .AddNumber("item_holding", holding)
                .AddNumber("storage_level", storage.GetStorageLevel(storage.GetItemStockType(itemId)))
                .AddNumber("storage_inventory", capacity)
                .AddNumber("storage_left", capacity - storage.GetTotalItems(itemId))
                .Build();
        }
    }
}

/// <summary>An amount of stored goods has changed.</summary>
public sealed record StorageChangedEvent(string ItemId, long CurrentAmount, long Delta);
