using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>The actions of one request, all of one channel.</summary>
internal sealed record ReceivedBatch(SessionId? Session, ActionChannel Channel, List<ActionItem> Items)
{
    public bool IsOrdered => Channel == ActionChannel.OrderPlayer;

    /// <exception cref="BaseActionException">The request is no batch of actions.</exception>
    public static ReceivedBatch Read(SignedRequest request)
    {
        RunActionParamDTO body = request.Read<RunActionParamDTO>();
        if (body.Actions is not { Count: > 0 } items)
        {
            throw SignedRequest.Refused(CoreActionExceptionCode.RequestIsEmpty, "The request holds no actions");
        }

        string session = request.Header(ActionHeader.SessionId);
        return new(
            body.SessionId == session ? SessionId.Read(session) : null, ReadChannel(request.Header(ActionHeader.Channel)), items);
    }

    /// <summary>The same answer to every action.</summary>
    public List<ActionResponse> AnswerAll(int code, string message) =>
        Items.ConvertAll(_ => Error(code, message));

    public static ActionResponse Error(int code, string message) =>
        new() { ErrorCode = code, ErrorMessage = message };

    private static ActionChannel ReadChannel(string name)
    {
        for (ActionChannel channel = ActionChannel.OrderPlayer; channel < ActionChannel.Max; channel++)
        {
            if (channel.ToWireName() == name)
            {
                return channel;
            }
        }

        throw new BaseActionException((int)SessionServiceExceptionCode.ActionChannelEmpty, "The request names no channel");
    }
}
