using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.ClientSDK;

/// <summary>Runs actions at once, sends them in batches, and tells each caller exactly once how its action ended.</summary>
/// <remarks>Everything here happens on the main thread.</remarks>
public sealed class RemoteServiceActionWorker
{
    private const int OverCode = (int)ClientActionProtocolExceptionCode.RemoteServiceModeError;

    private static readonly LogHelper Log = new("ActionWorker");

    /// <summary>Answers are handled and batches sent no more often than this.</summary>
    private static readonly TimeSpan TickInterval = TimeSpan.FromMilliseconds(100);

    private readonly RemoteService service;
    private readonly TimeProvider clock;
    private readonly LocalActionHandling handling;
    private readonly RemoteServiceActionRunner runner;
    private readonly SendActionQueue[] queues;

    /// <summary>Batches on their way that left outside their channel's queue.</summary>
    private readonly List<ActionBatch> immediateBatches = [];

    private readonly Queue<ActionBatch> answeredBatches = [];

    /// <summary>Actions that the server never sees or never answers; their callers are told all the same.</summary>
    private readonly Queue<NetActionResponse> ownAnswers = [];

    private long lastTick;
    private int session;
    private bool isResetting;

    internal RemoteServiceActionWorker(RemoteService service, IRemoteActionHttp http, TimeProvider clock, ActionHandlers handlers)
    {
        this.service = service;
        this.clock = clock;
        handling = new(service, handlers);
        runner = new(service, http);
        lastTick = LastReplayActionRunTime = clock.GetTimestamp();
        queues = [.. Enumerable.Range(1, (int)ActionChannel.Max - 1).Select(channel => new SendActionQueue((ActionChannel)channel, clock))];
    }

    public enum WorkMode
    {
        /// <summary>Before the first <see cref="RemoteService.Reset"/>.</summary>
        Start = 0,

        Running = 1,

        /// <summary>The session is over: actions are refused until the next login.</summary>
        Error = 2,
    }

    /// <summary>Hears every answer before its caller does, for development tools.</summary>
    public event Action<NetActionResponse>? NetActionLog;

    /// <summary>Hears of every ordered action that has run, before anything else changes the player; for development tools.</summary>
    public event Action<BaseAction>? ActionRan;

    public WorkMode Mode { get; private set; }

    public bool IsRunningActionPreHandle => handling.IsRunningActionPreHandle;

    public bool IsRunningActionPostHandle => handling.IsRunningActionPostHandle;

    public RemoteServiceStatistics Statistics { get; } = new();

    /// <summary>Whether no action waits for its turn or its answer.</summary>
    public bool IsIdle =>
        queues.All(queue => queue.Count == 0 && queue.InFlight is null)
        && immediateBatches.Count + answeredBatches.Count + ownAnswers.Count == 0;

    /// <summary>When the last action of the ordered channel was run, as a reading of the clock.</summary>
    internal long LastReplayActionRunTime { get; private set; }

    /// <summary>Asks whether an action would run now. Nothing changes.</summary>
    /// <returns>What speaks against it, or null.</returns>
    public Exception? FindObstacle(BaseAction action) =>
        FindOwnObstacle(action)
        ?? (HasSession ? handling.Check(action) : ActionProtocol.Fault(ClientActionProtocolExceptionCode.RemoteServiceModeError, "No session is open"));

    /// <summary>Runs an action's handler now and sends the action to the server.</summary>
    /// <param name="action">The action with its parameters.</param>
    /// <param name="callback">Called once with the answer, also when the action never reaches the server.</param>
    /// <param name="context">Handed back to the callback.</param>
    /// <param name="immediateSend">Sends the action alone and at once; not possible on the ordered channel.</param>
    /// <param name="networkTimeOut">Seconds to grant the answer; 0 for the default.</param>
    /// <returns>The handler's result; null when it has none or refused the action, which ends the session.</returns>
    /// <exception cref="SendQueueMaximumException">Too many actions wait; nothing has run.</exception>
    /// <exception cref="InvalidOperationException">A handler tried to run an action, or a players' build a cheat; nothing has run.</exception>
    public object? RunAction(
        BaseAction action,
        NetActionCallback? callback = null,
        NetActionContext? context = null,
        bool immediateSend = false,
        int networkTimeOut = 0)
    {
        ActionAttribute declaration = handling.DeclarationOf(action);
        if (immediateSend && declaration.IsAsyncReplayChannel)
        {
            throw new InvalidOperationException($"Action:{action.GetType()} is in order channel , can't be sent immediately");
        }

        if (FindOwnObstacle(action) is { } obstacle)
        {
            throw obstacle;
        }

        NetAction netAction = new(action, declaration, handling.NewContext(), callback, context)
        {
            NetWaitTimeOut = networkTimeOut,
            SendTime = clock.GetTimestamp(),
        };
        if (!HasSession)
        {
            AnswerHere(netAction, "No session is open");
            if (Mode == WorkMode.Error)
            {
                service.SendMessageCommand(RemoteServiceMessageCommandConst.ClientDisconnected, OverCode);
            }

            return null;
        }

        if (declaration.IsAsyncReplayChannel)
        {
            LastReplayActionRunTime = clock.GetTimestamp();
        }

        if (handling.PreHandle(netAction.HandlerContext, action, out object? result) is { } failure)
        {
            AnswerHere(netAction, failure.Message);
            service.SendMessageCommand(RemoteServiceMessageCommandConst.PreHandleError, failure.ToString());
            EndSession(OverCode);
            return null;
        }

        if (declaration.IsAsyncReplayChannel)
        {
            service.Guard(() => ActionRan?.Invoke(action));
        }

        Send(netAction, immediateSend);
        return result;
    }

