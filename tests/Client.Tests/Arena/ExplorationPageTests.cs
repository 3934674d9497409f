/*
 * Sends sharks to explore an area of the globe by way of the pages a player would use.
 * InitializeAsync brings the player past the first area, OpenArea leads to the area's page, and
 * its join button opens the panel in which Choose taps cards by their place on the screen. Tests
 * then compare what the panels show with the sharks, the wallet and the exploration status in
 * DataManager. Those that send or choose sharks first raise the player's experience, without which
 * the area stays locked.
 */
using Vantor;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Arena;

/// <summary>A player who has left the first area of the globe behind, with a server.</summary>
public sealed class ExplorationPageTests : ServedGame
{
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(NoVillage);
        Run.Engine.Assets.Types.Add(typeof(ZOLT.Art.GlobeBall).Assembly);
        CameraManager.IntroFinish = true;
        // These are the five sharks that the tests choose from; two may leave, as three have to
        // stay.
        Cheat("tutorial.close", "arena.tier 1", "shark.add 100006 10", "shark.add 300001 9", "shark.add 300001 2", "shark.add 200001 1", "shark.add 100001 1");
        Assert.True(Actions.TryRunAction(new ArenaExploreArea { areaId = 1 }));
    }

    [Fact]
    public void ExplorersAreChosenSeenOffAndBringChestsUntilTheySettle()
    {
        Cheat("exp.add 60000");
        OpenArea().joinBtn.Click();
        LMExploreChooseSharkPanel choice = Await<LMExploreChooseSharkPanel>();
        Assert.True(choice.confirmButton.Disabled);

        // The least come first. Three have to stay at home, and a second tap takes a shark out again.
        foreach (int card in (int[])[2, 0, 1, 2, 1])
        {
            // Cards 2 and 0 go in, 1 is refused because two of five are already chosen, 2 goes out
            // and 1 takes the free place. That leaves cards 0 and 1, the breeds 100001 and 200001
            // expected below.
            Choose(choice, card);
        }

        Run.Game.Run(1);
        // Places without a shark are null in the selected team; OfType drops them before the
        // powers are added up.
        int power = choice.chooseBasePanel.Status.SelectedTeam.OfType<FishData>().Sum(FishDataHelper.ComputeMatchmakingPower);
        Assert.Equal(BattlePowerHelper.FormatPower(power), choice.progressBar.powerText.SceneObject.GetScript<Label>()!.Text);
        choice.confirmButton.Click();
        // Confirming only asks once more. The sharks leave with the yes of this dialog.
        Await<ErrorHandlingUIView>().yesButton.Click();
        Assert.Equal(["100001", "200001"], DataManager.LandMarkExploration!.GetStatusData(0)!.Fishes!.Select(static shark => shark.BreedId));
        // Explorers move out of the player's own sharks into the exploration status, so three of
        // five remain here.
        Assert.Equal(3, DataManager.Fishes!.GetAll().Count);

        LMExploreControlPanel page = Await<LMExploreControlPanel>();
        Assert.Equal(PageEnum.ARENA, Pages.GetCurrentPage());
        Assert.True(page.stateChestCD.Active);
        // Makes a chest and the end of the journey due together, to check their order: the chest
        // is handed over first.
        Cheat("landmark.chest 1", "landmark.end 1");
        Run.RunUntil(() => page.stateCanClaim.Active);
        page.claimBtn.Click();
        GetRewardPanel chest = Await<GetRewardPanel>();
        // The ending has to wait until the chest's panel is closed; CloseSelf below is what lets
        // it appear.
        Assert.Null(Run.Find<LMExploreEndingPanel>());
        chest.CloseSelf();

        LMExploreEndingPanel ending = Await<LMExploreEndingPanel>();
        long diamonds = DataManager.Wallet!.GetDiamonds();
        // A whole division of the summed power, so a sum of 1499 would be worth 2 diamonds. It is
        // worked out before the click, while the explorers are still in the status.
        int worth = DataManager.LandMarkExploration.GetStatusData(0)!.Fishes!.Sum(FishDataHelper.ComputeMatchmakingPower) / 500;
        ending.sellShark.Click();
        Assert.Equal(diamonds + worth, DataManager.Wallet.GetDiamonds());
        Run.Game.Run(1);
        Assert.True(page.stateFree.IsActive);
        AssertSessionLives();
    }

    [Fact]
    public void TheGlobeCannotBeTouchedBesideANotchWhileExplorersLeave()
    {
        Cheat("exp.add 60000");
        OpenArea().joinBtn.Click();
        LMExploreChooseSharkPanel choice = Await<LMExploreChooseSharkPanel>();
        ClosePopUps();
        HeadlessWindow window = Run.Game.Platform.Window;
        (window.Width, window.Height) = (1080, 2340);
        bool isOver = false;
        // Started directly and with no sharks, since only the cover over the screen matters here;
        // the callback ends the wait.
        choice.SceneObject.GetScript<BattleChooseEventCutsceneController>()!.LaunchCutscene([], () => isOver = true);
        Run.RunUntil(() =>
        {
            // Checked at every poll, not just at the end. In this tall window the point is (1,
            // 2339), right at a corner; if no widget lay there at any moment, a touch could get
            // through to the globe.
            Assert.NotNull(Run.Engine.Part<CanvasSystem>().WidgetAt(new(1, window.Height - 1)));
            return isOver;
        });
    }

    /// <summary>Whoever left by mistake would be gone for good.</summary>
    [Fact]
    public void WhoHasTappedAnExplorerSendsAnotherInItsPlace()
    {
        Cheat("exp.add 60000");
        OpenArea().joinBtn.Click();
        LMExploreChooseSharkPanel choice = Await<LMExploreChooseSharkPanel>();
        Choose(choice, 0);
        FishData first = choice.chooseBasePanel.Status.SelectedTeam[0]!;
        // Tapping the taken place marks it for exchange. The next card then replaces the first
        // shark instead of joining it in the second place, which is why exactly one is left at the
        // end.
        choice.chooseBasePanel.chooseSlots[0].OnSharkSelected();
        Choose(choice, 1);

        FishData sent = Assert.Single(choice.chooseBasePanel.Status.SelectedTeam.OfType<FishData>());
        Assert.NotEqual(first.Id, sent.Id);
    }

    [Fact]
    public void SharksOfAFarmStandWithTheBusyOnes()
    {
        const string Farm = "PvE_01";
        // A sixth shark, so that five are still free once one works on the farm.
        Cheat("exp.add 60000", "food.add 20000", "shark.add 300001 30");
        Assert.True(Actions.TryRunAction(
            new GameAction.TrialFarm.UnlockTrialFarmLevel { sectionID = Farm, fishes = [FarmerAssigner.RecommendFishes(Farm).Single()!] }));
        OpenArea().joinBtn.Click();
        LMExploreChooseSharkPanel choice = Await<LMExploreChooseSharkPanel>();
        Run.Game.Run(1);

        // The second group begins just below the list's edge.
        choice.SceneObject.GetScriptInTree<SharkListHeaderView>()!.SceneObject.GetScriptInParents<ScrollArea>()!.Offset = 60;
        Run.Game.Run(0.5);

        // The order in the tree need not be the one on the screen, so the headers are sorted from
        // top to bottom. Five free sharks come first, then the single farmer among the busy ones.
        Assert.Equal(
            ["5", "1"],
            choice.SceneObject.GetScriptsInTree<SharkListHeaderView>()
                .OrderByDescending(static header => header.SceneObject.GetScript<Placement>()!.ScreenMiddle.Y).Select(static header => header.amount.Text));
    }

    /// <summary>The rules would refuse the whole team because of it.</summary>
    [Fact]
    public void ASharkThatIsAwayOnAnAdventureIsNotOffered()
    {
        Cheat("exp.add 60000", "shark.star 3 20");
        Run.RunUntil(() => DataManager.MapEvent!.GetAll().OfType<MapEventInstanceIdleEvent>().Any());
        MapEventInstanceIdleEvent adventure = DataManager.MapEvent!.GetAll().OfType<MapEventInstanceIdleEvent>().First();
        // Takes the strongest fitting sharks, exactly as many as the adventure asks for, as it has
        // to accept them below.
        List<FishData> away = [.. MapEventHelper.GetTargetFishes(DataManager.PlayerData!).OrderByDescending(FishDataHelper.ComputeMatchmakingPower)
            .Take(adventure.SharkCountCondition())];
        // They are free beforehand, so only the adventure can be the reason why they aren't
        // afterwards.
        Assert.All(away, static shark => Assert.True(LMExploreChooseListView.IsFree(shark)));
        Assert.True(MapEventActionHelper.RunStartIdleEventAction(adventure.InstanceId, away.ConvertAll(static shark => shark.Id)));
        Assert.All(away, static shark => Assert.False(LMExploreChooseListView.IsFree(shark)));
    }

    [Fact]
    public void BelowItsLevelTheAreaSendsNobody()
    {
        LMExploreControlPanel page = OpenArea();
        Run.Game.Run(1);
        // Taps the place on the screen instead of calling Click, so the touch goes to whatever
        // really lies there, such as a lock over the button.
        Run.Game.Tap(page.joinBtn.Placement.ScreenMiddle);
        Run.Game.Run(1);

        Assert.True(page.lockView.IsActive);
        Assert.Equal(PageEnum.ARENA, Pages.GetCurrentPage());
    }

    /// <summary>Taps a card of the list, in reading order.</summary>
    private void Choose(LMExploreChooseSharkPanel choice, int card)
    {
        // Cards are found by their position, so the list gets two frames to settle after an
        // earlier choice.
        Run.Game.Frames(2);
        // Y grows upwards on the screen: descending Y gives the top row first, and X then goes
        // from left to right. Card 0 is the first one, and a number beyond the list throws.
        choice.chooseBasePanel.chooseReplaceList.SceneObject.GetScriptsInTree<SharkCardFace>()
            .OrderByDescending(static face => face.Placement.ScreenMiddle.Y).ThenBy(static face => face.Placement.ScreenMiddle.X).ElementAt(card).Click();
    }

    private LMExploreControlPanel OpenArea()
    {
        // Has to be set before the message is sent, because entering the globe uses it to decide
        // which area to show. Index 0 is also the one whose exploration status the tests read.
        Arena.BufferedFocusData = new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, 0);
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        return Await<LMExploreControlPanel>();
    }
}
