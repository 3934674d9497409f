/*
 * Plays the village's menu as a player would, with taps, keys and messages, and checks buttons,
 * counters, gains and the pages that come over them. Tests usually start with EnterQuietVillage,
 * which clears lessons and news so that nothing unasked covers the buttons. Gains are reported by
 * a COLLECT_CURRENCY message, often through Gain, and end as rising words, found by Gains, or as
 * BezierObject icons flying to a counter. The objects are live, so time has to pass between a
 * cause and the check of its effect.
 */
using System.Numerics;
using Dorvane.BaseGame;
using Vantor;
using ZOLT.UI.ResourceCollection;

namespace ZOLT.Client.Tests.Hud;

/// <summary>The village's menu, and what comes over it.</summary>
public sealed class MenuTests : VillageGame
{
    [Fact]
    public void LockedButtonsHideOrExplainThemselvesUntilTheirLevelAndMarksWaitForTheirs()
    {
        // The three buttons treat their lock differently: the clan is scaled to nothing, while the
        // shop and the events stay and answer a tap with a hint.
        EnterQuietVillage();
        (HudButtonClub clan, HudButtonIAP shop, HudButtonEvent events) = (Run.Find<HudButtonClub>()!, Run.Find<HudButtonIAP>()!, Run.Find<HudButtonEvent>()!);
        Assert.Equal(Vector3.Zero, clan.Transform.LocalScale);
        Tap(shop);
        Await<HintUIView>();
        Tap(events);
        Await<HudArenaButtonLockedUI>();
        shop.SetNewText("3");
        shop.SetIsNew(true);
        Assert.Equal("", shop.SceneObject.GetScript<RoundButton>()!.Mark);

        Cheat("exp.add 400000");
        Run.RunUntil(() => !clan.IsFeatureLocked && !shop.IsFeatureLocked && !events.IsFeatureLocked);
        // The text set while the button was locked has been kept, so announcing the news again is
        // enough to show the 3.
        shop.SetIsNew(true);

        Assert.Equal(Vector3.One, clan.Transform.LocalScale);
        Assert.Equal("3", shop.SceneObject.GetScript<RoundButton>()!.Mark);
        HudButtonCollectAllFoodFactory harvest = Run.Find<HudButtonCollectAllFoodFactory>()!;
        // The level alone does not bring out the harvest button; it appears after a farm is built.
        Assert.Equal(Vector3.Zero, harvest.Transform.LocalScale);
        Cheat("food.add 90000", "shark.add 200003 1");
        Build("1001", new GridPos(-3, 0));
        Run.RunUntil(() => harvest.Transform.LocalScale == Vector3.One);
        Assert.False(harvest.IsFeatureLocked);
        // The hint from the tap on the shop has to be gone first, or Await would find that one and
        // the harvest button would prove nothing.
        Run.RunUntil(() => Run.Find<HintUIView>() is null);
        harvest.TriggerFeature();
        Await<HintUIView>();

        long coins = DataManager.Wallet!.GetCoins();
        Assert.IsAssignableFrom<CurrencyUIView>(Run.Find<UI.Hud.Main>()!.Find(ItemTypeConfig.Coin)).AddCurrency(30);
        Assert.Equal(coins + 30, DataManager.Wallet.GetCoins());
    }

    [Fact]
    public void TheHarvestIsGreyUntilFoodIsReadyAndWakesByItself()
    {
        EnterQuietVillage("exp.add 13000", "item.add 101001 900", "food.add 90000", "shark.add 200003 1");
        FinishEarly(Build("4001", new GridPos(2, 0)), PageEnum.BUILDING_CONSTRUCT_SKIP);
        HudButtonCollectAllFoodFactory harvest = Run.Find<HudButtonCollectAllFoodFactory>()!;
        RoundButton button = harvest.SceneObject.GetScript<RoundButton>()!;
        BuildingData farm = Build("1001", new GridPos(-3, 0));
        Run.RunUntil(() => harvest.Transform.LocalScale == Vector3.One);
        // The farm is still being built, so the button is in sight but has nothing to collect.
        Assert.True(button.Disabled);

        FinishEarly(farm, PageEnum.BUILDING_CONSTRUCT_SKIP);
        // Nothing is tapped here: the button has to notice the ready food within 60 frames.
        // Triggering it takes the food and greys it at once, until an hour's sleep has let more
        // grow.
        Run.RunUntil(() => !button.Disabled, frames: 60);
        harvest.TriggerFeature();
        Assert.True(button.Disabled);

        Run.Sleep(3600);
        Run.RunUntil(() => !button.Disabled, frames: 60);
        AssertSessionLives();
    }

