namespace Vantor.Tests;

public sealed class WorkQueueTests : IDisposable
{
    private readonly HeadlessGame game = new();
    private readonly List<string> log = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void AnAwaitedTaskGoesOnInTheGameAndTheClockWaitsForIt()
    {
        new SceneObject("asker").AddScript<Recorder>().Update = () =>
        {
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
            _ = new SceneObject("made after the answer");
        }
    }

    [Fact]
    public void FailingWorkIsLogged()
    {
        game.Engine.Log.Enabled = false;
        game.Engine.Work.Post(() => throw new InvalidOperationException("ill"));
        game.Engine.Work.Post(() => log.Add("next"));
        game.Frame();
        Assert.Equal("next", log.Single());
        Assert.Equal("ill", game.Entries.Single().Failure!.Message);
    }
}
