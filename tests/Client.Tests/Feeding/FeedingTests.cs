/*
 * Drives the shark feeding page of a running game by finger, button and cheat, then checks levels,
 * stored food, page state and scene against what feeding should do. Most tests start with Open,
 * which begins a game, adds a shark, runs one preparing cheat and shows the page. Press then puts
 * the finger down, Run.RunUntil plays frames until a condition holds, and Release lifts it.
 * RunOutOfFood is the other way in, for the purchase of missing food. Shark and Page look up the
 * running game at every use, so they stay right after a restart, while objects kept in locals do
 * not.
 */
using System.Numerics;
using Dorvane.BaseGame;
using Newtonsoft.Json.Linq;
using Vantor;
using ZOLT.Feed;

namespace ZOLT.Client.Tests.Feeding;

/// <summary>A finger on the feed button of the whole game, with a server of its own.</summary>
public sealed class FeedingTests : ServedGame
{
    /// <summary>
    /// The player's first fish, which is the one Open adds. Tests that add a second shark take it
    /// from the end of the list with [^1] instead.
    /// </summary>
    private FishData Shark => DataManager.Fishes!.GetAll()[0];

    /// <summary>
    /// Looked up anew at each use and null once the page is gone, so call it while the page is up.
    /// </summary>
    private SharkFeedStageUI Page => Run.Find<SharkFeedStageUI>()!;

    [Fact]
    public void AHeldButtonFeedsASharkToLevelThree()
    {
        Open("food.add 5000", level: 1);
        // Read before the press, because one frame later the first meal must already have left the
        // store.
        long held = DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood);
        Press();
        Run.Game.Frame();
        Assert.True(DataManager.Storage.GetItemAmount(ItemTypeConfig.CurrencyFood) < held, "The first feed must not wait.");

        Run.RunUntil(() => Shark.Level >= 3, 300);
        Release();
        int level = Shark.Level;
        SharkStageFeed stage = Run.Find<SharkStageFeed>()!;
        // Food is still swimming when the finger lifts. Its worth was credited when it was fed, so
        // the level noted at release must stand after the last piece has been eaten.
        Assert.True(stage.FoodController.GetFoodCount() > 0);
        Run.RunUntil(() => stage.FoodController.GetFoodCount() == 0, 1800);
        Assert.Equal(level, Shark.Level);
        AssertSessionLives();

