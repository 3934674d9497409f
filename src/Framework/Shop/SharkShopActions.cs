using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Shop;

/// <summary>Asks for the catalogue; the answer is a <see cref="SharkShopRefreshResponse"/>.</summary>
[Action(ActionChannel.Player)]
public sealed class SharkShopRefreshAction : BaseAction
{
    /// <summary>The revision that the client holds.</summary>
    [ActionParameter("rev")]
    public long rev;
}

/// <summary>Asks for the promotion packs; the answer is a <see cref="SharkShopRefreshPromotionPacksResponse2"/>.</summary>
[Action(ActionChannel.Player)]
public sealed class SharkShopRefreshPromotionPacks2Action : BaseAction;

/// <summary>Buys an offer.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SharkShopRedeemAction : ReplayAction
{
    [ActionParameter("offer_id")]
    public string? offerId;
}

[SerializableDataClass("SharkShopRefreshResponse")]
public sealed class SharkShopRefreshResponse : SerializableDataBase
{
    [SerializableDataField("rev")]
    public long rev;

    [SerializableDataField("shop")]
    public SharkShopData? shopData;
}

[SerializableDataClass("SharkShopRefreshPromotionPacksResponse2")]
public sealed class SharkShopRefreshPromotionPacksResponse2 : SerializableDataBase
{
    [SerializableDataField("packs_list")]
    public List<SharkShopPromotionPacks>? PacksList { get; set; }
}

/// <summary>Why the server refuses a request to the shop.</summary>
public enum ShopExceptionCode
{
    Unkonwn = ExceptionCode.ShopExceptionCodeStart,
    PromotionPackTypeInvalid,
    PromotionPackNull,
    PromotionPackInvalid,
    PromotionPackActiveStatusInvalid,
}
