using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>More food from a farm for a video, a few times a day. Sits beside a button.</summary>
public sealed class FoodProduceAdsExtraBonusView : AdsButton
{
    private string? building;
    private SceneObject? gain;

    /// <summary>Stands in the button's place when the day's videos are used up.</summary>
    public SceneObject ProduceInfoUI_OutOfAds { get; set; } = null!;

    /// <summary>Says what a video has brought; a <see cref="HudXpAnimation"/>.</summary>
    public Template GainFood { get; set; } = null!;

    public SceneObject GainFoodAnchor { get; set; } = null!;

    public float GainFoodVFXLifetime { get; set; } = 1;

    public override bool IsAdsFeatureAvailabel => building is not null && ProduceManager.GetOrder(building) is not null
        && DataManager.ProduceOrders!.DailyBonus.IsProduceAdsAvailable(TimeUtil.ServerTime);

    /// <param name="buildingId">The farm that gives the bonus.</param>
    public void Initialize(string buildingId)
    {
        building = buildingId;
        Initialize(OnAdsFinishWatching);
        Refresh();
        if (IsAdsFeatureAvailabel)
        {
            SceneObject.GetScript<Button>()!.Detail = "+" + ItemIcons.Price(DataManager.ProduceOrders!.GetAdsBonusById(buildingId));
        }
    }

    public override void Refresh()
    {
        base.Refresh();
        ProduceInfoUI_OutOfAds.Active = IsUnlocked && !DataManager.ProduceOrders!.DailyBonus.IsProduceAdsAvailable(TimeUtil.ServerTime);
    }

    private void OnAdsFinishWatching()
    {
        if (GameActionManager.TryRunAction(new CollectProduceAdsBonus { instanceId = building }, out ItemExtension? bonus) && bonus is not null)
        {
            facade.SendMessageCommand(
                NotiConst.COLLECT_CURRENCY,
                new CurrencyGainData(bonus.Item, SceneObject.GetScript<Placement>()!.ScreenMiddle, flyingToHud: false, popupAnim: false));
            ShowGain(bonus.Item);
        }

        Refresh();
    }

    /// <summary>The page covers the counters and has no room for words that rise from the scene, so it says itself what has come.</summary>
    private void ShowGain(Item item)
    {
        gain?.Destroy();
        SceneObject words = gain = GainFood.Copy(GainFoodAnchor);
        words.GetScript<HudXpAnimation>()!.SetBonusData(item, item.Amount);
        PopUpMotion motion = words.AddScript<PopUpMotion>(static motion => motion.Kind = PageMotion.Rise);
        StartTimer(nameof(ShowGain), GainFoodVFXLifetime, () => motion.Close(words.Destroy));
    }
}