        Page.Leave();
        Run.Game.Frames(30);
        // Leaving the page must take the stage with it and leave no camera marked as covered, or
        // the scene behind would stay hidden.
        Assert.Null(Run.Find<SharkStageFeed>());
        Assert.DoesNotContain(Run.Engine.Part<DrawingWorld>().Cameras, static camera => camera.Covered);
    }

    /// <summary>Five meals a second, of which the first five make a level.</summary>
    [Fact]
    public void ASlowMachineFeedsNoMoreSlowly()
    {
        Open("food.add 90000000", level: 20);
        Cheat("tutorial.close");
        Press();
        // Ten frames of 0.2 seconds make two seconds of holding. A feeder that gave one meal a
        // frame at the usual frame rate would fall behind here, so the shark must gain 5 to 8
        // levels from 20.
        for (int i = 0; i < 10; i++)
        {
            Run.Frame(0.2);
        }

        Release();
        Assert.InRange(Shark.Level, 25, 28);
    }

    [Fact]
    public void TheCameraFollowsTheSharkAboutItsStage()
    {
        Open("food.add 5000", level: 1);
        SharkStageFeed stage = Run.Find<SharkStageFeed>()!;
        Transform camera = Run.Find<SharkFeedingCameraMan>()!.Transform;
        List<float> places = [];
        // Sixty looks, 15 frames apart, cover 900 frames of swimming, enough to see the shark in
        // different places.
        for (int i = 0; i < 60; i++)
        {
            Run.Game.Frames(15);
            // Measured in the stage's own space, so the limit of 2.5 holds wherever the stage
            // stands in the world.
            Vector3 place = stage.Transform.PointToLocal(stage.SharkPosition);
            Assert.InRange(place.Length(), 0, 2.5f);
            // The dot product of two unit vectors is the cosine of the angle between them. 0.995
            // allows the camera to look about 6 degrees past the shark, and 1.001 leaves room for
            // rounding above 1.
            Assert.InRange(Vector3.Dot(camera.Forward, Vector3.Normalize(stage.SharkPosition - camera.Position)), 0.995f, 1.001f);
            places.Add(place.X);
        }

        // Without this a shark that stood still would pass the checks above, so it has to cover
        // more than 1.5 units sideways.
        Assert.True(places.Max() - places.Min() > 1.5f);
    }

    /// <summary>Wherever on its round the shark is when the first food falls.</summary>
    [Theory]
    [InlineData(0)]
    [InlineData(10)]
    public void ASharkThatEatsKeepsItsHeadInThePictureOfTheRestingCamera(int seconds)
    {
        Open("food.add 5000000", level: 20, breed: "100001");
        SharkStageFeed stage = Run.Find<SharkStageFeed>()!;
        Camera camera = Run.Find<StageCamera>()!.Camera;
        // Counts 30 frames to the second: 0 or 300 frames go by before the finger comes down,
        // which puts the shark at different points of its round.
        Run.Game.Frames(30 * seconds);
        Press();
        for (int i = 0; i < 60; i++)
        {
            Run.Game.Frames(10);
            // The picture runs from 0 to 1 across, so the mouth may stick out by a twentieth of
            // its width on either side. The finger stays down throughout the 600 frames.
            Assert.InRange(camera.WorldToViewport(stage.Shark!.Mouth).X, -0.05f, 1.05f);
        }
    }

    [Fact]
    public void TheLightOfAStageIsWrittenDownForThoseWhoMakeStages()
    {
        Open("food.add 1", level: 1);
        Camera camera = Run.Find<StageCamera>()!.Camera;
        // The added script writes its settings to a file in the persistent directory within one
        // frame. The fog distance read back from that JSON must equal the one the camera's light
        // uses.
        camera.SceneObject.AddScript<SharkStageBackgroundRenderSetting>();
        Run.Game.Frame();
        string file = Path.Combine(Run.Engine.Platform.Directories.Persistent, SharkStageBackgroundRenderSetting.PathOf(Run.Engine.Scenes.Current));
        Assert.Equal(camera.Light!.Fog.Start, (float)JObject.Parse(File.ReadAllText(file))["fogStartDistance"]!);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void ABabyGrowsUpHoweverMuchOfItIsSkipped(int skips)
    {
        Open("food.add 90000000", level: 9, breed: "100006");
        SharkStageFeed stage = Run.Find<SharkStageFeed>()!;
        // Kept from before the change, so that the end of the test can tell that the adult is a
        // new visual and not the same one altered.
        FeedSharkVisual baby = stage.Shark!;
        Press();
        // Level 9 is one short of the change, so feeding leads into the cutscene. The finger is
        // lifted there, before the skips, and the level must still be 10 at the end.
        Run.RunUntil(() => stage.IsInCutscene, 300);
        Release();
        for (int i = 0; i < skips; i++)
        {
            Page.skipButton.Click();
        }

        // The cutscene takes two skips to end: after 0 or 1 it is still running, after 2 it is
        // over. In all three cases the info panel follows and has to be left.
        Assert.Equal(skips < 2, stage.IsInCutscene);
        Await<SharkInfoPanel>().Leave();
        Run.Game.Frames(200);
        Assert.Equal((10, SharkStageFeed.eAdultTransState.ADULT, SharkFeedStageUI.State.FEEDING), (Shark.Level, stage.AdultTransState, Page.state));
        Assert.NotSame(baby, stage.Shark);
        Assert.Null(Run.Find<SharkInfoPanel>());
        AssertSessionLives();
    }

    /// <summary>What is left in the store is eaten too, so it need not be bought.</summary>
    [Fact]
    public void MissingDiamondsLeadToTheShopAndThePurchaseIsMadeOnReturn()
    {
        CostButtonController buy = RunOutOfFood();
        // Takes away exactly what the wallet holds, so the price cannot be met and the button has
        // to lead to the shop.
        Cheat($"diamonds.sub {DataManager.PlayerData!.GetWallet().GetDiamonds()}");
        LetPass(1.5);
        Assert.False(buy.Enough());
        buy.Trigger();
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.IAP_SHOP) is not null, 300);
        Cheat("diamonds.add 100000");
        // Closes what lies above the feeding page but keeps that page. Coming back to it with
        // diamonds must finish the purchase without a second tap, taking the shark from 60 to 61.
        ClosePopUps(PageEnum.SHARK_FEED_STAGE);
        Run.RunUntil(() => Shark.Level == 61, 60);
        Assert.Equal(0, DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood));
        Assert.False(Page.feedWithDiamondPanel.SceneObject.Active);
        AssertSessionLives();
    }

    [Fact]
    public void AGrownSharkRefusesFoodAndTheGameGoesOn()
    {
        Open("food.add 90000000", level: 1);
        int most = Shark.Breed.MaxLevel;
        // Same breed as the first shark, so the highest level read from that one holds here too.
        // Starting one level below it keeps the feeding short.
        Cheat($"shark.add 300001 {most - 1}");
        FishData old = DataManager.Fishes!.GetAll()[^1];
        // Points the open page at the new shark; until then it shows the first one.
        Page.SetArg(new SimpleObject<string?>(old.Id));
        Press();
        Run.RunUntil(() => old.Level == most, 900);
        Release();
        Await<SharkInfoPanel>().Leave();
        Assert.Equal(SharkFeedStageUI.State.MAXLEVEL, Page.state);
        long held = DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood);
        // Thirty frames of holding would cost food if the page still fed, so an unchanged store
        // proves the refusal.
        Press();
        Run.Game.Frames(30);
        Release();
        Assert.Equal(held, DataManager.Storage.GetItemAmount(ItemTypeConfig.CurrencyFood));
        AssertSessionLives();
    }

    [Fact]
    public void FoodThatNobodyMakesHasNoPriceAndThePlayerFeedsOnOnceHeHasSome()
    {
        // The diamonds rule out poverty as the reason for the hidden buy button: with no island
        // making this food there is no price to show.
        Open("diamonds.add 100000", level: 10, clearsFood: true);
        Press();
        Run.RunUntil(() => Page.feedWithDiamondPanel.SceneObject.Active, 60);
        Release();
        Assert.False(Page.feedWithDiamondPanel.costButtonController.SceneObject.IsActive);
        Tap(Page.feedWithDiamondPanel.SceneObject.GetScriptInTree<BackButton>()!);
        Assert.False(Page.feedWithDiamondPanel.SceneObject.Active);

        // The same page must take up feeding again once the panel has been closed and there is
        // food, without being reopened.
        Cheat("food.add 90000000");
        Press();
        Run.RunUntil(() => Shark.Level > 10, 60);
        Release();
        AssertSessionLives();
    }

    [Fact]
    public void AVideoPaysForFoodAFewTimesADay()
    {
        Open("exp.add 100000000", level: 10);
        Cheat("food.clear");
        // Level and experience before any video, the mark against which a broken-off film and a
        // finished one are told apart.
        long before = Shark.Exp;
        SceneObject button = Page.sharkFeedInput.SceneObject; // pages about new levels lie over it
        button.GetScript<PressButton>()!.OnPointerDown(new PointerEvent(default!, button));
        Run.RunUntil(() => Page.feedWithDiamondPanel.SceneObject.Active, 60);
        AskForVideo();
        // Leaving a film early brings up a question. Nothing may have been credited at that point,
        // and the loop below still expects the full daily number, so a film broken off does not
        // use up a turn.
        Run.Find<FilmPlayer>()!.Leave.Click();
        Assert.Equal((10, before), (Shark.Level, Shark.Exp));
        Run.Find<AdsRequestView>()!.Confirm.Click();
        Run.Game.Frames(2);

        // Runs once for each free feeding of the day. Each round checks the offer, watches a film
        // to its end and presses again; the store stays at 0 because the food goes straight to the
        // shark, so the panel comes back.
        for (int left = DataManager.GameConfigCollection.GetGlobalSettingConfig().FreeAdsFeedingDailyLimit; left > 0; left--)
        {
            Assert.True(Page.feedWithDiamondPanel.costButtonController.viewObjectAds!.SceneObject.Active);
            AskForVideo();
            Run.RunUntil(() => Run.Find<FilmPlayer>() is null, 900);
            Assert.NotEqual((10, before), (Shark.Level, Shark.Exp));
            Assert.Equal(0, DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood));
            Run.Game.Frames(3);
            button.GetScript<PressButton>()!.OnPointerDown(new PointerEvent(default!, button));
            Run.RunUntil(() => Page.feedWithDiamondPanel.SceneObject.Active, 60);
        }

        Assert.False(Page.feedWithDiamondPanel.costButtonController.viewObjectAds!.SceneObject.Active);
        AssertSessionLives();

        // Clicks the video offer of the open panel and waits for the film to start. The panel must
        // be showing.
        void AskForVideo()
        {
            Page.feedWithDiamondPanel.costButtonController.viewObjectAds!.SceneObject.GetScript<Button>()!.Click();
            Run.RunUntil(() => Run.Find<FilmPlayer>() is not null, 60);
        }
    }

    [Fact]
    public void GiantFishAreOfferedAsFarAsTheyAreOfUse()
    {
        Open("exp.add 100000000", level: 1);
        Assert.False(Page.GiantFoodPanelButton.SceneObject.IsActive, "Its food has no giant form.");
        Cheat("shark.add 300012 5", "food.add 3");
        FishData eater = DataManager.Fishes!.GetAll()[^1];
        Run.Game.Frames(60);
        Page.SetArg(new SimpleObject<string?>(eater.Id));
        Page.GiantFoodPanelButton.Click();
        SharkFeedGiantFoodPanel panel = Page.GiantFoodPanel;
        // The panel starts with everything held, here 3. One tap up changes nothing at that limit
        // and one tap down makes 2, the amount the expected result is worked out with.
        Assert.Equal(3, panel.CurrentFeedAmount);
        panel.IncreaseAmountButton.Click();
        panel.DecreaseAmountButton.Click();
        // Worked out on a clone before feeding, since feeding changes the shark itself.
        FishData expected = SharkFeedingService.GetSharkCloneWithGiantFoodFeeding(DataManager.PlayerData!, eater.Id, 2);
        long fish = SharkFeedingService.GetFoodConfig(DataManager.PlayerData!, eater.Id).exp;
        // The bar counts in fish, not in experience: what the level needs is divided by what one
        // fish is worth.
        Assert.EndsWith(ItemService.FormatFoodAmount(expected.Breed.GetMaxExpOflevel(expected.Level) / fish), panel.ExpBar.Text, StringComparison.Ordinal);
        panel.FeedButton.Click();
        // The second tap must do nothing. Of the 3 fish 2 are eaten, and the check below finds 1
        // left.
        panel.FeedButton.Click();
        Assert.Equal((expected.Level, expected.Exp), (eater.Level, eater.Exp));
        Assert.Equal(1, SharkFeedingService.ComputeStorageGiantLeft(DataManager.PlayerData!, eater.Id));
        AssertSessionLives();

        Cheat("food.add 90000000");
        Run.RunUntil(() => Page.state == SharkFeedStageUI.State.FEEDING, 600);
        Page.GiantFoodPanelButton.Click();
        // With plenty in store the limit is the shark's growth and not the stock: the amount
        // offered cannot be raised, and feeding it leads exactly to the highest level.
        int most = panel.CurrentFeedAmount;
        panel.IncreaseAmountButton.Click();
        Assert.Equal(most, panel.CurrentFeedAmount);
        panel.FeedButton.Click();
        Assert.Equal(eater.Breed.MaxLevel, eater.Level);
        AssertSessionLives();
    }

    [Fact]
    public void TheHundredthLevelLightsAStar()
    {
        Open("food.add 90000000", level: 99);
        Assert.Equal(0, Page.Head.starView.Row.Count);
        Press();
        Run.RunUntil(() => Shark.Level == 100, 300);
        Release();
        Run.RunUntil(() => Page.Head.starView.Row.Count == 1, 60);
        // The page stays in its level-up state while the info panel is up, and leaving the panel
        // is what moves it on.
        Assert.Equal(SharkFeedStageUI.State.LEVELUP, Page.state);
        Await<SharkInfoPanel>().Leave();
        Assert.NotEqual(SharkFeedStageUI.State.LEVELUP, Page.state);
        AssertSessionLives();
    }

    [Fact]
    public void SomeMealsCountTwiceWhileTheEventRuns()
    {
        Open("food.add 90000000", level: 50);
        Cheat("tutorial.close", "exp.add 3000");
        AssertSessionLives();
        Restart();
        // The event has to be running before the page opens and the feeding starts. Shark and Page
        // are read again after the restart, as the earlier objects belong to the game that ended.
        Run.RunUntil(() => DailyEventManager.Running(BaseEventType.HappyFeeding) is not null, 300);
        ClosePopUps();
        Pages.PopUpPage(PageEnum.SHARK_FEED_STAGE, arg: new SimpleObject<string?>(Shark.Id));
        Await<SharkFeedStageUI>();
        Run.Game.Frames(20);
        DoubleMeals heard = Page.SceneObject.AddScript<DoubleMeals>();
        Press();
        // Not every meal is doubled, so the finger stays down for up to 900 frames until one such
        // notice has been heard.
        Run.RunUntil(() => heard.Count > 0, 900);
        Release();
        AssertSessionLives();
    }

    /// <summary>
    /// Leaves the page open on the new shark with 20 frames played. The preparing cheat runs last,
    /// so with clearsFood any food it adds comes on top of an empty store.
    /// </summary>
    private void Open(string preparation, int level, bool clearsFood = false, string breed = "300001")
    {
        Begin();
        Cheat($"shark.add {breed} {level}", clearsFood ? "food.clear" : "sendbroadcast feeding", preparation);
        Pages.PopUpPage(PageEnum.SHARK_FEED_STAGE, arg: new SimpleObject<string?>(Shark.Id));
        Run.RunUntil(() => Run.Find<SharkFeedStageUI>() is not null);
        Run.Game.Frames(20);
    }

    /// <summary>
    /// Leaves the finger down, so feeding goes on with each frame played until Release.
    /// </summary>
    private void Press() => Run.Game.Press(ButtonPlace());

    private void Release()
    {
        // Three frames follow the lift, so that the page has taken notice before a test looks at
        // it.
        Run.Game.Release(ButtonPlace());
        Run.Game.Frames(3);
    }

    private Vector2 ButtonPlace() => Page.sharkFeedInput.ScreenMiddle();

    /// <summary>
    /// Counts messages without looking at them, so MessageList should name just the double-meal
    /// notice for Count to mean double meals.
    /// </summary>
    private sealed class DoubleMeals : View
    {
        public int Count { get; private set; }

        public override void OnMessage(IMessage message) => Count++;

        protected override void OnCreated()
        {
            MessageList.Add(NotiConst.FEED_DOUBLE_XP);
            base.OnCreated();
        }
    }

    /// <summary>Presses to feed with a tenth of a level's food, while an island makes some: that gives it a price.</summary>
    /// <returns>The button that buys what is missing.</returns>
    private CostButtonController RunOutOfFood()
    {
        Begin();
        Cheat("shark.add 300001 60", "exp.add 13000");
        Assert.True(Pages.GameActionManager.TryRunAction(new GameAction.TrialFarm.UnlockTrialFarmLevel
        {
            sectionID = "PvE_01",
            fishes = [FarmerAssigner.RecommendFishes("PvE_01").Single()!],
        }));
        // Clearing first makes the added amount the whole stock. A tenth of the need, rounded
        // down, gives some food but too little for a level: a need of 1234 would give 123.
        Cheat("food.clear", $"food.add {SharkFeedingService.ComputeLevelupNeedFoodAmount(DataManager.PlayerData!, Shark.Id) / 10}");
        Run.RunUntil(() => CameraManager.IntroFinish);
        ClosePopUps();
        Pages.PopUpPage(PageEnum.SHARK_FEED_STAGE, arg: new SimpleObject<string?>(Shark.Id));
        SceneObject button = Await<SharkFeedStageUI>().sharkFeedInput.SceneObject;
        LetPass(1);
        Pages.RemoveAllTutorialPages();
        // Sends the pointer event to the button itself instead of pressing on the screen, so it
        // does not depend on what lies over the button.
        button.GetScript<PressButton>()!.OnPointerDown(new PointerEvent(default!, button));
        return Page.feedWithDiamondPanel.costButtonController;
    }
}
