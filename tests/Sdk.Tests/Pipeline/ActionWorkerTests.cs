/*
 * Tests how the action worker queues, sends and answers actions, and what becomes of them when a
 * session closes. The constructor logs in, so each test starts with an open session and a player
 * whose counter stands at 5. RunAction runs the handler on the local player at once and queues the
 * action; sending and answering happen later, as client.Run or Service.Update gives the client its
 * turns. The helper Run issues Adds and gathers their codes in the shared list, Counter reads the
 * local effect, and Sent shows what reached the server.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Essential.Accounts;

namespace Dorvane.ClientSDK.Tests.Pipeline;

public sealed class ActionWorkerTests : IDisposable
{
    private readonly ActionServer server = new();
    private readonly SdkClient client;
    private readonly List<int> codes = [];

    public ActionWorkerTests()
    {
        client = new(server.Url);
        client.Login();
    }

    public void Dispose()
    {
        client.Dispose();
        server.Dispose();
    }

    [Fact]
    public void OrderedActionsGatherAndOthersDoNot()
    {
        // The first Add after a pause goes out within a tenth of a second, without waiting for
        // company.
        client.Worker.RunAction(new Add());
        client.Run(0.1);
        Assert.Single(server.Received);

        Run(4);
        client.Worker.RunAction(new Ask());
        client.Run(0.5);
        // The four Adds are still being gathered after half a second, while the Ask, issued after
        // them, is already through. It belongs to another channel with its own range of ids.
        Assert.Equal([("OrderPlayer", 1), ("Player", 200_000_000_001)], Sent());
        // The fifth waiting Add sends them off: 2 received before and 5 now make 7.
        Run(1);
        client.Run(0.1);
        Assert.Equal(7, server.Received.Count);

        Run(120);
        client.Run(0.4);
        string[] batches = [.. server.Http.Requests.TakeLast(3).Select(request => request.Body)];
        // Each action in a body has one "sequence_id", so the pieces less one give the number of
        // actions. A batch holds at most 50, which splits 120 into 50, 50 and 20.
        Assert.Equal([50, 50, 20], batches.Select(body => body.Split("sequence_id").Length - 1));
        // 1 + 4 + 1 + 120 Adds make 126, with no gap and no repetition in their ids.
        Assert.Equal(Enumerable.Range(1, 126).Select(id => (long)id), Sent().Where(sent => sent.Channel == "OrderPlayer").Select(sent => sent.Id));
        Assert.True(client.Worker.IsIdle);
    }

    [Fact]
    public void AFullQueueRefusesAnActionBeforeItsHandlerRuns()
    {
        Run(500);
        SendQueueMaximumException error = Assert.Throws<SendQueueMaximumException>(() => Run(1));
        Assert.Equal("send queue[OrderPlayer] current size: 500 already reached maximum count: 500", error.Message);
        // 5 and the 500 accepted Adds make 505. The refused one has left no mark on the player, so
        // the local state still agrees with what will be sent.
        Assert.Equal(505, Counter());
        client.Run(3);
        Assert.Equal(Enumerable.Repeat(0, 500), codes);
    }

    [Fact]
    public void ClosingASessionAnswersItsActionsOnceAndForgetsTheServersLateAnswers()
    {
        TaskCompletionSource release = new();
        // Only action requests are held back; the login further down has to get through.
        server.Http.BeforeAnswer = context => context.Request.Path == "/action" ? release.Task : Task.CompletedTask;
        Run(5);
        // Sends the first five, so at the close some actions are on their way and the next two are
        // still queued.
        client.Clock.Advance(1);
        client.Service.Update();
        Run(2);
        client.Worker.RunAction(new Ask(), answer =>
        {
            codes.Add(answer.ErrorCode);
            // An answer may itself run an action while the session is closing. One is added to its
            // code to tell it apart from the others in the list.
            client.Worker.RunAction(new Ask(), second => codes.Add(second.ErrorCode + 1));
        });

        client.Service.Reset();
        // 5 + 2 + 1 actions are answered within Reset itself. The one run from the callback isn't
        // among them; its code follows after the next login.
        Assert.Equal(Enumerable.Repeat(0x2000c, 8), codes);
        release.SetResult();
        Assert.Equal(0, client.Login());
        Run(1);
        client.Run(3);
        // Nothing from the released answers shows up here: only the nested action and the new
        // session's Add have been answered.
        Assert.Equal([0x2000c + 1, 0], codes[8..]);
        // The numbering starts at 1 again with each session.
        Assert.Equal(("OrderPlayer", 1L), Sent()[^1]);
        Assert.Empty(client.Messages);
    }

    [Fact]
    public void WhatWasDoneJustBeforeASessionClosesReachesTheServerInOrder()
    {
        Run(5);
        client.Clock.Advance(1);
        client.Service.Update();
        Run(2);
        client.Service.Reset();
        client.WaitForNetwork();
        // Distinct allows for an action that arrives twice; what counts is that all seven came,
        // and in order.
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], Sent().Select(static sent => sent.Id).Distinct());
        Assert.Equal(0, client.Login());
    }

    [Fact]
    public void BetweenTwoSessionsNoActionRuns()
    {
        client.Service.Reset();
        Run(1);
        // The player's data can still be read after the close, but the handler didn't run, so the
        // counter is still 5. The caller gets 0x2000c later, and the action isn't carried over
        // into the new session.
        Assert.Equal(5, Counter());
        Assert.Equal(0, client.Login());
        client.Run(3);
        Assert.Equal([0x2000c], codes);
        Assert.Empty(server.Received);
        Assert.Empty(client.Messages);
    }

    [Fact]
    public void AFaultInACheckIsLoggedWithItsStackAndARefusalIsNot()
    {
        Assert.NotNull(client.Worker.FindObstacle(new Add { Limit = 0 }));
        // A check that throws unexpectedly also counts as an obstacle, so the action is held back
        // just as with a refusal. The log tells the two apart.
        Assert.NotNull(client.Worker.FindObstacle(new Add { Limit = Add.FaultyLimit }));

        string line = Assert.Single(TestGame.Log.Lines, static line => line.Contains("The check of Add failed", StringComparison.Ordinal));
        Assert.Contains("AddHandler.Check", line, StringComparison.Ordinal);
    }

    [Fact]
    public void ARefusedActionEndsTheSessionUnlessItsCheckIsAskedFirst()
    {
        // FindObstacle only asks: the refusal comes back as a value and the worker goes on
        // running. Handing the same action to RunAction ends the session.
        Assert.IsType<GameActionException>(client.Worker.FindObstacle(new Add { Limit = 0 }));
        Assert.Null(client.Worker.FindObstacle(new Add()));
        Assert.Equal(RemoteServiceActionWorker.WorkMode.Running, client.Worker.Mode);

        Run(1);
        Assert.Null(client.Worker.RunAction(new Add { Limit = 0 }, answer => codes.Add(answer.ErrorCode)));
        Assert.Equal(["PreHandleError", "ClientDisconnected"], client.Messages.Select(message => message.Message));
        Assert.Null(client.Worker.RunAction(new Add(), answer => codes.Add(answer.ErrorCode)));
        client.Run(3);
        // The refused Add, the one queued before it and the one run after it all get the same
        // code. Only the queued one had run its handler, so the counter is 6.
        Assert.Equal([0x2000c, 0x2000c, 0x2000c], codes);
        Assert.Equal(6, Counter());
        Assert.NotNull(client.Worker.FindObstacle(new Add()));
        Assert.Empty(server.Received);
    }

    [Fact]
    public void APlayersBuildRefusesCheatsAndGoesOn()
    {
        client.AllowsCheats = false;
        Cheat cheat = new() { command = "item.add" };
        Assert.NotNull(client.Worker.FindObstacle(cheat));
        // Here the refusal is an exception and not the end of the session: the Add that follows
        // still succeeds.
        Assert.Throws<InvalidOperationException>(() => client.Worker.RunAction(cheat));
        Run(1);
        client.Run(3);
        Assert.Equal([0], codes);
    }

    [Fact]
    public void AHandlerCannotRunAnotherAction()
    {
        Exception? refusal = null;
        bool isRunning = false;
        client.Worker.RunAction(new Nested
        {
            Inner = () => (isRunning, refusal) = (client.Worker.IsRunningActionPreHandle, Record.Exception(() => Run(1))),
        });
        Assert.StartsWith("PreHandle Re-enter detected!", refusal?.Message);
        Assert.Equal((true, false), (isRunning, client.Worker.IsRunningActionPreHandle));
        Assert.Equal(5, Counter());
        Assert.Empty(client.Messages);
    }

    /// <summary>
    /// Collect leaves the counter at 5 until the answer comes. The result 7 then makes it 12, and
    /// an error makes it 4.
    /// </summary>
    [Theory]
    [InlineData(0, 12)]
    [InlineData(0x100002, 4)]
    public void TheServersAnswerChangesThePlayerBeforeTheCallerHearsOfIt(int error, int expected)
    {
        server.Respond = _ => error == 0 ? new() { Result = new Counter { Value = 7 } } : new() { ErrorCode = error, ErrorMessage = "no" };
        // Reads the counter within the callback, which proves that the player had been changed
        // before the caller was told.
        client.Worker.RunAction(new Collect(), answer => codes.AddRange([answer.ErrorCode, Counter()]));
        Assert.Equal(5, Counter());
        client.Run(0.5);
        Assert.Equal([error, expected], codes);
    }

    [Fact]
    public void WithoutAServerActionsSucceedAtOnce()
    {
        client.Service.OfflineMode = true;
        Run(2);
        NetActionContext mine = new();
        NetActionContext? returned = null;
        client.Worker.RunAction(new Ask(), answer => returned = answer.ActionContext, mine);
        // Success comes with the next update and not from within RunAction, so a caller doesn't
        // hear back before its own call has returned.
        Assert.Empty(codes);
        client.Run(0.1);
        Assert.Equal([0, 0], codes);
        Assert.Same(mine, returned);
        Assert.Empty(server.Received);
    }

    [Fact]
    public void AnAnswerThatTakesTooLongIsAskedForAgain()
    {
        TaskCompletionSource release = new();
        // The login was request 1, so request 2 is the first attempt at the Add. The repetition is
        // request 3 and isn't held.
        server.Http.BeforeAnswer = _ => server.Http.Requests.Count == 2 ? release.Task : Task.CompletedTask;
        Run(1);
        client.Clock.Advance(0.1);
        client.Service.Update();
        Assert.True(SpinWait.SpinUntil(() => server.Http.Requests.Count == 2, TimeSpan.FromSeconds(30)));
        // The limit is measured on the manual clock: 60 seconds pass at once, and the held request
        // is given up.
        client.Clock.Advance(60);
        client.WaitForNetwork();
        client.Run(0.3);
        release.SetResult();
        Assert.Equal([0], codes);
        // The repetition keeps the id of the first attempt, which is what lets a server recognise
        // it.
        Assert.Equal([1, 1], Sent().Select(sent => sent.Id));
    }

    /// <summary>
    /// Only collects the codes; they arrive once the client gets a turn, so a test has to let time
    /// pass before it looks at the list.
    /// </summary>
    private void Run(int count)
    {
        for (int i = 0; i < count; i++)
        {
            client.Worker.RunAction(new Add(), answer => codes.Add(answer.ErrorCode));
        }
    }

    /// <summary>
    /// Needs player data, which the login provides; it reads the local player and not the server's.
    /// </summary>
    private int Counter() => client.Service.DataContext.PlayerData!.GetDataProxy<CounterProxy>(TestGame.CounterKey)!.Value;

    private List<(string Channel, long Id)> Sent() =>
        [.. server.Received.Select(received => (received.Channel, received.Item.SequenceId))];
}
