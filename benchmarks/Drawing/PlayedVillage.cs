/*
 * Plays the village of a prepared player and prints how smoothly it runs. Measure opens the entry,
 * steps the engine until the crowd is there and no page has come up for a while, and then times
 * quiet frames. After that it opens page after page, first in the village and then in the other
 * scenes, and reports the slowest frame of each. All waiting is done by stepping the engine on the
 * calling thread, so nothing moves on between the steps made here. Quiet frames come first, before
 * any of the listed pages has been opened.
 */
using System.Diagnostics;
using Dorvane.BaseGame;
using ZOLT;
using ZOLT.Client;
using ZOLT.Gallery;

namespace Vantor.Benchmarks;

/// <summary>What a player of level 28 gets on this machine: the time of a frame, and the longest stop while a page opens for the first time.</summary>
internal sealed class PlayedVillage(GameEngine engine)
{
    /// <summary>
    /// Scripts of both kinds that the waiting loop looks for count together: 20 of one and 5 of the
    /// other are enough.
    /// </summary>
    private const int Sharks = 25;
    private const int QuietSeconds = 8;
    private const int Frames = 150;
    /// <summary>
    /// Spent twice on each page, once after opening and once after closing it, so a page takes at
    /// least three seconds.
    /// </summary>
    private const double PageSeconds = 1.5;

