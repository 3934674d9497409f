using System.Diagnostics;
using System.Numerics;
using Vantor;
using Xunit.Abstractions;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Village;

/// <summary>
/// A player of some weeks taps, drags and zooms about the village without aim, and closes the pages that this opens. Nothing may
/// fail, and nothing may pile up.
/// </summary>
/// <remarks>VILLAGE_MINUTES=60 plays for an hour of game time, with other touches each time; the short form repeats its own.</remarks>
public sealed class VillageHourTests(ITestOutputHelper output) : ServedGame
{
    private const string Alone = "VILLAGE_ALONE";
    private const int PageSeconds = 2;
    private const int SecondsToSend = 5;
    private const string Grown = "more than after a quarter of the time";

    /// <summary>Plays in a process of its own: what other tests leave in this one comes and goes, and would be counted.</summary>
    [Fact]
    public async Task AimlessTouchesBreakNothing()
    {
        if (Environment.GetEnvironmentVariable(Alone) is not null)
        {
            Play();
            return;
        }

        ProcessStartInfo start = new("dotnet")
        {
            ArgumentList = { "test", typeof(VillageHourTests).Assembly.Location, "--filter", nameof(AimlessTouchesBreakNothing), "--logger",
                "console;verbosity=detailed" },
            Environment = { [Alone] = "1" },
            RedirectStandardOutput = true,
        };
        using Process process = Process.Start(start)!;
        string told = await process.StandardOutput.ReadToEndAsync();
        await process.WaitForExitAsync();
        output.WriteLine(told);
        Assert.True(process.ExitCode == 0 && told.Contains(Grown, StringComparison.Ordinal), told);
    }

    private void Play()
    {
        string? length = Environment.GetEnvironmentVariable("VILLAGE_MINUTES");
        int seed = Environment.GetEnvironmentVariable("VILLAGE_SEED") is { } given ? int.Parse(given)
            : length is null ? 1 : Random.Shared.Next(100_000);
        output.WriteLine($"VILLAGE_SEED={seed}");
        Random random = new(seed);
        double minutes = double.Parse(length ?? "1");
        Begin();
        Run.Engine.Work.Post(Settle);
        int wait = 0;
        Run.RunUntil(() => wait++ >= SecondsToSend * 30);
        Run.Engine.Work.Post(() => Run.Facade.SendMessageCommand(NotiConst.RESTART_GAME));
        Run.RunUntil(() => Run.Scenes.GetCurrentScene() != SceneType.VILLAGE);
        Run.RunIntoVillage();
        Run.RunUntil(() => Run.Engine.Part<VillageMemory>().IntroFinish);
        int reached = 0;
        int start = Run.Game.Entries.Count;
        (double Small, double Large) early = default;
        int rounds = (int)(minutes * 60);
        for (int second = 0; second < rounds; second++)
        {
            bool isFree = !Pages.IsAnyPageShowed();
            reached += isFree ? 1 : 0;
            if (isFree || second % PageSeconds != 0 || !GoBack())
            {
                Touch(Run.Game, random);
            }

            int frames = 0;
            Run.RunUntil(() => frames++ >= 30);
            if (second == rounds / 4)
            {
                early = MeasureMemory();
            }
        }

        string[] faults = [.. Run.Game.Entries.Skip(start).Where(static e => e.Level >= LogLevel.Error || e.Failure is not null)
            .Select(static e => $"{e.Message}\n{e.Failure}").Distinct()];
        Assert.True(faults.Length == 0, string.Join("\n\n", faults));
        (double small, double large) = MeasureMemory();
        (small, large) = (small - early.Small, large - early.Large);
        output.WriteLine($"{reached} of {rounds} touches reached the village");
        Assert.True(reached > rounds / 5, $"Only {reached} of {rounds} touches reached the village; in front of it: {Pages}");
        output.WriteLine($"{small:0.0} MB of objects and {large:0.0} MB of large arrays {Grown}");
        Assert.True(small < 10 && large < 80, $"The village keeps {small:0} MB of objects and {large:0} MB of large arrays that it does not need.");
        Assert.NotEmpty(Run.Find<FrogmanAndSharkManager>()!.m_SharkListinScene);
    }

    /// <summary>What is alive, in megabytes.</summary>
    /// <remarks>Whatever piles up is made of small objects. Large arrays lie in pools for a while after their use, so they say less.</remarks>
    private static (double Small, double Large) MeasureMemory()
    {
        const int LargeObjects = 3;
        double all = GC.GetTotalMemory(forceFullCollection: true) / 1e6;
        GCGenerationInfo heap = GC.GetGCMemoryInfo(GCKind.FullBlocking).GenerationInfo[LargeObjects];
        double large = (heap.SizeAfterBytes - heap.FragmentationAfterBytes) / 1e6;
        return (all - large, large);
    }

    /// <summary>Leaves the front page, or the place that a touch has led to.</summary>
    private bool GoBack()
    {
        if (Run.Scenes.GetCurrentScene() != SceneType.ARENA)
        {
            return Pages.LeaveFrontPage();
        }

        Run.Scenes.SwitchToScene(SceneType.VILLAGE);
        return true;
    }

    /// <summary>A dozen sharks, a few open terraces, and a level at which everything comes to the village.</summary>
    /// <remarks>The game begins once more with all that, or pages would tell of it for minutes.</remarks>
    private void Settle()
    {
        foreach (string breed in DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static _ => true).Select(static b => b.BreedId).Take(12))
        {
            Cheat($"shark.add {breed} 60");
        }

        Cheat("item.add 103001 60000", "item.add 102001 900000", "tutorial.close");
        for (int area = 2; area <= 5; area++)
        {
            Actions.TryRunAction(new UnlockArea { areaId = area });
        }
    }

    private static void Touch(HeadlessGame game, Random random)
    {
        Vector2 screen = new(game.Engine.Platform.Window.Width, game.Engine.Platform.Window.Height);
        Vector2 place = Somewhere();
        switch (random.Next(5))
        {
            case 0 or 1:
                game.Press(place);
                game.Release(place);
                break;
            case 2 or 3:
                game.Press(place);
                game.MoveTo(Vector2.Lerp(place, Somewhere(), 0.5f));
                game.Release(Somewhere());
                break;
            default:
                game.Do(new InputEvent(InputKind.Wheel, 0, place, random.Next(-3, 4)));
                break;
        }

        Vector2 Somewhere() => screen * new Vector2(random.NextSingle(), random.NextSingle());
    }
}
