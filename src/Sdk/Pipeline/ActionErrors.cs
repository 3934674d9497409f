using System.Collections.Frozen;
using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.ClientSDK;

/// <summary>Decides what the answers to a batch mean.</summary>
internal static class ActionErrors
{
    /// <summary>Faults on the way: the action is sent again.</summary>
    private static readonly FrozenSet<int> RetryableErrorCodes = new[]
    {
        (int)ClientActionProtocolExceptionCode.HTTPConnectionFailed,
        (int)ClientActionProtocolExceptionCode.HTTPReponseCorrupt,
        (int)ClientActionProtocolExceptionCode.ProtocolCorrupt,
        (int)ClientActionProtocolExceptionCode.ProtocolError,
        (int)ClientActionProtocolExceptionCode.ProtocolDataCorrupt,
        (int)ClientActionProtocolExceptionCode.ProtocolActionMismatch1,
        (int)ClientActionProtocolExceptionCode.HTTPUnknownError,
        (int)ClientActionProtocolExceptionCode.HTTPSystemShutdown,
        (int)ClientActionProtocolExceptionCode.HTTPPrepareError,
        (int)ClientActionProtocolExceptionCode.HTTPWriteFileError,
        (int)ClientActionProtocolExceptionCode.HTTPRecvError,
        (int)SessionServiceExceptionCode.ForwardNetworkError,
        (int)SessionServiceExceptionCode.ForwardServerError,
        (int)SessionServiceExceptionCode.ForwardCallError,
        (int)SessionServiceExceptionCode.PreviousReplayActionError,
    }.ToFrozenSet();

    /// <summary>
    /// Sorts the answers of a batch into those to deliver and those to send again, and finds the one that ends the session.
    /// </summary>
    /// <remarks>
    /// On the ordered channel everything behind a repeated action is repeated with it, so that the server sees all of them
    /// in their order; what it has already applied it answers from memory.
    /// </remarks>
    public static Verdict Judge(SendActionQueue queue, IReadOnlyList<NetActionResponse> responses)
    {
        List<NetActionResponse> deliver = [];
        List<NetActionResponse> again = [];
        foreach (NetActionResponse response in responses)
        {
            if (EndsSession(queue, response))
            {
                return new([.. deliver, .. again, .. responses.Skip(deliver.Count + again.Count)], [], response);
            }

            (again.Count > 0 || IsWorthRepeating(queue, response) ? again : deliver).Add(response);
        }

        return new(deliver, [.. again.Select(response => response.SendAction)], null);
    }

    private static bool IsWorthRepeating(SendActionQueue queue, NetActionResponse response) =>
        queue.IsAsyncReplayChannel
        && !response.SendAction.Declaration.IsLogoutAction
        && RetryableErrorCodes.Contains(response.ErrorCode)
        && response.SendAction.RetryCounter < queue.ActionRetryTimes;

    private static bool EndsSession(SendActionQueue queue, NetActionResponse response) => response.ErrorCode switch
    {
        0 => false,
        (int)SessionServiceExceptionCode.SessionNotOpen
            or (int)SessionServiceExceptionCode.SessionExpired
            or (int)GameActionExceptionCode.GameConfigMismatched => true,
        (int)SessionServiceExceptionCode.SequenceDuplicated when !response.SendAction.Declaration.IsLogoutAction => false,
        _ => queue.IsAsyncReplayChannel && !IsWorthRepeating(queue, response),
    };

    /// <param name="Deliver">Answers for their callers, in order.</param>
    /// <param name="Again">Actions to send again, in order.</param>
    /// <param name="Fatal">The answer that ends the session, if there is one.</param>
    public sealed record Verdict(
        IReadOnlyList<NetActionResponse> Deliver, IReadOnlyList<NetAction> Again, NetActionResponse? Fatal);
}
