/*
 * Plays one land's farm through its pages: choosing sharks, diving deeper, rushing for food and
 * bringing the harvest home. InitializeAsync supplies the player, opens the entry page of PvE_01
 * and waits until its sharks wander, and the tests go on from that state. Most of them give an
 * order by a click or on the current wander view, run the game until the shared scene config
 * reports the wanted state, and then compare pages, scene and stored data. Scene, Rushes and Food
 * are looked up at each use, so a value needed for a later comparison has to be kept in a local
 * first.
 */
using System.Numerics;
using Dorvane.BaseGame;
using Vantor;

namespace ZOLT.Client.Tests.TrialFarm;

/// <summary>A day on a farm, played on its pages with a server of its own.</summary>
public sealed class FarmDayTests : ServedGame
{
    private const string Land = "PvE_01";
    /// <summary>
    /// A scene with the pages and the trial world alone, which takes the village's place before the
    /// journey to the farm.
    /// </summary>
    private const string Globe =
        "objects: [ { name: Pages, scripts: { ScenePages: } }, { name: Trials, at: [-4000, 0, 0], scripts: { TrialWorldHolder: } } ]";

    private TrialFarmSharkWanderSceneConfig Scene => Run.Engine.Assets.Load<TrialFarmSharkWanderSceneConfig>(TrialFarmSharkWanderSceneConfig.Path)!;

    private TrialFarmFoodRushManager Rushes => Run.Facade.GetManager<TrialFarmFoodRushManager>(ManagerName.FoodRush)!;

