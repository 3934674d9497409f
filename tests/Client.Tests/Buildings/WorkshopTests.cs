/*
 * Follows the production buildings from construction to harvest and upgrade, and checks pages,
 * wallet, storage and scene after each step. InitializeAsync brings each test into a village with
 * enough experience and material, so the tests begin with Build and FinishEarly. Progress comes
 * from letting time pass, from skipping for diamonds or from a video. Touch and Skip wrap the
 * steps on the bell's pages that are repeated.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Buildings;

/// <summary>Buildings that only the server's tables bring: the diving bell, the gold mine and decorations.</summary>
public sealed class WorkshopTests : VillageGame
{
    private const string Pearl = "601001";

    private static long Diamonds => ItemService.Own(ItemTypeConfig.Diamond)!.Amount;

    /// <summary>
    /// Runs before each test, as xUnit makes a new instance for each. The base has to be
    /// initialised first, because Enter needs the running game.
    /// </summary>
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Enter("exp.add 80000", "item.add 102001 9000", "item.add 101001 900", "food.add 90000");
        AwaitVillage();
    }

    [Fact]
    public void TheBellFindsWhatIsChosenAndOpensKindsOneByOne()
    {
        BuildingData bell = Build("5001", new GridPos(-3, 0));
        FinishEarly(bell, PageEnum.BUILDING_CONSTRUCT_SKIP);
        Tap(bell);
        MaterialChooseView choice = Await<MaterialChooseView>();
        Assert.True(choice.m_startButton.Disabled);
        // Kind 2 lies beyond the next one to be opened, so touching it neither selects it nor
        // starts work on the bell.
        Touch(choice, kind: 2);
        Assert.True(choice.m_startButton.Disabled && bell.IsWorking());
        Touch(choice, kind: 0);
        Do(choice.m_startButton.Click);
        LetPass(1.6);
        // The order does not exist yet after 1.6 seconds but does after 2, so the start is delayed
        // and not sent with the click.
        Assert.Null(DataManager.ProduceOrders!.Get(bell.Id!));
        LetPass(0.4);
        Assert.Equal(0, DataManager.ProduceOrders.Get(bell.Id!)!.configSerialId);

        // Without a storage nothing is paid, and the search goes on.
        long diamonds = Diamonds;
        Skip(bell);
        // The find has nowhere to go, so the diamonds stay and the order remains for the second
        // attempt.
        Assert.True(Diamonds >= diamonds && DataManager.ProduceOrders.Get(bell.Id!) is not null);

        FinishEarly(Build("4001", new GridPos(2, 0)), PageEnum.BUILDING_CONSTRUCT_SKIP);
        diamonds = Diamonds;
        Skip(bell);
        Assert.Equal(5, DataManager.Storage!.GetItemAmount(Pearl));
        Assert.True(Diamonds < diamonds && DataManager.ProduceOrders.Get(bell.Id!) is null);

        // Who waits pays nothing, and a tap takes the find.
        Do(() => Run.Facade.SendMessageCommand(NotiConst.MATERIAL_SEARCH_STARTING, new SimpleObject<string?, int>(bell.Id, 0)));
        // Twenty minutes and one second, 1201 seconds, takes the search just past its end.
        Run.Sleep((20 * 60) + 1);
        Run.RunUntil(() => Run.Find<MaterialRoom>()!.State == MaterialRoom.eState.FULL);
        diamonds = Diamonds;
        Tap(bell);
        // Five pearls from the skipped search and five from this one make ten.
        Assert.Equal((10, MaterialRoom.eState.IDLE), (DataManager.Storage.GetItemAmount(Pearl), Run.Find<MaterialRoom>()!.State));
        Assert.True(Diamonds >= diamonds);

        // The next kind is bought by raising the bell.
        Run.RunUntil(() => Run.Find<MaterialChooseView>() is null);
        Tap(bell);
        Touch(Await<MaterialChooseView>(), kind: 1);
        Assert.Equal(BuildingDataState.CONSTRUCTING, bell.state);
        Run.RunUntil(() => Run.Find<MaterialChooseView>() is null);
        Tap(bell);

        // Meanwhile nothing is asked for another kind: first that work has to end.
        Touch(Await<MaterialChooseView>(), kind: 1);
        // Touching the kind while the bell is being raised leads to the page that finishes the
        // work, and paying there brings level 2.
        Do(Await<BuildingSkipConstructingPanel>().costButtonController.Trigger);
        Assert.Equal((2, true), (bell.Level, bell.IsWorking()));
        AssertSessionLives();
    }

    [Fact]
    public void AVideoBringsAnExtraUntilTheDaysAreUsedUpAndThePageSaysSo()
    {
        BuildingData mine = Build("1101", new GridPos(-3, 0));
        FinishEarly(mine, PageEnum.BUILDING_CONSTRUCT_SKIP);
        Do(() => Pages.PopUpPage(PageEnum.BUILDING_FOOD_PRODUCE_UPGRADE, arg: new SimpleObject<string?>(mine.Id)));
        FoodProduceAdsExtraBonusView bonus = Await<FoodProduceUpgradePanel>().bonus;
        // The bonus is read before the video, because collecting it may change what the next one
        // is worth.
        long expected = DataManager.Wallet!.GetCoins() + DataManager.ProduceOrders!.GetAdsBonusById(mine.Id!).Amount;
        Assert.False(bonus.ProduceInfoUI_OutOfAds.Active);
        Tap(bonus);

        // Keys press nothing below the video, and answer the news that it was left.
        FilmPlayer film = Await<FilmPlayer>();
        Assert.False(Pages.LeaveFrontPage() || Pages.ConfirmFrontPage());
        film.Leave.Click();
        Run.Game.Frames(2);
        // This closes the news that the video was left; the upgrade page below it has to survive.
        Assert.True(Pages.LeaveFrontPage());
        Run.Game.Frames(2);
        Assert.Equal((null, true), (Run.Find<AdsRequestView>(), Run.Find<FoodProduceUpgradePanel>()!.IsValid));

        bonus.SceneObject.GetScript<Button>()!.Click();
        Await<FilmPlayer>();
        // Now the video runs to its end, for which it has 900 frames, and the coins arrive without
        // another press.
        Run.RunUntil(() => Run.Find<FilmPlayer>() is null, 900);
        Assert.Equal(expected, DataManager.Wallet.GetCoins());
        LetPass(1);
        Assert.Equal(
            $"+{Amounts.Write(DataManager.ProduceOrders!.GetAdsBonusById(mine.Id!).Amount)}",
            bonus.GainFoodAnchor.GetScriptInTree<HudXpAnimation>()?.coinCount.Text);
        LetPass(6);
        Assert.Null(bonus.GainFoodAnchor.GetScriptInTree<HudXpAnimation>());

        // Collects until the action is refused. Assert.Contains stops at the first match, so it is
        // tried 50 times at most, and a bonus without a limit fails.
        Assert.Contains(Enumerable.Range(0, 50), _ => !Actions.TryRunAction(new CollectProduceAdsBonus { instanceId = mine.Id }));
        // The actions went past the page, so it has to be told to read the state again.
        bonus.Refresh();
        Assert.Equal((false, true), (bonus.SceneObject.Active, bonus.ProduceInfoUI_OutOfAds.Active));
        AssertSessionLives();
    }

    [Fact]
    public void TheMinePaysCoinsSendsItsTurtlesOutAndGrowsWithBoughtMaterial()
    {
        BuildingData mine = Build("1101", new GridPos(-3, 0));
        FinishEarly(mine, PageEnum.BUILDING_CONSTRUCT_SKIP);
        GoldMineBuilding shown = Run.Find<GoldMineBuilding>()!;
        Run.RunUntil(() => shown.Turtles.Count == 3);
        shown.TurtlesCount = 2;
        Run.RunUntil(() => shown.Turtles.Count == 2);
        // Time enough for a turtle to set off; while the mine is full both have to stay idle.
        Run.Game.Frames(60);
        Assert.All(shown.Turtles, static turtle => Assert.Equal(GoldMineTurtles.eState.IDLE, turtle.State));

        // A new mine is full, and needs no storage. Once it is emptied, the turtles go to work.
        long coins = DataManager.Wallet!.GetCoins();
        Tap(mine);
        Assert.Equal(coins + 240, DataManager.Wallet.GetCoins());
        GoldMineTurtles first = shown.Turtles[0];
        // A returning turtle shows its gold, and one that goes to collect shows none, so a round
        // is checked in both directions.
        Run.RunUntil(() => HasHurriedTo(GoldMineTurtles.eState.RETURN) && first.GoldVisual.Active);
        Run.RunUntil(() => HasHurriedTo(GoldMineTurtles.eState.COLLECTING) && !first.GoldVisual.Active);

        Do(() => Pages.PopUpPage(PageEnum.BUILDING_FOOD_PRODUCE_UPGRADE, arg: new SimpleObject<string?>(mine.Id)));
        FoodProduceUpgradePanel page = Await<FoodProduceUpgradePanel>();
        List<UpgradeItemView> costs = page.SceneObject.GetScriptsInTree<UpgradeItemView>();
        // The first material is in stock and the second is missing, which is why only the second
        // is bought.
        Assert.Equal([true, false], costs.Select(static cost => cost.enoughImage.Active));
        Do(costs[1].buyButton.Trigger);
        Assert.True(costs[1].enoughImage.Active);
        Do(page.upgradeButton.Trigger);
        // The upgrade uses up the pearls that were bought, so the purchase covered exactly the
        // missing amount.
        Assert.Equal((BuildingDataState.CONSTRUCTING, 0), (mine.state, DataManager.Storage!.GetItemAmount(Pearl)));

        // The turtles of the old level go with it.
        FinishEarly(mine, PageEnum.BUILDING_FOOD_PRODUCE_UPGRADE_SKIP);
        // The turtle kept from the old level must be dead, and the new building must have its full
        // three again.
        Run.RunUntil(() => !first.Alive() && Run.Find<GoldMineBuilding>()!.Turtles.Count == 3);
        AssertSessionLives();

        // At its own pace a turtle takes minutes.
        bool HasHurriedTo(GoldMineTurtles.eState state)
        {
            first.Speed = 25;
            return first.State == state;
        }
    }

    [Fact]
    public void TheHarvestOfAllFarmsTakesTheMinesCoinsToo()
    {
        FinishEarly(Build("4001", new GridPos(2, 0)), PageEnum.BUILDING_CONSTRUCT_SKIP);
        FinishEarly(Build("1101", new GridPos(-3, 0)), PageEnum.BUILDING_CONSTRUCT_SKIP);
        HudButtonCollectAllFoodFactory harvest = Run.Find<HudButtonCollectAllFoodFactory>()!;
        RoundButton button = harvest.SceneObject.GetScript<RoundButton>()!;
        // Waits for the button to be ready and for earlier hints to vanish, so the last assertion
        // speaks of this harvest alone.
        Run.RunUntil(() => !button.Disabled && Run.Find<HintUIView>() is null, frames: 300);

        long coins = DataManager.Wallet!.GetCoins();
        harvest.TriggerFeature();
        LetPass(0.2);
        Assert.Equal((coins + 240, true), (DataManager.Wallet.GetCoins(), button.Disabled));
        Assert.Null(Run.Find<HintUIView>());
    }

    [Fact]
    public void ListsAnnounceABuildingOrAGroupOfThem()
    {
        // Fills a copy of the card the way a list does, through UIListItem, and returns the view
        // on it.
        UnlockBuildingItemView Announce(UnlockBuildingItemViewData data)
        {
            SceneObject card = Run.Game.Engine.Assets.Load<Template>("pages/Buildings/UnlockedBuilding")!.Copy();
            card.GetScript<UIListItem>()!.Init(data);
            return card.GetScript<UnlockBuildingItemView>()!;
        }

        // A group is announced by the look its buildings share and not by a configuration id, so
        // both cards must show the same icon.
        string look = DataManager.Buildings!.NewBuildingIllusion("4001", 1).VisualId;
        UnlockBuildingItemView one = Announce(new() { Id = "4001", New = true });
        UnlockBuildingItemView group = Announce(new() { Id = look, Type = UnlockBuildingItemViewData.eType.GROUP });
        Assert.Equal((one.icon.Icon, "+1"), (group.icon.Icon, group.hint.Text));
        Assert.NotEqual(one.hint.Text, group.hint.Text);

        one.Hide();
        // Half a second is enough for the card to shrink to almost nothing, and later to grow back
        // to full size.
        Run.Game.Run(0.5);
        Assert.True(one.anim.Transform.LocalScale.X < 0.1f);
        one.Show();
        Run.Game.Run(0.5);
        Assert.Equal(1, one.anim.Transform.LocalScale.X, 0.01f);
    }

    [Fact]
    public void DecorationsAreDrawnAsOneMeshAndGoUnderABuilding()
    {
        Do(() => Placement.StartDecorate(DataManager.Buildings!.NewBuildingIllusion("9001", 1)));
        foreach (int x in (int[])[-3, -2, 2])
        {
            Do(() => Placement.MoveBuildingToGrid(new GridPos(x, 0)));
        }

        Assert.True(Do(Placement.ConfirmBuild));
        int three = DrawnPoints();
        Build("4001", new GridPos(2, 0));
        // Each decoration adds the same number of points, and the storage covers the one at column
        // 2, so two thirds remain: of 12 points, 8.
        Assert.Equal(three / 3 * 2, DrawnPoints());
        AssertSessionLives();

        // Two frames let the mesh be rebuilt. Assert.Single then requires that one renderer alone
        // is enabled, so decorations drawn separately would fail.
        int DrawnPoints()
        {
            Run.Game.Frames(2);
            return Assert.Single(
                Run.Find<DecorationView>()!.SceneObject.GetScriptsInTree<MeshRenderer>(), static mesh => mesh.Enabled).Mesh!.Data.Positions.Count;
        }
    }

    /// <summary>
    /// Kinds are counted from zero in the order of the page's list.
    /// </summary>
    private void Touch(MaterialChooseView page, int kind) => Do(page.list[kind].GetScript<PressCard>()!.Click);

    private void Skip(BuildingData bell)
    {
        // Waits for the panel of an earlier skip to go, so that Await returns the one this tap
        // opens.
        Run.RunUntil(() => Run.Find<MaterialSkipPanel>() is null);
        Tap(bell);
        Do(Await<MaterialSkipPanel>().costButtonController.Trigger);
    }
}
