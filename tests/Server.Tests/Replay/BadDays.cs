/*
 * Has a ScriptedPlayer run seeded scripts over an UnreliableRoad and then compares its records and
 * random state with the server's. One test sets an accident rate for the road, the other kills and
 * restarts the server process amid the play. In both, what the player counts as confirmed must
 * still hold at the end.
 */
using Dorvane.ClientSDK.Tests;
using Xunit.Abstractions;

namespace ZOLT.Server.Tests.Replay;

/// <summary>Scripts of mixed actions under bad conditions. The suite plays a short form; SCRIPT_LENGTH=2000 plays the long one.</summary>
public sealed class BadDays(ITestOutputHelper output)
{
    /// <summary>
    /// A length of 200 gives 2 kills and 2000 gives 20; below 100 there are none.
    /// </summary>
    private const int ActionsForEachKill = 100;

    private static readonly int Length =
        int.Parse(Environment.GetEnvironmentVariable("SCRIPT_LENGTH") ?? "200");

    [Fact]
    public async Task ClientAndServerStayEqualOverARoadThatLosesDelaysAndRepeats()
    {
        DriftWatch drift = new();
        await using RunningServer running = await RunningServer.StartAsync(drift, isDevelopment: true);
        await using UnreliableRoad road = new(() => running.Server.Url, seed: 1) { AccidentsInHundred = 20 };
        ScriptedPlayer player = new(running.NewClient(road.Url), road, seed: 2) { TimePasses = running.Clock.Advance, LongestAbsence = 30, Drift = drift };

        player.Play(Length);
        player.Finish();

        Report(player, $"{road.Accidents} accidents");
        Assert.Empty(player.Surprises);
        AssertNone(drift.Difference);
        // Nothing may still wait to be compared, or the missing difference above would say too
        // little.
        Assert.Equal(0, drift.Pending);
        AssertNone(await running.Server.CompareAsync(player.Player, player.Session.SharedRandom!));
        Assert.All(player.Confirmed, id => Assert.True(player.Player.GetTutorialStatus().IsTutorialComplete(id)));
    }

    [Fact]
    public async Task AKilledServerGoesOnWhereItStood()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("server-");
        ServerKeys keys = new("salt", "device key", "key of the tests");
        ServerProcess server = new(folder.FullName, keys, "--development", "true");
        // The address is asked for through a function, so the road can follow the server if a
        // restart changes it.
        await using UnreliableRoad road = new(() => server.Url, seed: 3);
        using SdkClient client = new(road.Url) { Md5Salt = keys.RequestSalt, DeviceIdKey = keys.DeviceIdKey };
        ScriptedPlayer player = new(client, road, seed: 4) { LongestPause = 0.3 };
        int kills = 0;
        for (; kills < Length / ActionsForEachKill; kills++)
        {
            player.Play(ActionsForEachKill / 2);
            // Not awaited here: the next 50 actions are played while the server goes down and
            // comes back.
            road.ServerStart = Task.Run(server.KillAndRestart);
            player.Play(ActionsForEachKill / 2);
        }

        player.Finish();
        // The process must be gone before another server opens the same folder.
        server.Dispose();
        Report(player, $"{kills} kills");
        // The block closes this server before the folder is deleted.
        await using (LocalServer last = await LocalServer.StartAsync(new() { DataFolder = folder.FullName, Keys = keys }))
        {
            AssertNone(await last.CompareAsync(player.Player, player.Session.SharedRandom!));
        }

        Assert.All(player.Confirmed, id => Assert.True(player.Player.GetTutorialStatus().IsTutorialComplete(id)));
        // Reached only when all checks pass, so a failed run leaves its data on disk.
        folder.Delete(recursive: true);
    }

    /// <summary>Names the field in full, which a comparison with null would cut off.</summary>
    private static void AssertNone(string? difference) => Assert.True(difference is null, difference);

    private void Report(ScriptedPlayer player, string events) =>
        output.WriteLine($"{events}, {player.Logins} logins; {string.Join(", ", player.Ran)}");
}
