/*
 * Runs the village inside a whole game and checks its sharks, sea animals, buildings, signs,
 * portal, light and rock. Each test starts with Enter or Begin, usually gives the player something
 * by cheat or game action, and then steps the engine until a condition on the scene's scripts
 * holds. Where Restart follows the cheats, the village under test is the one that is loaded with
 * those goods already owned. Several tests end in a wait with no assertion behind it, so there the
 * wait itself is the check.
 */
using System.Numerics;
using Vantor;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Village;

/// <summary>The village of the whole game, with a server of its own.</summary>
public sealed class VillageLifeTests : ServedGame
{
    /// <summary>
    /// The item is given while the village is already running, and neither a restart nor a change
    /// of scene follows, so the animal has to appear in the village as it stands.
    /// </summary>
    [Fact]
    public void ASeaAnimalThatIsWonSwimsInWithoutAnotherVisit()
    {
        Enter("shark.add 300001 10");
        Restart();
        // Animals with an empty id may be in the scene too and must not be taken for one that the
        // player has won.
        bool IsOwn(SeaAnimalClass animal) => animal.SeaAnimalId.Length > 0;
        // Without this check an animal that was there from the start would satisfy the wait below.
        Assert.DoesNotContain(Run.Game.Engine.Objects.FindScripts<SeaAnimalClass>(), IsOwn);
        Cheat("item.add 304001 1");
        Run.RunUntil(() => Run.Game.Engine.Objects.FindScripts<SeaAnimalClass>().Exists(IsOwn));
    }

    /// <summary>A trial's battle ends in the trials, so the village is loaded while it is hidden.</summary>
    [Fact]
    public void TheVillageIsWholeWhenThePlayerComesBackThroughTheTrials()
    {
        Enter("exp.add 13000", "shark.star 3 250", "item.add 304001 1");
        Restart();
        Run.RunUntil(static () => CameraManager.IntroFinish);
        (int, int, int) Inhabitants() => (
            Run.Engine.Objects.FindScripts<SharkInScene>().Count(static shark => shark.IsRunning),
            Run.Engine.Objects.FindScripts<SeaAnimalClass>().Count(static animal => animal.IsRunning && animal.SeaAnimalId.Length > 0),
            Run.Engine.Objects.FindScripts<BuildingBase>().Count(static building => building.IsRunning));
        // The inhabitants need time to come in after the intro; counted too early, the reference
        // would be smaller than the village really is.
        LetPass(5);
        (int Sharks, int Animals, int Buildings) before = Inhabitants();
        // Each of the three counts must be above zero. A reference of (0, 0, 0) would also match
        // the hidden village, and the comparison at the end would prove nothing.
        Assert.True(before is ( > 0, > 0, > 0), $"{before}");

        // The way back leads through two scenes, and each switch has to be over before the next is
        // asked for.
        Run.Scenes.SwitchToScene(SceneType.BATTLE, force: true);
        Run.RunUntil(() => !Run.Scenes.IsSwitching);
        Run.Scenes.SwitchToScene(SceneType.Trial, force: true);
        Run.RunUntil(() => !Run.Scenes.IsSwitching && Run.Find<TrialSectionGroup>() is not null);
        LetPass(2);
        // Only running scripts are counted, so the zeros mean that nobody is active, whether or
        // not the objects have been loaded already.
        Assert.Equal((0, 0, 0), Inhabitants());
        Assert.False(Run.Find<SnapShotLoading>()!.bg!.Active, "The cover over the unfinished village hides the globe.");
        Run.Scenes.SwitchToScene(SceneType.VILLAGE, force: true);
        // The same three counts as before must return within 600 frames; one missing building, as
        // in (1, 1, 4) instead of (1, 1, 5), keeps the wait from ending.
        Run.RunUntil(() => Inhabitants() == before && CameraManager.IntroFinish, frames: 600);
    }

