namespace Vantor.Tests;

public sealed class PatientThreadsTests
{
    /// <summary>All pieces arrive before the only thread, which rests, has woken for the first.</summary>
    [Fact]
    public async Task NoWorkWaitsForOtherWorkWhileThereAreProcessorsLeft()
    {
        TaskFactory threads = new(new PatientThreads(5));
        await threads.StartNew(static () => { });
        await Task.Delay(50);
        using Barrier all = new(Environment.ProcessorCount);
        bool[] met = await Task.WhenAll(Enumerable.Range(0, all.ParticipantCount).Select(_ => threads.StartNew(Meet)));
        Assert.DoesNotContain(false, met);

        bool Meet() => all.SignalAndWait(TimeSpan.FromSeconds(10));
    }
}
