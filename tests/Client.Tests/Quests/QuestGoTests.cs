/*
 * Checks where the go buttons of quests lead and what they say when the way is closed. Behaviours
 * are built directly or, through WayOf and WayOfTheDay, from the first quest of a type in the
 * tables. EnterGrown prepares a player with food, sharks and a building; after that a test calls
 * Go on a behaviour and looks for an open page, a hint on a building, a flag or a scene.
 */
using Dorvane.BaseGame.Core.Config;
using ZOLT.GameAction;
using Type = ZOLT.MilestoneQuestConfig.Type;

namespace ZOLT.Client.Tests.Quests;

/// <summary>Every kind of go button arrives where it should.</summary>
public sealed class QuestGoTests : ServedGame
{
    private const string Species = "100002";

    private QuestManager Quests => Run.Facade.GetManager<QuestManager>(ManagerName.Quest)!;

    private static QuestBehaviourSettings Settings => GlobalAssetbundleReference.GetInstance().QuestBehaviourSettings!;

    [Fact]
    public void WaysInTheVillageEndAtTheirPageOrBuilding()
    {
        EnterGrown();
        // These buildings have to stand before the ways are tried, since several lead to one. The
        // list below looks up 4301 as the fish market.
        Actions.RunAction(new SendRewardBuilding { buildingConfigId = "3002", position = new BuildingPosition(new GridPos(8, 0)) });
        Actions.RunAction(new SendRewardBuilding { buildingConfigId = "4301", position = new BuildingPosition(new GridPos(-10, 0)) });
        Actions.RunAction(new SendRewardBuilding { buildingConfigId = "3201", position = new BuildingPosition(new GridPos(-18, 0)) });
        // Takes the first breed whose page can be opened now; the index throws if there is none.
        string child = DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static breed => GoBreedingHelper.CanOpenUI(breed.BreedId))[0].BreedId;
        List<SceneType> village = [SceneType.VILLAGE];
        (Behaviour Way, Func<bool> HasArrived)[] ways =
        [
            (new GoToPediaBehaviour(Quests, village, forShark: true), () => IsOpen(PageEnum.SHARK_LIST)),
            (new OpenSharkInfoUIBehaviour(Quests, village, Species), () => IsOpen(PageEnum.SHARK_LIST_INFO)),
            (new OpenProsperityUIBehaviour(Quests, []), () => IsOpen(PageEnum.PROSPERITY_LIST)),
            (new GoToBreedingHouseBehaviour(Quests, village), () => BreedingHelper.GetNormalBreedingRooms().Any(PointsAt)),
            (new GoToSocialBreedingBehaviour(Quests, village), () => PointsAt(BreedingHelper.GetSocialBreedingRooms()[0])),
            (new GoToBuildingBehaviour(Quests, village, BuildingType.FISH_MARKET), () => PointsAt(DataManager.Buildings!.GetWithConfigId("4301")[0])),
            (WayOf(Type.SHARK_FEEDING_GIANT_FOOD), () => IsOpen(PageEnum.SHARK_LIST)),
            (new GoToPartyBehaviour(Quests, village), () => GoPlan.IsGoToBuildingHintActive(BuildingType.REEF_PARTY)),
            (new GoToNextUnlockAreaBehaviour(Quests, village), () => HasFlag(GameplayBusGameplayState_Flag.eFlag.MOUNTAIN_AREA_UNLOCK_HINT)),
            (new GoBreedingBehaviour(Quests, village, child), () => Pages.IsAnyPageShowed()),
        ];
        foreach ((Behaviour way, Func<bool> hasArrived) in ways)
        {
            // Each way starts from a freshly opened quest page, so a page or hint reached by the
            // way before is not the only thing on screen, and the closing of the quest page can be
            // checked.
            OpenQuests();
            Assert.True(way.IsPossible, way.GetType().Name);
            way.Go();
            Run.Game.Frames(20);
            Assert.True(hasArrived(), way.GetType().Name);
            Assert.False(IsOpen(PageEnum.QUEST), way.GetType().Name);
        }

