using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;

namespace ZOLT.Feed;

/// <summary>Offers food for a video, a few times a day.</summary>
public sealed class SharkFeedAdsFreeView : AdsButton
{
    public override bool IsAdsFeatureAvailabel =>
        DataManager.PlayerData?.GetProduceOrders().DailyBonus.IsFreeFeedingAdsAvailable(TimeUtil.ServerTime) == true;

    public override void Refresh()
    {
        SceneObject.GetScript<Button>()!.Detail =
            $"+{Amounts.Write(DataManager.GameConfigCollection.GetGlobalSettingConfig().FreeAdsFeedingFoodAmount)}[food]";
        base.Refresh();
    }
}
