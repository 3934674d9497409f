/*
 * Shows the plain reward and lets the player take it with or without a video. Both buttons end in
 * DoHarvest, which claims through the manager, lets the food fly and sets the delivered flag on
 * the shared BoostConfig. That flag allows the page to close and lets the view controller leave
 * its result state.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Hands over what a food rush has brought, more of it for a video.</summary>
public sealed class TrialFarmFoodRushResultPanel : PopupUIPanel
{
    public TrialFarmSharkWanderSceneConfig sharkWanderSceneConfig { get; set; } = null!;

    public ITextWidget amountText { get; set; } = null!;

    public AdsButton adsButton { get; set; } = null!;

    public PressWidget noadsButton { get; set; } = null!;

    /// <summary>From here the food flies.</summary>
    public Placement rewardsAnchor { get; set; } = null!;

    /// <summary>The hunt does not end before the reward is taken.</summary>
    public override void CloseSelf(PageAnimationType animType = PageAnimationType.NULL)
    {
        if (sharkWanderSceneConfig.BoostConfig!.IsBoostRewardDilivered)
        {
            base.CloseSelf(animType);
        }
    }

    protected override void OnStart()
    {
        base.OnStart();
        amountText.SetRawText(ItemService.FormatFoodAmount(DataManager.TrialFarm!.ComputeFoodRushReward(watchAds: false).Amount));
        adsButton.SceneObject.GetScript<Button>()!.Detail = $"x{DataManager.TrialFarm.GetFoodRushSetting().ads_reward_factor}";
        adsButton.Initialize(() => DoHarvest(ads: true));
        noadsButton.AddButtonClickEvent(() => DoHarvest(ads: false));
    }

    private void DoHarvest(bool ads)
    {
        if (!IsValid)
        {
            return;
        }

        // Comes before FinishFoodRush, which clears the rush that Track reads.
        TrialFarmFoodRushUITrackerHelper.Track(ads ? Qeltra.FoodRushUIClickType.GetRewardsWithAds : Qeltra.FoodRushUIClickType.GetRewardWithoutAds);
        Item reward = DataManager.TrialFarm!.ComputeFoodRushReward(ads);
        // False when the claim is refused or no rush is started; then no food flies.
        if (TrialFarmFoodRushManager.FinishFoodRush(ads))
        {
            facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(reward, rewardsAnchor.ScreenMiddle, orderinlayer: -1));
        }

        // Set even after a refused claim, since CloseSelf ignores calls until it is true and the
        // player would be stuck here.
        sharkWanderSceneConfig.BoostConfig!.IsBoostRewardDilivered = true;
        CloseSelf(PageAnimationType.HIDE_FROM_LEFT);
    }
}
