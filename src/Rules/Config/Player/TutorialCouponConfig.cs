/*
 * Looks up a tutorial coupon's rewards by the coupon's id, which callers pass as text.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Gifts that the tutorial exchanges once each.</summary>
[GameConfig("TutorialCoupon")]
public class TutorialCouponConfig : GameConfigBase
{
    [GameConfigItem("elements")]
    protected List<TutorialCouponConfigElement> elements = [];

    /// <summary>
    /// Rows store the id as a number, so the index key is its text: coupon_id 7 is looked up as
    /// "7".
    /// </summary>
    private readonly RowIndex<string, TutorialCouponConfigElement> byId =
        new(row => row.coupon_id.ToString());

    public TutorialCouponConfigElement? Get(string couponId) => byId.Find(elements, couponId);
}

[SerializableDataClass]
public sealed class TutorialCouponConfigElement : SerializableDataBase
{
    [SerializableDataField("coupon_id")]
    public int coupon_id { get; init; }

    [SerializableDataField("rewards")]
    public List<ItemDesc> rewards { get; init; } = [];
}