    [Fact]
    public void AGainMovesItsCounterWhateverElseIsDue()
    {
        EnterQuietVillage();
        TutorialPanelParam.Open(Pages, new TutorialPanelParam { page = TutorialPageEnum.TUTORIAL_WELCOME });
        Counter diamonds = Run.Find<UI.Hud.Main>()!.Find(ItemTypeConfig.Diamond)!.SceneObject.GetScript<Counter>()!;
        double before = diamonds.Value;
        // The cheat gives experience; the diamonds come with the level it reaches. They must
        // arrive in the counter although a lesson's page is open.
        Cheat("exp.add 60");
        LetPass(2);
        Assert.True(diamonds.Value > before);
        Assert.Equal(DataManager.Wallet!.GetDiamonds(), diamonds.Value);
    }

    [Fact]
    public void ACountOfFoodEndsAtOnceOnWhatHasComeMeanwhile()
    {
        EnterQuietVillage();
        Counter food = Run.Find<UI.Hud.Main>()!.Find(ItemTypeConfig.CurrencyFood)!.SceneObject.GetScript<Counter>()!;
        double before = food.Value;
        Cheat("food.add 500");
        // Waits for the first gain to reach the counter, so that the second comes while the
        // counting may still be under way. One frame later both the value and the shown number
        // must be 500 + 70 higher.
        Run.RunUntil(() => food.Value > before);
        Cheat("food.add 70");
        Run.Frame();
        Assert.Equal((before + 570, before + 570), (food.Value, food.Shown));
    }

    [Fact]
    public void OnlyCountersWithAPlusLeadToTheShop()
    {
        // This much experience unlocks the shop, so a tap on food that leads nowhere is not due to
        // a lock.
        EnterQuietVillage("exp.add 400000");
        LeaveNews();
        Tap(CounterOf(ItemTypeConfig.CurrencyFood));
        LetPass(1);
        Assert.Null(Pages.GetPopUpPageInfo(PageEnum.IAP_SHOP));
        Tap(CounterOf(ItemTypeConfig.Diamond));
        Await<IapShopPanel>();

        SceneObject CounterOf(string itemId) => Run.Find<UI.Hud.Main>()!.Find(itemId)!.SceneObject;
    }

    [Fact]
    public void AnOpenListClosesBeforeItSlidesAway()
    {
        EnterQuietVillage();
        HudButtonList list = Run.Engine.Objects.FindScripts<HudButtonList>().Single(static one => one.moreButton is not null);
        HudSlide slide = list.SceneObject.GetScript<HudSlide>()!;
        Assert.DoesNotContain(list.more, static button => button.Active);
        Tap(list.moreButton!);
        LetPass(0.5);
        Assert.All(list.more, static button => Assert.True(button.Active));

        Pages.transferToNewPage(PageEnum.BUILDING_SHOP, PageAnimationType.SHOW_WITHOUT_ANIM, new SimpleObject<bool, bool>(false, false));
        LetPass(0.4);
        // After 0.4 seconds the list has closed while the menu is still in sight; after 0.8 the
        // menu is gone too. Sliding first would fail the check here.
        Assert.True(slide.Visible && !list.more[0].Active);
        LetPass(0.4);
        Assert.False(slide.Visible);
    }

