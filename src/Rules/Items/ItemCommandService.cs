namespace ZOLT;

/// <summary>Gives and takes items.</summary>
public static class ItemCommandService
{
    /// <exception cref="ValidationException">Items of this kind cannot be taken.</exception>
    /// <exception cref="InsufficientResourcesException">The player holds too little; nothing has changed.</exception>
    public static void Consume(ItemActionContext context, string itemId, long amount, object? extraData = null)
    {
        IConsumable action = context.GameConfigCollection.GetItemActionFactory()
            .CreateConsumableAction(context, itemId, amount, extraData)
            ?? throw new ValidationException($"item {itemId} can not be consumed");
        action.Consume();
    }

    /// <inheritdoc cref="Consume(ItemActionContext, string, long, object?)"/>
    public static void Consume(ItemActionContext context, Item item, object? extraData = null) =>
        Consume(context, item.ItemId, item.Amount, extraData);

    public static void Produce(ItemActionContext context, string itemId, long amount, object? extraData = null) =>
        context.GameConfigCollection.GetItemActionFactory()
            .CreateProducableAction(context, itemId, amount, extraData)
            .Produce();

    public static void Produce(ItemActionContext context, Item item, object? extraData = null) =>
        Produce(context, item.ItemId, item.Amount, extraData);

    /// <summary>Gives each entry in order, before the next one is looked at.</summary>
    public static void Produce(ItemActionContext context, IEnumerable<ItemDesc> descriptions)
    {
        foreach (ItemDesc description in descriptions)
        {
            Produce(context, description.id, description.amount);
        }
    }
}