    private static long Food => DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood);

    /// <summary>
    /// The cheats come before the page is opened, so that the farm starts with its sharks and food
    /// in place. The wait at the end matters to the tests, as many of them order something that is
    /// to begin from wandering.
    /// </summary>
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(OnlyPages);
        _ = Run.Engine.Part<GameArt>();
        Cheat("exp.add 30000", "food.add 20000", "shark.add 300001 30", "shark.add 100001 20");
        Open(PageEnum.TRIAL_FARM_ENTRY, new TrialFarmEntryParam(Land));
        Run.RunUntil(() => Scene.CurrentWanderData.State == TrialFarmSharkWanderView.eState.WANDERING, 900);
    }

    [Fact]
    public void FarmersAreChosenAndARushPaysWhatItShows()
    {
        TrialFarmEntryPanel page = Run.Find<TrialFarmEntryPanel>()!;
        page.unlockLevel.Click();
        TrialFarmerAssignerPanel choice = Await<TrialFarmerAssignerPanel>();
        // The automatic choice fills the places. Go is then clicked twice, and the land must still
        // be at level 1 with one shark assigned, so the second click may not dive again.
        choice.aiButton.Click();
        choice.goButton.Click();
        choice.goButton.Click();
        Assert.Equal((1, "Dive deeper"), (DataManager.TrialFarm!.GetLandLevel(Land), page.unlockLevel.Text));
        Assert.Equal("300001", DataManager.Fishes!.Get(DataManager.TrialFarm.GetAssignedFishes(Land).Single())!.BreedId);

        Run.ReplaceVillage(Globe);
        // The destination is set before the switch of scenes. The entry page is fetched again
        // afterwards, as the variable still refers to the one from before the journey.
        GoPlan.ScheduleGoToTrial(Land);
        Run.Scenes.SwitchToScene(SceneType.Trial, force: true);
        Run.RunUntil(() => !Run.Scenes.IsSwitching && Run.Find<TrialSectionGroup>() is not null);
        page = Await<TrialFarmEntryPanel>();

        // A new level is told above the farm: the offer's minute begins when the farm is in sight again.
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.VILLAGE_PLAYER_LEVEL_UP) is not null);
        // The farm is covered by the news during this wait, which must not use up any of the time
        // before the offer.
        LetPass(25);
        Assert.False(Rushes.HasValidFoodRush());
        LeaveNews();
        Run.RunUntil(Rushes.HasValidFoodRush, 1800);
        Run.RunUntil(() => page.foodRushViewController.foodRushButton.foodRushGroup.IsActive, 1800);
        // The place of the family button is kept from before the rush, to show that it does not
        // move when the button beside it shrinks to nothing.
        Vector2 family = page.openFamilyFarm.ScreenMiddle();
        page.foodRushViewController.foodRushButton.bFoodRush.Click();
        Run.RunUntil(() => Run.Find<TrialFarmSharkWanderBoostFoodBubble>() is not null, 900);
        Assert.Equal((Vector3.Zero, family), (page.unlockLevel.Transform.LocalScale, page.openFamilyFarm.ScreenMiddle()));

        // A fast finger leaps over the bubble from one frame to the next.
        TrialFarmSharkWanderBoostFoodBubble bubble = Run.Find<TrialFarmSharkWanderBoostFoodBubble>()!;
        // The finger is pressed 300 to the right of the bubble and is 300 to the left one frame
        // later. No frame sees it on the bubble, so only a test of the line between both points
        // can catch it.
        Vector2 beside = new(300, 0);
        Run.Game.Frames(40);
        Run.Game.Press(bubble.ScreenMiddle() + beside);
        Run.Game.Frame();
        Run.Game.MoveTo(bubble.ScreenMiddle() - beside);
        Run.Game.Frame();
        Assert.Equal(Vector3.Zero, bubble.Transform.LocalScale);
        Run.Game.Release(bubble.ScreenMiddle() - beside);

        TrialFarmFoodRushResultPanel result = Await<TrialFarmFoodRushResultPanel>(1500);
        // The amount without an advertisement is the one that belongs to the button clicked below.
        long reward = DataManager.TrialFarm.ComputeFoodRushReward(watchAds: false).Amount;
        Assert.True(reward > 0);
        result.Leave();
        // Food is read after Leave and before two clicks on the same button. The sum must grow by
        // the reward once, neither twice nor not at all.
        long before = Food;
        result.noadsButton.Click();
        result.noadsButton.Click();
        Assert.Equal(before + reward, Food);
        Run.RunUntil(
            () => Scene.CurrentWanderData.State == TrialFarmSharkWanderView.eState.WANDERING && page.unlockLevel.Transform.LocalScale == Vector3.One, 600);
        AssertSessionLives();
        // The reset lets a new offer come for the same land, which shows that the finished rush
        // does not block the next one.
        Rushes.CheatReset();
        Run.RunUntil(() => Rushes.GetOffer(Land) is not null, 1800);
    }

    [Fact]
    public void AChoiceCountsOnlyWhenItIsConfirmed()
    {
        Run.Find<TrialFarmEntryPanel>()!.UnlockLevel();
        TrialFarmerAssignerPanel choice = Await<TrialFarmerAssignerPanel>();
        // Cancelling leaves the place empty, confirming fills it, and clearing counts only because
        // it is confirmed as well.
        Assert.False(Choose(static page => page.cancel[0].Click()));
        Assert.True(Choose(static page => page.finishChoose.Click()));
        Assert.False(Choose(static page =>
        {
            page.clear.Click();
            page.finishChoose.Click();
        }));

        bool Choose(Action<TrialFarmerAssignerDetailPanel> end)
        {
            // Each round opens the first slot, makes sure that a shark is selected, ends the page
            // in the given way and reports whether the team may go.
            choice.slotsList[0].GetScript<SharkCardFace>()!.Click();
            TrialFarmerAssignerDetailPanel page = Await<TrialFarmerAssignerDetailPanel>();
            // The pattern fits a team of exactly one empty place. After a confirmed choice the
            // shark is still selected, so the third round skips this click, which might take it
            // out again.
            if (page.chooseBasePanel.Status.SelectedTeam is [null])
            {
                Await<SharkCardFarmCandidateController>().SceneObject.GetScript<SharkCardFace>()!.Click();
            }

            Assert.Equal("300001", page.chooseBasePanel.Status.SelectedTeam.Single()!.BreedId);
            end(page);
            Run.RunUntil(() => Run.Find<TrialFarmerAssignerDetailPanel>() is null);
            return choice.goButton.SceneObject.IsActive;
        }
    }

    [Fact]
    public void APlaceSaysWhatStandsBetweenThePlayerAndItsShark()
    {
        // The place lies on PvE_02, a land other than the one opened, and asks for no level unless
        // one is given.
        Farmer Place(string breed, int level = 0) => new("PvE_02", 0, new TrialFarmConfigElementSlot { breed_id = breed, breed_level = level });
        string[] Listed(Farmer place) =>
            [.. FarmerAssigner.FindFishes(place, []).SelectMany(static group => group).Select(static fish => fish.Id)];

        // The four places differ in one thing each: the shark is owned, owned but below level 999,
        // not owned but can be bred, or out of reach.
        Assert.Equal(
            [Farmer.Status.Assignable, Farmer.Status.LowLevel, Farmer.Status.Breedable, Farmer.Status.NoShark],
            new[] { Place("100001"), Place("100001", 999), Place("100003"), Place("100055") }.Select(static place => place.ComputeStatus()));

        // One that can never grow so far is no candidate; one that dives elsewhere comes after the suggestion.
        Assert.Equal([FarmerAssigner.FARMER_ASSIGNER_NULL_DISPLAY_DUMMY], Listed(Place("100001", 999)));
        // The recommended shark is sent to work on PvE_01, so that the list for PvE_02 has a busy
        // one to put at its end.
        string diver = FarmerAssigner.RecommendFishes(Land).Single()!;
        Assert.True(Pages.GameActionManager.TryRunAction(new GameAction.TrialFarm.UnlockTrialFarmLevel { sectionID = Land, fishes = [diver] }));
        Assert.Equal(diver, Listed(Place("300001"))[^1]);

        TrialFarmerAssignGroupView group = Run.Engine.Assets.Load<Template>("pages/Farms/AssignGroup")!
            .Copy<TrialFarmerAssignGroupView>(Run.Find<TrialFarmEntryPanel>()!.SceneObject);
        group.Init(Place("100001"));
        group.button.Click();
        Assert.False(group.SceneObject.Active);
        AssertSessionLives();
    }

    [Fact]
    public void TheFingerAtTheDiveShowsForAWhileEachTimeThePlayerIsLedThere()
    {
        TrialFarmEntryDiveDeeperTapHint finger = Run.Find<TrialFarmEntryDiveDeeperTapHint>()!;
        // The second visit proves that the flag works again after the hint has run out. Waiting
        // one second beyond AvailableTime makes sure that it has.
        for (int visit = 0; visit < 2; visit++)
        {
            Run.Facade.SetBusFlag(GameplayBusGameplayState_Flag.eFlag.TRIAL_FARM_DIVE_DEEPER_AVAILABLE_HINT, isOn: true);
            Run.RunUntil(() => finger.Hint.IsActive);
            Run.Game.Run(finger.AvailableTime + 1);
            Assert.False(finger.Hint.IsActive);
        }
    }

    [Fact]
    public void WhereADiverIsMissingNobodyCanGo()
    {
        // The only one that fits goes to work on another land.
        Assert.True(Pages.GameActionManager.TryRunAction(
            new GameAction.TrialFarm.UnlockTrialFarmLevel { sectionID = Land, fishes = [FarmerAssigner.RecommendFishes(Land).Single()!] }));
        // PvE_02 is opened after its only fitting shark was sent away, so the automatic choice
        // finds nobody: it gives a hint, and go stays hidden.
        Open(PageEnum.TRIAL_EDIT_FARMER, new SimpleObject<string>("PvE_02"));
        TrialFarmerAssignerPanel choice = Await<TrialFarmerAssignerPanel>();
        choice.aiButton.Click();
        Assert.Equal("You don't have proper sharks", Await<HintUIView>().hintText.Text);
        Assert.False(choice.goButton.SceneObject.IsActive);
        AssertSessionLives();
    }

    [Fact]
    public void TheWindowOpensOnlyWhenTheHuntBeginsAndTheWholeSwarmIsThere()
    {
        TrialFarmSharkWanderMaskController mask = Run.Find<TrialFarmSharkWanderMaskController>()!;
        TrialFarmSharkWanderBoostConfig boost = Scene.BoostConfig!;
        Scene.CurrentView!.LaunchBehaivor(TrialFarmSharkWanderView.eState.BOOST, force: true);
        Run.RunUntil(() => boost.BosstReadyProgress > 0.5f, 900);
        // Past half of the preparation the background has already changed its view, but the mask
        // still waits for the hunt itself.
        Assert.Equal((false, true), (mask.InBoostView, Run.Find<TrialFarmSharkWanderBackgroundFOVController>()!.InBoostView));

        Run.RunUntil(() => mask.InBoostView, 900);
        TrialFarmSharkWanderBehavior_BOOST hunt = Run.Find<TrialFarmSharkWanderBehavior_BOOST>()!;
        // The full amount is checked in the moment the mask opens, before anything can be eaten.
        Assert.Equal(boost.CreatureAmount, hunt.CurrentCreatureAmount);
        // One creature is hit, but its whole school goes with it. With 30 creatures in schools of
        // 10, for example, 20 would be left.
        hunt.DestroyCreature(hunt.SceneObject.GetScriptInTree<Feed.FlockCreature>()!, wholeSchool: true);
        Assert.Equal(boost.CreatureAmount - boost.CreatureAmountPreFlock, hunt.CurrentCreatureAmount);

        // The camera of the globe rests as long as the hunt is said to go on.
        Pages.DestroyAllPages(PageAnimationType.NULL);
        // Without its page the hunt has to end by itself and put the progress back to zero, on
        // which others rely to see that it is over.
        Run.RunUntil(() => !hunt.Alive());
        Assert.Equal(0, boost.BosstReadyProgress);
    }

    [Fact]
    public void ADiveHidesAFoodRushAndTheWayDeeper()
    {
        SceneObject offer = Run.Find<TrialFarmFoodRushButtonView>()!.foodRushGroup;
        Rushes.CreateFoodRush(Land);
        Run.RunUntil(() => offer.IsActive);
        // Refreshing the wander data is what sends the sharks diving, here while a rush is on
        // offer.
        Scene.CurrentView!.RefreshWanderData();
        Run.RunUntil(() => Scene.CurrentWanderData.State == TrialFarmSharkWanderView.eState.DIVING, 900);
        Run.Game.Frames(10);
        Assert.False(offer.IsActive);
        Button deeper = Run.Find<TrialFarmEntryPanel>()!.unlockLevel;
        Assert.Equal(Vector3.Zero, deeper.Transform.LocalScale);
        bool isOfferedAgain = false;
        Run.RunUntil(
            () =>
            {
                // The finding is gathered at each check, because a button that flashes up between
                // two states would be gone again by the end. Once true it stays true.
                isOfferedAgain |= Scene.CurrentWanderData.State != TrialFarmSharkWanderView.eState.WANDERING && deeper.Transform.LocalScale != Vector3.Zero;
                return offer.IsActive;
            },
            1800);
        Assert.False(isOfferedAgain, "The way deeper stays away while the teams change.");
        Run.Game.Frames(10);
        Assert.Equal(Vector3.One, deeper.Transform.LocalScale);
    }

    [Fact]
    public void ALandOneLeafsToDoesNotDiveForTheLastOne()
    {
        TrialFarmEntryPanel page = Run.Find<TrialFarmEntryPanel>()!;
        TrialFarmSharkWanderView last = Scene.CurrentView!;
        // The dive is begun on the old land and has hidden the button by the time the page turns
        // to another.
        last.RefreshWanderData();
        Run.Game.Frames(10);
        Assert.Equal(Vector3.Zero, page.unlockLevel.Transform.LocalScale);

        // The new land gets a view of its own, and the button must be back at full size, although
        // the dive of the old view was never waited for.
        page.Init("PvE_02");
        Run.RunUntil(() => Scene.CurrentView != last);
        Run.Game.Frames(10);
        Assert.Equal(Vector3.One, page.unlockLevel.Transform.LocalScale);
        Run.RunUntil(() => Scene.CurrentView!.BackgroundSlider.Shown is not null, 60);
    }

    [Fact]
    public void ADiveEndsOverTheGroundOfItsDepth()
    {
        TrialFarmSharkWanderView view = Scene.CurrentView!;
        Art.FarmGround shallow = view.BackgroundSlider.Shown!;
        // The level is set by hand and the refresh then starts the dive towards it, so no shark
        // has to be chosen.
        Scene.CurrentWanderData.Level = 2;
        view.RefreshWanderData();
        Run.RunUntil(() => view.State == TrialFarmSharkWanderView.eState.DIVING, 900);
        // During the dive the old ground is still shown. The new one must be in place when the
        // sharks wander again.
        Assert.Same(shallow, view.BackgroundSlider.Shown);
        Run.RunUntil(() => view.State == TrialFarmSharkWanderView.eState.WANDERING, 1800);
        Assert.Same(Scene.FindLevel(Land, 2)!.Backgrounds, view.BackgroundSlider.Shown);
        Assert.NotSame(shallow, view.BackgroundSlider.Shown);
        // An exact count also finds sharks of the former team that were left in the scene.
        Assert.Equal(2, view.SceneContainer.GetScriptsInTree<TrialFarmSharkVisual>().Count());
    }

    /// <summary>No dive is needed for it, which may want a shark that the player can't get yet.</summary>
    [Fact]
    public void WhatDiversCatchComesHomeByItselfAndAfterANightWithTheOfferedHarvest()
    {
        Run.Find<TrialFarmEntryPanel>()!.unlockLevel.Click();
        TrialFarmerAssignerPanel choice = Await<TrialFarmerAssignerPanel>();
        choice.aiButton.Click();
        choice.goButton.Click();
        // The range ends one below the number of levels, so the land has been dived once and still
        // has a depth ahead.
        Assert.InRange(DataManager.TrialFarm!.GetLandLevel(Land), 1, DataManager.TrialFarm.GetLevelAmount(Land) - 1);
        ProduceManager produce = Pages.ProduceManager;
        // The offline product is cached before the game runs, so what is made in the following 20
        // seconds is gathered as ordinary catch.
        produce.CacheOfflineProduct();
        Run.Game.Run(20);
        produce.RefreshLandmarkProduce(Land);
        produce.SyncProduce();
        long caught = Caught();
        Assert.True(caught > 0);

        Run.Sleep(3600);
        produce.CacheOfflineProduct();
        // The night's product is on offer but not yet booked: the catch stays as it was until the
        // harvest is clicked.
        Assert.Equal(caught, Caught());
        long offered = produce.GetOfflineProduct().Sum(static item => item.Amount);
        Assert.True(offered > DataManager.TrialFarm.GetProduceSpeed(Land, 1), "The divers' hour and the family's are offered together.");
        long before = Food;
        Open(PageEnum.TRIAL_HARVEST, null);
        Await<TrialFarmlandHarvestPanel>().harvest.Click();
        // At least the offered sum must arrive. An exact comparison would fail if the farm made
        // more while the page was opening.
        Assert.True(Food >= before + offered);
        Assert.True(Caught() > caught);
        AssertSessionLives();

        static long Caught() => DataManager.TrialFarm!.GetResources(Land).Sum(static made => made.amount);
    }

    /// <summary>Whatever is ordered whenever, the sharks end up swimming over their land.</summary>
    [Fact]
    public void OrdersNeverStrandTheScene()
    {
        // The fixed seed gives the same orders and pauses in each run, so a failure can be
        // repeated.
        SceneRandom chance = new(7);
        TrialFarmSharkWanderView.eState[] orders =
        [
            TrialFarmSharkWanderView.eState.FEEDING, TrialFarmSharkWanderView.eState.BATTLE, TrialFarmSharkWanderView.eState.DIVING,
            TrialFarmSharkWanderView.eState.BOOST_FULL_FLOCK, TrialFarmSharkWanderView.eState.BOOST,
        ];
        for (int i = 0; i < 16; i++)
        {
            // The upper bound is exclusive, as the use as an index shows. The force is thus 0, 1
            // or 2, and about two orders in three are forced while the rest may be refused.
            Scene.CurrentView!.LaunchBehaivor(orders[chance.Range(0, orders.Length)], force: chance.Range(0, 3) > 0);
            Run.Game.Run(chance.Range(0.1f, 4));
            // No page hands out a reward here, so it is marked as delivered to let a boost come to
            // its end. The wait below repeats this for boosts that begin later.
            Scene.BoostConfig!.IsBoostRewardDilivered = true;
        }

        Run.RunUntil(
            () =>
            {
                Scene.BoostConfig!.IsBoostRewardDilivered = true;
                return Scene.CurrentWanderData.State == TrialFarmSharkWanderView.eState.WANDERING && !Scene.IsBoostOrdered && !Scene.IsDiveDeeperOrdered;
            },
            3000);
        // Time must run at its normal speed again, whichever order was interrupted, and no team
        // may be doubled or lost.
        Assert.Equal(1, Run.Engine.Time.Scale);
        Assert.Equal(2, Scene.CurrentView!.SharkVisuals.Count);
        Assert.Empty(Run.Game.Entries.Where(static entry => entry.Level == LogLevel.Error).Select(static entry => entry.Message + entry.Failure));
    }

    [Fact]
    public void AHeldButtonFeedsAFamilysSharkUntilTheFoodIsGone()
    {
        Open(PageEnum.FAMILYFARM_LIST, null);
        FamilyFarmSharkItem row = Await<FamilyFarmSharkItem>();
        int level = row.SharkData!.Level;
        PressButton hold = row.UIController.GetGO(eUIElement.LEVEL_UP_BUTTON).GetScript<PressButton>()!;
        // The button is pressed without being released, so the levels must come from holding it. A
        // gain of more than one level rules out a single click.
        hold.OnPointerDown(new PointerEvent(default!, hold.SceneObject));
        Run.Game.Run(1);
        Assert.True(row.SharkData.Level > level + 1, "It levels up while the button is held.");

        Cheat("food.clear");
        Run.Game.Run(2);
        // The level is read only after two seconds without food, when the last feeding has taken
        // effect. Two more seconds with the button still held must not change it.
        level = row.SharkData.Level;
        Run.Game.Run(2);
        hold.OnPointerUp(new PointerEvent(default!, hold.SceneObject));
        Run.Game.Run(1);
        Assert.Equal((level, FamilyFarmSharkItem.eState.FEED_OUT_OF_FOOD), (row.SharkData.Level, row.State));
        AssertSessionLives();
    }

    [Fact]
    public void TheTreasureOfAFamilyWithoutALandIsTakenInTheListOfFarms()
    {
        Cheat("shark.add 200047 1");
        Open(PageEnum.TRIAL_FARMLAND_LSIT, null);
        TrialFarmlandListPanel page = Await<TrialFarmlandListPanel>();
        Assert.True(page.Landless.Active);
        long diamonds = DataManager.Wallet!.GetCurrency(ItemTypeConfig.Diamond);

        // The click has to do both: pay the diamonds and take the card of the landless family
        // away.
        page.LandlessTreasure.Click();

        Assert.True(DataManager.Wallet.GetCurrency(ItemTypeConfig.Diamond) > diamonds);
        Assert.False(page.Landless.Active);
        AssertSessionLives();
    }

    [Fact]
    public void TheTreasureOfAFarmsFamilyIsTakenInTheListOfFarms()
    {
        int family = DataManager.FamilyFarm!.GetFamilyID($"{DataManager.GameConfigCollection.GetTrialConfig().GetSection(Land)!.area_id}");
        // One cheat for each species of the family completes it, and that is what makes the
        // treasure wait in its row.
        Cheat([.. DataManager.Breeds.GetBreedIDsWithConditon<Breed>(breed => breed.FamilyID == family).Select(static breed => $"shark.add {breed} 1")]);
        Open(PageEnum.TRIAL_FARMLAND_LSIT, null);
        Assert.False(Await<TrialFarmlandListPanel>().Landless.Active);
        TrailFarmlandItemView row = Await<TrailFarmlandItemView>();
        // The treasure and the check button exclude each other, and taking the treasure swaps
        // them.
        Assert.Equal((true, false), (row.familyView.reward.SceneObject.Active, row.checkButton.SceneObject.Active));
        row.familyView.reward.Click();

        Assert.False(SharkPediaHelper.IsRewardWaiting(family));
        Assert.Equal((false, true), (row.familyView.reward.SceneObject.Active, row.checkButton.SceneObject.Active));
        AssertSessionLives();
    }

    /// <summary>
    /// Pages open without animation, so that a test can go on at once. The argument is what the
    /// page is opened for, such as a land, or null where it needs none.
    /// </summary>
    private void Open(PageEnum page, object? argument) =>
        Pages.PopUpPage(page, PageAnimationType.SHOW_WITHOUT_ANIM, argument, single: true);
}
