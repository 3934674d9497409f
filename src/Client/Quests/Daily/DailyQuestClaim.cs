using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Claims daily quests and shows what they bring.</summary>
public static class DailyQuestClaim
{
    private const string AdsSource = "DailyQuestCompleteQuest";

    /// <summary>Claims a quest whose rewards fly to the counters.</summary>
    /// <returns>False when another quest has taken its place, or it is not done.</returns>
    public static bool Claim(
        Base view, QuestItemViewData quest, Placement from, Qeltra.QuestActionEntrance entrance = Qeltra.QuestActionEntrance.Panel)
    {
        if (Run(view, quest, isDoubled: false, entrance) is not { } rewards)
        {
            return false;
        }

        QuestRewards.ShowDailyRewards(view, rewards, from);
        view.facade.SendMessageCommand(NotiConst.DAILY_QUEST_DATA_REFRESH);
        return true;
    }

    /// <summary>Opens a chest, for players who watch videos with the offer to get twice as much.</summary>
    public static void OpenChest(UIBase page, QuestItemViewData chest)
    {
        bool isOffered = AdsButton.IsUnlocked && DataManager.ProduceOrders!.DailyBonus.IsDailyQuestAdsAvailable(TimeUtil.ServerTime);
        if (isOffered)
        {
            OpenChestAdsPanelView.Open(page, () => Open(isDoubled: false), () => Open(isDoubled: true), AdsSource);
        }
        else
        {
            Open(isDoubled: false);
        }

        void Open(bool isDoubled)
        {
            if (Run(page, chest, isDoubled, Qeltra.QuestActionEntrance.Panel) is { } rewards)
            {
                page.PageManager!.PopUpPage(PageEnum.BASIC_GET_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM, new GetRewardsParam
                {
                    rewardItems = rewards,
                    chestVisual = isDoubled ? eChestVisualType.DOUBLE_QUEST : eChestVisualType.QUEST,
                    isDouble = isDoubled,
                    Reason = "DAILY_CHEST_REASON",
                });
                page.facade.SendMessageCommand(NotiConst.DAILY_QUEST_DATA_REFRESH);
            }
        }
    }

    /// <summary>Tells in a bubble over a chest what it may hold.</summary>
    public static void ShowPossibleRewards(Base view, QuestItemViewData chest, Placement place) => view.PageManager!.PopUpPage(
        PageEnum.BASIC_CHEST_INFO, PageAnimationType.SHOW_WITHOUT_ANIM,
        new ChestInfoPanelParam([.. ItemPackService.UnpackItems(chest.Rewards)], place.ScreenPoint(new(0.5f, 0.8f))), single: true);

    private static List<Item>? Run(Base view, QuestItemViewData quest, bool isDoubled, Qeltra.QuestActionEntrance entrance)
    {
        // The day may have turned while the page was open: what stands in the slot now is another quest.
        bool isSame = DataManager.DailyQuest?.GetBySlot(quest.Slot) is { } living && living.QuestId == quest.QuestId && quest.CanClaim;
        if (!isSame || !view.GameActionManager.TryRunAction(new ClaimDailyQuest { slot = quest.Slot, adsDoubleReward = isDoubled }, out List<Item>? rewards))
        {
            return null;
        }

        Qeltra.PushCustomPlayerQuestAction(
            Qeltra.QuestType.Daily, Qeltra.QuestActionType.Claim, entrance, quest.QuestId, DataManager.PlayerStatus!.Level);
        return rewards;
    }
}
