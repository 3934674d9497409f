/*
 * Drives breeding through its pages in a served game, from the choice of a pair over the wheel and
 * the nest to the newborn. Cheats stock the player, actions and button presses move the room from
 * state to state, and Restart shows what outlasts a quit. Open asks the room for the page of its
 * present state, so a test must have brought the room there first, while Await is used for pages
 * that a press has already called up. Results are checked both on the pages and in DataManager,
 * which is read anew after a restart.
 */
using System.Numerics;
using Vantor;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Breeding;

/// <summary>A breeding through all its pages, with a server of its own and a player who quits in the middle.</summary>
public sealed class BreedingTests : ServedGame
{
    /// <summary>
    /// The last of the normal rooms is the one the tests build themselves. It is looked up at each
    /// use, so it also holds after a restart.
    /// </summary>
    private static string Room => BreedingHelper.GetNormalBreedingRooms()[^1].Id!;

    [Fact]
    public void AChildIsBornOnceThoughThePlayerQuitsAndPressesTwice()
    {
        Begin();
        Cheat("exp.add 200", "food.add 900000", "item.add 101001 50", "item.add 211001 1", "shark.add 300002 1", "shark.add 100003 1", "shark.add 200010 1");

        // The area is opened before the building in it is finished, and both must be done before
        // the room can show its entrance.
        Actions.RunAction(new UnlockArea { areaId = 2 });
        Actions.TryRunAction(new FinishBuilding { buildingId = Room });

        BreedingEntrancePanel choice = Open<BreedingEntrancePanel>();
        choice.goButton.Click();
        Assert.Equal(BreedingState.CHOOSED, BreedingHelper.GetState(Room));
        // The child is already recorded when the pair is confirmed, before the wheel turns. It is
        // kept here to be compared with the shark that is born after the restart.
        string child = DataManager.BreedingStatuses!.Find(Room)!.child_breed!;
        GamblingStep step = new(Room);
        Assert.Equal((child, false), (step.GetChildBreedId(), step.IsBreedingEventTarget));
        // The copy is made before the reset, so it proves two things: a clone keeps its parents
        // when its source is emptied, and the step can still name the parents without its
        // candidate.
        BreedingCandidate copy = step.Candidate.Clone();
        step.Candidate.Reset();
        Assert.Empty(step.Candidate.Parents);
        Assert.Equal(step.GetParentsBreedId(), copy.ParentBreedIds);
        Assert.Equal((child, null), (copy.GetTarget().Id, copy.data));

        long food = DataManager.Storage!.GetItemAmount(ItemTypeConfig.CurrencyFood);
        BreedCircle wheel = Open<BreedCircle>();
        // Food and price are read before the presses. With 1000 food and a price of 100, two
        // presses must leave 900 and not 800.
        long price = wheel.ok.costButton.Cost!.Amount;
        wheel.ok.costButton.Trigger();
        wheel.ok.costButton.Trigger();
        Assert.Equal(food - price, DataManager.Storage.GetItemAmount(ItemTypeConfig.CurrencyFood));

        Run.Game.Frames(200);
        Restart();
        InBreeding nest = Open<InBreeding>();
        // After a restart the dance is over: both parents are hidden and the third shark, the
        // child, is shown. A fresh breeding starts with the third one hidden.
        Assert.Equal([false, false, true], Run.Find<SharkStageBreed>()!.Sharks.Select(static shark => shark.SceneObject.Active));
        nest.finishButton.Trigger();
        Run.RunUntil(() => Run.Find<BreedCongratulation>() is not null);

        int sharks = DataManager.Fishes!.GetAll().Count;
        BreedCongratulation birth = Open<BreedCongratulation>();
        // Three presses on two buttons, all before another frame is run, may add one shark in
        // total.
        birth.okButton.Click();
        birth.okButton.Click();
        birth.feedButton.Click();
        Assert.Equal(sharks + 1, DataManager.Fishes.GetAll().Count);
        Assert.Equal(child, DataManager.Fishes.GetAll()[^1].BreedId);

        // A lesson may give a shark meanwhile.
        Run.Game.Frames(200);
        // The count is taken anew for the check after the restart, which must find the same number
        // and a room that is free again.
        sharks = DataManager.Fishes.GetAll().Count;
        Run.Game.Frames(200);
        Restart();
        Assert.Equal(sharks, DataManager.Fishes!.GetAll().Count);
        Assert.Equal(BreedingState.NULL, BreedingHelper.GetState(Room));
    }

