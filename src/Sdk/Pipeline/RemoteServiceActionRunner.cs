/*
 * Serialises a batch into one signed POST and writes the outcome back into the same batch before
 * handing it on. The worker relies on getting that very object, since it finds its batches by
 * identity. Whether the request succeeds or fails, ReadAnswers gives one response per action in
 * the order sent, and ActionErrors.Judge then sorts them by that order.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.ClientSDK;

/// <summary>Makes one request of a batch of actions, and one answer for each action of what comes back.</summary>
public sealed class RemoteServiceActionRunner(RemoteService service, IRemoteActionHttp http)
{
    public const string CommonActionUrl = "/action";

    private static readonly LogHelper Log = new("ActionRunner");

    /// <summary>Sends a batch and hands it back with its answers; nothing is thrown.</summary>
    internal void RunNetSendBatchActionHandle(ActionBatch batch, Action<ActionBatch> completed)
    {
        // Read once, so that the body and the header name the same session.
        string? sessionId = service.DataContext.SessionId;
        // The time is that of the handler's run, so a repeated action carries its first time and
        // sequence again.
        RunActionParamDTO request = new()
        {
            SessionId = sessionId,
            Actions = [.. batch.Actions.Select(action => new ActionItem
            {
                Action = action.Action,
                Time = action.HandlerContext.ActionTime,
                SequenceId = action.Sequence,
            })],
        };
        SerializableDataLibrary.Instance.SerializeToJsonString(request, out string? body);
        // The longest wait in the batch counts, but never less than the default: waits of 0 and 30
        // give 60 seconds, 0 and 90 give 90. Max throws on an empty sequence, so a batch needs at
        // least one action.
        RemoteServiceNetOptions options = new()
        {
            Timeout = Math.Max(RemoteServiceNetOptions.DefaultNetworkTimeout, batch.Actions.Max(action => action.NetWaitTimeOut)),
            CustomHeaders = ActionProtocol.Headers(batch.Channel, sessionId, body!, service.Host.Md5Salt),
        };
        http.Post(service.RootUrl + CommonActionUrl, body!, options, (status, error, data) =>
        {
            // Must be set before completed runs, because the worker reads Responses without a null
            // check.
            batch.Responses = ReadAnswers(batch, status, error, data);
            completed(batch);
        });
    }

    private static List<NetActionResponse> ReadAnswers(ActionBatch batch, int status, string? error, string? data)
    {
        IReadOnlyList<NetAction> actions = batch.Actions;
        try
        {
            List<ActionResponse> responses = ActionProtocol.Read(status, error, data);
            // Answers are matched by position, and Zip stops at the shorter list. Without this
            // check, three actions with two answers would leave one caller untold; now all three
            // get the mismatch code.
            if (responses.Count != actions.Count)
            {
                throw ActionProtocol.Fault(
                    ClientActionProtocolExceptionCode.ProtocolActionMismatch1,
                    $"response action length:{responses.Count} is not equal to request action length: {actions.Count}");
            }

            return [.. actions.Zip(responses, Answer)];
        }
        catch (BaseActionException fault)
        {
            string message = "SendNetRequest met error:" + fault.Message;
            // Set only when the request fails as a whole; an error code on a single action leaves
            // it null.
            batch.Fault = fault.ToString();
            Log.Error(message);
            return [.. actions.Select(action => new NetActionResponse(action) { ErrorCode = fault.Code, ErrorMessage = message })];
        }
    }

    /// <summary>
    /// An unreadable entry fails its own action only, and the neighbours keep their answers.
    /// </summary>
    private static NetActionResponse Answer(NetAction action, ActionResponse? response) => response is null
        ? new(action)
        {
            ErrorCode = (int)ClientActionProtocolExceptionCode.ProtocolDataCorrupt,
            ErrorMessage = "The answer to this action can't be read",
        }
        : new(action)
        {
            ServerResponseResult = response.Result,
            NotificationFlags = response.NotificationFlags,
            ErrorCode = response.ErrorCode,
            ErrorMessage = response.ErrorMessage,
        };
}