    /// <summary>
    /// Looked up at each use, so that no manager is kept from one start of the game to the next.
    /// </summary>
    private PageManager PageFrame => engine.Part<AppFacade>().GetManager<PageManager>(ManagerName.PageManager)!;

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
            || !CameraManager.IntroFinish || PageFrame.IsAnyPageShowed() || engine.Work.IsBusy)
        {
            engine.Step();
            // There is no manager until a village stands. The limit is raised again after each
            // step, so it holds in whichever of the two villages is there.
            if (FrogmanAndSharkManager.Instance is not null)
            {
                VillageSettings.Instance.Village.maxSceneSharkCount = int.MaxValue;
            }
        }

        // News of the day may still come, and a covered village is not drawn.
        for (int quiet = 0; quiet < QuietSeconds; quiet = PageFrame.IsAnyPageShowed() ? 0 : quiet + 1)
        {
            // The loop ends after eight seconds in a row at whose ends no page is shown. A page at
            // the end of the sixth sets the count back to 0, and eight more quiet seconds must
            // follow.
            PageFrame.DestroyAllPopUpPages(PageAnimationType.NULL);
            PageFrame.DestroyAllPages(PageAnimationType.NULL);
            // Used only to let a second pass; its result is dropped.
            LongestFrame(seconds: 1);
        }

        LoopTimes times = new();
        times.Measure(engine.Step, Frames);
        Console.WriteLine($"{engine.Platform.Device.Graphics}: quality {QualityManager.Instance.QualityLevel}, {Sharks} sharks; open pages: \"{PageFrame}\"");
        Console.WriteLine(
            $"median {times.Median:0.0} ms a frame, best {times.Best:0.0}; processor time {times.Work:0.0}, busiest thread {times.BusiestThread:0.0}");
        // The list is built only now, because it reads buildings and sharks that exist once the
        // game has loaded its data.
        Array.ForEach(Pages(), page => MeasurePage(page.Name, page.Open));
        foreach ((SceneType scene, (string Name, Action Open)[] there) in OtherWaters())
        {
            SceneSwitchManager scenes = engine.Part<AppFacade>().RequireManager<SceneSwitchManager>(ManagerName.SceneSwitch);
            // The switch is the loop's initializer and runs once; the engine is then stepped until
            // the switch is over and the loading page is gone.
            for (scenes.SwitchToScene(scene); scenes.IsSwitching || LoadingPageManager.Of(engine).Page is not null;)
            {
                engine.Step();
            }

            // Opens nothing, so this row shows what the scene alone costs just after arrival, to
            // compare with its pages below.
            MeasurePage($"{scene}", static () => { });
            Array.ForEach(there, page => MeasurePage(page.Name, page.Open));
        }
    }

    /// <summary>
    /// Pairs the page's name with an action that runs later. The argument, however, is made when
    /// the list is built, so it describes the player as of that moment.
    /// </summary>
    private static (string Name, Action Open) Full(PageEnum page, object? argument = null) => ($"{page}", () => FeaturePages.Transfer(page, arg: argument));

    private static (string Name, Action Open) PopUp(PageEnum page, object? argument = null) => ($"{page}", () => FeaturePages.PopUp(page, arg: argument));

    /// <summary>What players open in the village, the houses' pages first.</summary>
    private (string Name, Action Open)[] Pages()
    {
        // The player must own a building of this type and at least one shark; an empty list would
        // throw here and end the run.
        BuildingData farm = DataManager.Buildings!.GetWithType(BuildingType.FACTORY)[0];
        FishData shark = DataManager.Fishes!.GetAll()[^1];
        // Takes the first building of that kind, so the village of the entry must contain each id
        // that is named below.
        SimpleObject<string?> Building(string kind) => new(DataManager.Buildings!.GetWithConfigId(kind)[0].Id);
        return
        [
            Full(PageEnum.BUILDING_SHOP, new SimpleObject<bool, bool>(false, false)),
            Full(PageEnum.BUILDING_STORAGE, Building("4001")),
            PopUp(PageEnum.BUILDING_STORAGE_UPGRADE, Building("4001")),
            PopUp(PageEnum.BUILDING_STORAGE_UPGRADE_SKIP, Building("4001")),
            Full(PageEnum.BUILDING_UPGRADE_MAX, Building("4001")),
            PopUp(PageEnum.BUILDING_FOOD_PRODUCE_UPGRADE, Building(farm.ConfigId)),
            PopUp(PageEnum.BUILDING_FOOD_PRODUCE_UPGRADE_SKIP, Building(farm.ConfigId)),
            PopUp(PageEnum.BUILDING_CONSTRUCT_SKIP, Building(farm.ConfigId)),
            PopUp(PageEnum.BUILDING_SELL, new SimpleObject<BuildingData>(farm)),
            PopUp(PageEnum.MATERIAL_CHOOSE, Building("5001")),
            PopUp(PageEnum.VILLAGE_UNLOCK_AREA, new UnlockNextFloorUIParam(DataManager.PlayerStatus!.UnlockedProgress + 1)),
            PopUp(PageEnum.VILLAGE_HARVEST_FOOD),
            ("SHARK_LIST_INFO", () => SharkInfo.Open(PageFrame, shark)),
            PopUp(PageEnum.SHARK_LIST),
            ("SHARK_LIST, the book", () => FeaturePages.PopUp(PageEnum.SHARK_LIST, arg: new SharksPanelCustomizer().Pedia())),
            PopUp(PageEnum.SHARK_FEED_STAGE, new SimpleObject<string?>(shark.Id)),
            PopUp(PageEnum.FEED_CHOOSE, new SimpleObject<string?>(shark.Id)),
            ("BREED_ENTRANCE", static () => BreedingRoomPages.Open(BreedingHelper.GetNormalBreedingRooms()[^1].Id!)),
            PopUp(PageEnum.QUEST, QuestPanel.State.DAILY),
            Full(PageEnum.ARENA_MAIN_PANEL),
            Full(PageEnum.BATTLE_CHOOSE_DETAIL),
            ("CLAN_MAIN", static () => ClanMainPanel.Open()),
            PopUp(PageEnum.FRIEND_MAIN),
            PopUp(PageEnum.MAILBOX),
            PopUp(PageEnum.IAP_SHOP),
            Full(PageEnum.SHARK_SHOP),
            Full(PageEnum.FOOD_EXCHANGE),
            PopUp(PageEnum.MAPEVENT_HUD_CONTAINER),
            PopUp(PageEnum.APP_SETTING),
            PopUp(PageEnum.AVATAR_EDIT),
            PopUp(PageEnum.PARTY_ROOM),
            PopUp(PageEnum.PROSPERITY_LIST),
            PopUp(PageEnum.DAILYLOGIN),
        ];
    }

    /// <summary>The globes, and the pages that are opened there.</summary>
    private static (SceneType Scene, (string Name, Action Open)[] Pages)[] OtherWaters() =>
    [
        (SceneType.ARENA, []),
        (SceneType.Trial, [PopUp(PageEnum.TRIAL_LEVEL_LIST), PopUp(PageEnum.TRIAL_EDIT_TEAM)]),
    ];

    /// <summary>
    /// Opens one page, reports its slowest frame and clears the screen for the next one.
    /// </summary>
    private void MeasurePage(string name, Action open)
    {
        // Posted rather than called, so that the opening falls into the timed frames and not
        // before them.
        engine.Work.Post(open);
        (double clock, double work) = LongestFrame(PageSeconds);
        Console.WriteLine($"{name,-36} longest stop {clock,4:0} ms; most work of the main thread {work,4:0} ms");
        PageFrame.DestroyAllPopUpPages(PageAnimationType.NULL);
        PageFrame.DestroyAllPages(PageAnimationType.NULL);
        // Lets the closing run out unreported, so that its cost is not counted for the next page.
        LongestFrame(PageSeconds);
    }

    /// <returns>Milliseconds on the clock, and of the processor on this thread, which other programs hardly change.</returns>
    private (double Clock, double Work) LongestFrame(double seconds)
    {
        (double clock, double work) = (0, 0);
        // A time span, not a number of frames: a slow machine gets fewer of them. The end is
        // checked only between frames, so a stop that runs past it is still measured in full.
        for (double end = engine.Time.RealNow + seconds; engine.Time.RealNow < end;)
        {
            (long start, double before) = (Stopwatch.GetTimestamp(), LoopTimes.WorkOfThisThread());
            engine.Step();
            // The two maxima are kept apart and may come from different frames: one of 200 ms with
            // 20 ms of work and one of 90 ms with 80 ms of work give 200 and 80. Where processor
            // time cannot be read, the second follows the clock too.
            clock = Math.Max(clock, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            work = Math.Max(work, LoopTimes.WorkOfThisThread() - before);
        }

        return (clock, work);
    }
}
