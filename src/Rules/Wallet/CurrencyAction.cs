/*
 * Applies a gain or cost of one currency to the wallet, handing the base class the amount held at
 * construction, then saves, logs and announces the change.
 */
namespace ZOLT;

public sealed class CurrencyAction(ItemActionContext context, string itemId, long amount)
    : CountedItemAction(context, itemId, amount, context.PlayerData.GetWallet().GetCurrency(itemId))
{
    private protected override void Apply(string itemId, long change)
    {
        WalletProxy wallet = Context.PlayerData.GetWallet();
        wallet.AddCurrency(itemId, change);
        wallet.Save();
        // Read back because AddCurrency clamps to the int range: 2,147,483,600 plus 100 leaves
        // 2,147,483,647, while the reported change stays 100.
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
