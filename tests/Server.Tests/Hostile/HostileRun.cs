using System.Collections.Concurrent;
using System.Diagnostics;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.World;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Xunit.Abstractions;
using ZOLT.GameAction;
using ZOLT.GameAction.ClanNext;
using ZOLT.Server.Tests.Replay;

namespace ZOLT.Server.Tests.Hostile;

/// <summary>Signed requests of every kind with extreme parameters. The suite sends a few of each; HOSTILE_REQUESTS=200000 sends the long run.</summary>
/// <remarks>
/// For a million, several runs go side by side: each needs players of its own (HOSTILE_SEED=1, 2 and so on) and a collector that leaves cores to
/// the others (DOTNET_gcServer=0). Over half of the requests end a session, and to log in again costs more than what is refused.
/// </remarks>
public sealed class HostileRun(ITestOutputHelper output)
{
    private const int Intruders = 3;
    private const int Repeats = 25;

    /// <summary>No right brings as much with one request, but for new levels and chests.</summary>
    private const long RichestGain = 100_000_000;

    private static readonly string? Length = Environment.GetEnvironmentVariable("HOSTILE_REQUESTS");

    private static readonly int Seed = int.Parse(Environment.GetEnvironmentVariable("HOSTILE_SEED") ?? "0");

    /// <summary>The suite shares its cores with all other tests.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(Length is null ? 10 : 1);

    private static readonly Type[] Kinds =
    [
        .. ActionLibrary.Instance.ActionMap.Keys
            .Where(static type => !type.IsAbstract && type.Assembly != typeof(HostileRun).Assembly).OrderBy(static type => type.FullName),
    ];

    private readonly ConcurrentDictionary<string, string> findings = [];
    private readonly ConcurrentDictionary<Type, bool> accepted = [];

    [Fact]
    public async Task BreaksNothingMintsNothingAndHoldsUpNobody()
    {
        await using RunningServer running = await RunningServer.StartAsync(isDevelopment: true);
        for (int number = 0; number < Intruders; number++)
        {
            await GetOnAsync(running, number);
        }

        running.IsDevelopment = false;
        await running.RestartAsync();
        using Intruder honest = new(running, "honest");
        await honest.SendAsync(new JoinClan { clanId = "clan-1" });

        int requests = int.Parse(Length ?? $"{Kinds.Length * Intruders * 3}");
        Task attack = Task.WhenAll(Enumerable.Range(0, Intruders).Select(number => Task.Run(() => AttackAsync(running, number, requests / Intruders))));
        TimeSpan longestWait = TimeSpan.Zero;
        for (; !attack.IsCompleted; await Task.Delay(50))
        {
            long start = Stopwatch.GetTimestamp();
            Assert.Equal(0, Assert.Single(await honest.SendAsync(new GetClanInfo())));
            longestWait = TimeSpan.FromTicks(Math.Max(longestWait.Ticks, Stopwatch.GetElapsedTime(start).Ticks));
        }

        await attack;
        output.WriteLine(
            $"{requests} requests, {accepted.Count} of {Kinds.Length} kinds accepted at least once; the honest player waited {longestWait} at most");
        foreach (string fault in running.Faults)
        {
            findings.TryAdd(fault.Split('\n').FirstOrDefault(static line => line.Contains("ZOLT.", StringComparison.Ordinal)) ?? fault, fault);
        }

        findings.Values.ToList().ForEach(output.WriteLine);
        Assert.Empty(findings.Keys);
        Assert.InRange(longestWait, TimeSpan.Zero, Patience);
        Assert.True(accepted.Count > Kinds.Length / 3, "Hardly anything gets past the checks.");
    }

    /// <summary>Plays honestly for a while: a new player owns too little for most actions to be looked at.</summary>
    private static async Task GetOnAsync(RunningServer running, int number)
    {
        int seed = SeedOf(number);
        await using UnreliableRoad road = new(() => running.Server.Url, seed);
        ScriptedPlayer player = new(running.NewClient(road.Url), road, seed) { TimePasses = running.Clock.Advance, Device = $"intruder {number}" };
        player.Play(100 * (number + 1));
        player.Finish();
    }

    private async Task AttackAsync(RunningServer running, int number, int requests)
    {
        Random dice = new(SeedOf(number));
        ExtremeActions actions = new(dice);
        using Intruder intruder = new(running, $"intruder {number}");
        await intruder.LoginAsync();
        ScriptedActions script = new(() => intruder.Player, dice);
        for (int step = 0; intruder.Requests < requests; step++)
        {
            if (step % (2 * Kinds.Length) == 0)
            {
                running.Clock.Advance(600);
                actions.Study(intruder.Possessions);
            }

            // Every kind in turn, and between them what a player might do next, with one value spoiled or none.
            ReplayAction? likely = step % 2 == 1 ? script[step / 2] : null;
            Type kind = likely?.GetType() ?? Kinds[step / 2 % Kinds.Length];
            JObject action = likely is null ? actions.Next(kind) : actions.Spoil(Intruder.Write(likely));
            if (await GainsAsync(intruder, kind, action, dice.Next(4) == 0 ? Repeats : 1)
                && await GainsAsync(intruder, kind, action, Repeats) && await GainsAsync(intruder, kind, action, Repeats))
            {
                Find($"{kind.Name} pays again and again", action);
            }
        }

        // Whatever has been accepted, the profile still loads.
        await intruder.LoginAsync();
    }

    /// <returns>Whether all were accepted and brought something for nothing.</returns>
    private async Task<bool> GainsAsync(Intruder intruder, Type kind, JObject action, int times)
    {
        Dictionary<string, long> before = intruder.Balances;
        int[] codes = await intruder.SendAsync(ActionLibrary.Instance.ActionMap[kind].Channel, action, times);
        if (codes[0] != 0)
        {
            return false;
        }

        accepted[kind] = true;
        Dictionary<string, long> after = intruder.Balances;
        List<long> gains = [.. after.Select(currency => currency.Value - before.GetValueOrDefault(currency.Key))];
        if (after.Values.Any(static amount => amount < 0) || (gains.Max() > RichestGain && gains.Max() > await FindRichestPrizesAsync(intruder)))
        {
            Find($"{kind.Name} makes a balance impossible", action);
        }

        return codes[^1] == 0 && gains.Exists(static gain => gain > 0) && !gains.Exists(static gain => gain < 0);
    }

    /// <summary>What all levels that a player has reached and a chest of each kind hold together.</summary>
    private static async Task<long> FindRichestPrizesAsync(Intruder intruder)
    {
        await intruder.LoginAsync();
        PlayerData player = intruder.Player;
        IEnumerable<Item> levels = Enumerable.Range(1, player.GetPlayerStatus().Level)
            .SelectMany(level => new PlayerLevelUpRewardItem(player.GameConfigCollection, level).Items);
        IEnumerable<Item> chests = ((bool[])[false, true])
            .SelectMany(isDeluxe => ClaimArenaChestHelper.GetPossibleRewards(new() { isDeluxeChest = isDeluxe }, player));
        return levels.Concat(chests).Sum(static item => item.Amount);
    }

    private static int SeedOf(int number) => (Seed * Intruders) + number;

    private void Find(string what, JObject action) => findings.TryAdd(what, $"{what}: {string.Concat(action.ToString(Formatting.None).Take(500))}");
}
