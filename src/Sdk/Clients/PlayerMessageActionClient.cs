/*
 * Pulls messages on a schedule, holds them until they are deleted and sends an action for what is
 * read or deleted. OnConnect empties the state and makes a pull due; OnUpdate sends it with the
 * highest index seen per category, and the answer runs each message through
 * AddNewPendingPlayerMessage. Messages accepted there are announced together in one command.
 * Deleting, directly or after reading, ends in Forget, which moves the id from the pending to the
 * processed messages, so that a later pull cannot bring the message back.
 */
using Dorvane.BaseGame.Essential.Messages;

namespace Dorvane.ClientSDK;

/// <summary>Keeps the player's mailbox fresh and reports what the player reads, claims and deletes.</summary>
public sealed class PlayerMessageActionClient(RemoteService service) : RemoteActionClient(service)
{
    private const string TestMessageType = "TestMessage";

    private static readonly LogHelper Log = new("PlayerMessages");

    private static readonly PlayerMessageCategory[] AlwaysPulled =
        [PlayerMessageCategory.AttachableMessage, PlayerMessageCategory.NotificationMessage, PlayerMessageCategory.ReferralCode];

    /// <summary>
    /// Added to the first pull after connecting; later pulls leave these out.
    /// </summary>
    private static readonly PlayerMessageCategory[] PulledOnConnect =
        [PlayerMessageCategory.IapRedeemMessage, PlayerMessageCategory.TournamentReward];

    private readonly PullSchedule schedule = new(300);
    private readonly OrderedDictionary<string, PlayerMessage> pendingPlayerMessages = [];
    private readonly HashSet<string> processedPlayerMessages = [];
    /// <summary>
    /// Highest msgIndex seen per category; a category without an entry is asked for from -1.
    /// </summary>
    private readonly Dictionary<PlayerMessageCategory, long> playerMessageStarts = [];
    private readonly Queue<string> testMessages = [];
    private bool firstTimePullPlayerMessage;

    /// <summary>Messages received and not yet deleted, by id.</summary>
    public IReadOnlyDictionary<string, PlayerMessage> PendingPlayerMessages => pendingPlayerMessages;

    public void PullSoon() => schedule.Soon();

    /// <summary>Reads or claims a message.</summary>
    /// <returns>The attached items; null when there is no such unread message, and then nothing is sent.</returns>
    public PlayerMessageItemDTO[]? RunMessageAction(string messageId, bool deleteAfterRead, NetActionCallback? callback) =>
        RunMessageAction<object>(messageId, deleteAfterRead, callback, out _);

    /// <inheritdoc cref="RunMessageAction(string, bool, NetActionCallback?)"/>
    /// <param name="result">What the action's handler gives back: packs among the items may have been opened.</param>
    public PlayerMessageItemDTO[]? RunMessageAction<TPreHandleReturn>(
        string messageId, bool deleteAfterRead, NetActionCallback? callback, out TPreHandleReturn? result)
        where TPreHandleReturn : class
    {
        result = null;
        if (!pendingPlayerMessages.TryGetValue(messageId, out PlayerMessage? message) || message.isRead)
        {
            Log.Error($"RunMessageAction:{messageId} failed, because {(message is null ? "it is not in PendingList" : "the message is already read")}");
            return null;
        }

        // The server knows no message without an id.
        PlayerMessageItemDTO[]? items = messageId.Length > 0 ? message.attachedItems?.ToArray() ?? [] : null;
        if (items is not null)
        {
            // The cast throws if the handler returned something other than TPreHandleReturn. The
            // action gets a copy of the items, since the caller receives the array itself.
            result = (TPreHandleReturn?)Run(
                new ProcessMessageAction
                {
                    messageCategory = message.msgCategory,
                    messageType = message.msgType,
                    messageId = messageId,
                    deleteAfterRead = deleteAfterRead,
                    messageItems = [.. items],
                    properties = message.properties,
                },
                callback);
        }

        // Set without waiting for the answer, so a second claim is refused at once. A message
        // without an id gets here too, though nothing was sent for it.
        message.isRead = true;
        if (deleteAfterRead)
        {
            Forget(messageId);
        }

        return items;
    }

