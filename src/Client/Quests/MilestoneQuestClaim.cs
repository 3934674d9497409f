using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Claims milestone quests and shows what they bring.</summary>
public static class MilestoneQuestClaim
{
    /// <returns>False when the quest is not done, or has been claimed already.</returns>
    public static bool Claim(Base view, int questId, Placement from, Qeltra.QuestActionEntrance entrance)
    {
        if (DataManager.MilestoneQuest?.GetByID(questId)?.CanClaim() != true
            || !view.GameActionManager.TryRunAction(new ClaimMilestoneQuest { questID = questId }, out List<Item>? rewards))
        {
            return false;
        }

        QuestRewards.ShowMilestoneRewards(view, rewards!, from);
        Qeltra.PushCustomPlayerQuestAction(Qeltra.QuestType.Milestone, Qeltra.QuestActionType.Claim, entrance, questId, DataManager.PlayerStatus!.Level);
        return true;
    }
}
