using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Watches the player's quests: it tells what moves, announces what is done, and leads to where a quest can be done.</summary>
[ManagerKey(ManagerName.Quest)]
public sealed class QuestManager : Manager
{
    private const float CheckInterval = 1;

    private readonly HashSet<int> scheduledDaily = [];
    private readonly HashSet<int> scheduledMilestone = [];
    private readonly ObjectiveRecommender recommender = new();

    /// <summary>The player's milestone quests as they were last shown.</summary>
    public List<MilestoneQuestVisualData> Quests { get; } = [];

    public MilestoneQuestNotificationTasks NotificationTask { get; } = new();

    private static MilestoneQuestProxy? Milestones => DataManager.MilestoneQuest;

    public static MilestoneQuestLineVisualData? GetQuestLineVisualData(MilestoneQuestConfig.Tag tag) =>
        GlobalAssetbundleReference.GetInstance().MilestoneQuestVisualDataCollection?.Line.Find(line => line.Tag == tag);

    public override void Init() => InitAllQuestVisualData();

    public override void Restart()
    {
        // What was announced in one session may have been lost with its pop-ups, and another player may come.
        scheduledDaily.Clear();
        scheduledMilestone.Clear();
        Quests.Clear();
        NotificationTask.Clear();
        recommender.Clear();
    }

    public override void ManageUpdate() => recommender.Update(Engine.Time.FrameTime);

    public void InitAllQuestVisualData()
    {
        Quests.Clear();
        Quests.AddRange(Milestones!.Quests.Select(CreateQuestVisualData));
        facade.SendMessageCommand(NotiConst.REFRESH_MILESTONE_QUEST_VISUAL);
    }

    public void CreateQuestVisualData(int questId)
    {
        if (Milestones?.GetByID(questId) is { } quest)
        {
            MilestoneQuestVisualData visual = CreateQuestVisualData(quest);
            Quests.RemoveAll(old => old.QuestId == questId);
            Quests.Add(visual);
            facade.SendMessageCommand(NotiConst.CREATE_MILESTONE_QUEST_VISUAL, visual);
        }
    }

    public void RemoveQuestVisualData(int questId)
    {
        Quests.RemoveAll(visual => visual.QuestId == questId);
        facade.SendMessageCommand(NotiConst.REMOVE_MILESTONE_QUEST_VISUAL, questId);
    }

    /// <summary>Shows how far a quest has come, if that is news.</summary>
    public void RefreshQuestVisualData(int questId)
    {
        if (Milestones?.GetByID(questId) is not { } quest || Quests.Find(visual => visual.QuestId == questId) is not { } shown
            || (shown.CurrentProgression == quest.Progress && shown.CanClaim == quest.CanClaim()))
        {
            return;
        }

        int previous = shown.CurrentProgression;
        (shown.CurrentProgression, shown.CanClaim) = (quest.Progress, quest.CanClaim());
        facade.SendMessageCommand(NotiConst.REFRESH_MILESTONE_QUEST_VISUAL, shown);
        NotificationTask.Add(new MilestoneQuestNotificationVisualData(shown with { }, isDaily: false, previous));
        recommender.Postpone();
    }

    /// <summary>Announces a milestone quest that is done, once, by the page of its objective.</summary>
    /// <param name="questId">The quest.</param>
    /// <param name="markCanClaim">It only measures what the player has: from now on it stays done.</param>
    public void CheckMilestoneQuestFinish(int questId, bool markCanClaim)
    {
        // The quest may have been claimed a moment ago.
        if (Milestones?.GetByID(questId) is not { } quest || !quest.CanClaim() || !scheduledMilestone.Add(questId))
        {
            return;
        }

        if (DataManager.ConfigObjectiveQuest.GetObjectivesByQuestID(questId)
            .Find(static objective => DataManager.MilestoneObjective!.IsOngoing(objective.objective_id)) is { } objective)
        {
            facade.AskBus(GamePlayBusId.QuestCompletePopUp, "show milestone quest reward popup", () =>
            {
                // Its news may have paid it already; then the treasure of the objective may wait.
                bool isOpen = PageManager!.GetPopUpPageInfo(PageEnum.QUEST) is not null || PageManager.GetPopUpPageInfo(PageEnum.QUEST_OBJECTIVE) is not null;
                if (!isOpen && DataManager.MilestoneObjective!.IsOngoing(objective.objective_id)
                    && (Milestones.GetByID(questId)?.CanClaim() == true || new Client.Quest.Objective(objective.objective_id).CanClaim))
                {
                    ScheduledObjectivePop.Open(PageManager, objective.objective_id);
                }
            });
        }

        if (markCanClaim)
        {
            GameActionManager.TryRunAction(new MarkMilestoneQuestCanClaim { questID = questId, autoMark = true });
        }
    }