    [Fact]
    public void ANewbornComesOutOfItsNestAfterASecondAndItsSpeciesIsPresentedWithIt()
    {
        EnterWithNest("exp.add 200", "item.add 211001 1", "shark.add 300002 1", "shark.add 100003 1", "shark.add 200010 1");
        Open<BreedingEntrancePanel>().goButton.Click();
        Open<BreedCircle>().ok.costButton.Trigger();
        Restart();
        // The intro and the news must be out of the way before the birth, or their pages would mix
        // with the ones counted below.
        Run.RunUntil(() => Run.Engine.Part<VillageMemory>().IntroFinish);
        LeaveNews();
        Actions.RunAction(new GameAction.Breeding.SkipBreedingTime { breedingRoomId = Room });
        BreedCongratulation birth = Open<BreedCongratulation>();
        LetPass(2);
        birth.okButton.Click();
        // The settings page answers the request for the species' presentation, so its appearance
        // tells exactly when that request came.
        Run.Facade.AskBus("PediaCollection", "", () => Pages.PopUpPage(PageEnum.APP_SETTING));
        LetPass(0.8);
        // After 0.8 seconds the presentation is up and the newborn still hidden; after 1.8 seconds
        // it is out. The delay of one second therefore lies between the two checks.
        Assert.Equal((PageEnum.APP_SETTING, false), (Assert.Single(Pages.GetNormalPopUpPages()), Newborn()!.Active));
        LetPass(1);
        Assert.True(Newborn()!.Active);

        // The newborn is the last shark in the player's list. It is looked up at each call, so
        // both checks see its present state.
        SceneObject? Newborn() => Run.Find<VillageSharkManager>()!.GetShark(DataManager.Fishes!.GetAll()[^1].Id);
    }

    [Fact]
    public void ANewbornCanBeSoldOutOfItsNest()
    {
        Enter("exp.add 200", "food.add 900000", "item.add 101001 50", "item.add 211001 1", "shark.add 300002 1", "shark.add 100003 1", "shark.add 200010 1");
        Actions.RunAction(new UnlockArea { areaId = 2 });
        Actions.TryRunAction(new FinishBuilding { buildingId = Room });
        Open<BreedingEntrancePanel>().goButton.Click();
        Open<BreedCircle>().ok.costButton.Trigger();
        AssertSessionLives();
        Restart();
        Actions.RunAction(new GameAction.Breeding.SkipBreedingTime { breedingRoomId = Room });
        // The count is taken before the birth page opens, so a newborn that is sold must leave it
        // unchanged. One less would mean that the second press had sold another shark.
        int sharks = DataManager.Fishes!.GetAll().Count;

        Open<BreedCongratulation>().sellButton.Click();
        Button sell = Await<SellSharkPanel>()._bSell;
        sell.Click();
        sell.Click();
        AssertSessionLives();
        Assert.Equal(sharks, DataManager.Fishes.GetAll().Count);
        Assert.Equal(BreedingState.NULL, BreedingHelper.GetState(Room));
        Assert.Null(Run.Find<BreedCongratulation>());
    }

    /// <summary>The page about a species that lies below the birth must not keep the one that ends the growth from opening.</summary>
    [Fact]
    public void ANewbornGrowsRapidlyThoughThePlayerWasReadingAboutItsSpecies()
    {
        Enter("exp.add 200", "food.add 900000", "item.add 101001 5000", "item.add 211001 1", "shark.add 300002 1", "shark.add 100003 1", "shark.add 200010 1");
        Actions.RunAction(new UnlockArea { areaId = 2 });
        Actions.TryRunAction(new FinishBuilding { buildingId = Room });
        Open<BreedingEntrancePanel>().goButton.Click();
        Open<BreedCircle>().ok.costButton.Trigger();
        AssertSessionLives();
        Restart();
        Open<InBreeding>().infoButton.Click();
        Await<SharkInfoPanel>();
        // One frame as long as the rest of the wait ends the growth while the page about the
        // species is still open, which is the situation under test.
        Run.Frame(BreedingHelper.GetLeftTime(Room));

        BreedCongratulation birth = Await<BreedCongratulation>();
        Tap(birth.m_DreamComeTrueButton);
        Tap(Await<RapidGrowthPanel>().m_MaxLevelButton);
        LetPass(6);
        // The page in front has to be left before the birth page can close; the newborn is looked
        // for in the player's list after that.
        Pages.LeaveFrontPage();
        Run.RunUntil(() => !birth.IsValid);
        Assert.True(DataManager.Fishes!.GetAll()[^1].IsMaxLevel);
        AssertSessionLives();
    }

