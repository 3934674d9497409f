/*
 * Drives the action worker through failures of single actions and of whole answers, and compares
 * the codes the callers get, the messages the session hears and the mode the worker ends in. The
 * server fails single actions through Respond and spoils the text of a whole answer through
 * Tamper. Both hooks are set after the login, which would otherwise be affected as well. Time
 * passes only through client.Run, so the pauses before a repetition can be measured on the
 * client's clock.
 */
using Dorvane.BaseGame.Core.Actions;

namespace Dorvane.ClientSDK.Tests.Pipeline;

/// <summary>What each error means for the action, for those behind it and for the session.</summary>
public sealed class ActionErrorTests
{
    private const string Expired = RemoteServiceMessageCommandConst.SessionExpired;
    private const string Mismatched = RemoteServiceMessageCommandConst.GameConfigMismatched;
    private const string Disconnected = RemoteServiceMessageCommandConst.ClientDisconnected;

    /// <summary>
    /// Name, ordered channel, how often the middle one of three actions fails, its code; then what the session hears and what the callers
    /// get.
    /// </summary>
    public static TheoryData<string, bool, int, int, string?, int[]> Cases => new()
    {
        { "all is well", true, 0, 0, null, [0, 0, 0] },
        { "lost once", true, 1, 0x6002, null, [0, 0, 0] },
        { "behind a failed one", true, 1, 0x6017, null, [0, 0, 0] },
        { "lost twice", true, 2, 0x6002, Disconnected, [0, 0x6002, 0] },
        { "refused", true, 1, 0x100002, Disconnected, [0, 0x100002, 0] },
        { "a status that isn't worth repeating", true, 1, 0x2000d, Disconnected, [0, 0x2000d, 0] },
        { "duplicate", true, 1, 0x600d, null, [0, 0x600d, 0] },
        { "no session", true, 1, 0x6008, Expired, [0, 0x6008, 0] },
        { "other tables", true, 1, 0x10010, Mismatched, [0, 0x10010, 0] },
        { "refused without order", false, 1, 0x100002, null, [0, 0x100002, 0] },
        { "lost without order", false, 1, 0x6002, null, [0, 0x6002, 0] },
        { "session over without order", false, 1, 0x6009, Expired, [0, 0x6009, 0] },
    };

    /// <summary>
    /// By default an ordered action that was lost is repeated once: "lost once" ends with 0, while
    /// the second failure in "lost twice" reaches the caller and ends the session. An action
    /// without order isn't repeated, and its loss alone doesn't end the session.
    /// </summary>
    [Theory]
    [MemberData(nameof(Cases))]
    public void EveryCodeHasItsEffect(string name, bool ordered, int failures, int code, string? message, int[] expected)
    {
        using ActionServer server = new();
        using SdkClient client = new(server.Url);
        client.Login();
        // The type decides the channel: Add goes into the ordered one, Ask into the one without
        // order.
        BaseAction[] actions = ordered ? [new Add(), new Add(), new Add()] : [new Ask(), new Ask(), new Ask()];
        long second = 0;
        server.Respond = item =>
        {
            // Stays 0 until three actions have arrived and then keeps the id of the middle one. It
            // is set only once, because repetitions make Received grow past three.
            second = second == 0 && server.Received.Count == 3 ? server.Received[1].Item.SequenceId : second;
            // The count goes down only when the id matches, so other actions don't use it up. With
            // one failure the middle action fails first (1 > 0) and succeeds when repeated (0 > 0
            // is false).
            return item.SequenceId == second && failures-- > 0 ? new() { ErrorCode = code, ErrorMessage = "no" } : new();
        };

        List<(BaseAction Action, int Code)> answers = [];
        foreach (BaseAction action in actions)
        {
            client.Worker.RunAction(action, answer => answers.Add((answer.ActionRequest, answer.ErrorCode)));
        }

        client.Run(5);
        // The name stands on both sides, so a failed comparison shows which row it was.
        Assert.Equal((name, string.Join(' ', expected)), (name, string.Join(' ', answers.Select(answer => answer.Code))));
        // The answers come in the order in which the actions were run, even if the middle one had
        // to be repeated.
        Assert.Equal(actions, answers.Select(answer => answer.Action));
        Assert.Equal(message is null ? [] : [(message, code)], client.Messages);
        Assert.Equal(message is null ? RemoteServiceActionWorker.WorkMode.Running : RemoteServiceActionWorker.WorkMode.Error, client.Worker.Mode);
    }