    /// <summary>Announces a daily quest that is done, once a day.</summary>
    public void CheckDailyQuestFinish(int slot)
    {
        if (DataManager.DailyQuest?.GetBySlot(slot) is { } quest && quest.CanClaim() && scheduledDaily.Add(slot))
        {
            facade.AskBus(GamePlayBusId.QuestCompletePopUp, "show daily quest reward popup", () =>
            {
                // The player may have claimed it before the page's turn came.
                if (DataManager.DailyQuest?.GetByID(quest.QuestId)?.CanClaim() == true && PageManager!.GetPopUpPageInfo(PageEnum.QUEST) is null)
                {
                    PageManager.PopUpPage(
                        PageEnum.QUEST_REWARD, PageAnimationType.SHOW_WITHOUT_ANIM, new ScheduledDailyQuestRewardPop(quest.QuestId), single: true);
                }
            });
        }
    }

    /// <summary>There are new daily quests.</summary>
    public void ResetScheduledDaily() => scheduledDaily.Clear();

    /// <summary>Shows how far a daily quest has come, also when what has just happened did not count for it: its last step is shown then.</summary>
    public void AddDailyQuestNotificationVisualData(int slot)
    {
        if (DataManager.DailyQuest?.GetBySlot(slot) is { } quest)
        {
            NotificationTask.Add(new MilestoneQuestNotificationVisualData(
                MilestoneQuestVisualData.Of(new DailyQuestCommonItemViewData(quest)), isDaily: true, quest.Progress - 1));
        }
    }

    /// <summary>Draws attention to the player's first objective.</summary>
    public void RecommendNextObjective() => recommender.RecommendNextObjective();

    /// <summary>The recommendation that showed has gone; the next one may follow soon.</summary>
    public void EndRecommend() => recommender.EndRecommend();

    /// <summary>Leads to where a milestone quest can be done.</summary>
    public void MilestoneGo(int questId)
    {
        if (Milestones?.GetByID(questId) is { } quest)
        {
            Follow(BehaviourFactory.CreateMilestone(this, quest));
        }
    }

    /// <summary>Leads to where the daily quest of a slot can be done.</summary>
    public void DailyGo(int slot)
    {
        if (DataManager.DailyQuest?.GetBySlot(slot) is { } quest)
        {
            Follow(BehaviourFactory.CreateDaily(this, quest));
        }
    }

    protected override void OnStart()
    {
        RegisterUpdateScript();
        StartTimer("Watched quests", CheckInterval, Watch, CheckInterval);
    }

    private static void Follow(Behaviour? way)
    {
        if (way?.TellObstacle() == false)
        {
            way.Go();
        }
    }

    private static MilestoneQuestVisualData CreateQuestVisualData(MilestoneQuestBase quest) =>
        MilestoneQuestVisualData.Of(new MilestoneQuestItemViewData(quest));

    /// <summary>No event tells of quests that measure what the player has.</summary>
    private void Watch()
    {
        if (DataManager.PlayerData is null || Quests.Count == 0)
        {
            return;
        }

        foreach (int questId in Milestones!.Quests.Where(static quest => quest.IsMeasuring).Select(static quest => quest.QuestId).ToArray())
        {
            CheckMilestoneQuestFinish(questId, markCanClaim: true);
            RefreshQuestVisualData(questId);
        }
    }
}