    [Fact]
    public void WhoGivesUpIsBackAtThePairAndTheNextChildDancesInAndGrowsRapidly()
    {
        EnterWithNest("exp.add 60000", "item.add 211001 1", "shark.add 100001 60", "shark.add 300001 60", "shark.add 200010 1");
        // The page is opened by the wanted child alone, so the pair it shows is its own choice
        // among the player's sharks.
        GoBreedingHelper.OpenUI("100003", "pedia");
        BreedingEntrancePanel choice = Await<BreedingEntrancePanel>();
        Tap(choice.goButton);
        // For a breeding started from this page, parents_uid holds species ids in spite of its
        // name.
        Assert.Equal(["100001", "300001"], DataManager.BreedingStatuses!.Find(Room)!.parents_uid);
        Tap(Await<BreedCircle>().giveUp);
        Tap(Await<BreedingGiveUpConfirmPanel>().giveUpButton);
        Run.RunUntil(() => Run.Find<BreedCircle>() is null);
        // The entrance stayed open beneath the wheel, so the same page object is used for the
        // second try.
        Assert.Equal((true, BreedingState.NULL), (choice.IsValid, BreedingHelper.GetState(Room)));

        Tap(choice.goButton);
        BreedCircle wheel = Await<BreedCircle>();
        CostButtonController raise = ((TargetBreedView)wheel.targetViews[2]).increaseCostButtonController;
        Tap(raise);
        // A new step is built for each reading, so the chances come from the room's stored state
        // and not from the page. The second raise must change them once more.
        float[] raised = new GamblingStep(Room).GetPossibilities();
        Tap(raise);
        Assert.NotEqual(raised, new GamblingStep(Room).GetPossibilities());
        // The wheel gets two seconds to fill up to the raised chances before it is compared with
        // them.
        LetPass(2);
        Assert.Equal(new GamblingStep(Room).GetPossibilities(), wheel.Wheel.Filled);
        Tap(wheel.ok);
        Pages.LeaveFrontPage();
        BreedingResult result = Await<BreedingResult>();
        // With a won child there is nothing to give up any more, but another try is still offered.
        Assert.Equal((false, true), (result.giveUp.SceneObject.Active, result.retry.SceneObject.Active));
        Tap(result.ok);

        SharkStageBreed stage = Await<SharkStageBreed>();
        Assert.False(stage.Sharks[2].SceneObject.Active);
        // The child has to come in during the dance, and the parents must then move apart until
        // more than 8 lies between them.
        Run.RunUntil(() => stage.Sharks[2].SceneObject.Active, frames: 300);
        Run.RunUntil(() => stage.Sharks[1].Transform.Position.X - stage.Sharks[0].Transform.Position.X > 8, frames: 600);
        Tap(Await<InBreeding>().finishButton);

        BreedCongratulation birth = Await<BreedCongratulation>();
        Tap(birth.m_DreamComeTrueButton);
        Tap(Await<RapidGrowthPanel>().m_MaxLevelButton);
        Assert.False(birth.Ways.Active);
        SharkInfoPanel grown = Await<SharkInfoPanel>();
        // The grown shark is shown before the player owns it. It joins the list only after this
        // page is closed, so code that runs in between must not expect to find it there.
        Assert.False(DataManager.Fishes!.OwnsBreed("100003"));
        grown.CloseSelf();
        Run.RunUntil(() => !birth.IsValid);
        Assert.True(DataManager.Fishes.GetWithBreedId("100003")!.IsMaxLevel);
        AssertSessionLives();
    }

