/*
 * Counts down while the player makes no progress, then queues the objective with the largest
 * finished share for a recommendation. Update drives this with the seconds passed; Postpone
 * restarts the long countdown, while RecommendNextObjective queues the first objective in the list
 * directly. Queued ids go out through the facade's bus, and a second countdown holds the queue
 * back until a recommendation has had its time.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>Draws attention to an objective when the player has made no progress for a while.</summary>
public sealed class ObjectiveRecommender
{
    private const float RecommendInterval = 120;
    private const float RecommendDuration = 10;
    private const float DequeueDelay = 1;

    private readonly Queue<int> queue = [];
    private float untilRecommendation = RecommendInterval;
    private float untilNext;

    /// <summary>The player has made progress.</summary>
    public void Postpone() => untilRecommendation = RecommendInterval;

    /// <summary>
    /// Cuts the wait to one second, whatever was left of the eleven set in Update.
    /// </summary>
    public void EndRecommend() => untilNext = DequeueDelay;

    public void RecommendNextObjective()
    {
        if (DataManager.MilestoneObjective?.GetObjectiveList() is [{ } first, ..])
        {
            queue.Enqueue(first.ObjectiveID);
        }
    }

    public void Clear()
    {
        queue.Clear();
        (untilRecommendation, untilNext) = (RecommendInterval, 0);
    }

    public void Update(float seconds)
    {
        if (DataManager.MilestoneObjective is not { } objectives)
        {
            return;
        }

        // This countdown runs on while the queue waits below, so an id can be queued during
        // another recommendation.
        if ((untilRecommendation -= seconds) <= 0)
        {
            untilRecommendation = RecommendInterval;
            if (FindMostFinishedQuest(objectives) is { } id)
            {
                queue.Enqueue(id);
            }
        }

        if (untilNext > 0)
        {
            untilNext -= seconds;
            return;
        }

        while (queue.TryDequeue(out int objective))
        {
            // An objective can end while its id waits in the queue, and is then dropped.
            if (objectives.IsOngoing(objective))
            {
                AppFacade facade = AppFacade.Instance;
                facade.AskBus(
                    GamePlayBusId.QuestRecommend, "show quest recommend", () => facade.SendMessageCommand(NotiConst.RECOMMEND_OBJECTIVE, objective));
                untilNext = RecommendDuration + DequeueDelay;
            }
        }
    }

    /// <summary>The objective of which the largest part is done, without those that are complete; the first of equals.</summary>
    public static int? FindMostFinishedQuest(MilestoneObjectiveProxy objectives) => objectives.GetObjectiveList()
        .Select(static data => data.ObjectiveID)
        .Where(id => !objectives.CanClaim(id))
        .Select(id => (int?)id)
        .MaxBy(id => (float)objectives.GetCurrentProgress(id!.Value) / objectives.GetTotalProgress(id.Value));
}
