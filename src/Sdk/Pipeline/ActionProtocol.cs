/*
 * Signs outgoing requests and turns what comes back into a list of answers or a
 * BaseActionException. Nothing is kept between calls, so the caller must pass Headers the same
 * string it then posts. Read tests the transport status first, then for an empty body, then the
 * JSON, and last the server's code for the whole request. Codes of single actions pass through it
 * unjudged.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.ClientSDK;

/// <summary>The wire form that logins and batches of actions share.</summary>
internal static class ActionProtocol
{
    /// <summary>A newer server may send records and names that this client doesn't know yet.</summary>
    private static readonly JsonSerializeOptions ReadOptions = new() { ignoreMissedClass = true, ignoreUndefinedEnumType = true };

    /// <summary>The headers of a request, signed over exactly the text that is sent.</summary>
    public static Dictionary<string, string> Headers(ActionChannel channel, string? sessionId, string body, string salt) => new()
    {
        [ActionHeader.SessionId] = sessionId ?? "",
        [ActionHeader.Channel] = channel.ToWireName(),
        [ActionHeader.Signature] = Md5Signature.GenerateMd5(body + salt),
    };

    /// <summary>Opens an answer.</summary>
    /// <exception cref="BaseActionException">There is no usable answer; the code says why.</exception>
    public static List<ActionResponse> Read(int status, string? error, string? body)
    {
        // The transport's code is kept as it is, because ActionErrors decides by that number
        // whether an action is sent again.
        if (status != 0)
        {
            throw new BaseActionException(status, error);
        }

        if (string.IsNullOrEmpty(body))
        {
            throw Fault(ClientActionProtocolExceptionCode.HTTPReponseCorrupt, "The answer is empty");
        }

        RunActionResponseDTO answer = Parse(body);
        // Three refusals keep the server's own code; none is listed as worth repeating, so on the
        // ordered channel they end the session. Other codes become ProtocolError, which is
        // repeated while retries last, and the server's number survives only in the message.
        return answer.ErrorCode switch
        {
            0 => answer.Data?.Responses
                ?? throw Fault(ClientActionProtocolExceptionCode.ProtocolDataCorrupt, "Server Response is Empty"),
            (int)CoreActionExceptionCode.InMaintenance
                or (int)CoreActionExceptionCode.InvalidClientVersion
                or (int)CoreActionExceptionCode.IpFenceBlock =>
                throw new BaseActionException(answer.ErrorCode, answer.ErrorMessage),
            _ => throw Fault(
                ClientActionProtocolExceptionCode.ProtocolError,
                $"Server Response with ErrorCode:{answer.ErrorCode} ErrorMessage:{answer.ErrorMessage}"),
        };
    }

    /// <summary>
    /// Returns the exception instead of throwing it, so it also fits a throw expression or a plain
    /// result, as in FindObstacle.
    /// </summary>
    public static BaseActionException Fault(ClientActionProtocolExceptionCode code, string message) => new((int)code, message);

    /// <summary>
    /// Unreadable JSON and a null result both end as ProtocolCorrupt, so the runner's catch of
    /// BaseActionException covers them.
    /// </summary>
    private static RunActionResponseDTO Parse(string body)
    {
        try
        {
            return SerializableDataLibrary.Instance.SerializeFromJsonString<RunActionResponseDTO>(body, ReadOptions)
                ?? throw Fault(
                    ClientActionProtocolExceptionCode.ProtocolCorrupt,
                    "De-Serialize action response failed. The response is null.");
        }
        catch (SerializableDataException error)
        {
            throw Fault(
                ClientActionProtocolExceptionCode.ProtocolCorrupt, $"De-Serialize action response failed. {error.Message}");
        }
    }
}
