using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;

namespace Dorvane.ClientSDK;

/// <summary>Runs the handlers of actions on the player who is logged in.</summary>
internal sealed class LocalActionHandling(RemoteService service, ActionHandlers handlers)
{
    private static readonly LogHelper Log = new("ActionHandling");

    /// <summary>The action whose pre-handler runs.</summary>
    public BaseAction? Running { get; private set; }

    public bool IsRunningActionPreHandle => Running is not null;

    public bool IsRunningActionPostHandle { get; private set; }

    public ActionAttribute DeclarationOf(BaseAction action) =>
        handlers.ActionLibrary.GetActionAttributeByType(action.GetType())
        ?? throw new InvalidOperationException($"{action.GetType()} is not declared as an action");

    /// <summary>Asks the action's check, which draws and changes nothing.</summary>
    /// <returns>What speaks against the action, or null.</returns>
    public Exception? Check(BaseAction action)
    {
        if (action is not ReplayAction replayAction || !DeclarationOf(action).HasPreHandler)
        {
            return null;
        }

        try
        {
            handlers.Check(NewContext(NoRandom.Instance), replayAction);
            return null;
        }
        catch (BaseActionException refusal)
        {
            return refusal;
        }
        catch (Exception fault)
        {
            // To the player this looks like a button that does nothing.
            Log.Error($"The check of {action.GetType().Name} failed: {fault}");
            return fault;
        }
    }

    public HandlerContext NewContext() => NewContext(service.DataContext.SharedRandom ?? NoRandom.Instance);

    /// <summary>Runs the pre-handler, if the action has one, and emits what it tells about the run.</summary>
    /// <returns>What went wrong, or null.</returns>
    public Exception? PreHandle(HandlerContext context, BaseAction action, out object? result)
    {
        result = null;
        if (action is not ReplayAction replayAction || !DeclarationOf(action).HasPreHandler)
        {
            return null;
        }

        Exception? failure = null;
        context.Tessel.Purge();
        Running = action;
        try
        {
            result = handlers.PreHandle(context, replayAction);
        }
        catch (Exception error)
        {
            Log.Error($"RunPreHandleAction failed with error:{error}");
            failure = error;
        }
        finally
        {
            Running = null;
        }

        service.Guard(context.Tessel.Conjure);
        return failure;
    }

    /// <summary>Runs the post-handler, if the action has one, with the server's result.</summary>
    public void PostHandle(NetAction action, object? serverResponse)
    {
        if (!action.Declaration.HasPostHandler || action.Action is not ReplayAction replayAction)
        {
            return;
        }

        IsRunningActionPostHandle = true;
        try
        {
            handlers.PostHandle(action.HandlerContext, replayAction, serverResponse);
        }
        finally
        {
            IsRunningActionPostHandle = false;
        }
    }

    private HandlerContext NewContext(IRandom random) =>
        new(service.DataContext.ProfileId ?? "", service.DataContext.GameWorld, service.ActionTime.ServerTime, random, service.Host.Tessel);
}
