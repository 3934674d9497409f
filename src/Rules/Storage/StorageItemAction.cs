namespace ZOLT;

/// <summary>Moves stored goods. They are given even when there is no room: who must not, asks <see cref="Overload"/> first.</summary>
public sealed class StorageItemAction<TStorageItem>(ItemActionContext context, string itemId, long amount)
    : CountedItemAction(context, itemId, amount, context.PlayerData.GetStorage().GetItemAmount(itemId))
    where TStorageItem : StorageItem
{
    private StorageProxy Storage => Context.PlayerData.GetStorage();

    /// <summary>One delivery may pass the store's limit, the next is refused.</summary>
    public override bool Overload() => Storage.IsCapacityCheckActive && Storage.IsFull(Storage.GetItemStockType(Value().ItemId));

    private protected override void Apply(string itemId, long change)
    {
        Storage.AddItem(itemId, change);
        Context.PlayerData.Save();
        long holding = Storage.GetItemAmount(itemId);
        Context.PlayerData.OnPlayerDataUpdatedWithObject(
            PlayerDataUpdateEventConst.FOOD_CHANGE, new StorageChangedEvent(itemId, holding, change));

        if (Context.Tessel is { } tessel)
        {
            int capacity = Storage.GetCapacity(itemId);
            tessel.NewSigmaGroupWaveBuilder()
                .AddName("player_inventory")
                .AddString("reason", Context.Reason)
                .AddNumber("item_id", ((TStorageItem)Value()).RealItemId.ToString())
                .AddNumber("item_amount", change)
                .AddNumber("item_holding", holding)
                .AddNumber("storage_level", Storage.GetStorageLevel(Storage.GetItemStockType(itemId)))
                .AddNumber("storage_inventory", capacity)
                .AddNumber("storage_left", capacity - Storage.GetTotalItems(itemId))
                .Build();
        }
    }
}

/// <summary>An amount of stored goods has changed.</summary>
public sealed record StorageChangedEvent(string ItemId, long CurrentAmount, long Delta);