    [Fact]
    public void AnActionSentAloneIsNotRepeatedAndTheGameHearsWhy()
    {
        using ActionServer server = new();
        using SdkClient client = new(server.Url);
        client.Login();
        server.Tamper = static _ => "{";
        int code = 0;
        // Sent by itself, the action gets its error at the first failure: one arrival at the
        // server, although three seconds are left for another.
        client.Worker.RunAction(new Ask(), answer => code = answer.ErrorCode, immediateSend: true);

        client.Run(3);
        Assert.Equal((int)ClientActionProtocolExceptionCode.ProtocolCorrupt, code);
        Assert.Single(server.Received);
        (string message, object? body) = Assert.Single(client.Messages);
        Assert.Equal(Disconnected, message);
        Assert.Contains("De-Serialize", Assert.IsType<string>(body));
    }

    /// <summary>The answer to the whole request fails, after the server has applied every action in it.</summary>
    [Theory]
    [InlineData(null)]
    [InlineData("")]
    [InlineData("{")]
    [InlineData("""{"error_code":1}""")]
    [InlineData("""{"data":{"responses":[{}]}}""")]
    public void ALostAnswerIsAskedForAgainInTheSameOrder(string? answer)
    {
        using ActionServer server = new();
        using SdkClient client = new(server.Url);
        client.Login();
        int batches = 0;
        // Spoils only the first answer. By then Respond has already noted the five actions as
        // applied.
        server.Tamper = text => ++batches == 1 ? answer : text;
        HashSet<long> applied = [];
        // An id that arrives again is answered with 0x600d. The callers must still get 0, because
        // after a lost answer "duplicate" means that the action was applied the first time. On a
        // first attempt the same code is passed on as an error.
        server.Respond = item => new() { ErrorCode = applied.Add(item.SequenceId) ? 0 : 0x600d };

        List<int> codes = [];
        for (int i = 0; i < 5; i++)
        {
            client.Worker.RunAction(new Add(), result => codes.Add(result.ErrorCode));
        }

        // The first answer is lost by now, but the callers aren't told while a repetition is still
        // to come.
        client.Run(0.2);
        Assert.Empty(codes);
        client.Run(3);
        Assert.Equal([0, 0, 0, 0, 0], codes);
        Assert.Equal([1, 2, 3, 4, 5, 1, 2, 3, 4, 5], server.Received.Select(received => received.Item.SequenceId));
        Assert.Empty(client.Messages);
    }

    [Fact]
    public void RepetitionsWaitLongerEachTime()
    {
        using ActionServer server = new();
        using SdkClient client = new(server.Url);
        client.Login();
        // The value set last counts: after 3 the action is sent four times, once and then three
        // times more.
        client.Worker.SetReplayActionRetryParameter(11);
        client.Worker.SetReplayActionRetryParameter(3);
        List<double> times = [];
        server.Respond = _ =>
        {
            times.Add(client.Clock.GetUtcNow().ToUnixTimeMilliseconds() / 1000.0);
            return new() { ErrorCode = 0x6002 };
        };
        client.Worker.RunAction(new Add());
        client.Run(60);
        // Pairs each time with the next. Sends at 0, 2, 14 and 38 seconds give gaps of 2, 12 and
        // 24, all within the 60 seconds run above. Rounding takes out the small steps in which
        // time advances.
        Assert.Equal([2, 12, 24], times.Zip(times.Skip(1), (first, second) => Math.Round(second - first)));
        Assert.Equal(RemoteServiceActionWorker.WorkMode.Error, client.Worker.Mode);
    }
}
