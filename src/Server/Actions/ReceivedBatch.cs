using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.Server;

/// <summary>The actions of one request, all of one channel.</summary>
internal sealed record ReceivedBatch(SessionId? Session, ActionChannel Channel, List<ActionItem> Items)
{
    /// <summary>A client sends fifty at a time, and at the end of a session its whole queue of five hundred with them.</summary>
    private const int MostActions = 600;

    /// <summary>Each of them may search the database and bring a long answer.</summary>
    private const int MostQuestions = 100;

    public bool IsOrdered => Channel == ActionChannel.OrderPlayer;

    /// <summary>The numbers of all actions of the request, also in one of its legs.</summary>
    public HashSet<long> SequenceIds { get; } = [.. Items.Select(static item => item.SequenceId)];

    /// <exception cref="BaseActionException">The request is no batch of actions.</exception>
    public static ReceivedBatch Read(SignedRequest request)
    {
        RunActionParamDTO body = request.Read<RunActionParamDTO>();
        if (body.Actions is not { Count: > 0 } items)
        {
            throw new BaseActionException((int)CoreActionExceptionCode.RequestIsEmpty, "The request holds no actions");
        }

        if (items.Count > MostActions || items.Contains(null!))
        {
            throw new BaseActionException((int)CoreActionExceptionCode.RequestCorrupt, "The request holds too many actions, or an empty place");
        }

        string session = request.Header(ActionHeader.SessionId);
        ReceivedBatch batch = new(
            body.SessionId == session ? SessionId.Read(session) : null, ReadChannel(request.Header(ActionHeader.Channel)), items);
        return batch.IsOrdered || items.Count(RunsAlone) <= MostQuestions
            ? batch
            : throw new BaseActionException((int)CoreActionExceptionCode.RequestCorrupt, "The request holds too many questions");
    }

    /// <summary>Cuts the batch into the parts that are stored one after the other.</summary>
    /// <remarks>
    /// Effects read what is on the disk. So an action that has one is a leg by itself: it sees all that went before it, and
    /// nothing can be claimed twice. Between two legs other players get to the clans.
    /// </remarks>
    public IEnumerable<ReceivedBatch> Legs()
    {
        for (int start = 0, end; start < Items.Count; start = end)
        {
            int next = Items.FindIndex(start, RunsAlone);
            end = next < 0 ? Items.Count : Math.Max(next, start + 1);
            yield return this with { Items = Items[start..end] };
        }
    }

    /// <summary>The same answer to every action.</summary>
    public List<ActionResponse> AnswerAll(int code, string message) =>
        Items.ConvertAll(_ => Error(code, message));

    public static ActionResponse Error(int code, string message) =>
        new() { ErrorCode = code, ErrorMessage = message };

    private static bool RunsAlone(ActionItem item) => ActionEffects.Of(item) is { RunsAlone: true };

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