    /// <summary>
    /// The number of icons is not the amount: 3 diamonds send 3, 250 food send 4. Order -1 puts
    /// them on the canvas of order 2600, and 100 stays 100. The coins with order 0 send none, so
    /// their canvas is not looked at.
    /// </summary>
    [Theory]
    [InlineData(ItemTypeConfig.Diamond, 3, false, 3, 100, 100)]
    [InlineData(ItemTypeConfig.CurrencyFood, 250, false, 4, -1, 2600)]
    [InlineData(ItemTypeConfig.SocialPoint, 1, true, 100, -1, 2600)]
    [InlineData(ItemTypeConfig.Coin, 50, false, 0, -1, 0)]
    public void GainsFlyToTheirCounter(string itemId, int amount, bool isSpecial, int icons, int order, int canvas)
    {
        EnterQuietVillage();
        Run.Facade.SendMessageCommand(
            NotiConst.COLLECT_CURRENCY, new CurrencyGainData([Goods(itemId, amount)], new(200, 300), orderinlayer: order, isSpecial: isSpecial));
        Run.Game.Frames(3);
        List<BezierObject> flying = Run.Engine.Objects.FindScripts<BezierObject>();
        Assert.Equal(icons, flying.Count);
        Assert.All(flying, icon => Assert.Equal(canvas, icon.SceneObject.GetScriptInParents<Canvas>()!.Order));

        Vector2 counter = Run.Find<UI.Hud.Main>()!.Find(itemId)!.Target;
        float nearest = float.MaxValue;
        // Icons vanish on arrival, so the distance is taken in every frame. Appending the nearest
        // so far keeps the minimum and gives Min a value when the last icon has gone.
        Run.RunUntil(() =>
        {
            flying.RemoveAll(static icon => !icon.Alive());
            nearest = flying.Select(icon => Vector2.Distance(icon.ScreenMiddle(), counter)).Append(nearest).Min();
            return flying.Count == 0;
        });
        // An icon has to come within a sixth of the way: from 600 away it must get nearer than
        // 100.
        Assert.True(icons == 0 || nearest < Vector2.Distance(counter, new(200, 300)) / 6, $"The nearest icon stayed {nearest} away.");
    }

    [Fact]
    public void WordsOfAGainRiseWhereItWasMadeForThreeSeconds()
    {
        EnterQuietVillage();
        Vector2 place = new(300, 500);
        Gain(place, Goods(ItemTypeConfig.Coin, 5));
        // The words still stand after 2.7 seconds and are gone after 3.1. Until then they may rise
        // but not drift a whole pixel sideways.
        LetPass(2.7);
        Vector2 way = Assert.Single(Gains()).Words.ScreenMiddle - place;
        Assert.True(way.Y > 0 && MathF.Abs(way.X) < 1, $"{way}");

        LetPass(0.4);
        Assert.Empty(Gains());
    }

    [Fact]
    public void WordsOfAGainRiseAboveThePageThatGaveItAndBehindTheNext()
    {
        EnterQuietVillage();
        Gain(new(300, 500), Goods(ItemTypeConfig.Coin, 5));
        Assert.True(IsBehind(Run.Find<UI.Hud.Main>()!.SceneObject.Children[1]));

        // The first words must have gone, because IsBehind expects exactly one gain on the screen.
        LetPass(4);
        Pages.PopUpPage(PageEnum.APP_SETTING);
        Gain(new(300, 500), Goods(ItemTypeConfig.Coin, 5));
        Assert.False(IsBehind(Pages.GetPageObject(PageEnum.APP_SETTING)!));
        // No new gain is sent: the words that stood above the settings must now lie behind the
        // page that opened after them.
        Pages.PopUpPage(PageEnum.MAILBOX);
        Assert.True(IsBehind(Pages.GetPageObject(PageEnum.MAILBOX)!));

        bool IsBehind(SceneObject other)
        {
            Run.Game.Frames(20);
            List<CanvasMark> marks = Run.Engine.Part<CanvasSystem>().Survey().Marks;
            Label words = Assert.Single(Gains()).coinCount;
            // The survey lists what is drawn from back to front, so the smaller index lies behind.
            return marks.FindIndex(mark => mark.Widget == words) < marks.FindIndex(mark => mark.Widget.SceneObject.IsWithin(other));
        }
    }