    /// <summary>
    /// Opens two pages after a quiet time and looks at what is read from then on. A page file among
    /// those reads means that the player would have waited for it after the tap.
    /// </summary>
    [Fact]
    public void TheLargestPagesHaveBeenReadBeforeTheirTap()
    {
        Enter("shark.add 300001 10");
        Run.RunUntil(static () => CameraManager.IntroFinish);
        // Pages that come up by themselves are shut again in each round, because a new one can
        // open during the pause that follows.
        for (int quiet = 0; quiet < 12; quiet++)
        {
            Pages.DestroyAllPopUpPages(PageAnimationType.NULL);
            Pages.RemoveAllTutorialPages();
            LetPass(1);
        }

        // The recorder joins the sources only now, so that files read during the quiet rounds are
        // not held against the pages.
        ReadFiles late = new();
        Run.Engine.Assets.AddSource(late);
        SharkInfo.Open(Pages, DataManager.Fishes!.GetAll()[^1]);
        Await<SharkInfoPanel>();
        Pages.PopUpPage(PageEnum.SHARK_LIST);
        Await<SharksPanel>();
        // Only paths under pages/ count. Other files may still be read late.
        Assert.DoesNotContain(late, static path => path.StartsWith("pages/", StringComparison.Ordinal));
    }

    /// <summary>
    /// Puts a young version of an owned shark on the request place and waits until the manager
    /// exchanges its object for another one.
    /// </summary>
    [Fact]
    public void ASharkThatGrowsUpWhileItAsksForSomethingGetsItsNewModelWhereItWaits()
    {
        Enter("shark.add 300001 10");
        VillageSharkManager sharks = Run.Find<VillageSharkManager>()!;
        FishData fish = DataManager.Fishes!.GetAll()[^1];
        // This has the id of the owned fish but is one short of the adult age of its breed, so the
        // two records disagree about whether it has grown up.
        FishData before = new(fish.Id, "", fish.Breed, fish.Breed.AdultAge - 1, null, isNew: false, skin: 0);
        Vector3 place = new(3, 20, -5);
        SceneObject young = sharks.CreateRequestShark(before, place, Quaternion.Identity);
        // The pause is set on the young object so that the new one can be seen to take over the
        // state as well as the place.
        young.GetScript<RequestSharkController>()!.Pause = true;
        Run.RunUntil(() => sharks.GetRequestShark(fish.Id) != young);
        SceneObject grown = sharks.GetRequestShark(fish.Id)!;
        Assert.Equal((true, place), (grown.GetScript<RequestSharkController>()!.Pause, grown.Transform.Position));
        LetPass(2);
        // The exchange must happen once. If the manager went on replacing the object, a different
        // one would be found here.
        Assert.Same(grown, sharks.GetRequestShark(fish.Id));
    }

    [Fact]
    public void AnOnlySharkComesBackAfterItHasSwumOffWithItsWish()
    {
        Enter("shark.add 300001 10");
        VillageSharkManager sharks = Run.Find<VillageSharkManager>()!;
        FishData fish = Assert.Single(DataManager.Fishes!.GetAll());
        // A shark that is missing, has no such script or has one that is not running gives false
        // in each case, so the same test serves for its absence and its return.
        bool Roams() => sharks.GetShark(fish.Id)?.GetScript<SharkInScene>() is { IsRunning: true };
        Run.RunUntil(Roams);
        sharks.CreateRequestShark(fish, new Vector3(3, 20, -5), Quaternion.Identity);
        Run.Game.Frames(2);
        Assert.False(Roams());
        // The wish is never answered here, so the shark has to finish waiting and swim off before
        // it roams again. That takes longer than other waits, hence 1200 frames.
        Run.RunUntil(Roams, frames: 1200);
    }

    /// <summary>One that hid the other would hide its bubble too.</summary>
    [Fact]
    public void AnimalsThatWaitForThePlayerHaveAPlaceEach()
    {
        Enter("shark.add 300001 10", "item.add 304001 1");
        Restart();
        SeaAnimalStateController animal = Run.Find<SeaAnimalStateController>()!;
        // The interaction script is not on the animal from the start, so fetching it without this
        // wait could give null.
        Run.RunUntil(() => animal.SceneObject.GetScript<SeaAnimalInteractionBehaviour>() is not null);
        SeaAnimalInteractionBehaviour bringing = animal.SceneObject.GetScript<SeaAnimalInteractionBehaviour>()!;
        SharkRequestBehaviour asking = Run.Find<VillageSharkManager>()!
            .CreateRequestShark(DataManager.Fishes!.GetAll()[0], Vector3.Zero, Quaternion.Identity).GetScript<SharkRequestBehaviour>()!;
        // Both behaviours enter one after the other without either leaving, so the second has to
        // choose its anchor while the first is taken.
        bringing.Enter(null);
        asking.Enter(null);
        Assert.NotSame(bringing.WanderAnchor, asking.WanderAnchor);
    }

