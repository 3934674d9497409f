using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Things that the player lacks, and how diamonds make good for them.</summary>
public sealed class Shortfall(List<Item> missing)
{
    private readonly List<Item> items = missing.FindAll(static item => item.Amount > 0);

    public Item Price => ConvertResourcesHelper.ComputePrice(DataManager.GameConfigCollection, DataManager.PlayerData!, items);

    /// <summary>Diamonds come from the shop alone, some things have no price, and food has none while nothing makes it.</summary>
    public bool IsForSale =>
        items.TrueForAll(static item => item.ItemId != ItemTypeConfig.Diamond && item.ItemRow?.price.Count > 1) && Price.Amount < int.MaxValue;

    /// <returns>Whether the player has the things now.</returns>
    public bool TryBuy(GameActionManager actions) => actions.TryRunAction(new ConvertResources
    {
        reason = TrackingAggregate.Instance?.GetReason(TrackingAggregate.ResourceCurrencyExchange),
        reason_detail = TrackingAggregate.Instance?.GetReasonDetail(TrackingAggregate.ResourceCurrencyExchange),
        Items = items.ConvertAll(static item => new ItemDesc(item.ItemId, item.Amount)),
    });
}