    [Fact]
    public void TheWheelsPurseTellsOfAConsolationOnlyWhenTheWheelHasStopped()
    {
        EnterWithNest("exp.add 60000", "food.add 900000", "shark.add 100001 60", "shark.add 300001 60");
        GoBreedingHelper.OpenUI("100003", "pedia");
        Tap(Await<BreedingEntrancePanel>().goButton);
        BreedCircle wheel = Await<BreedCircle>();
        Counter shown = wheel.ok.Holding.SceneObject.GetScript<Counter>()!;
        // This is what must remain after the turn, worked out before the press. With 1000 held and
        // a price of 300 the counter shows 700.
        long left = wheel.ok.Holding.Amount - wheel.ok.costButton.Cost!.Amount;
        Tap(wheel.ok);
        // The cheat plays the consolation that arrives while the wheel turns. In the example the
        // real holding is then 1700, but the counter stays at 700 until the wheel stops and would
        // otherwise give the result away.
        Cheat("food.add 1000");
        Assert.Equal((left, left + 1000), ((long)shown.Value, wheel.ok.Holding.Amount));
        Run.RunUntil(() => !wheel.Wheel.IsRotating);
        Assert.Equal(left + 1000, shown.Value);
    }

    [Fact]
    public void ATurnOfTheWheelCostsWhatItsButtonSaysAlsoAfterTheHappyHours()
    {
        EnterWithNest("exp.add 15000", "shark.add 100001 60", "shark.add 300001 60");
        // Sleeping moves the clock and the frame after it lets the game notice, so both are needed
        // to get into the happy hours.
        Run.Sleep(8 * 3600);
        Run.Frame();
        GoBreedingHelper.OpenUI("100003", "pedia");
        Tap(Await<BreedingEntrancePanel>().goButton);
        StartButtonView button = Await<BreedCircle>().ok;
        // The amount is kept as a number, because the cost is read again from the same button
        // after the price has changed.
        long low = button.costButton.Cost!.Amount;
        Assert.True(button.eventGroups[0].Active);

        // The page stays open while the happy hours end, so the button has to correct its price
        // and its event mark by itself.
        Run.Sleep(12 * 3600);
        Run.Frame();
        (long food, long price) = (button.Holding.Amount, button.costButton.Cost.Amount);
        Assert.Equal((true, false), (price > low, button.eventGroups[0].Active));
        Tap(button);
        // What is taken must be the higher price that the button shows now, not the one it had
        // when the page opened.
        Assert.Equal(food - price, button.Holding.Amount);
        AssertSessionLives();
    }

    [Fact]
    public void TheNestPromisesRecipesAndAFreeTurnOfItsWheelNamesNoUsualPrice()
    {
        // Apart from one item 212001 this is the setup of the happy hours test, yet here the
        // button shows the text for a free turn in place of the usual price.
        EnterWithNest("exp.add 15000", "shark.add 100001 60", "shark.add 300001 60", "item.add 212001 1");
        Run.Sleep(8 * 3600);
        Run.Frame();
        GoBreedingHelper.OpenUI("100003", "pedia");
        BreedingEntrancePanel choice = Await<BreedingEntrancePanel>();
        Tap(choice.recipeButton);
        Assert.Equal("Comming Soon!", Await<HintUIView>().hintText.Text);
        Tap(choice.goButton);
        StartButtonView button = Await<BreedCircle>().ok;
        Assert.Equal((true, LumentaLocalization.TryGet("BREEDING_FREE_BEFORE")), (button.eventGroups[0].Active, button.originalPriceText.Text));
    }