    /// <summary>Allows more repetitions of a lost action; numbers outside 2 to 10 change nothing.</summary>
    public void SetReplayActionRetryParameter(int retryTimes)
    {
        if (retryTimes is >= 2 and <= 10)
        {
            QueueOf(ActionChannel.OrderPlayer).ActionRetryTimes = retryTimes;
        }
    }

    /// <summary>Handles answers and sends what is due.</summary>
    /// <returns>Whether it was time for that and the session goes on.</returns>
    internal bool Update()
    {
        if (clock.GetElapsedTime(lastTick) < TickInterval)
        {
            return false;
        }

        lastTick = clock.GetTimestamp();
        DeliverOwnAnswers();
        while (Mode == WorkMode.Running && answeredBatches.TryDequeue(out ActionBatch? batch))
        {
            Process(batch);
        }

        if (Mode == WorkMode.Running)
        {
            foreach (SendActionQueue queue in queues)
            {
                if (queue.TakeBatch() is { } batch)
                {
                    runner.RunNetSendBatchActionHandle(batch, OnAnswered);
                }
            }
        }

        return Mode == WorkMode.Running;
    }

    /// <summary>Sends what still waits, before the session closes. Nobody hears the answers.</summary>
    internal void SendRemaining()
    {
        if (!HasSession || service.OfflineMode)
        {
            return;
        }

        foreach (SendActionQueue queue in queues)
        {
            if (queue.Unsent() is { Count: > 0 } rest)
            {
                runner.RunNetSendBatchActionHandle(new ActionBatch(queue.Channel, rest), static _ => { });
            }
        }
    }

    /// <summary>Ends the old session's actions and gets ready for a login.</summary>
    /// <remarks>Callers of the old session hear of its end here, before the new one begins, and can start nothing in it.</remarks>
    internal void Reset()
    {
        isResetting = true;
        session++;
        AnswerAllHere("The session was closed");
        DeliverOwnAnswers();
        isResetting = false;
        Array.ForEach(queues, queue => queue.Reset());
        Mode = WorkMode.Running;
    }

    /// <summary>
    /// Whether actions can run. Between two sessions they can't: they would change the old player's records and reach the
    /// server in the new player's name.
    /// </summary>
    private bool HasSession =>
        !isResetting && Mode != WorkMode.Error && (service.OfflineMode || service.DataContext.SessionId is not null);

    private SendActionQueue QueueOf(ActionChannel channel) => queues[(int)channel - 1];

    /// <summary>Finds what no handler could change: a running handler, a queue that is full, a cheat in a players' build.</summary>
    private Exception? FindOwnObstacle(BaseAction action)
    {
        ActionAttribute declaration = handling.DeclarationOf(action);
        if (declaration.IsCheatAction && !service.Host.AllowsCheats)
        {
            return new InvalidOperationException($"{action.GetType().Name} is for development builds");
        }

        SendActionQueue queue = QueueOf(declaration.Channel);
        return declaration.HasPreHandler && handling.Running is { } running
            ? new InvalidOperationException($"PreHandle Re-enter detected! New Action is {action.GetType()}, Pushed Action is {running.GetType()}")
            : queue.Count >= SendActionQueue.MaxSizeOfSendQueue
                ? new SendQueueMaximumException(queue.Channel, queue.Count, SendActionQueue.MaxSizeOfSendQueue)
                : null;
    }