    [Fact]
    public void AGainTellsOfExperienceAndOfItsLastOtherItem()
    {
        EnterQuietVillage();
        Assert.Equal("12XP ", Told(Goods(ItemTypeConfig.Exp, 12)));
        Assert.Equal("1.5K[food]", Told(Goods(ItemTypeConfig.CurrencyFood, 1500)));
        // The coins are left out, as the diamonds come after them; experience is told wherever it
        // stands in the list.
        Assert.Equal("7XP 3[diamond]", Told(Goods(ItemTypeConfig.Coin, 20), Goods(ItemTypeConfig.Exp, 7), Goods(ItemTypeConfig.Diamond, 3)));
        Assert.Equal("", Told());

        string Told(params Item[] items)
        {
            // Words of the call before would make two gains and fail Assert.Single. Even a gain
            // without items makes one, with none of its parts running.
            Run.RunUntil(() => Gains().Count == 0);
            Gain(new(200, 300), items);
            HudXpAnimation gain = Assert.Single(Gains());
            // A part that is not running still has a text or an icon, so it is left out here. The
            // size tag is cut away to compare the bare words.
            return (gain.expCount.IsRunning ? gain.expCount.Text.Replace("<size=30>XP</size>", "XP") : "")
                + (gain.coinCount.IsRunning ? gain.coinCount.Text : "") + (gain.currencyIcon.IsRunning ? $"[{gain.currencyIcon.Icon}]" : "");
        }
    }

    /// <summary>They come over all pages.</summary>
    [Fact]
    public void TheStripOfAGainSlidesToTheCountersThatItFliesTo()
    {
        EnterQuietVillage();
        Pages.PopUpPage(PageEnum.MAILBOX);
        LetPass(1);
        HudView coins = Run.Find<MainPanel>()!.Find(ItemTypeConfig.Coin)!;
        Assert.True(IsAway());

        // A shark that hunts behind the page disturbs nobody, and experience has no counter here.
        Run.Facade.SendMessageCommand(
            NotiConst.COLLECT_CURRENCY, new CurrencyGainData([Goods(ItemTypeConfig.Diamond, 5)], new(300, 500), orderinlayer: 0));
        Run.Facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData([Goods(ItemTypeConfig.Exp, 5)], new(300, 500)));
        Run.Game.Frames(4);
        SceneObject burst = Assert.Single(Run.Engine.Objects.FindScripts<SparkBurst>(), static burst => burst.SceneObject.Name == "FlightStart").SceneObject;
        // Neither gain may bring the strip down: the first has order 0 and so belongs to the scene
        // behind the page, the second is experience.
        Assert.True(IsAway() && burst.GetScriptInParents<Canvas>()!.Order == 0);
        Assert.InRange(Vector2.Distance(burst.ScreenMiddle(), new(300, 500)), 0, 1);
        // The first icons have to land before the next gain, or they would be counted among those
        // flying to the strip.
        Run.RunUntil(() => Run.Engine.Objects.FindScripts<BezierObject>().Count == 0);

