using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.ClientSDK;

/// <summary>The actions of one channel that wait to be sent, and the batch that waits for its answer.</summary>
internal sealed class SendActionQueue
{
    /// <summary>More waiting actions than this are refused.</summary>
    public const int MaxSizeOfSendQueue = 500;

    private const int MaxSizePerRequestSend = 50;

    /// <summary>The ordered channel sends at once when so many actions wait.</summary>
    private const int MinSizeTriggerSend = 5;

    /// <summary>Fewer actions are sent when this time has passed since the last batch.</summary>
    private static readonly TimeSpan MinTimeTriggerSend = TimeSpan.FromSeconds(2);

    /// <summary>Seconds between a batch and its repetition, by how often it was repeated.</summary>
    private static readonly int[] RetryTime = [0, 12, 24, 36, 48, 60, 60, 60, 60, 60];

    private readonly TimeProvider clock;
    private readonly long startSequenceId;
    private readonly LinkedList<NetAction> netActions = [];
    private long lastSendRequestTime;

    public SendActionQueue(ActionChannel channel, TimeProvider clock)
    {
        this.clock = clock;
        Channel = channel;
        IsAsyncReplayChannel = channel == ActionChannel.OrderPlayer;
        startSequenceId = IsAsyncReplayChannel ? 0 : (int)channel * 100_000_000_000;
        Reset();
    }

    public ActionChannel Channel { get; }

    /// <summary>Whether the channel keeps its actions in order and repeats lost ones.</summary>
    public bool IsAsyncReplayChannel { get; }

    /// <summary>How often one action may be repeated.</summary>
    public int ActionRetryTimes { get; internal set; } = 1;

    public long CurrentSequenceId { get; private set; }

    public int Count => netActions.Count;

    public ActionBatch? InFlight { get; private set; }

    public void Add(NetAction action)
    {
        action.Sequence = NextSequenceId();
        netActions.AddLast(action);
    }

    public long NextSequenceId() => ++CurrentSequenceId;

    /// <summary>Takes the next batch, if it is time for one.</summary>
    public ActionBatch? TakeBatch()
    {
        if (InFlight is not null || netActions.First is not { } first || !IsDue(first.Value))
        {
            return null;
        }

        List<NetAction> batch = [];
        while (batch.Count < MaxSizePerRequestSend && netActions.First is { } next)
        {
            batch.Add(next.Value);
            netActions.RemoveFirst();
        }

        lastSendRequestTime = clock.GetTimestamp();
        return InFlight = new ActionBatch(Channel, batch);
    }

    /// <summary>Lets the channel send again.</summary>
    /// <returns>False when the batch belongs to an earlier session.</returns>
    public bool TryFinish(ActionBatch batch)
    {
        if (InFlight != batch)
        {
            return false;
        }

        InFlight = null;
        return true;
    }

    /// <summary>Puts actions back before all others, in their order and with their numbers.</summary>
    public void PutBack(IEnumerable<NetAction> actions)
    {
        foreach (NetAction action in actions.Reverse())
        {
            action.RetryCounter++;
            netActions.AddFirst(action);
        }
    }

    /// <summary>What the server may never have seen; empty when nothing waits.</summary>
    /// <remarks>
    /// Ordered actions that are on their way go along once more, so that the rest cannot overtake them: the server knows
    /// them by their numbers.
    /// </remarks>
    public List<NetAction> Unsent() =>
        netActions.Count == 0 ? [] : [.. IsAsyncReplayChannel ? InFlight?.Actions ?? [] : [], .. netActions];

    /// <summary>Takes out every action that has no answer yet.</summary>
    public List<NetAction> TakeAll()
    {
        List<NetAction> all = [.. InFlight?.Actions ?? [], .. netActions];
        InFlight = null;
        netActions.Clear();
        return all;
    }

    /// <summary>Starts the numbers anew; the first batch needn't wait.</summary>
    public void Reset()
    {
        CurrentSequenceId = startSequenceId;
        lastSendRequestTime = clock.GetTimestamp() - (long)(MinTimeTriggerSend.TotalSeconds * clock.TimestampFrequency);
    }

    private bool IsDue(NetAction first)
    {
        if (!IsAsyncReplayChannel)
        {
            return true;
        }

        TimeSpan elapsed = clock.GetElapsedTime(lastSendRequestTime);
        return (first.RetryCounter == 0 || elapsed.TotalSeconds >= RetryTime[first.RetryCounter - 1])
            && (elapsed >= MinTimeTriggerSend || netActions.Count >= MinSizeTriggerSend);
    }
}
