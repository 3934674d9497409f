using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.ClientSDK;

/// <summary>What a caller attaches to an action and gets back with its answer.</summary>
public class NetActionContext;

/// <summary>Hears how an action ended: once for each action, never inside the call that runs it.</summary>
public delegate void NetActionCallback(NetActionCallbackContext callbackContext);

/// <summary>One action on its way through the pipeline.</summary>
public sealed class NetAction(
    BaseAction action, ActionAttribute declaration, HandlerContext handlerContext, NetActionCallback? callback, NetActionContext? context)
{
    public BaseAction Action { get; } = action;

    public ActionAttribute Declaration { get; } = declaration;

    /// <summary>The context in which its handler ran; its time is the action's time on the wire.</summary>
    public HandlerContext HandlerContext { get; } = handlerContext;

    public NetActionCallback? ActionCallback { get; } = callback;

    public NetActionContext? ActionContext { get; } = context;

    /// <summary>Its number on the channel; 0 until it is queued.</summary>
    public long Sequence { get; internal set; }

    /// <summary>Seconds that the caller grants the answer; 0 for the default.</summary>
    public int NetWaitTimeOut { get; init; }

    /// <summary>How often it was put back to be sent again.</summary>
    public int RetryCounter { get; internal set; }

    /// <summary>Clock reading at which it was queued.</summary>
    internal long SendTime { get; init; }
}

/// <summary>The answer to one action, from the server or from the client itself.</summary>
public sealed class NetActionResponse(NetAction sendAction)
{
    public NetAction SendAction { get; } = sendAction;

    public object? ServerResponseResult { get; init; }

    public long NotificationFlags { get; init; }

    /// <summary>0 for success.</summary>
    public int ErrorCode { get; init; }

    public string? ErrorMessage { get; init; }

    /// <remarks>A repeated action that the server calls a duplicate was applied the first time; only its answer was lost.</remarks>
    public bool Success =>
        ErrorCode == 0 || (ErrorCode == (int)SessionServiceExceptionCode.SequenceDuplicated && SendAction.RetryCounter > 0);
}

/// <summary>What a callback receives.</summary>
public sealed class NetActionCallbackContext(
    BaseAction request, object? result, NetActionContext? actionContext, int errorCode, string? debugErrorMessage)
{
    public BaseAction ActionRequest { get; } = request;

    /// <summary>The server's result record, or null.</summary>
    public object? ActionResult { get; } = result;

    public NetActionContext? ActionContext { get; } = actionContext;

    public int ErrorCode { get; } = errorCode;

    public string? DebugErrorMessage { get; } = debugErrorMessage;

    public bool Success => ErrorCode == 0;

    public bool HasError => !Success;
}
