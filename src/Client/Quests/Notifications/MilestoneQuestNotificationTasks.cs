using ZOLT.Client;
using static ZOLT.MilestoneQuestNotificationVisualData;

namespace ZOLT;

/// <summary>News of a quest's progress that waits to be shown, or shows.</summary>
public sealed class MilestoneQuestNotificationVisualData(MilestoneQuestVisualData quest, bool isDaily, int previousProgression)
{
    public enum eState
    {
        Null,
        FadeIn,
        UpdatingProgress,
        WaitingForClaiming,
        Claiming,
        FadeOut,
        End,
    }

    /// <summary>The quest as it was when the latest news of it came.</summary>
    public MilestoneQuestVisualData Quest { get; set; } = quest;

    /// <summary>Daily and milestone quests have their ids apart.</summary>
    public bool IsDaily => isDaily;

    /// <summary>Where the bar begins to grow.</summary>
    public int PreviousProgression => previousProgression;

    public eState State { get; set; }

    /// <summary>The quest is still among those of the player.</summary>
    public bool IsValid => IsDaily
        ? DataManager.DailyQuest?.GetByID(Quest.QuestId) is not null
        : DataManager.MilestoneQuest?.IsOngoing(Quest.QuestId) == true;

    public bool IsComplete => Quest.CurrentProgression >= Quest.TargetProgression;
}

/// <summary>The news that waits, oldest first. A piece stays at the head while it shows, so that one which is cut short comes again.</summary>
public sealed class MilestoneQuestNotificationTasks
{
    private readonly List<MilestoneQuestNotificationVisualData> tasks = [];

    public IReadOnlyList<MilestoneQuestNotificationVisualData> Tasks => tasks;

    public void Add(MilestoneQuestNotificationVisualData task) => tasks.Add(task);

    /// <summary>The oldest piece that the player has yet to see, of a quest that is still there; null when there is none.</summary>
    public MilestoneQuestNotificationVisualData? Pick()
    {
        tasks.RemoveAll(static task => !task.IsValid || task.State >= eState.WaitingForClaiming);
        MergeNotificationTask();
        return tasks.FirstOrDefault();
    }

    public void Clear() => tasks.Clear();

    /// <summary>Several steps of one quest become one piece of news, whose bar grows over all of them.</summary>
    private void MergeNotificationTask()
    {
        MilestoneQuestNotificationVisualData[][] runs = [.. tasks.GroupBy(static task => (task.IsDaily, task.Quest.QuestId)).Select(Enumerable.ToArray)];
        tasks.Clear();
        foreach (MilestoneQuestNotificationVisualData[] steps in runs)
        {
            steps[0].Quest = steps[^1].Quest;
            tasks.Add(steps[0]);
        }
    }
}
