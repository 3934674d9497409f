using ZOLT.Client;

namespace ZOLT;

/// <summary>News of a quest's progress that waits to be shown, or shows.</summary>
/// <param name="Quest">The quest as it was when the news came.</param>
/// <param name="IsDaily">Daily and milestone quests have their ids apart.</param>
/// <param name="PreviousProgression">Where the bar begins to grow.</param>
public sealed record MilestoneQuestNotificationVisualData(MilestoneQuestVisualData Quest, bool IsDaily, int PreviousProgression)
{
    /// <summary>The quest is still among those of the player.</summary>
    public bool IsValid => IsDaily
        ? DataManager.DailyQuest?.GetByID(Quest.QuestId) is not null
        : DataManager.MilestoneQuest?.IsOngoing(Quest.QuestId) == true;

    public bool IsComplete => Quest.CurrentProgression >= Quest.TargetProgression;
}

/// <summary>The news that waits, oldest first.</summary>
public sealed class MilestoneQuestNotificationTasks
{
    private readonly List<MilestoneQuestNotificationVisualData> tasks = [];

    public IReadOnlyList<MilestoneQuestNotificationVisualData> Tasks => tasks;

    /// <summary>Several steps of one quest become one piece of news, whose bar grows over all of them.</summary>
    public void Add(MilestoneQuestNotificationVisualData task)
    {
        int same = tasks.FindIndex(other => other.IsDaily == task.IsDaily && other.Quest.QuestId == task.Quest.QuestId);
        if (same < 0)
        {
            tasks.Add(task);
        }
        else
        {
            tasks[same] = task with { PreviousProgression = tasks[same].PreviousProgression };
        }
    }

    /// <summary>Takes the oldest piece of news whose quest is still there; null when there is none.</summary>
    public MilestoneQuestNotificationVisualData? Take()
    {
        while (tasks.Count > 0)
        {
            MilestoneQuestNotificationVisualData first = tasks[0];
            tasks.RemoveAt(0);
            if (first.IsValid)
            {
                return first;
            }
        }

        return null;
    }

    public void Clear() => tasks.Clear();
}
