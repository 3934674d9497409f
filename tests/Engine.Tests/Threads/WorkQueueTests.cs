/*
 * Checks the engine's work queue: background work with an owner, awaited tasks, and actions posted
 * for later. Each test hands work over, runs one or two frames, and then compares its own log with
 * the entries the game logged. The text in the log tells which callbacks ran and in what order.
 */
namespace Vantor.Tests;

public sealed class WorkQueueTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly List<string> log = [];

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(false, false, 1, 0)]
    [InlineData(true, false, 0, 0)]
    [InlineData(false, true, 0, 1)]
    public void WorkIsHandedToALivingOwnerAndAFailureIsLogged(bool ownerEnds, bool fails, int handed, int logged)
    {
        SceneObject owner = new("owner");
        // The frame after Destroy lets the owner really end before work is started for it.
        if (ownerEnds)
        {
            owner.Destroy();
            game.Frame();
        }

        Task over = game.Engine.Work.Run(owner, () => fails ? throw new IOException("gone") : "made", name => log.Add(new SceneObject(name).Name));
        game.Frame();
        // The task completes successfully in all three cases: a failure goes to the game's log and
        // not to whoever awaits the task.
        Assert.Equal((true, false, handed, logged), (over.IsCompletedSuccessfully, game.Engine.Work.IsBusy, log.Count, game.Entries.Count));
    }

    [Fact]
    public void AnAwaitedTaskGoesOnInTheGameAndTheClockWaitsForIt()
    {
        new SceneObject("asker").AddScript<Recorder>().Update = () =>
        {
            // Only the first update asks, although the script runs in both frames.
            if (log.Count == 0)
            {
                log.Add("asked");
                _ = Ask();
            }
        };
        game.Frame();
        game.Frame();
        Assert.Equal(["asked", "answer in 0.033"], log);

        async Task Ask()
        {
            using IDisposable errand = game.Engine.Work.BeginErrand();
            await Task.Run(() => Thread.Sleep(30));
            log.Add($"answer in {game.Engine.Time.RealNow:0.000}");
            // Creates an object after the await, which must work because the method goes on in the
            // game.
            _ = new SceneObject("made after the answer");
        }
    }

    [Fact]
    public void WhatFailsAfterThePictureStopsNeitherTheRestNorTheClock()
    {
        game.Engine.Work.AfterPicture(() => throw new InvalidOperationException("ill"));
        game.Engine.Work.AfterPicture(() => log.Add("next"));
        // Nothing may run at once; both actions wait for the frame.
        Assert.Empty(log);
        game.Frame();
        Assert.Equal(("next", "ill", false), (log.Single(), game.Entries.Single().Failure!.Message, game.Engine.Work.IsBusy));
    }

    [Fact]
    public void FailingWorkIsLogged()
    {
        // Failures must be recorded even with the log switched off.
        game.Engine.Log.Enabled = false;
        game.Engine.Work.Post(() => throw new InvalidOperationException("ill"));
        game.Engine.Work.Post(() => log.Add("next"));
        game.Frame();
        Assert.Equal("next", log.Single());
        Assert.Equal("ill", game.Entries.Single().Failure!.Message);
    }
}
