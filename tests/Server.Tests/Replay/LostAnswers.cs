/*
 * Plays a seeded script over a connection that has accidents and checks that client and server
 * still agree. The player sends its actions through the UnreliableRoad, DriftWatch compares both
 * sides along the way, and CompareAsync compares the end state.
 */
using Xunit.Abstractions;

namespace ZOLT.Server.Tests.Replay;

public sealed class LostAnswers(ITestOutputHelper output)
{
    /// <summary>The long form takes 2,000 actions: set SCRIPT_LENGTH.</summary>
    private static readonly int Length = int.Parse(Environment.GetEnvironmentVariable("SCRIPT_LENGTH") ?? "300");

    [Fact]
    public async Task ClientAndServerStayEqualOverARoadThatLosesDelaysAndRepeats()
    {
        DriftWatch drift = new();
        await using RunningServer running = await RunningServer.StartAsync(drift);
        await using UnreliableRoad road = new(() => running.Server.Url, seed: 1) { AccidentsInHundred = 20 };
        ScriptedPlayer player = new(running.NewClient(road.Url), road, running.Clock, drift, seed: 2);

        player.Play(Length);
        // Turns the accidents off and waits for outstanding answers, so the comparisons below see
        // a settled state.
        player.Finish();

        output.WriteLine($"{road.Accidents} accidents, {player.Logins} logins; {string.Join(", ", player.Ran)}");
        Assert.Null(drift.Difference);
        Assert.Equal(0, drift.Pending);
        Assert.Null(await running.Server.CompareAsync(player.Player, player.Session.SharedRandom!));
    }
}