    [Fact]
    public void NoTwoSpeciesSwimAlike()
    {
        Begin();
        Cheat([.. DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static _ => true).Take(8).Select(static breed => $"shark.add {breed.BreedId} 10")]);
        List<SharkInScene> sharks = Run.Find<FrogmanAndSharkManager>()!.m_SharkListinScene;
        // The list is the manager's own and fills while the game runs, so its count is read anew
        // at each check.
        Run.RunUntil(() => sharks.Count == 8);
        List<BattleSharkVisualVillageConfig> ways = sharks.ConvertAll(static shark => BattleSharkVisualHelper.GetVillageSceneConfig(shark.SceneObject));
        // The three values are compared together: two species may share a speed as long as their
        // turning or their range differs, so (2, 1, 5) and (2, 1, 6) would pass.
        Assert.Distinct(ways.Select(static way => (way.VillageSpeed, way.VillageRotationSpeed, way.VillageDetectiveRange)));
    }

    [Fact]
    public void ThePortalOpensWithTheArenaDrawsTheCameraInAndLeadsToTheGlobe()
    {
        Enter("exp.add 13000", "shark.star 3 250", "food.add 1000000", "diamonds.add 500");
        BuildingData arena = Actions.RunAction<BuildingData>(new BuyBuilding { buildingConfigId = "4601", position = new(new GridPos(-4, 0)) })!;
        Restart();
        Run.RunUntil(static () => CameraManager.IntroFinish);
        ClosePopUps();
        BattleEntry portal = Run.Find<BattleEntry>()!;
        // The arena has been bought but its building time is not over, and until then the portal
        // stays away.
        Assert.False(portal.SceneObject.IsActive);
        Actions.RunAction(new SkipBuildingTime { buildingId = arena.Id });
        Run.RunUntil(() => portal.SceneObject.IsActive, frames: 60);
        Transform eye = Run.Find<VillageFreeCamera>()!.camera.Transform;
        // Measured before the click, as the yardstick for the flight: from 80 away, the camera
        // would have to come nearer than 40.
        float far = Vector3.Distance(eye.Position, portal.Transform.Position);
        portal.OnClicked();
        Run.RunUntil(() => Vector3.Distance(eye.Position, portal.Transform.Position) < far / 2, frames: 90);
        Run.RunUntil(() => Run.Scenes.GetCurrentScene() != SceneType.VILLAGE, frames: 300);
    }

    [Theory]
    [InlineData(5.9, DaySlot.NIGHT)]
    [InlineData(7, DaySlot.MORNING)]
    [InlineData(19, DaySlot.NIGHTFALL)]
    [InlineData(23, DaySlot.NIGHT)]
    public void TheLightFollowsThePlayersClock(double hour, DaySlot expected)
    {
        Begin();
        ManualClock clock = Run.Game.Platform.Clock;
        // The added 24 hours keep the step positive, since the time of day is below 24. At 10:00
        // with 7 wanted, the clock moves on 21 hours, or 75600 seconds, to 7:00 on the next day.
        clock.Advance((24 + hour - clock.GetLocalNow().TimeOfDay.TotalHours) * 3600);
        DayAndNightManager sky = DayAndNightManager.Instance!;
        // The clock has been moved without the village being told, so a stage is entered and left
        // before the sky is read.
        Run.Facade.SendMessageCommand(NotiConst.SHARK_STAGE_IN);
        Run.Facade.SendMessageCommand(NotiConst.SHARK_STAGE_OUT);
        // The flag has to be true for morning and nightfall and false for night alone.
        Assert.Equal((expected, expected != DaySlot.NIGHT), (sky.DAYSLOT, sky.DayorNight));
    }

    [Fact]
    public void TheVillageRestsBehindAStage()
    {
        Begin();
        Cheat("shark.add 300001 60");
        FrogmanAndSharkManager life = Run.Find<FrogmanAndSharkManager>()!;
        Run.RunUntil(() => life.m_SharkListinScene.Count == 1);
        SharkInScene shark = life.m_SharkListinScene[0];
        BuildingBase building = Run.Find<BuildingBase>()!;

        // The same message opens and closes the stage: a shark's id opens it, false closes it.
        life.facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, shark.fishData.Id);
        Run.Game.Frames(2);
        // The negated "or" demands that the shark, the building and their manager rest together;
        // one that still runs is enough to fail.
        Assert.False(shark.IsRunning || building.IsRunning || life.IsRunning);
        life.facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, false);
        Run.RunUntil(() => shark.IsRunning && building.IsRunning && life.IsRunning);
    }

    [Fact]
    public void ATapOnTheSignOfTheNextTerraceAsksForItWhereverTheSignHasMadeWayTo()
    {
        Enter("shark.add 300001 10");
        Restart();
        Run.RunUntil(static () => CameraManager.IntroFinish);
        AreaSign sign = Run.Find<LogicTerrainManager>()!.GetNextUnlockLogicTerrain()!.LockViewAnchor.GetScript<AreaSign>()!;
        // The sign is shifted far to the side so that its touch handle has to leave the sign's own
        // point to stay within reach.
        sign.Transform.Position += new Vector3(47, -25, 0);
        Run.Game.Frames(3);
        Run.Game.Engine.Part<CanvasSystem>().Draw();
        Camera camera = Run.Find<VillageFreeCamera>()!.camera;
        Vector3 place = camera.WorldToScreen(sign.SceneObject.GetScriptInTree<TouchHandle>()!.Transform.Position);
        // Makes sure that the handle has really moved left of the sign. Otherwise the tap below
        // would only test the ordinary place.
        Assert.True(place.X < camera.WorldToScreen(sign.Transform.Position).X);

        Run.Game.Tap(new Vector2(place.X, place.Y));
        Await<UnlockNextFloorUIView>(frames: 30);
    }

    [Fact]
    public void NoSignLiesOnAnotherOrUnderTheMenuWhereverThePlayerLooks()
    {
        Enter("shark.add 300001 10", "exp.add 100");
        Restart();
        Run.RunUntil(static () => CameraManager.IntroFinish);
        ClosePopUps();
        VillageSigns signs = Run.Find<VillageSigns>()!;
        CanvasSystem canvases = Run.Engine.Part<CanvasSystem>();
        // Each view is reckoned from this first point, so the jumps don't add up.
        Vector3 start = Run.Engine.Part<VillageMemory>().ViewedPoint;
        int seen = 0;
        // Eleven views from 20 on one side to 20 on the other. The point also sinks by the
        // distance to the side, so -20 and 20 look 20 lower and 0 looks at the start.
        for (float aside = -20; aside <= 20; aside += 4)
        {
            Run.Find<VillageFreeCamera>()!.JumpTo(start + new Vector3(aside, -MathF.Abs(aside), 0));
            LetPass(0.6);
            canvases.Draw();
            // Starts with the running buttons and click areas that have a visible size, each as a
            // field of 90 by 90 around its middle, converted to the coordinates in which the signs
            // are placed.
            List<(string Name, Area Area)> taken = [.. Run.Engine.Objects.FindScripts<Widget>()
                .Where(static widget => widget is RoundButton or ClickArea && widget.IsRunning && widget.Transform.WorldScale.X > 0)
                .Select(button => (button.SceneObject.Name, Area.Around(canvases.ToWidget(signs.Placement, button.Placement.ScreenMiddle), 90, 90)))];
            foreach (Area sign in signs.Shown)
            {
                taken.ForEach(other => Assert.False(SignRoom.Overlap(sign, other.Area), $"{aside} to the side, {sign} lies on {other}."));
                // Each sign joins the taken places after its own check, so the following signs are
                // compared with it and no sign with itself.
                taken.Add(("another sign", sign));
                seen++;
            }
        }

        // Guards against an empty success: with no signs shown, the loops above would have nothing
        // to compare. A sign counts again in each view.
        Assert.True(seen > 10, $"Only {seen} signs were shown.");
    }

    [Fact]
    public void TheRockIsAnObstacleButNoLaneTouchesIt()
    {
        Begin();
        ColliderWorld colliders = Run.Game.Engine.Part<ColliderWorld>();
        // With n rows the lanes run from 0 to n - 2, one fewer than the rows.
        for (int lane = 0; lane < Art.ReefPlan.RowCount - 1; lane++)
        {
            // Looks from the lane straight into the depth. Single fails both when no obstacle is
            // met and when there are two.
            RayHit wall = colliders.Meet(new Ray(SwimLanes.PointOn(lane, 0), Vector3.UnitZ))
                .Single(static hit => hit.SceneObject.Tag == VillageObstacle.Tag);
            Assert.InRange(wall.Distance, 14, 25);
        }
    }

    /// <summary>Has nothing, and notes every file that is read.</summary>
    private sealed class ReadFiles : List<string>, IContentSource
    {
        public IEnumerable<string> Paths => [];

        public bool Has(string path) => false;

        public byte[]? Read(string path)
        {
            // The object is itself the list of paths, so a test can search it directly. The null
            // below stands for having no such file.
            Add(path);
            return null;
        }
    }
}
