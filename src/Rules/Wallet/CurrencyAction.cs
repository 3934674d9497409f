namespace ZOLT;

public sealed class CurrencyAction : ItemAction, IConsumable, IProducable, IQueryable
{
    private readonly Item delta;
    private readonly Item original;

    public CurrencyAction(ItemActionContext context, string itemId, long amount)
        : base(context)
    {
        delta = Spawn(itemId, amount);

        // A purse that an old fault has driven below zero counts as empty.
        original = Spawn(itemId, Math.Max(0, context.PlayerData.GetWallet().GetCurrency(itemId)));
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

    public ProduceItemNotification Produce()
    {
        Apply(delta.Amount);
        return new ProduceItemNotification(true, delta);
    }

    public bool Enough() => original.Amount >= delta.Amount;

    public bool Overload() => false;

    public Item? Own() => original;

    public Item? Missing() => Spawn(delta.ItemId, Math.Max(0, delta.Amount - original.Amount));

    public bool Valid() => true;

    private void Apply(long change)
    {
        WalletProxy wallet = Context.PlayerData.GetWallet();
        string itemId = delta.ItemId;
        wallet.AddCurrency(itemId, change);
        wallet.Save();
        int holding = wallet.GetCurrency(itemId);

        Context.Tessel?.NewSigmaGroupWaveBuilder()
            .AddName("player_wallet")
            .AddString("reason", Context.Reason)
            .AddNumber("item_id", itemId)
            .AddNumber("item_amount", change)
            .AddNumber("item_holding", holding)
            .Build();

        Context.PlayerData.OnPlayerDataUpdatedWithObject(
            PlayerDataUpdateEventConst.CURRENCY_CHANGE, new CurrencyChangedEvent(itemId, holding, change));
    }
}

/// <summary>A currency has changed.</summary>
public sealed record CurrencyChangedEvent(string ItemId, long CurrentAmount, long Delta);