        AssertSessionLives();
    }

    [Fact]
    public void NewcomersAreSentNeitherToAnArenaThatNobodySellsThemNorToTheQuestsOfTheDay()
    {
        Enter();
        Assert.False(WayOf(Type.JOIN_BATTLE).IsPossible);

        Pages.PopUpPage(PageEnum.QUEST, arg: QuestPanel.State.DAILY);
        QuestPanel page = Await<QuestPanel>();
        // The tab of the day was asked for, but a newcomer gets the milestones instead, and
        // switching by hand is refused as well.
        Assert.Equal((true, false), (page.MilestonePanel.Active, page.DailyPanel.Active));
        Assert.False(page.SwitchTo(QuestPanel.State.DAILY));
        Assert.Equal((0, true), (page.TabButtons.Index, page.MilestonePanel.Active));
    }

    [Fact]
    public void WithoutAnArenaQuestsOfDuelsAndAdventuresSayWhatIsMissing()
    {
        EnterGrown();
        Assert.Equal(LumentaLocalization.TryGet("ARENA_NOT_BUILT"), WayOf(Type.JOIN_BATTLE).DescribeObstacle());
        Assert.False(WayOfTheDay(DailyQuestConfig.Type.WIN_BATTLE).IsPossible);
        // Skills can also be used in trials, so this quest needs no arena as long as a trial is
        // left.
        Assert.True(WayOfTheDay(DailyQuestConfig.Type.USE_SKILL_IN_BATTLE).IsPossible);

        // Where no trial is left, fights are duels.
        Quests.TrialManager.TrialBattleConfiguration.Progress.ForEach(static node => node.IsCompleted = true);
        Assert.False(WayOfTheDay(DailyQuestConfig.Type.USE_SKILL_IN_BATTLE).IsPossible);
        Assert.False(WayOf(Type.USE_SHARK_IN_BATTLE).IsPossible);
        // An event on the map cannot be entered without an arena either, and says so in a hint.
        new MapBoardEvent(DataManager.MapEvent!.GetAll()[0]).Go();
        Run.Game.Frames(2);
        Assert.True(IsOpen(PageEnum.BASIC_HINT));
    }

    [Fact]
    public void TheQuestPageStaysForItsOwnTabAndWhereNothingCanBeDone()
    {
        EnterGrown();
        QuestPanel page = OpenQuests();
        // EnterGrown builds no fish market, so this way is closed and its message has to name the
        // building.
        Behaviour market = new GoToBuildingBehaviour(Quests, [SceneType.VILLAGE], BuildingType.FISH_MARKET);
        Assert.Contains(LumentaLocalization.TryGet("BUILDING_FISH_MARKET"), market.DescribeObstacle(), StringComparison.Ordinal);
        Assert.True(market.TellObstacle());
        Run.Game.Frames(2);
        Assert.True(IsOpen(PageEnum.BASIC_HINT), "A way that is closed says why.");

        // This way leads to another tab of the same page, so the page must stay open, unlike with
        // the ways out of it.
        new GoToQuestDailyBehaviour(Quests, []).Go();
        Run.Game.Frames(20);
        Assert.True(page.IsValid);
        Assert.True(page.DailyPanel.Active);
    }

    [Fact]
    public void WaysBetweenScenesWaitForTheirSceneAndActThere()
    {
        EnterGrown();
        // The order counts, as each way starts where the last one ended: from the village to the
        // arena, on to the trials, home again and back to the trials. The second and fourth ways
        // begin in the scene where they end.
        Go(new GoToArenaEventBehaviour(Quests, Settings.GetDailySetting(DailyQuestConfig.Type.JOIN_MAP_EVENT), "", onlyJoinable: false),
            SceneType.ARENA, () => Run.Find<MapEventControlPanelBase>() is not null);
        // Go does not depend on IsPossible: after the same start this quest counts as not
        // possible, yet the way leads to the arena and its hint page.
        Go(WayOfTheDay(DailyQuestConfig.Type.WIN_BATTLE), SceneType.ARENA, () => IsOpen(PageEnum.ARENA_BATTLE_HINT));
        Go(new GoToTrialSectionBehaviour(Quests, Settings.GetMilestoneSetting(Type.WIN_TRIAL)), SceneType.Trial, IsAtNextTrial);

        // The book opens in the trials too; nests are only at home.
        Go(new GoToPediaBehaviour(Quests, Settings.GetMilestoneSetting(Type.UNLOCK_FROM_PEDIA), false), SceneType.Trial, () => IsOpen(PageEnum.SHARK_LIST));
        Go(new GoToBreedingHouseBehaviour(Quests, Settings.GetMilestoneSetting(Type.BREED_TIMES)), SceneType.VILLAGE,
            () => BreedingHelper.GetNormalBreedingRooms().Any(PointsAt));
        Go(new EditTeamBehaviour(Quests), SceneType.Trial, IsAtNextTrial);
        AssertSessionLives();
    }

    /// <summary>
    /// Finds the first quest of the type in the tables and has the factory make its behaviour, as
    /// no player needs to hold the quest. First throws if the tables have none of that type.
    /// </summary>
    private Behaviour WayOf(Type type)
    {
        GameConfigCollection tables = DataManager.GameConfigCollection;
        int quest = tables.GetObjectiveQuestConfig().GetAllQuests().First(row => row.quest_type_id == (int)type).quest_id;
        return BehaviourFactory.CreateMilestone(
            Quests, tables.GetMilestoneQuestFactory().CreateQuest(new MilestoneQuestData { QuestId = quest }, DataManager.PlayerData!)!)!;
    }

    /// <summary>
    /// The same for quests of the day, which have their own table and factory and are made without
    /// the player's data.
    /// </summary>
    private Behaviour WayOfTheDay(DailyQuestConfig.Type type)
    {
        GameConfigCollection tables = DataManager.GameConfigCollection;
        int quest = tables.GetDailyQuestConfig().Quests.Values.First(row => row.quest_type == (int)type).quest_id;
        return BehaviourFactory.CreateDaily(Quests, tables.GetDailyQuestFactory().CreateQuest(new DailyQuestData { QuestId = quest })!)!;
    }

    /// <summary>
    /// Type and id must both match, so a hint at another building of the same type does not count.
    /// </summary>
    private static bool PointsAt(BuildingData building) => GoPlan.IsGoToBuildingHintActive((BuildingType)building.Type, building.Id);

    /// <summary>
    /// Having no Pages at all counts as closed, so this can be asked in every frame while scenes
    /// change.
    /// </summary>
    private bool IsOpen(PageEnum page) => Pages?.GetPageObject(page) is not null;

    /// <summary>
    /// A panel that is there but not yet running does not count as arrived.
    /// </summary>
    private bool IsAtNextTrial() => Run.Find<TrialLevelEntryPanel>() is { IsRunning: true };

    /// <summary>
    /// Reads the flag through the same kind of condition that the game's bus evaluates, not from a
    /// field.
    /// </summary>
    private bool HasFlag(GameplayBusGameplayState_Flag.eFlag flag) => new GameplayBusConditionData_Flag { Flag = flag }
        .Match(Run.Facade.GetManager<GameplayBusManager>(ManagerName.GameplayBusManager)!.GameplayInfo);

    private void Go(Behaviour way, SceneType scene, Func<bool> hasArrived)
    {
        ClosePopUps();
        way.Go();
        // The scene is compared first, so hasArrived is asked only in the scene where it makes
        // sense. After 1500 frames the test fails and names the scene in which the player is
        // stuck.
        for (int frame = 0; Run.Scenes.GetCurrentScene() != scene || !hasArrived(); frame++)
        {
            Assert.True(frame < 1500, $"{way.GetType().Name} does not arrive; the player is in {Run.Scenes.GetCurrentScene()}.");
            Run.Frame();
        }

        // Lets the arrival settle before the next way starts from here.
        Run.Game.Frames(60);
    }

    /// <summary>
    /// Gives the player experience, food, four kinds of shark and one building, but neither an
    /// arena nor a fish market. The session is checked before the restart, so an action that the
    /// server refuses shows up here and not in the test. Then the intro and the news have to be
    /// over, or their pages would stand in the way.
    /// </summary>
    private void EnterGrown()
    {
        Enter("exp.add 30000", "food.add 900000", $"shark.add {Species} 12", "shark.add 100001 12", "shark.add 200001 12", "shark.add 100003 12");
        Actions.RunAction(new SendRewardBuilding { buildingConfigId = "3001", position = new BuildingPosition(new GridPos(2, 0)) });
        AssertSessionLives();
        Restart();
        Run.RunUntil(() => Run.Engine.Part<VillageMemory>().IntroFinish);
        LeaveNews();
    }

    private QuestPanel OpenQuests()
    {
        // All pages are removed and two frames pass before the new one opens, so Await cannot
        // return a quest page left from before.
        Pages.DestroyAllPages(PageAnimationType.NULL);
        Run.Game.Frames(2);
        Pages.PopUpPage(PageEnum.QUEST);
        return Await<QuestPanel>();
    }
}