    private void Send(NetAction netAction, bool immediate)
    {
        SendActionQueue queue = QueueOf(netAction.Declaration.Channel);
        if (service.OfflineMode)
        {
            ownAnswers.Enqueue(new(netAction));
        }
        else if (immediate)
        {
            netAction.Sequence = queue.NextSequenceId();
            ActionBatch batch = new(queue.Channel, [netAction]);
            immediateBatches.Add(batch);
            runner.RunNetSendBatchActionHandle(batch, OnAnswered);
        }
        else
        {
            queue.Add(netAction);
        }
    }

    private void OnAnswered(ActionBatch batch)
    {
        if (QueueOf(batch.Channel).TryFinish(batch))
        {
            answeredBatches.Enqueue(batch);
        }
        else if (immediateBatches.Remove(batch))
        {
            Process(batch);
            if (batch.Fault is { } fault)
            {
                service.SendMessageCommand(RemoteServiceMessageCommandConst.ClientDisconnected, fault);
            }
        }
    }

    private void Process(ActionBatch batch)
    {
        int ownSession = session;
        SendActionQueue queue = QueueOf(batch.Channel);
        ActionErrors.Verdict verdict = ActionErrors.Judge(queue, batch.Responses!);
        if (verdict.Fatal is { } fatal)
        {
            Log.Error($"Remote Service run action [{fatal.SendAction.Action.GetType().Name}] met error "
                + $"[{fatal.ErrorCode}-{fatal.ErrorMessage}] and have to shut down");
            EndSession(fatal.ErrorCode);
        }

        foreach (NetActionResponse response in verdict.Deliver)
        {
            if (session == ownSession)
            {
                Apply(response);
                Tell(response);
            }
            else
            {
                // A callback has closed the session: what the others brought must not reach the next one.
                AnswerHere(response.SendAction, "The session was closed");
            }
        }

        if (session == ownSession && Mode == WorkMode.Running)
        {
            queue.PutBack(verdict.Again);
        }
        else
        {
            verdict.Again.ToList().ForEach(action => AnswerHere(action, "The session is over"));
        }
    }

    private void EndSession(int errorCode)
    {
        Mode = WorkMode.Error;
        AnswerAllHere("The session is over");
        string message = errorCode switch
        {
            (int)SessionServiceExceptionCode.SessionNotOpen or (int)SessionServiceExceptionCode.SessionExpired =>
                RemoteServiceMessageCommandConst.SessionExpired,
            (int)GameActionExceptionCode.GameConfigMismatched => RemoteServiceMessageCommandConst.GameConfigMismatched,
            _ => RemoteServiceMessageCommandConst.ClientDisconnected,
        };
        service.SendMessageCommand(message, errorCode);
    }

    /// <summary>Answers everything that has no answer yet: the server's would come too late.</summary>
    private void AnswerAllHere(string reason)
    {
        List<NetAction> pending =
        [
            .. answeredBatches.Concat(immediateBatches).SelectMany(batch => batch.Actions),
            .. queues.SelectMany(queue => queue.TakeAll()),
        ];
        answeredBatches.Clear();
        immediateBatches.Clear();
        pending.ForEach(action => AnswerHere(action, reason));
    }

    private void AnswerHere(NetAction action, string reason) =>
        ownAnswers.Enqueue(new(action) { ErrorCode = OverCode, ErrorMessage = reason });

    /// <remarks>Callbacks may run further actions; what those are told waits for the next tick.</remarks>
    private void DeliverOwnAnswers()
    {
        for (int count = ownAnswers.Count; count > 0 && ownAnswers.TryDequeue(out NetActionResponse? answer); count--)
        {
            Tell(answer);
        }
    }

    /// <summary>Does what an answer means for the session.</summary>
    private void Apply(NetActionResponse response)
    {
        NetAction action = response.SendAction;
        Statistics.AddSample(clock.GetElapsedTime(action.SendTime).TotalSeconds);
        if (action.Declaration.IsLogoutAction)
        {
            service.DataContext.Clear();
        }

        if (Mode == WorkMode.Running)
        {
            service.Guard(() => service.ProcessNotification(response.NotificationFlags));
        }

        service.Guard(() => handling.PostHandle(action, response.ServerResponseResult));
    }

    private void Tell(NetActionResponse response)
    {
        NetAction action = response.SendAction;
        service.Guard(() => NetActionLog?.Invoke(response));
        service.Guard(() => action.ActionCallback?.Invoke(new(
            action.Action,
            response.ServerResponseResult,
            action.ActionContext,
            response.Success ? 0 : response.ErrorCode,
            response.ErrorMessage)));
    }
}