    public void RunDeleteMessageAction(string messageId, NetActionCallback? callback)
    {
        if (!pendingPlayerMessages.TryGetValue(messageId, out PlayerMessage? message))
        {
            Log.Error($"RunDeleteMessageAction:{messageId} failed, because it is not in PendingList");
            return;
        }

        // An unread message is deleted all the same, and its items are not claimed here.
        if (!message.isRead)
        {
            Log.Warn($"Message{messageId} is not read, but ask to delete!");
        }

        if (messageId.Length > 0)
        {
            Run(new DeleteMessageAction { messageCategory = message.msgCategory, messageId = messageId }, callback);
        }

        Forget(messageId);
    }

    /// <summary>Takes in a message, once for each id. Of those without one, a single one waits at a time.</summary>
    /// <returns>Whether the player should hear of it.</returns>
    public bool AddNewPendingPlayerMessage(PlayerMessage message)
    {
        // Runs before the duplicate test, so rejected messages move the start too. Indexes 4, 9
        // and 7 leave 9. An unknown category changes no start, but its message is still taken in.
        if (Enum.TryParse(message.msgCategory, out PlayerMessageCategory category)
            && message.msgIndex > playerMessageStarts.GetValueOrDefault(category, -1))
        {
            playerMessageStarts[category] = message.msgIndex;
        }

        string id = message.msgId ?? "";
        // The processed ids come first: TryAdd would otherwise put a deleted message back among
        // the pending ones.
        if (processedPlayerMessages.Contains(id) || !pendingPlayerMessages.TryAdd(id, message))
        {
            bool isPending = pendingPlayerMessages.ContainsKey(id);
            Log.Warn($"NewPlayerMessage{id} incoming, but {(isPending ? "duplicated" : "already processed")}");
            return false;
        }

        // Pending like the others, but queued to be claimed by OnUpdate and kept from the player's
        // notice by returning false.
        if (message.msgCategory == nameof(PlayerMessageCategory.AttachableMessage) && message.msgType == TestMessageType)
        {
            testMessages.Enqueue(id);
            return false;
        }

        return true;
    }

    /// <remarks>What was seen goes with the pending messages: another profile, or the same one, starts from the beginning.</remarks>
    protected override void OnConnect(long now)
    {
        pendingPlayerMessages.Clear();
        processedPlayerMessages.Clear();
        playerMessageStarts.Clear();
        testMessages.Clear();
        firstTimePullPlayerMessage = true;
        schedule.Soon();
    }

    /// <summary>
    /// Stops further pulls; the messages stay readable until the next OnConnect clears them.
    /// </summary>
    protected override void OnDisconnect() => schedule.Stop();

    protected override void OnUpdate(long now)
    {
        if (schedule.TakeTurn(now))
        {
            IEnumerable<PlayerMessageCategory> categories =
                firstTimePullPlayerMessage ? AlwaysPulled.Concat(PulledOnConnect) : AlwaysPulled;
            firstTimePullPlayerMessage = false;
            Run(
                new PullMessagesAction
                {
                    start_list = categories.ToDictionary(
                        category => category.ToString(), category => playerMessageStarts.GetValueOrDefault(category, -1)),
                },
                answer => OnNewPlayerMessages(answer.ActionResult as PlayerMessageListDto));
        }

        // Takes one test message per update and runs it outside the pull's turn, so the queue
        // drains between pulls.
        if (testMessages.TryDequeue(out string? testMessage))
        {
            RunMessageAction(testMessage, deleteAfterRead: true, null);
        }
    }

    private void OnNewPlayerMessages(PlayerMessageListDto? answer)
    {
        // The list is built at once because the filter has side effects: it must run once for each
        // message. A missing answer counts as no messages.
        List<PlayerMessage> accepted = [.. (answer?.Msgs ?? []).Where(AddNewPendingPlayerMessage)];
        if (accepted.Count > 0)
        {
            Service.SendMessageCommand(RemoteServiceMessageCommandConst.SyncPlayerMessage, accepted);
        }
    }

    private void Forget(string messageId)
    {
        pendingPlayerMessages.Remove(messageId);
        // The empty id is shared by messages without one; remembering it would reject those that
        // come later.
        if (messageId.Length > 0)
        {
            processedPlayerMessages.Add(messageId);
        }
    }
}