    /// <summary>The Great Hammerhead was bred at weekends once, from a pair that still stands among the recipes of events.</summary>
    [Fact]
    public void AnEventTakesNobodysUsualParentsAway()
    {
        EnterWithNest("exp.add 60000", "item.add 211001 1");
        // Without an event as second argument the recipes are the usual ones; further down the
        // event is passed to get those of events.
        string[] usual = DataManager.BreedRecipes.GetRecipes("200022")[0].Parents;
        Cheat([.. usual.Select(static parent => $"shark.add {parent} 60")]);
        GoBreedingHelper.OpenUI("200022", "pedia");
        BreedingEntrancePanel choice = Await<BreedingEntrancePanel>();
        // Appending the target to the parents checks the pair and its child in one comparison.
        Assert.Equal([.. usual, "200022"], choice.step.Current.ParentBreedIds.Append(choice.step.Current.GetTarget().Id));
        ClosePopUps();

        string own = BreedingHelper.GetEventBreedID(BreedingHelper.GetBreedingEvent()!)!;
        // The species must belong to an event other than the present one, so its pair can't be
        // bred now although the player owns both parents.
        string others = DataManager.GameConfigCollection.GetBreedConfig().FindAllEvent().First(rare => rare.breed_id != own).breed_id;
        string[] ofOthers = DataManager.BreedRecipes.GetRecipes(others, BreedingHelper.GetBreedingEvent())[0].Parents;
        Cheat([.. ofOthers.Select(static parent => $"shark.add {parent} 60")]);
        BreedingRoomPages.OpenEntrance(Room, BreedingEntranceUIDTO.House, ofOthers);
        BreedingEntrancePanel nest = Await<BreedingEntrancePanel>();
        // The entrance was asked for this pair outright and must still show a different one.
        Assert.NotEqual(ofOthers, nest.step.Current.ParentBreedIds);
        AssertSessionLives();
    }

    [Fact]
    public void APairThatOnlyAnEventLetsBreedMakesRoomForOthersAfterwards()
    {
        EnterWithNest("exp.add 60000", "item.add 211001 1", "shark.add 100003 60", "shark.add 300001 60");
        string rare = BreedingHelper.GetEventBreedID(BreedingHelper.GetBreedingEvent()!)!;
        string[] parents = DataManager.BreedRecipes.GetRecipes(rare, BreedingHelper.GetBreedingEvent())[0].Parents;
        Cheat([.. parents.Select(static parent => $"shark.add {parent} 60")]);
        GoBreedingHelper.OpenUI(rare, "pedia");
        BreedingEntrancePanel choice = Await<BreedingEntrancePanel>();
        Assert.Equal(parents, choice.step.Current.ParentBreedIds);
        Tap(choice.goButton);
        BreedCircle wheel = Await<BreedCircle>();

        // The clock goes one second past the end of the event while the wheel is open, so the room
        // still holds a pair that no longer has a recipe.
        Run.Sleep(EventBoardHelper.GetAllActiveEvents().OfType<ExclusiveBreedingEvent>().First().GetLeftSeconds() + 1);
        Run.Frame();
        Tap(wheel.giveUp);
        Tap(Await<BreedingGiveUpConfirmPanel>().giveUpButton);
        Run.RunUntil(() => Run.Find<BreedCircle>() is null);

        // Giving up normally leads back to the same pair. Here that pair can breed nothing any
        // more, so the entrance must have moved on to another.
        Assert.NotEqual(parents, choice.step.Current.ParentBreedIds);
        AssertSessionLives();
    }

    [Fact]
    public void ANestSuggestsWhatCanBeBredBeforeWhatLacksAParentAndNothingThatThePlayerHasOrAwaits()
    {
        EnterWithNest("exp.add 60000", "item.add 211001 1", "shark.add 100003 1", "shark.add 300001 1", "shark.add 100001 1");
        List<BreedingCandidate> offered = Suggest();
        Assert.All(offered, static pair => Assert.True(BreedingHelper.IsUnlocked(pair.GetTarget().Id) && !DataManager.Fishes!.OwnsBreed(pair.GetTarget().Id)));
        // Distinct keeps the order of first appearance, so this says that both kinds are offered
        // and that the list begins with a pair whose parents are there.
        Assert.Equal([true, false], offered.Select(static pair => pair.AreParentsAvailable).Distinct());
        // The sort is stable, so the list equals its sorted self only if no pair with a missing
        // parent stands before a complete one; the order within each group plays no part.
        Assert.Equal(offered.OrderByDescending(static pair => pair.AreParentsAvailable), offered);
        List<BreedingCandidate> lacking = offered.FindAll(static pair => !pair.AreParentsAvailable);
        // Pairs that lack a parent run from the cheapest child to the dearest, and equal costs
        // pass in either order.
        Assert.Equal(lacking.OrderBy(static pair => pair.GetTarget().GetBreedingCost().Amount), lacking);

        Open<BreedingEntrancePanel>().goButton.Click();
        Open<BreedCircle>().ok.costButton.Trigger();
        // The entrance had chosen the first offer. Its child is now awaited and drops out, while
        // the others keep their order.
        Assert.Equal(offered.Skip(1).Select(static pair => pair.GetTarget().Id), Suggest().Select(static pair => pair.GetTarget().Id));
        Assert.False(GoBreedingHelper.CanOpenUI(offered[1].GetTarget().Id), "The only nest is taken.");
    }

