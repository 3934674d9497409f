/*
 * Drives a whole client through the trial globe: a test enters the trial scene, clicks or taps
 * what a page offers, and waits with Run.RunUntil or Await until the next page or state is there.
 * Setup lays the ground for all tests, and the helpers at the end of the class carry the common
 * steps. EnterTrials has to come before Section, which looks its view up in the running scene. Win
 * writes victories through actions alone, while Fight plays out a battle that has been launched.
 */
using Dorvane.BaseGame;
using Vantor;
using ZOLT.GameAction.FamilyFarm;
using ZOLT.GameAction.Trial;

namespace ZOLT.Client.Tests.Trials;

/// <summary>The globe and its pages in a whole client. Battles are fought without a scene.</summary>
public sealed class TrialWorldTests : ServedGame
{
    /// <summary>
    /// TheSignOfAHarvestGoesAfterItsTime looks this object up by its name "Trials", so the two must
    /// change together.
    /// </summary>
    private const string Globe = "objects: [ { name: Trials, at: [-4000, 0, 0], scripts: { TrialWorldHolder: } } ]";

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(NoVillage);
        Cheat($"item.add {ItemTypeConfig.Exp} 200000", "shark.star 3 250");
        Battles.VirtualMatch.MuteVisual = true;

        // The page that gives the home waters to the player would lie over theirs.
        Assert.True(Actions.TryRunAction(new ViewFamilyFarmAction { area_id = DataManager.GameConfigCollection.GetTrialConfig().GetAreaID("PvE_01") }));
        Run.ReplaceVillage(Globe);
    }

    /// <summary>
    /// Goes the whole way of a section by its buttons: farm page, unlock page, level page, team,
    /// three victories, prize, and on to the next section.
    /// </summary>
    [Fact]
    public void TheGlobeLeadsFromTheFirstSectionToTheNext()
    {
        EnterTrials();
        TrialEventToggleBar bar = Await<TrialFarmEntryPanel>().SceneObject.GetScriptInTree<TrialEventToggleBar>()!;
        AssertLook(bar, isOverFarm: true);
        bar.next.Click();
        Await<TrialBattleSectionUnlockPanel>().CloseSelf();
        TrialLevelEntryPanel section = Await<TrialLevelEntryPanel>();
        AssertLook(Run.Find<TrialMainPanel>()!.SceneObject.GetScriptInTree<TrialEventToggleBar>()!, isOverFarm: false);
        section.bStart.Click();
        Assert.False(section.oStartView.Active);
        // CurrentLevel is -1 as long as the page is missing or no point is current, so waiting for
        // 0 covers both the page and its first level.
        Run.RunUntil(() => CurrentLevel == 0);
        // The marker may come some frames after the page, hence a wait and not an assertion. A
        // duel marker without an area doesn't count.
        Run.RunUntil(
            () => Run.Engine.Part<GlobeMarkerList>().Markers.Exists(static marker => marker.Icon == "duel" && GlobeMarkers.AreaOf(marker) is not null));

        section.bBattle.Click();
        TrialEditTeamPanel team = Await<TrialEditTeamPanel>();
        // Without sharks the team can't be confirmed. The three clicks below have to enable the
        // button, or the Click after them starts no battle and Fight fails at once.
        Assert.True(team.finishChoose.Disabled);
        foreach (FishData shark in DataManager.Fishes!.GetAdults().Take(3))
        {
            team.chooseBasePanel.Status.OnClickFish(shark);
        }

        team.finishChoose.Click();
        Fight();
        EnterTrials();
        // The level points count from zero, so 1 means that the victory in PvE_02_1 has made
        // PvE_02_2 the current level.
        Run.RunUntil(() => CurrentLevel == 1);

        // The last two are won without a look at the globe in between.
        Fight("PvE_02_2");
        Fight("PvE_02_3");
        EnterTrials();
        Button claim = Await<TrialLevelRewardView>().bClaim;
        // Clicked twice in a row on purpose: the prize must still arrive, and closing one reward
        // page must be enough to go on.
        claim.Click();
        claim.Click();
        Await<BasicGetBreedRewardPanel>().CloseSelf();
        Run.RunUntil(() => DataManager.Trial!.IsSectionClaimed("PvE_02"));
        Assert.True(DataManager.Trial!.IsLevelClaimed("PvE_02_3"));
        // One finished section opens just the next one: PvE_03 becomes current, while PvE_04 can't
        // be focused yet.
        Assert.Equal(TrialSectionView.SectionVisualState.CURRENT, Section("PvE_03").SectionState);
        Assert.False(Section("PvE_04").CanFocus());

        Run.Game.Frames(3);
        Section("PvE_03").OnClick();
        Assert.True(Run.Find<TrialWorldView>()!.IsFocusing);
        // The pattern is false while the panel is missing, so this waits through the camera's
        // flight without touching a null page.
        Run.RunUntil(() => Run.Find<TrialLevelEntryPanel>() is { IsRunning: true, oStartView.Active: true });
        AssertSessionLives();
    }

    /// <summary>The list shows the team and leads to its choice. The first battle belongs to a lesson and has no pause.</summary>
    [Fact]
    public void TheListsTeamLeadsIntoBattlesOfWhichOnlyTheFirstHasNoPause()
    {
        TrialManager trials = Run.Facade.GetManager<TrialManager>(ManagerName.Trial)!;
        trials.DoSetTrialTeamAction(
            [.. DataManager.Fishes!.GetAdults().Take(3).Select(static fish => fish.Id)], isAutoSet: false);
        // The way to PvE_02 in the first test passes through TrialBattleSectionUnlockPanel. Here
        // the flag is set by hand before the globe is entered, and the test goes straight to the
        // list.
        trials.TrialBattleConfiguration.GetSectionProgressNode("PvE_02")!.IsIntroTriggered = true;
        EnterTrials();
        Pages.PopUpPage(PageEnum.TRIAL_LEVEL_LIST);
        TrialTeamBar bar = Await<TrialLevelListPanel>().SceneObject.GetScriptInTree<TrialTeamBar>()!;
        // One card for each of the three ids that were set above, which shows that the bar reads
        // the stored team.
        Assert.Equal(3, bar.sharkTeamRoot.GetScriptsInTree<SharkCardController>().Count);
        bar.editShark.Click();
        Await<TrialEditTeamPanel>().finishChoose.Click();
        Assert.False(HasPause());
        Fight();

        Assert.True(trials.LaunchTrialBattle("PvE_02", "PvE_02_2"));
        Assert.True(HasPause());

        // Reads the pause button from a fresh copy of the battle's HUD. It has to be called while
        // the battle in question is running, that is after the launch and before Fight. The two
        // frames let the scripts of the copy set the button, and the copy is destroyed so that the
        // next call starts anew.
        bool HasPause()
        {
            SceneObject hud = Run.Engine.Assets.Load<Template>("pages/Battle/Hud")!.Copy();
            Run.Game.Frames(2);
            bool isShown = hud.FindChild("Top/Pause")!.Active;
            hud.Destroy();
            return isShown;
        }
    }

    /// <summary>
    /// Three ways lead home: the reef button, closing the main page, and leaving the front page as
    /// a back key would. The globe is entered again before each of them.
    /// </summary>
    [Fact]
    public void TheReefOverTheGlobeLeadsHomeAsLeavingItsPageDoes()
    {
        EnterTrials();
        Await<TrialFarmEntryPanel>().CloseSelf();
        LeaveNews();
        Tap(Await<HudButtonReef>());
        Run.RunUntil(IsHome);

        EnterTrials();
        Await<TrialMainPanel>().CloseSelf();
        Run.RunUntil(IsHome);

        EnterTrials();
        Await<TrialFarmEntryPanel>().CloseSelf();
        // The farm page must be gone first, or LeaveFrontPage could act on it and not on the page
        // beneath.
        Run.RunUntil(() => Run.Find<TrialFarmEntryPanel>() is null);
        Assert.True(Pages.LeaveFrontPage());
        Run.RunUntil(IsHome);

        // The scene alone isn't enough: while a switch is under way, the test must not go on to
        // the next EnterTrials.
        bool IsHome() => Run.Scenes is { IsSwitching: false } scenes && scenes.GetCurrentScene() == SceneType.VILLAGE;
    }

    /// <summary>Farms go on while the player is in the village, where nobody sees their signs.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheSignOfAHarvestGoesAfterItsTime(bool isInVillage)
    {
        EnterTrials();
        // Fetched before the globe is switched off, and with inactive objects included, since the
        // sign isn't shown before a harvest.
        SceneObject sign = Section("PvE_01").SceneObject.GetScriptsInTree<TrialSectionLandMarkHarvestVfxView>(includeInactive: true).Single().vfx;
        // In the second case the object that holds the globe is off, yet the sign's time has to
        // run out all the same.
        Run.Engine.Objects.Find("Trials")!.Active = !isInVillage;

        Harvest(10);
        Run.Game.Run(2);
        // The second harvest comes at 2 seconds, and the sign must be on then. At 3.5 seconds, 1.5
        // after that harvest, it must be off again.
        Harvest(20);
        Assert.True(sign.Active);
        Run.Game.Run(1.5);
        Assert.False(sign.Active);

        // The message carries an area id and not a section id, so "PvE_01" is translated by the
        // trial config first.
        void Harvest(long food) => Run.Facade.SendMessageCommand(
            NotiConst.TRIAL_FARM_NEW_HARVESTABLE, new SimpleObject<string, long>(DataManager.GameConfigCollection.GetTrialConfig().GetAreaID("PvE_01"), food));
    }

    [Fact]
    public void WithNoTrialLeftTheTeamIsKeptOnAPageThatStays()
    {
        TrialManager trials = Run.Facade.GetManager<TrialManager>(ManagerName.Trial)!;
        EnterTrials();
        // With every level completed there is no battle left to launch, so confirming a team can
        // only store it.
        trials.TrialBattleConfiguration.Progress.ForEach(static level => level.IsCompleted = true);
        Pages.PopUpPage(PageEnum.TRIAL_EDIT_TEAM);
        TrialEditTeamPanel team = Await<TrialEditTeamPanel>();
        FishData[] sharks = [.. DataManager.Fishes!.GetAdults().Take(3)];
        Array.ForEach(sharks, team.chooseBasePanel.Status.OnClickFish);
        Confirm();

        // A second thought counts as much as the first one.
        team.chooseBasePanel.Status.OnClickSlot(0);
        team.chooseBasePanel.Status.OnClickSlot(1);
        sharks = [sharks[1], sharks[0], sharks[2]];
        Confirm();

        // Enabled before the click and disabled after it: the button is free only while the choice
        // differs from the stored team. The second call thus also proves that a mere change of
        // order counts as a difference. The page has to outlive the click.
        void Confirm()
        {
            Assert.False(team.finishChoose.Disabled);
            team.finishChoose.Click();
            Run.Game.Frames(3);
            Assert.Equal(sharks, trials.BattleTeam);
            Assert.True(team.IsValid && team.finishChoose.Disabled);
        }
    }

    /// <summary>The game ends between a section's last victory and the globe; or the list, which hands over no species, is seen first.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASectionsSpeciesIsOfferedUntilItIsTaken(bool seesListFirst)
    {
        // Three accepted results finish the section without any battle or page, so no prize has
        // been offered yet.
        Win("PvE_02", 3);
        if (seesListFirst)
        {
            Run.ReplaceVillage(OnlyPages);
            Restart();
            Pages.PopUpPage(PageEnum.TRIAL_LEVEL_LIST);
            TrialGetMaskSharkPanel master = Await<TrialGetMaskSharkPanel>();
            HudSlide description = Run.Find<TrialLevelListOverlayView>()!.Info;
            Assert.False(description.Visible);
            // The section already counts as claimed while its page stands, before the button is
            // tapped. The species of the last level is a claim of its own, which is checked at the
            // end of the test.
            Assert.True(DataManager.Trial!.IsSectionClaimed("PvE_02"));
            Tap(master.claimButton);
            Await<TrialSectionIntroDialogUI>().CloseSelf();
            // The row's fight button shows that the list has moved on to PvE_03; only then is the
            // description expected to appear.
            Run.RunUntil(() => Run.Engine.Objects.FindScripts<TrialLevelItemViewNormalLevel>()
                .Exists(static row => row.SceneObject.Name == "level_PvE_03_PvE_03_1" && row._bFight.SceneObject.IsActive));
            Run.RunUntil(() => description.Visible);

            // A card tells why its level can't be fought yet.
            Tap(Run.Engine.Objects.FindScripts<TrialLevelItemViewNormalLevel>().First(static row => row.SceneObject.Name == "level_PvE_03_PvE_03_2").Touch);
            Run.RunUntil(() => Run.Find<HintUIView>() is not null);
            Run.ReplaceVillage(Globe);
        }

        // The globe has to offer the prize from the stored record, with nothing remembered by the
        // client that ran before.
        Restart();
        EnterTrials();
        Await<TrialBattleSectionUnlockPanel>().CloseSelf();

        // The welcome comes first. Whoever then looks elsewhere before he takes his prize finds it when he comes back.
        Await<TrialLevelEntryPanel>().bStart.Click();
        Await<TrialLevelRewardView>();
        // The reward page is left unclaimed here. Going to PvE_01 and back must bring it up once
        // more.
        Section("PvE_01").OnClick();
        Await<TrialFarmEntryPanel>();
        Section("PvE_02").OnClick();
        Tap(Await<TrialLevelRewardView>().bClaim);
        Await<BasicGetBreedRewardPanel>().CloseSelf();

        Await<TrialFarmEntryPanel>();
        Assert.True(Section("PvE_03").CanFocus());
        Assert.True(DataManager.Trial!.IsLevelClaimed("PvE_02_3"));
        Assert.True(DataManager.Trial.IsSectionClaimed("PvE_02"));
    }

    /// <summary>
    /// PvE_09 is reached although this player has won nothing, and an unknown id falls back to
    /// PvE_02 and doesn't leave the globe without a focus.
    /// </summary>
    [Theory]
    [InlineData("PvE_01", "PvE_01")]
    [InlineData("PvE_09", "PvE_09")]
    [InlineData("Nowhere", "PvE_02")]
    public void WhereverAButtonSendsThePlayerTheGlobeComesToRestAndShowsItsPages(string wanted, string reached)
    {
        // The wish has to be placed before the scene is entered, since the globe picks its first
        // focus on the way in.
        GoPlan.ScheduleGoToTrial(wanted);
        EnterTrials();

        Await<TrialMainPanel>();
        Assert.Equal(reached, Run.Find<TrialEarthObjectTraffic>()!.CurrentFocus!.SectionId);
    }

    [Fact]
    public void NeighboursStayOnTheirSidesHoweverTheGlobeIsTurned()
    {
        TrialManager trials = Run.Facade.GetManager<TrialManager>(ManagerName.Trial)!;
        // The range 1..9 takes the eight sections at index 1 to 8. With the one before them and
        // the one that opens after them, ten are open, which is the slice ..10 taken below.
        foreach (TrialBattleSectionConfig section in trials.TrialBattleConfiguration.Sections[1..9])
        {
            Win(section.Id, section.Levels.Count);
            // The result of a level's claim is not checked, but the section's claim after it must
            // succeed.
            section.Levels.ForEach(level => Actions.TryRunAction(new ClaimTrialLevelBreedReward { section = section.Id, level = level.Id }));
            Assert.True(Actions.TryRunAction(new ClaimTrialSectionReward { section = section.Id }));
        }

        // Carries the victories won by actions over into the battle configuration before the globe
        // reads it.
        trials.FormatSOProgress();
        EnterTrials();
        Await<TrialMainPanel>();
        TrialEarthObjectTraffic traffic = Run.Find<TrialEarthObjectTraffic>()!;
        string[] open = [.. trials.TrialBattleConfiguration.Sections[..10].Select(static section => section.Id)];
        string[]? before = null;
        foreach (string section in (string[])["PvE_09", "PvE_01", "PvE_04"])
        {
            Run.Facade.SendMessageCommand(NotiConst.TRIAL_FOCUS_CAMERA, new TrialWorldFocusData(section));
            Run.RunUntil(() => traffic.CurrentFocus?.SectionId == section);
            string[] around = [.. traffic.SortForcusDataWithGPS(out int current).Select(static target => target.SectionId)];
            int first = Array.IndexOf(open, around[0]);
            // The order is a ring that may begin anywhere. If the first target is open[7], the
            // expected row is open[7] to open[9], followed by open[0] to open[6].
            Assert.Equal([.. open[first..], .. open[..first]], around);
            // In the first round there is nothing to compare with, so the row is compared with
            // itself. From the second round on, the same order must come back whatever is in
            // focus.
            Assert.Equal(before ?? around, around);
            before = around;
            // The focused section may stand at neither end of the row, so that it has a neighbour
            // on both sides. With ten targets that means index 1 to 8.
            Assert.Equal((section, true), (around[current], current > 0 && current < around.Length - 1));
        }
    }

    [Fact]
    public void ADevelopersProgressAndPlacingModeHoldAgainstTheRecord()
    {
        TrialManager trials = Run.Facade.GetManager<TrialManager>(ManagerName.Trial)!;
        EnterTrials();
        TrialBattleConfiguration config = trials.TrialBattleConfiguration;
        (config.EditorProgressionDebug, config.GpsEditMode, config.Progress[2].IsCompleted) = (true, true, true);
        trials.FormatSOProgress();
        Assert.Equal("PvE_03_1", trials.GetNextLevel()!.Level);
        SceneObject helper = new SceneObject("Helper").AddScript<TrialDisableViewInEditorMode>().SceneObject;
        Run.Game.Frames(2);
        Assert.False(helper.Active);

        config.EditorProgressionDebug = false;
        // With the flag off, the same call puts the record's progress back, so the next level is
        // PvE_02_1 again.
        trials.FormatSOProgress();
        Assert.Equal("PvE_02_1", trials.GetNextLevel()!.Level);
    }

    /// <summary>The row is title, title, three levels, title, and on: the home farm has no levels.</summary>
    [Fact]
    public void LevelsAreNeighboursAcrossATitleAndTheirOpponentsGrow()
    {
        EnterTrials();
        GlobalStateData state = new();
        // Puts each section's title before its levels, so the indexes are 0 and 1 for titles, 2 to
        // 4 for levels, 5 for a title and 6 for a level.
        state.Items.AddRange(Run.Find<TrialSectionGroup>()!.sections.SelectMany(static view => view.LevelData.Prepend<TrialLevelItemData>(view.SectionData!)));

        // 4 and 6 are neighbours because only the title at 5 lies between them. 2 and 4 have the
        // level 3 between them, and 3 and 2 fail because the earlier level has to be named first.
        Assert.Equal(
            [true, true, false, false], [.. new[] { (2, 3), (4, 6), (2, 4), (3, 2) }.Select(pair => state.IsNeighborhoodLevel(pair.Item1, pair.Item2))]);
        int[] powers =
            [.. Section("PvE_05").LevelData.Select(row => TrialVirtualMatch.GetOpponentPowerFromVirtualData(row.Level.VirtualData, Battles.Sources))];
        // Only the first and the last level are compared, so a dip in the middle would not be
        // noticed here.
        Assert.True(powers[0] > 0 && powers[^1] > powers[0]);
    }

    /// <summary>Players compare the pages, and feed their sharks for the next one.</summary>
    [Fact]
    public void EachTrialIsHarderThanAllBeforeIt()
    {
        int[] powers = [.. Run.Facade.GetManager<TrialManager>(ManagerName.Trial)!.TrialBattleConfiguration.Sections
            .SelectMany(static section => section.Levels).Select(static level => level.SuggestPower)];
        Assert.NotEmpty(powers);
        // Sorting and dropping duplicates must change nothing, so the powers have to rise
        // strictly: 10, 20, 20 would fail as well as 20, 10.
        Assert.Equal(powers.Distinct().Order(), powers);
    }

    /// <summary>Their cards stand beside those of the player's sharks, which are fed there.</summary>
    [Fact]
    public void OpponentsShowTheirOwnPowerAndDoNotGrowWithThePlayersSharks()
    {
        TrialNormalOpponentView opponents = Run.Engine.Assets.Load<Template>("pages/Trials/Opponents")!.Copy().GetScriptInTree<TrialNormalOpponentView>()!;
        Run.Game.Run(0.2);
        string[] before = Powers();
        // The message that a shark has grown is what makes cards refresh; those of the opponents
        // must read the same afterwards.
        Run.Facade.SendMessageCommand(PlayerDataUpdateEventConst.FISH_LEVEL_UP);
        Assert.Equal(before, Powers());
        TrialBattleLevelConfig level = Run.Facade.GetManager<TrialManager>(ManagerName.Trial)!.GetNextLevelConfig()!;
        // The expected texts are computed from the next level's own team, so equal cards before
        // and after can't hide wrong numbers.
        Assert.Equal(
            TrialOpponentTeamView.TeamOf(level).Select(static shark => BattlePowerHelper.FormatPower(FishDataHelper.ComputeMatchmakingPower(shark))), before);
        Assert.Equal(BattlePowerHelper.FormatPower(level.SuggestPower), opponents._tPower!.Text);

        // Cards that are switched off are left out, since a team may fill fewer places than the
        // view has.
        string[] Powers() => [.. opponents._cards.Where(static card => card.SceneObject.Active)
            .Select(static card => card.SceneObject.GetScript<SharkCardFace>()!.Power)];
    }

    /// <summary>On the globe, the sheet of a farm or of the next fight is always open.</summary>
    [Theory]
    [InlineData("PvE_01", PageEnum.TRIAL_FARM_ENTRY)]
    [InlineData("PvE_02", PageEnum.TRIAL_LEVEL_ENTRY)]
    public void ANewLevelIsToldOverTheSheetOfAPlace(string section, PageEnum sheet)
    {
        Assert.True(Actions.TryRunAction(new ViewTrialSection { section = "PvE_02" }));
        GoPlan.ScheduleGoToTrial(section);
        EnterTrials();
        // The sheet has to be open before the experience arrives, otherwise the news would not
        // have to come up over it.
        Run.RunUntil(() => Pages.GetPopUpPageInfo(sheet) is not null);

        Cheat("exp.add 1000000");

        Await<PlayerLevelUpPanel>();
        Assert.NotNull(Pages.GetPopUpPageInfo(sheet));
    }

    [Fact]
    public void ANewLevelIsToldOverTheSheetThatOpensMeanwhile()
    {
        GoPlan.ScheduleGoToTrial("PvE_01");
        EnterTrials();
        // No experience is added in this test, so the news stems from the setup and is there
        // before the farm's sheet opens.
        PlayerLevelUpPanel news = Await<PlayerLevelUpPanel>();
        Await<TrialFarmEntryPanel>();

        // Being open isn't enough: at least one button of the news must be within reach and not
        // covered by the sheet.
        Run.RunUntil(() => news.SceneObject.GetScriptsInTree<PressWidget>().Exists(button => Run.IsFree(button.SceneObject)));
    }

    private static void AssertLook(TrialEventToggleBar bar, bool isOverFarm)
    {
        // Assert.All passes on an empty list, so both lists are checked for content first.
        Assert.NotEmpty(bar.styleFarm);
        Assert.NotEmpty(bar.styleBattle);
        Assert.All(bar.styleFarm, part => Assert.Equal(isOverFarm, part.Active));
        Assert.All(bar.styleBattle, part => Assert.NotEqual(isOverFarm, part.Active));
    }

    /// <summary>
    /// Reports the levels in ascending order as won, for instance PvE_02_1 to PvE_02_3 for three
    /// levels. Each report must be accepted, and the prizes stay unclaimed.
    /// </summary>
    private void Win(string section, int levels)
    {
        for (int level = 1; level <= levels; level++)
        {
            Assert.True(Actions.TryRunAction(
                new FinishTrial { section = section, level = $"{section}_{level}", win = true, log = "{}", battle_session = $"{level}" }));
        }
    }

    private int CurrentLevel => Run.Find<TrialLevelEntryPanel>() is { } page
        ? page.levelList.SceneObject.GetScriptsInTree<TrialLevelPoint>().FindIndex(static point => point.IsCurrent)
        : -1;

    /// <summary>
    /// Works only while the globe is loaded. An id without a view gives null despite the declared
    /// type.
    /// </summary>
    private TrialSectionView Section(string id) => Run.Find<TrialSectionGroup>()!.sections.Find(section => section.SectionId == id)!;

    /// <summary>
    /// Returns once the switch is over and the sections exist, so that callers can use Section at
    /// once.
    /// </summary>
    private void EnterTrials()
    {
        Run.Scenes.SwitchToScene(SceneType.Trial, force: true);
        Run.RunUntil(() => !Run.Scenes.IsSwitching && Run.Find<TrialSectionGroup>() is not null);
    }

    private void Fight(string level)
    {
        Assert.True(Run.Facade.GetManager<TrialManager>(ManagerName.Trial)!.LaunchTrialBattle("PvE_02", level));
        Fight();
    }

    /// <summary>
    /// Plays the running battle at fivefold speed and sets the speed back, so that later waits run
    /// at the normal pace. It doesn't check who won; the callers see that from the progress.
    /// </summary>
    private void Fight()
    {
        Assert.True(Battles.InBattle);
        Battles.SetTimeScale(5);
        Run.RunUntil(() => !Battles.InBattle, frames: 20000);
        Battles.SetTimeScale(1);
    }
}
