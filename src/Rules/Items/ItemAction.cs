namespace ZOLT;

/// <summary>Applies one item to a player. What it can do is told by the interfaces that it implements.</summary>
/// <remarks>An action is made for one use: some answer from the holding that they found when they were made.</remarks>
public abstract class ItemAction(ItemActionContext context)
{
    protected ItemActionContext Context { get; } = context;

    protected Item Spawn(string itemId, long amount, ItemFactory.ItemParam? parameter = null) =>
        Context.GameConfigCollection.GetItemFactory().SpawnItem(itemId, amount, parameter);
}

/// <summary>Takes the item from the player.</summary>
public interface IConsumable
{
    /// <exception cref="InsufficientResourcesException">The player holds too little; nothing has changed.</exception>
    void Consume();
}

/// <summary>Gives the item to the player.</summary>
public interface IProducable
{
    ProduceItemNotification Produce();
}

/// <summary>Decides what the item will give, without giving it.</summary>
public interface IPreProducable
{
    ProduceItemNotification PreProduce();
}

/// <summary>Answers questions about the player's holding.</summary>
/// <remarks>A question that makes no sense for a kind of item raises <see cref="NotSupportedException"/>.</remarks>
public interface IQueryable
{
    bool Enough();

    /// <summary>The player has no room for the item.</summary>
    bool Overload();

    /// <summary>What the player holds; null where nothing can be told.</summary>
    Item? Own();

    /// <summary>What the player lacks.</summary>
    Item? Missing();

    /// <summary>Granting the item would change something.</summary>
    bool Valid();
}