    [Fact]
    public void OnlyAParentThatIsMissingCanBeBredFromItsCard()
    {
        Enter("exp.add 200", "food.add 900000", "item.add 101001 50", "item.add 211001 1");
        Actions.RunAction(new UnlockArea { areaId = 2 });
        Actions.TryRunAction(new FinishBuilding { buildingId = Room });
        // A recipe with a child that is still locked supplies a pair of which the player is given
        // only the second parent and the parents of the first.
        string[] parents = [.. DataManager.ConfigBreedRecipe.Recipes.Find(static recipe => !BreedingHelper.IsUnlocked(recipe.breed_id))!.parents];
        string[] grandparents = DataManager.BreedRecipes.GetRecipes(parents[0])[0].Parents;
        Cheat([.. grandparents.Append(parents[1]).Select(static parent => $"shark.add {parent} 60")]);

        BreedingRoomPages.OpenEntrance(Room, BreedingEntranceUIDTO.House, parents);
        BreedingEntrancePanel choice = Await<BreedingEntrancePanel>();
        Assert.True(choice.goButton.Disabled);
        // The button belongs to the missing first parent alone; the second is owned and needs no
        // breeding.
        Assert.Equal([true, false], choice.sharkParents.Select(static parent => parent.sharkCard.breedButton.SceneObject.Active));
        // The press doesn't open a new page but turns this one to the grandparents, which makes
        // the missing parent the child.
        choice.sharkParents[0].sharkCard.breedButton.Click();
        Assert.Equal(grandparents, choice.step.Current.ParentBreedIds);
        choice.goButton.Click();

        Assert.Equal(parents[0], DataManager.BreedingStatuses!.Find(Room)!.child_breed);
        AssertSessionLives();
    }

    [Fact]
    public void TheCarouselTurnsAPageForAShortPullAndStaysForAShorterOne()
    {
        EnterWithNest("exp.add 60000");
        SceneObject sheet = Run.Engine.Assets.Load<Template>("pages/Breeding/Carousel")!.Copy(Pages.Canvases![PopUpLayer.NORMAL]);
        BreedingEntranceThreeDSharkListController carousel = sheet.GetScript<BreedingEntranceThreeDSharkListController>()!;
        List<int> heard = [];
        carousel.Init(Suggest()[..3], 1, heard.Add);
        // Three pages lie at 0, 0.5 and 1. From 0.5 a pull of 0.02 to either side is enough for
        // the neighbouring page, while one of 0.005 falls back to page 1.
        Assert.Equal([0, 1, 2], new[] { 0.48f, 0.495f, 0.52f }.Select(to => carousel.ComputePageWithPosition(0.5f, to)));

        // From page 1 of 0 to 2 the second switch has nowhere to go, so the change is reported
        // once and the position ends at 1.
        carousel.SwitchNext();
        carousel.SwitchNext();
        LetPass(2);
        Assert.Equal([2], heard);
        Assert.Equal(1, carousel.scrollRect.Position, tolerance: 0.01f);

        carousel.Scrollable = false;
        Assert.Equal(2, PageAfterAPull());
        carousel.Scrollable = true;
        // A pull to the right leads back, from page 2 to page 1. With scrolling off the same pull
        // left the page alone.
        Assert.Equal(1, PageAfterAPull());

        int PageAfterAPull()
        {
            Vector2 finger = carousel.scrollRect.SceneObject.ScreenMiddle();
            Run.Game.Press(finger);
            // The finger moves 30 per frame up to 300, with frames in between, so the carousel
            // sees a drag and not a single jump.
            for (int step = 1; step <= 10; step++)
            {
                Run.Game.Frame();
                Run.Game.MoveTo(finger + new Vector2(30 * step, 0));
            }

            Run.Game.Frame();
            Run.Game.Release(finger + new Vector2(300, 0));
            // The page is read after one second, when the carousel has had time to settle.
            Run.Game.Run(1);
            return carousel.currentPage;
        }
    }

