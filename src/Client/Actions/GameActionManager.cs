using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.ClientSDK;

namespace ZOLT;

/// <summary>The one way in which pages, managers and timers run game actions.</summary>
/// <remarks>
/// A handler that refuses its action ends the session. So whoever cannot be sure asks with <see cref="TryRunAction"/>;
/// the other forms are for actions that the caller has checked.
/// </remarks>
public sealed class GameActionManager(RemoteService remoteService, IWaitingPage waitingPage)
{
    private static readonly LogHelper Log = new(nameof(GameActionManager));

    /// <summary>Several actions may hold the page open; the last answer closes it.</summary>
    private int waitingActions;

    public RemoteService RemoteService { get; } = remoteService;

    private RemoteServiceActionWorker Worker => RemoteService.ActionWorker;

    /// <summary>Whether an action would run now, for pages that show or hide what can be done.</summary>
    public bool MayRunAction(BaseAction action) => Worker.FindObstacle(action) is null;

    /// <summary>Runs an action if its rules allow it; otherwise nothing happens.</summary>
    /// <returns>Whether the action has run.</returns>
    public bool TryRunAction(BaseAction action, NetActionCallback? callback = null) =>
        TryRunAction<object>(action, out _, callback);

    /// <inheritdoc cref="TryRunAction(BaseAction, NetActionCallback?)"/>
    public bool TryRunAction<TPreHandleReturn>(
        BaseAction action, out TPreHandleReturn? result, NetActionCallback? callback = null)
    {
        result = default;
        if (Worker.FindObstacle(action) is { } obstacle)
        {
            Log.Debug($"{action.GetType().Name} is not run: {obstacle.Message}");
            return false;
        }

        result = RunActionEx<TPreHandleReturn>(action, callback);
        return true;
    }

    /// <summary>Runs an action.</summary>
    /// <returns>What its handler gives back, or null.</returns>
    public object? RunAction(BaseAction action) => RunActionEx(action, null);

    public TPreHandleReturn? RunAction<TPreHandleReturn>(BaseAction action) => RunActionEx<TPreHandleReturn>(action, null);

    /// <summary>Runs an action and hears the server's answer.</summary>
    public object? RunActionEx(BaseAction action, NetActionCallback? callback) => Worker.RunAction(action, callback);

    /// <exception cref="InvalidCastException">The handler gives back something else; the action has run.</exception>
    public TPreHandleReturn? RunActionEx<TPreHandleReturn>(BaseAction action, NetActionCallback? callback) =>
        (TPreHandleReturn?)RunActionEx(action, callback);

    /// <summary>Runs an action and covers the screen until it has ended, however it ends.</summary>
    public TPreHandleReturn? RunActionBlockUI<TPreHandleReturn>(BaseAction action, NetActionCallback? callback)
    {
        TPreHandleReturn? result = RunActionEx<TPreHandleReturn>(action, answer =>
        {
            if (--waitingActions == 0)
            {
                waitingPage.Close();
            }

            callback?.Invoke(answer);
        });
        waitingActions++;
        waitingPage.Open();
        return result;
    }

    /// <summary>Sends an action at once instead of with others; not possible for actions that are replayed in order.</summary>
    public object? RunActionImmediately(BaseAction action) => Worker.RunAction(action, immediateSend: true);

    /// <summary>Runs an action that a routine waits for.</summary>
    /// <param name="action">The action.</param>
    /// <param name="callback">Hears the answer after the task is completed.</param>
    /// <param name="networkTimeOut">Seconds to grant the answer; 0 for the default.</param>
    public RemoteServiceActionTask RunActionWithTask(BaseAction action, NetActionCallback? callback = null, int networkTimeOut = 0)
    {
        RemoteServiceActionTask task = new();
        Worker.RunAction(
            action,
            answer =>
            {
                task.Invoke(answer.Success);
                callback?.Invoke(answer);
            },
            task,
            networkTimeOut: networkTimeOut);
        return task;
    }

    /// <summary>Logs in; a routine can wait for the end.</summary>
    public RemoteServiceActionTask RunLogin(
        DevicePlatform platform, string deviceId, LoginRequest request, LoginCallback? callback = null)
    {
        RemoteServiceActionTask task = new();
        RemoteService.Login(
            platform,
            deviceId,
            request,
            (answer, context, code, message) =>
            {
                task.Invoke(code == 0);
                callback?.Invoke(answer, context, code, message);
            },
            task);
        return task;
    }

    /// <summary>Claims a tournament's reward, which arrives as a message.</summary>
    public void RunGetTournamentRewardAction(string tournamentId, string tournamentEventId, NetActionCallback? callback) =>
        Client<TournamentActionClient>().RedeemReward(tournamentId, tournamentEventId, callback);

    /// <summary>Asks for an opponent.</summary>
    public void JoinMatchmaking(BattleGame.BattleMode battleMode, string? eventId, NetActionCallback? callback) =>
        Client<MatchmakingActionClient>().JoinMatch(battleMode, eventId, callback);

    /// <summary>Claims a message and deletes it.</summary>
    /// <returns>What it brought, or null when there is no such unread message.</returns>
    public List<ReceivedItem>? RunMessageAction(string messageId, NetActionCallback? callback)
    {
        Client<PlayerMessageActionClient>().RunMessageAction(messageId, deleteAfterRead: true, callback, out List<ReceivedItem>? received);
        return received;
    }

    private TClient Client<TClient>()
        where TClient : RemoteActionClient =>
        RemoteService.GetActionClient<TClient>()
        ?? throw new InvalidOperationException($"{typeof(TClient).Name} is not registered");
}
