using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT.Feed;

/// <summary>Offers food for a video, a few times a day.</summary>
public sealed class SharkFeedAdsFreeView : AdsButton
{
    /// <summary>Knows what the shark eats.</summary>
    public SharkFeedStageUI FeedUIView { get; set; } = null!;

    public override bool IsAdsFeatureAvailabel =>
        DataManager.ProduceOrders?.DailyBonus.IsFreeFeedingAdsAvailable(TimeUtil.ServerTime) == true;

    public override void Refresh()
    {
        SceneObject.GetScript<Button>()!.Detail =
            $"+{Amounts.Fitting(DataManager.GameConfigCollection.GetGlobalSettingConfig().FreeAdsFeedingFoodAmount)}[{FeedUIView.HudFood.Icon}]";
        base.Refresh();
    }
}
