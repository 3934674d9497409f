namespace ZOLT;

/// <summary>Gives and takes things of which a player holds a number.</summary>
/// <remarks>Answers from the holding at the time when it was made.</remarks>
public abstract class CountedItemAction : ItemAction, IConsumable, IProducable, IQueryable
{
    private readonly Item delta;
    private readonly long held;

    /// <param name="held">A holding that an old fault has driven below zero counts as none.</param>
    private protected CountedItemAction(ItemActionContext context, string itemId, long amount, long held)
        : base(context)
    {
        delta = Spawn(itemId, amount);
        this.held = Math.Max(0, held);
    }

    public Item Value() => delta;

    public void Consume()
    {
        if (!Enough())
        {
            throw new InsufficientResourcesException();
        }

        Apply(delta.ItemId, -delta.Amount);
    }

    public ProduceItemNotification Produce()
    {
        Apply(delta.ItemId, delta.Amount);
        return new ProduceItemNotification(true, delta);
    }

    public bool Enough() => held >= delta.Amount;

    public virtual bool Overload() => false;

    public Item? Own() => Spawn(delta.ItemId, held);

    public Item? Missing() => Spawn(delta.ItemId, Math.Max(0, delta.Amount - held));

    public bool Valid() => true;

    /// <summary>Changes the holding, saves it and tells of it.</summary>
    private protected abstract void Apply(string itemId, long change);
}
