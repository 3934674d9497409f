using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>What records of play say about items.</summary>
internal static class ItemTracker
{
    /// <summary>Adds a price, and what the player holds of it now.</summary>
    public static IWaveBuilder AddPrice(this IWaveBuilder record, Item price, ItemActionContext items) =>
        record.AddPrice(price, ItemQueryService.Holding(items, price.ItemId));

    public static IWaveBuilder AddPrice(this IWaveBuilder record, Item price, long holding) => record
        .AddNumber("item_id", price.ItemId)
        .AddNumber("item_amount", price.Amount)
        .AddNumber("item_holding", holding);

    /// <summary>Adds what came or went, and what the player holds of it now.</summary>
    public static IWaveBuilder AddChange(this IWaveBuilder record, Item change, ItemActionContext items) => record
        .AddNumber("item_id", change.ItemId)
        .AddNumber("amount_change", change.Amount)
        .AddNumber("amount_current", ItemQueryService.Holding(items, change.ItemId));
}
