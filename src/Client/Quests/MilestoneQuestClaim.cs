using Vantor;
using ZOLT.Client;
using ZOLT.Client.Quest;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Claims milestone quests and their objectives, and shows what they bring.</summary>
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

    /// <summary>Claims an objective whose quests are all claimed.</summary>
    /// <param name="hudSeconds">For so long the counters stay in sight.</param>
    /// <returns>False when something is left to do, or it has been claimed already.</returns>
    public static bool Claim(Base view, Objective objective, Placement from, float hudSeconds)
    {
        if (!objective.CanClaim
            || !view.GameActionManager.TryRunAction(new ClaimMilestoneObjective { objectiveID = objective.ObjectiveId }, out List<Item>? rewards))
        {
            return false;
        }

        QuestRewards.ShowObjectiveRewards(view, rewards!, from, hudSeconds);
        return true;
    }
}
