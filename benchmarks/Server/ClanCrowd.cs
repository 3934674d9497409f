/*
 * Times how the server answers questions about clans once many players have founded one. RunAsync
 * starts a server, lets one founder per clan log in and found it, and then sets the clans'
 * LivedUntil back by an hour in the database. Only then does it ask, so the first question meets
 * clans that are behind. MeasureAsync prints the first wait apart from the later ones.
 */
using Dorvane.BaseGame.Core.Actions;
using Microsoft.Data.Sqlite;
using ZOLT.Data.ClanNext;
using ZOLT.GameAction.ClanNext;
using ZOLT.Server;
using ZOLT.Server.Tests;

namespace ZOLT.Benchmarks;

/// <summary>How long the clans' pages take to open when people have founded thousands of clans and stayed away for an hour.</summary>
internal static class ClanCrowd
{
    private const int AtOnce = 16;
    private const int Looks = 20;
    private const int HourAway = 3600;

    public static async Task RunAsync(string folder, ServerKeys keys, int clans)
    {
        using ServerProcess server = new(folder, keys, "--development", "true");
        using HttpClient http = new() { BaseAddress = new(server.Url) };
        LoadClient guest = new(http, keys, "guest");
        await guest.LoginAsync();
        await Parallel.ForAsync(0, clans, new ParallelOptions { MaxDegreeOfParallelism = AtOnce }, async (number, _) =>
        {
            // The guest has logged in before, so its table signatures spare each founder the
            // download.
            LoadClient founder = new(http, keys, $"founder {number}") { Tables = guest.Tables };
            await founder.LoginAsync();
            // Even numbers get clan type 0 and odd ones type 1.
            await founder.FoundClanAsync(new() { clanName = $"Clan {number}", badgeId = 1, badgeBgId = 1, type = (ClanType)(number % 2) });
        });
        // Writes to the server's own file while the server runs. Without pooling, the file is
        // closed for good at the end of the block.
        using (SqliteConnection database = new($"Data Source={Path.Combine(folder, "server.db")};Pooling=False"))
        {
            database.Open();
            // Clans whose value is missing or 0 are left as they are by the condition.
            const string Time = "'$.LivedUntil'";
            using SqliteCommand command = new(
                $"UPDATE clan SET json = json_set(json, {Time}, json_extract(json, {Time}) - {HourAway}) WHERE json_extract(json, {Time}) > 0", database);
            command.ExecuteNonQuery();
        }

        // The same device id as the first founder's, so at least one clan must have been founded.
        LoadClient master = new(http, keys, "founder 0");
        await master.LoginAsync();
        await MeasureAsync("the list of clans", guest, static () => new GetClanList());
        await MeasureAsync("a search", guest, static () => new SearchClan { clanName = "Clan 1" });
        await MeasureAsync("one's own clan", master, static () => new GetClanInfo());
        await MeasureAsync("the list of clans afterwards", guest, static () => new GetClanList());

        async Task MeasureAsync(string name, LoadClient player, Func<BaseAction> question)
        {
            double first = await player.AskClansAsync(question());
            List<double> waits = [];
            for (int i = 0; i < Looks; i++)
            {
                waits.Add(await player.AskClansAsync(question()));
            }

            // Sorted, the 20 waits give the upper middle one at index 10 and the worst at the end.
            waits.Sort();
            // The first figure of /proc/loadavg is the load over the last minute; the file exists
            // on Linux.
            Console.WriteLine(
                $"{clans} clans of people, {name}: {first:N0} ms at first, then {waits[Looks / 2]:N0} ms, {waits[^1]:N0} ms at worst; "
                + $"load of the machine {File.ReadAllText("/proc/loadavg").Split(' ')[0]}");
        }
    }
}
