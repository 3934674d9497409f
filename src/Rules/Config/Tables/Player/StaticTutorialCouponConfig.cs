/*
 * Fills the tutorial coupon table, in row order, from the built-in rows named TutorialCoupon.
 */
namespace ZOLT;

public sealed class StaticTutorialCouponConfig : TutorialCouponConfig, IBuiltInTable
{
    public StaticTutorialCouponConfig()
    {
        elements = BuiltInRows.Read<TutorialCouponConfigElement>("TutorialCoupon");
        configKey = nameof(GameConfigKey.TutorialCoupon);
    }
}
