/*
 * Lets the player of the benchmarks play two days in a game with a server and checks where that
 * leads: a level from 13 to 18, at least 13 breeds, no complaint about room and no difference in
 * the final comparison.
 */
using ZOLT.Benchmarks;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Months;

public sealed class FirstDaysTests
{
    /// <summary>The player of benchmarks/Months does all that the game offers, against a real server and without cheats.</summary>
    [Fact]
    public async Task TwoDaysOfPlayGoAsFarAsTheyShould()
    {
        string folder = Path.Combine(new ServerOptions { DataFolder = "" }.ContentFolder, "tables");
        using BattleRunner runner = new(ServerTables.Load(folder).Collection);
        await using PlayedGame game = await PlayedGame.StartAsync(() => ServerTables.Load(folder), ServedTest.Seed);

        List<string> days = new MonthPlayer(game, runner, hasFisheries: true).Play(days: 2, visits: 4);

        // Serves as the message of the failing checks, because a wrong level alone doesn't tell on
        // which day the play went astray.
        string diary = string.Join('\n', days);
        Assert.True(game.Player.GetPlayerStatus().Level is >= 13 and <= 18, diary);
        Assert.True(game.Player.GetFishes().GetAllFishBreed().Count >= 13, diary);
        Assert.DoesNotContain("no room", diary);
        Assert.Null(await game.CompareAsync());
    }
}
