using System.Diagnostics;
using Dorvane.BaseGame.Core.HMACUtils;
using ZOLT.Benchmarks;
using ZOLT.Server;

// Plays the game for weeks, without cheats, against real servers on moved clocks, and writes a line for each day. Run it in Release
// after every change to the tables that the server sends: dotnet run -c Release -- days=30 visits=4 seeds=1,2,3
//   fisheries=no     a player who never builds one
//   keep=FOLDER      where each game leaves a folder that ./play --data goes on with, named by its seed
//   prizes=LEVEL     plays nothing and prints what each thing pays at that level
//   tables=FOLDER    other changes to the tables than those of content/server/tables
Dictionary<string, string> options = args.Select(static arg => arg.Split('=')).ToDictionary(static pair => pair[0], static pair => pair[1]);
int days = int.Parse(options.GetValueOrDefault("days", "30"));
int visits = int.Parse(options.GetValueOrDefault("visits", "4"));
int[] seeds = [.. options.GetValueOrDefault("seeds", "1").Split(',').Select(int.Parse)];
bool hasFisheries = options.GetValueOrDefault("fisheries", "yes") == "yes";
string? keep = options.GetValueOrDefault("keep");
string folder = options.GetValueOrDefault("tables", Path.Combine(new ServerOptions { DataFolder = "" }.ContentFolder, "tables"));

Md5Signature.SetDefaultKey(PlayedGame.Keys.SignatureKey);
if (options.TryGetValue("prizes", out string? level))
{
    PrizeList.Write(folder, int.Parse(level));
    return;
}

using BattleRunner runner = new(ServerTables.Load(folder).Collection);
await Parallel.ForEachAsync(seeds, new ParallelOptions { MaxDegreeOfParallelism = 4 }, async (seed, _) =>
{
    Stopwatch watch = Stopwatch.StartNew();
    (DirectoryInfo, int)? kept = keep is null ? null : (Directory.CreateDirectory(Path.Combine(keep, $"{seed}", "server")), days);
    await using PlayedGame game = await PlayedGame.StartAsync(() => ServerTables.Load(folder), seed, kept);
    List<string> lines = new MonthPlayer(game, runner, hasFisheries).Play(days, visits);
    string? difference = await game.CompareAsync();
    lock (runner)
    {
        Console.WriteLine($"seed {seed}, {visits} visits a day, {watch.Elapsed.TotalSeconds:0} s; {difference ?? "client and server agree"}");
        Console.WriteLine(Diary.Head);
        lines.ForEach(Console.WriteLine);
    }
});