    /// <remarks>Sessions of earlier saves know their parents by uid.</remarks>
    [Fact]
    public void AParentsPageShowsItsNestAndSellsTheRestOfTheWait()
    {
        Enter("exp.add 200", "food.add 900000", "item.add 101001 50", "item.add 211001 1", "shark.add 300002 1", "shark.add 100003 1", "shark.add 200010 1");
        Actions.RunAction(new UnlockArea { areaId = 2 });
        Actions.TryRunAction(new FinishBuilding { buildingId = Room });
        List<string> parents = ["300002", "100003"];
        // The action is run directly because it can be given the sharks' own ids, which the
        // entrance page doesn't store.
        Actions.RunAction(new GameAction.Breeding.StartBreeding
        {
            breedingRoomId = Room, parentBreedIds = parents, parentUids = parents.ConvertAll(static id => DataManager.Fishes!.GetWithBreedId(id)!.Id),
        });
        Open<BreedCircle>().ok.costButton.Trigger();
        AssertSessionLives();
        Restart();

        // The stored parent id must lead to the shark itself here, since it is looked up among the
        // player's sharks.
        SharkInfo.Open(Pages, DataManager.Fishes!.Get(DataManager.BreedingStatuses!.Find(Room)!.parents_uid[0])!);
        SharkInfoStatesView state = Await<SharkInfoPanel>().statesView;
        Assert.Equal((true, BuildingPictures.Of(DataManager.Buildings!.Get(Room)!)), (state.Plate.Active, state.Icon.Icon));
        state.costButtonController.Trigger();
        // Paying ends the wait at once, and with nothing left to sell the button must disappear.
        Assert.True(BreedingHelper.GetLeftTime(Room) <= 0);
        Assert.False(state.costButtonController.SceneObject.IsActive);
    }

    /// <summary>
    /// A new step is built for each call, so the list follows what the player owns and awaits at
    /// that moment.
    /// </summary>
    private static List<BreedingCandidate> Suggest()
    {
        PrepareStep step = new(Room);
        step.Init(isSocial: false, null);
        return [.. step.GetBreedingCandidates().All];
    }

    /// <summary>A player with a nest and every species of their level unlocked, whom no news disturb any more.</summary>
    private void EnterWithNest(params string[] cheats)
    {
        Enter(["food.add 900000", "item.add 101001 5000", "item.add 104001 90000", .. cheats]);
        Actions.RunAction(new UnlockArea { areaId = 2 });
        Actions.TryRunAction(new FinishBuilding { buildingId = Room });
        foreach (BreedRecipeConfigItem recipe in DataManager.ConfigBreedRecipe.Recipes)
        {
            // Some species may be unlocked already or lie above the player's level, so a refusal
            // is accepted here.
            Actions.TryRunAction(new GameAction.Pedia.UnlockBreed { breedId = recipe.breed_id, fromPedia = true });
        }

        // News can arrive late, so the loop wants 150 frames in a row without a page. One that
        // shows up at frame 149 sets the count back to 0.
        for (int quiet = 0; quiet < 150; quiet = Pages.IsAnyPageShowed() ? 0 : quiet + 1)
        {
            Pages.DestroyAllPages(PageAnimationType.NULL);
            Run.Frame();
        }
    }

    /// <summary>Opens the page that belongs to the room now.</summary>
    private TPage Open<TPage>()
        where TPage : PopupUIPanel
    {
        BreedingRoomPages.Open(Room);
        // The page must be valid as well as present, so one that is already closing isn't handed
        // to the test.
        Run.RunUntil(() => Run.Find<TPage>() is { IsValid: true });
        return Run.Find<TPage>()!;
    }
}
