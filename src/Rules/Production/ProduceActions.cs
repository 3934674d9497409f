using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>Gives a building its production order.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class CreateProduceOrder : ReplayAction
{
    /// <summary>The building's uid, which is the order's id too.</summary>
    [ActionParameter("instance_id")]
    public string? instanceId;

    /// <summary>Selects one of the things that the building can make.</summary>
    [ActionParameter("serial_id")]
    public int serialId;

    [ActionParameter("order_now")]
    public bool orderNow;

    [ActionParameter("order_amount")]
    public int orderAmount;
}

/// <summary>Takes what an order has made; too early it costs diamonds and gives the whole order.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class CollectProduceOrder : ReplayAction
{
    [ActionParameter("instance_id")]
    public string? instanceId;

    /// <summary>The building goes on producing.</summary>
    [ActionParameter("auto_order")]
    public bool autoOrder;

    /// <summary>The building gives its order up.</summary>
    [ActionParameter("auto_remove")]
    public bool autoRemove;

    [ActionParameter("auto_order_serial")]
    public int autoOrderSerial;

    /// <summary>Type of the live event that may add to the harvest.</summary>
    [ActionParameter("event_id")]
    public string? eventID;

    /// <summary>The goods arrive even when the storage is full.</summary>
    [ActionParameter("skip_storage_check")]
    public bool skipStorageCheck;
}

/// <summary>Takes what a video adds to an order.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class CollectProduceAdsBonus : ReplayAction
{
    [ActionParameter("instance_id")]
    public string? instanceId;
}

/// <summary>Pays the sea animals for harvesting all food factories at once.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class HarvestFood : ReplayAction;

/// <summary>Turns one food into another.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class FoodExchange : ReplayAction
{
    [ActionParameter("source")]
    public string? sourceID;

    [ActionParameter("target")]
    public string? targetID;

    /// <summary>How much is given away.</summary>
    [ActionParameter("exchange_amount")]
    public long exchangeAmount;
}

/// <summary>Buys missing things with diamonds.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ConvertResources : ReplayAction
{
    [ActionParameter("reason")]
    public string? reason;

    [ActionParameter("reason_detail")]
    public string? reason_detail;

    [ActionParameter("items")]
    public List<ItemDesc>? Items;
}
