using System.Diagnostics;
using Dorvane.BaseGame;
using ZOLT;
using ZOLT.Client;
using ZOLT.Gallery;

namespace Vantor.Benchmarks;

/// <summary>What a player of level 28 gets on this machine: the time of a frame, and the longest stop while a page opens for the first time.</summary>
internal sealed class PlayedVillage(GameEngine engine)
{
    private const int Sharks = 25;
    private const int QuietSeconds = 8;
    private const int Frames = 150;
    private const double PageSeconds = 1.5;

    private PageManager Pages => engine.Part<AppFacade>().GetManager<PageManager>(ManagerName.PageManager)!;

    /// <param name="quality">Null for the one that the game chooses.</param>
    public void Measure(DeviceLevel? quality)
    {
        new Level28DayEntry().Open(engine);
        if (quality is { } level)
        {
            QualityManager.Instance.SetLevel(level);
        }

        // The entry starts the game twice. The second village has all sharks; a weak machine would show fewer.
        while (engine.Objects.FindScripts<SharkInScene>().Count + engine.Objects.FindScripts<RequestSharkController>().Count < Sharks
            || !CameraManager.IntroFinish || Pages.IsAnyPageShowed() || engine.Work.IsBusy)
        {
            engine.Step();
            if (FrogmanAndSharkManager.Instance is not null)
            {
                VillageSettings.Instance.Village.maxSceneSharkCount = int.MaxValue;
            }
        }

        // News of the day may still come, and a covered village is not drawn.
        for (int quiet = 0; quiet < QuietSeconds; quiet = Pages.IsAnyPageShowed() ? 0 : quiet + 1)
        {
            Pages.DestroyAllPopUpPages(PageAnimationType.NULL);
            Pages.DestroyAllPages(PageAnimationType.NULL);
            LongestFrame(seconds: 1);
        }

        LoopTimes times = new();
        times.Measure(engine.Step, Frames);
        Console.WriteLine($"{engine.Platform.Device.Graphics}: quality {QualityManager.Instance.QualityLevel}, {Sharks} sharks; open pages: \"{Pages}\"");
        Console.WriteLine(
            $"median {times.Median:0.0} ms a frame, best {times.Best:0.0}; processor time {times.Work:0.0}, busiest thread {times.BusiestThread:0.0}");
        foreach ((PageEnum page, object? argument, bool isPopUp) in VillagePages())
        {
            engine.Work.Post(() => _ = isPopUp ? FeaturePages.PopUp(page, arg: argument) : FeaturePages.Transfer(page, arg: argument));
            Console.WriteLine($"{page,-36} longest stop {LongestFrame(PageSeconds),4:0} ms");
            Pages.DestroyAllPopUpPages(PageAnimationType.NULL);
            Pages.DestroyAllPages(PageAnimationType.NULL);
            LongestFrame(PageSeconds);
        }
    }

    private static (PageEnum Page, object? Argument, bool IsPopUp)[] VillagePages()
    {
        BuildingData farm = DataManager.Buildings!.GetWithType(BuildingType.FACTORY)[0];
        SimpleObject<string?> Building(string kind) => new(DataManager.Buildings!.GetWithConfigId(kind)[0].Id);
        return
        [
            (PageEnum.BUILDING_SHOP, new SimpleObject<bool, bool>(false, false), false),
            (PageEnum.BUILDING_STORAGE, Building("4001"), false),
            (PageEnum.BUILDING_STORAGE_UPGRADE, Building("4001"), true),
            (PageEnum.BUILDING_STORAGE_UPGRADE_SKIP, Building("4001"), true),
            (PageEnum.BUILDING_UPGRADE_MAX, Building("4001"), false),
            (PageEnum.BUILDING_FOOD_PRODUCE_UPGRADE, Building(farm.ConfigId), true),
            (PageEnum.BUILDING_FOOD_PRODUCE_UPGRADE_SKIP, Building(farm.ConfigId), true),
            (PageEnum.BUILDING_CONSTRUCT_SKIP, Building(farm.ConfigId), true),
            (PageEnum.BUILDING_SELL, new SimpleObject<BuildingData>(farm), true),
            (PageEnum.MATERIAL_CHOOSE, Building("5001"), true),
            (PageEnum.VILLAGE_UNLOCK_AREA, new UnlockNextFloorUIParam(DataManager.PlayerStatus!.UnlockedProgress + 1), true),
            (PageEnum.VILLAGE_HARVEST_FOOD, null, true),
        ];
    }

    private double LongestFrame(double seconds)
    {
        double longest = 0;
        for (double end = engine.Time.RealNow + seconds; engine.Time.RealNow < end;)
        {
            long start = Stopwatch.GetTimestamp();
            engine.Step();
            longest = Math.Max(longest, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        return longest;
    }
}
