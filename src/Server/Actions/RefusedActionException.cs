using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>An action of a batch was refused or failed.</summary>
/// <param name="index">Its place in the batch.</param>
/// <param name="cause">What the rules or the server say.</param>
internal sealed class RefusedActionException(int index, Exception cause) : Exception(cause.Message, cause)
{
    public int Index { get; } = index;

    /// <summary>The answer to the action. What is no refusal is a fault of the program and tells the client no details.</summary>
    public ActionResponse Answer => InnerException is BaseActionException refusal
        ? new() { ErrorCode = refusal.Code, ErrorMessage = refusal.Message }
        : new() { ErrorCode = (int)GameActionExceptionCode.ActionPreHandleError, ErrorMessage = "The action has failed" };
}
