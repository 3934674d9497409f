using ZOLT.GameAction.Tutorial;

namespace ZOLT;

/// <summary>Gives the player what a coupon holds, once, and shows it.</summary>
public sealed class TutorialActionData_ExchangeCoupon : TutorialActionData
{
    public string CouponId = "";
    public eUIModel Model;
    public bool DisplayUI = true;

    /// <summary>Shows the chest at once instead of when the player is in the village again.</summary>
    public bool ForcePopupRewardUI;

    public string GainSharkUIContentLocalization = "CONGRATULATION_GAIN_NEW_SHARK";
    public List<ExchangeCouponViewSetting> GainSharkUICuzSetting = [];

    public enum eUIModel
    {
        CHEST = 0,
        SHARK = 1,
    }

    public override void Excute(IGameplayInfo info, Base call)
    {
        if (!call.GameActionManager.TryRunAction(new ExchangeTutorialCoupon { couponID = CouponId }, out List<Item>? items)
            || items is null || !DisplayUI)
        {
            return;
        }

        if (Model == eUIModel.SHARK && items.FirstOrDefault() is FishItem shark)
        {
            TutorialPanelParam.Open(call, new TutorialPanelParam_GainShark
            {
                BreedId = shark.BreedId,
                Level = shark.Level,
                ContentLocalization = GainSharkUIContentLocalization,
                GainSharkUICuzSetting = GainSharkUICuzSetting,
            });
        }
        else if (Model == eUIModel.CHEST)
        {
            ShowChest(call, new GetRewardsParam { rewardItems = items, chestVisual = eChestVisualType.QUEST, Reason = "GIFT_FOR_LESSON" });
        }
    }

    private void ShowChest(Base call, GetRewardsParam rewards)
    {
        if (ForcePopupRewardUI)
        {
            call.PageManager?.PopUpPage(PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM, rewards, single: true);
        }
        else
        {
            call.SchedulePageManager.SchedulePopUpPage(
                PageEnum.BASIC_GET_REWARD, new ScheduledPageConditions(new ScheduledPageConditionScene(SceneType.VILLAGE)),
                PageAnimationType.SHOW_WITHOUT_ANIM, rewards);
        }
    }
}

/// <summary>Changes a part of the page that presents a shark.</summary>
[Authored]
public sealed class ExchangeCouponViewSetting
{
    /// <summary>Path of the part.</summary>
    public string UI = "";

    public bool Available = true;

    /// <summary>The words that it shows instead of its own.</summary>
    public string LocalizationKey = "";
}