        // The same diamonds without an order count as a gain on the page, and now the strip has to
        // come.
        Run.Facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData([Goods(ItemTypeConfig.Diamond, 5)], new(300, 500)));
        Run.Game.Frames(4);
        HudView diamonds = Run.Find<MainPanel>()!.Find(ItemTypeConfig.Diamond)!;
        List<BezierObject> flying = Run.Engine.Objects.FindScripts<BezierObject>();
        float nearest = float.MaxValue;
        Run.RunUntil(() =>
        {
            flying.RemoveAll(static icon => !icon.Alive());
            nearest = flying.Select(icon => Vector2.Distance(icon.ScreenMiddle(), diamonds.Target)).Append(nearest).Min();
            return flying.Count == 0;
        });
        Assert.True(nearest < Vector2.Distance(diamonds.Target, new(300, 500)) / 6, $"The nearest icon stayed {nearest} away.");
        Assert.False(IsAway());

        // The village's own counters are back in sight.
        Pages.RemovePopupPage(PageEnum.MAILBOX);
        LetPass(0.5);
        Assert.True(IsAway());

        // Y grows upwards, so a target beyond the window's height lies above the upper edge.
        bool IsAway() => coins.Target.Y > Run.Engine.Platform.Window.Height;
    }

    [Fact]
    public void APageThatHasJustComeTakesNoTapThatWasMeantForWhatStoodThere()
    {
        EnterQuietVillage();
        Pages.PopUpPage(PageEnum.APP_SETTING);
        SceneObject close = Pages.GetPageObject(PageEnum.APP_SETTING)!.GetScriptsInTree<BackButton>()[0].SceneObject;
        // Three frames after opening, the tap on the cross must do nothing. The same tap a second
        // later closes the page, which shows that it was the moment and not the place.
        Run.Game.Frames(3);
        Run.Game.Tap(close.ScreenMiddle());
        LetPass(1);
        Assert.Equal([PageEnum.APP_SETTING], Pages.GetNormalPopUpPages());

        Run.Game.Tap(close.ScreenMiddle());
        LetPass(1);
        Assert.Empty(Pages.GetNormalPopUpPages());
    }

    [Fact]
    public void WordsOfALessonKeepTapsFromTheVillageFromTheirFirstMoment()
    {
        EnterQuietVillage();
        HudButtonList list = Run.Engine.Objects.FindScripts<HudButtonList>().Single(static one => one.moreButton is not null);
        TutorialPanelParam.Open(Pages, new TutorialPanelParam { page = TutorialPageEnum.TUTORIAL_V270_PVP_INTRO_2 });
        // Five frames are too few for the words to have settled, yet the tap on the list below
        // them must already be kept off.
        Run.Game.Frames(5);
        Run.Game.Tap(list.moreButton!.ScreenMiddle());
        LetPass(0.5);
        Assert.DoesNotContain(list.more, static button => button.Active);
    }

    [Fact]
    public void EscapeClosesABubbleBeforeThePageBelowIt()
    {
        EnterQuietVillage();
        Pages.PopUpPage(PageEnum.APP_SETTING);
        Pages.PopUpPage(PageEnum.BASIC_CHEST_INFO, arg: new ChestInfoPanelParam([Goods(ItemTypeConfig.Coin, 5)], new(200, 300)));
        Await<ChestInfoPanel>();

        // The bubble was opened last and is the page in front, so one call takes it away and
        // leaves the settings open.
        Pages.LeaveFrontPage();

        Assert.Equal([PageEnum.APP_SETTING], Pages.GetNormalPopUpPages());
    }

    [Fact]
    public void EscapeAsksAboutLeavingTheGameOnlyWhenNothingElseIsUnderWay()
    {
        EnterQuietVillage();
        Pages.PopUpPage(PopUpLayer.SYSTEM, PageEnum.BASIC_WAITING);
        // One press undoes one thing: under the waiting page it asks nothing, then it ends the
        // building, then it closes the list. With nothing left, the fourth asks about leaving.
        PressEscape();
        Assert.Null(Pages.GetPopUpPageInfo(PageEnum.APP_QUIT));

        Pages.RemovePopupPage(PageEnum.BASIC_WAITING);
        Do(() => Placement.StartBuild(DataManager.Buildings!.NewBuildingIllusion("4001", 1)));
        PressEscape();
        Assert.False(Placement.Editing || Pages.GetPopUpPageInfo(PageEnum.APP_QUIT) is not null);

        HudButtonList list = Run.Engine.Objects.FindScripts<HudButtonList>().Single(static one => one.moreButton is not null);
        Tap(list.moreButton!);
        LetPass(0.5);
        Assert.True(list.isMore);
        PressEscape();
        Assert.False(list.isMore || Pages.GetPopUpPageInfo(PageEnum.APP_QUIT) is not null);

        PressEscape();
        Assert.NotNull(Pages.GetPopUpPageInfo(PageEnum.APP_QUIT));

        void PressEscape()
        {
            Run.Game.Do(new InputEvent(InputKind.KeyDown, Key: GameKey.Escape));
            Run.Game.Do(new InputEvent(InputKind.KeyUp, Key: GameKey.Escape));
            LetPass(1);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhatIsMissingIsBoughtBeforeTheAskerGoesOnOrTheAskerGivesUp(bool buys)
    {
        EnterQuietVillage();
        Cheat($"item.add {ItemTypeConfig.Diamond} 500");
        long before = DataManager.Wallet!.GetCoins();
        List<string> heard = [];
        Run.Facade.SendMessageCommand(NotiConst.ON_MISSING_ITEM, new MissingUIViewParam([Goods(ItemTypeConfig.Coin, 300)])
        {
            SucAction = () => heard.Add($"got {DataManager.Wallet.GetCoins() - before}"),
            FailAction = () => heard.Add("gave up"),
        });
        MissingItemPanel page = Await<MissingItemPanel>();
        // The wallet is not empty, so the card shows the 300 that are missing and not what the
        // player owns.
        Assert.Equal("300", Run.Find<NeedCard>()!.Have.Text);

        Tap(buys ? page.costButtonController : page.SceneObject.GetScriptsInTree<BackButton>()[0]);
        LetPass(1);

        // Comparing the whole list also makes sure that one answer comes and comes once. The
        // amount is read inside SucAction, so the coins must be in the wallet before it is called.
        Assert.Equal([buys ? "got 300" : "gave up"], heard);
    }

    [Fact]
    public void AVideoGivesWhatIsMissingWhereItIsOffered()
    {
        EnterQuietVillage();
        Cheat("exp.add 60000");
        bool isWatched = false;
        Run.Facade.SendMessageCommand(
            NotiConst.ON_MISSING_ITEM, new MissingUIViewParam([Goods(ItemTypeConfig.Coin, 300)]) { AdsAction = () => isWatched = true });
        Tap(Await<MissingItemPanel>().costButtonController.viewObjectAds!);
        Run.RunUntil(() => isWatched);
    }

    /// <param name="bought">The press lacks 50 diamonds.</param>
    /// <param name="rise">So much dearer it is when the player is back.</param>
    /// <param name="presses">Whether it counts.</param>
    [Theory]
    [InlineData(100, 0, 1)]
    [InlineData(100, 20, 0)]
    [InlineData(1, 0, 0)]
    public void APressWithTooFewDiamondsCountsOnlyIfTheShopMadeThemGood(int bought, int rise, int presses)
    {
        // The price is 50 above what the player owns. Buying 100 covers it and the press counts;
        // if the price has risen by 20 it does not, though 100 would cover 70 too; buying 1 leaves
        // 49 missing.
        EnterQuietVillage("exp.add 4000");
        Restart();
        AwaitVillage();
        LetPass(3);
        ClosePopUps();
        int skipped = 0;
        Item price = Goods(ItemTypeConfig.Diamond, ItemService.Own(ItemTypeConfig.Diamond)!.Amount + 50);
        Pages.PopUpPage(
            PageEnum.BASIC_SKIP_TIME, arg: new SkipTimePanelParam("", "", new(default, true, "", () => 300, 600, () => price), () => ++skipped > 0));
        Await<SkipTimePanel>().costButton.Trigger();
        Run.RunUntil(() => Pages.GetPageObject(PageEnum.IAP_SHOP) is not null);

        // The panel asks for its price through a function that reads this variable, so the change
        // reaches the page that is already open.
        price = Goods(ItemTypeConfig.Diamond, price.Amount + rise);
        Cheat($"item.add {ItemTypeConfig.Diamond} {bought}");
        LetPass(1);
        Pages.RemovePopupPage(PageEnum.IAP_SHOP);
        LetPass(1);
        // Plenty of diamonds after the shop has closed must not bring a dropped press back to
        // life.
        Cheat($"item.add {ItemTypeConfig.Diamond} 1000");
        LetPass(1);

        Assert.Equal(presses, skipped);
    }

    [Fact]
    public void EveryKindOfChestHasALookOfItsOwn()
    {
        Begin(OnlyPages);
        // Goes through the values of the enum, so a new kind of chest fails here until it has an
        // icon of its own in the library.
        string[] icons = [.. Enum.GetValues<eChestVisualType>().Select(static kind => ChestAssetData.Of(kind)!.ChestIcon)];

        Assert.Distinct(icons);
        Assert.All(icons, static icon => Assert.True(IconLibrary.Has(icon), icon));
    }

    [Fact]
    public void EachRewardOfAButtonFliesOutByItselfAndTheyStayApart()
    {
        EnterQuietVillage();
        Button button = Pages.Canvases![PopUpLayer.NORMAL].Add<Button>(300, 900, 480, 160);
        RewardButtonController rewards = button.SceneObject.AddScript<RewardButtonController>();
        rewards.SetData(Goods(ItemTypeConfig.Coin, 500), Goods(ItemTypeConfig.Diamond, 5), Goods(ItemTypeConfig.CurrencyFood, 90));
        bool isPaid = false;
        // The answer to the click decides about the rewards: while it is false nothing may fly,
        // and the same button pays out once it is true.
        rewards.onButtonClicked = () => isPaid;
        Run.Game.Frames(3);
        button.Click();
        LetPass(1);
        Assert.Empty(Gains());

        isPaid = true;
        button.Click();
        LetPass(1);
        Area[] words = [.. Gains().Select(OnScreen)];
        Assert.Equal(3, words.Length);
        // Compares one area with those after it, so three rewards give three pairs and none is
        // compared with itself.
        Assert.All(words, (one, i) => Assert.DoesNotContain(words.Skip(i + 1), other => SignRoom.Overlap(one, other)));
    }

    private static Item Goods(string itemId, long amount) => DataManager.ItemGenerator.SpawnItem(itemId, amount);

    private List<HudXpAnimation> Gains() => Run.Engine.Objects.FindScripts<HudXpAnimation>();

    /// <summary>
    /// Without the flight to the counters the gain is told in words. The two frames let them come
    /// up, so that callers can look for them at once.
    /// </summary>
    private void Gain(Vector2 place, params Item[] items)
    {
        Run.Facade.SendMessageCommand(NotiConst.COLLECT_CURRENCY, new CurrencyGainData(items, place, flyingToHud: false));
        Run.Game.Frames(2);
    }

    /// <summary>
    /// The two opposite corners are turned into screen points, so the area is comparable between
    /// parts with different parents.
    /// </summary>
    private static Area OnScreen(Script part)
    {
        Placement place = part.SceneObject.GetScript<Placement>()!;
        (Vector2 low, Vector2 high) = (place.ScreenPoint(Vector2.Zero), place.ScreenPoint(Vector2.One));
        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>A hasty tap calls the nest's stage when the village has just gone.</summary>
    [Fact]
    public void AStageThatWasCalledFromTheTrialsDoesNotHideTheMenuAtHome()
    {
        EnterQuietVillage();
        Go(SceneType.Trial);
        // The message is sent in the trials, where the village's menu is not in use, and may not
        // take effect on the way home. The breed button must be free to tap there.
        Run.Facade.SendMessageCommand(NotiConst.TOGGLE_SHARK_STAGE_FEED, true);
        Go(SceneType.VILLAGE);
        LetPass(1);
        ClosePopUps();
        Assert.True(Run.IsFree(Run.Find<HudButtonBreed>()!.SceneObject));

        void Go(SceneType scene)
        {
            Run.Scenes.SwitchToScene(scene);
            Run.RunUntil(() => !Run.Scenes.IsSwitching);
        }
    }

    private void EnterQuietVillage(params string[] cheats)
    {
        Enter(cheats);
        AwaitVillage();
        // The lessons' pages go first, then a second passes in which news may still come, and
        // whatever has opened by then is closed last.
        Pages.RemoveAllTutorialPages();
        LetPass(1);
        ClosePopUps();
    }
}
