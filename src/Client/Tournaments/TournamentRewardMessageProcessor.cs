/*
 * Queues reward messages as they arrive and schedules an ending page for the first in the queue on
 * each timer tick, for the village scene. The message travels along as the page's argument.
 */
using Dorvane.BaseGame.Essential.Messages;

namespace ZOLT;

/// <summary>Shows the end of each tournament in which the player has taken part, once they are in the village.</summary>
public sealed class TournamentRewardMessageProcessor : PlayerMessageProcessor
{
    private readonly List<PlayerMessage> pendingMsgs = [];

    protected override IReadOnlyCollection<string> MessageTypes { get; } = [MsgTypes.TOURNAMENT_REWARD];

    protected override void OnStart() => StartTimer(nameof(Tick), 0, Tick, 1);

    protected override void ProcessMsg(PlayerMessage message)
    {
        // A repeated id replaces the earlier message and goes to the back: A, B, then A again
        // leaves B, A.
        pendingMsgs.RemoveAll(earlier => earlier.msgId == message.msgId);
        pendingMsgs.Add(message);
    }

    private void Tick()
    {
        if (pendingMsgs is [var first, ..])
        {
            pendingMsgs.RemoveAt(0);
            SchedulePageManager.SchedulePopUpPage(
                PageEnum.TOURNAMENT_ENDING, new ScheduledPageConditions(new ScheduledPageConditionScene(SceneType.VILLAGE)),
                PageAnimationType.SHOW_WITHOUT_ANIM, new TournamentEndingUIParam(first));
        }
    }
}
