/*
 * Checks the sheets of the globe's map events, from joining to the reward. InitializeAsync sets up
 * the served game before a test, then Story replaces an event through cheats and Visit opens its
 * sheet. Win and Fight book a battle by running StartBattle and FinishBattle, so no round is
 * played. The tests share the game through Run, Arena and the static DataManager, and compare what
 * the sheet shows with the event's data there. An event has to exist before Visit, which reads its
 * point.
 */
using System.Numerics;
using Dorvane.BaseGame;
using Vantor;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;

namespace ZOLT.Client.Tests.Arena;

/// <summary>The sheets of the globe's adventures, with battles that are booked instead of fought.</summary>
public sealed class AdventureSheetTests : ServedGame
{
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(NoVillage);
        Run.Engine.Assets.Types.Add(typeof(ZOLT.Art.GlobeBall).Assembly);
        // Counts the flight into the village as over, so that the globe can be entered from a
        // settled state.
        CameraManager.IntroFinish = true;
        Cheat("tutorial.close", "shark.star 2 20");
        Run.Game.Frames(5);
        Cheat("exp.add 40000");
    }

    [Fact]
    public void AFallenBossPaysLeavesAndMakesRoomForTheNextOne()
    {
        // The boss event isn't created by a cheat here. It is awaited after the gain of
        // experience, and Single then demands that there be just one.
        Run.RunUntil(() => DataManager.MapEvent!.GetAll().Exists(static e => e is MapEventInstanceBossFightEvent));
        MapEventInstanceBossFightEvent e = DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBossFightEvent>().Single();
        Win(e, BattleGame.BattleMode.BOSS_FIGHT);

        MapEventControlPanelBossFightEvent sheet = Visit<MapEventControlPanelBossFightEvent>(e);
        BossFightProgressionRewardPanel reward = Await<BossFightProgressionRewardPanel>();
        // The reward is still up, so this press must not open the choice of a team. The same
        // button does so at the end, once the reward is collected.
        sheet._bJoin.Click();
        Assert.Null(Run.Find<BattleChooseBossFightEvent>());
        // A second later the chest is already opening, but its button to collect must not be there
        // yet.
        Run.Game.Run(1);
        Assert.False(reward.Rewards.Collect.IsActive);
        Assert.False(reward.Chest.StaysShut);
        Tap(reward.Rewards.Collect);
        Run.RunUntil(() => Arena.LastBossSeen is not null);

        // The next boss has session 1 and a bossHp of -1, yet the bar must stand at 1, which is
        // full: the -1 may not be drawn as a share of health.
        Assert.Equal((1, -1, 1f), (e.Data.sessionId, e.Data.bossHp, sheet._bossStatusView._hpBar.Level));
        // The event has moved along with its boss, to the area and spot of the new boss's config.
        Assert.Equal((e.CurrentBossConfig.area_id, e.CurrentBossConfig.spot_id), (e.Point!.AreaId, e.Point.Slot));
        LeaveNewLevels();
        Tap(sheet._bJoin);
        Await<BattleChooseBossFightEvent>();
    }

    [Fact]
    public void AJourneyGetsItsOpponentsMovesOnAfterAWinAndEndsWithCongratulations()
    {
        var e = (MapEventInstanceBattleEvent)Story("601");
        // Opening the choice of a team is enough to fill the opponent list. The player goes back
        // without a fight and still finds one opponent for every point.
        Visit<MapEventControlPanelEndlessBattleEvent>(e).joinBtn.Click();
        BattleChooseEndlessEvent team = Await<BattleChooseEndlessEvent>();
        Run.Game.Run(1);
        team.Back();
        Assert.Equal(e.MaxPoint, e.Data.opponentList!.Count);

        // Has to be read before the win, which moves the event to another area.
        int firstArea = e.Point!.AreaId;
        MapEventControlPanelEndlessBattleEvent sheet = Await<MapEventControlPanelEndlessBattleEvent>();
        Win(e, BattleGame.BattleMode.ENDLESS_BATTLE_EVENT);
        Run.Game.Run(3);
        Assert.NotEqual(firstArea, e.Point.AreaId);
        // One win on a row of four stops: the first connection is covered, the next two are bare,
        // and the last stop has none because nothing follows it.
        Assert.Equal(
            [(true, true), (true, false), (true, false), (false, false)],
            sheet.battlePoints.SceneObject.GetScriptsInTree<MapEventWinPointEndlessMode>()
                .Select(static stop => (stop.oConnectionView.Active, stop.oConnectionCover.Active)));

        Cheat($"mapevent.winpoint {e.MaxPoint}");
        sheet.claimBtn.Click();
        EndlessEventCongratulation cheers = Await<EndlessEventCongratulation>();
        // The reward waits until the congratulations are closed, so it must not be found yet.
        Assert.Null(Run.Find<GetRewardPanel>());
        cheers.CloseSelf();
        Await<GetRewardPanel>();
        Assert.Null(DataManager.MapEvent!.GetByInstanceId(e.InstanceId));
    }

    [Fact]
    public void AJourneyGoesOnFromTheStopWhereItsLastBattleWasWon()
    {
        var e = (MapEventInstanceBattleEvent)Story("606");
        Cheat("mapevent.winpoint 3");
        ScrollArea row = Visit<MapEventControlPanelEndlessBattleEvent>(e).Row;
        // Read as soon as the sheet is there, before the row has glided on.
        float start = row.Offset;

        Run.Game.Run(0.7f);

        // The row moves by the width of one stop, its content's width divided by MaxPoint, with a
        // tolerance of 1.
        Assert.Equal(row.Content!.Size.X / e.MaxPoint, row.Offset - start, 1f);
    }

    /// <summary>His last shark may have won two rounds before it fell, and nobody could fight him again.</summary>
    [Fact]
    public void TheJourneyLeavesAnOpponentBehindWhoHasNoSharkLeft()
    {
        var e = (MapEventInstanceBattleEvent)Story("606");
        // By rounds this battle is lost, 1 to 2. But the opponent's three sharks are all at 0
        // while the player's third keeps 9, so the win point must still rise to 1.
        Fight(
            e, BattleGame.BattleMode.ENDLESS_BATTLE_EVENT,
            new() { winRoundCount = 1, loseRoundCount = 2, battleEndOpponentLife = [0, 0, 0], battleEndPlayerLife = [0, 0, 9] });
        Assert.Equal(1, e.WinPoint);
    }

    [Theory]
    [InlineData("801", true, 0)]
    [InlineData("701", false, 3)]
    public void ARowOfBattlesTellsWhoseSharksFight(string story, bool hasGuest, int stars)
    {
        MapEventControlPanelSimpleBattleEvent sheet = Visit<MapEventControlPanelSimpleBattleEvent>(Story(story));

        // The two modes exclude each other: story 801 shows the guest and has no stars, 701 shows
        // the star row with three.
        Assert.Equal((hasGuest, !hasGuest), (sheet.teaseMode.Active, sheet.nstarMode.Active));
        Assert.Equal(stars, sheet.nstarMode.GetScript<NStarPreviewView>()!.starView.Count);
    }

    [Fact]
    public void TheWinnerOfACupChoosesASpeciesThatHeCannotBreedYet()
    {
        var e = (MapEventInstanceBattleEvent)Story("701");
        Cheat($"mapevent.winpoint {e.MaxPoint}");
        MapEventControlPanelSimpleBattleEvent sheet = Visit<MapEventControlPanelSimpleBattleEvent>(e);
        LeaveNewLevels();
        Assert.True(sheet.battlePoints[^1].GetScript<MapEventWinPoint>()!.toClaimView.Active);
        Tap(sheet.claimBtn);
        SelectBreedRewardPanel choice = Await<SelectBreedRewardPanel>();
        // Sorts the cards once by their forbidden mark: true holds those that can't be chosen. The
        // lookup is filled here and doesn't follow later changes of the marks.
        ILookup<bool, SharkCardSelectableBreed> known =
            choice.breedList.SceneObject.GetScriptsInTree<SharkCardSelectableBreed>().ToLookup(static card => card.forBiddenView.Active);

        known[true].First().SceneObject.GetScript<SharkCardFace>()!.Click();
        Assert.True(choice.confirmBtn.Disabled);
        known[false].First().SceneObject.GetScript<SharkCardFace>()!.Click();
        // Counted before the confirmation, which must add exactly one unlocked species.
        int unlocked = CountUnlocked();
        choice.confirmBtn.Click();

        Assert.True(Await<GetBreedRewardPanel>().cardPlace.Active);
        Assert.Equal(unlocked + 1, CountUnlocked());
        Assert.Null(DataManager.MapEvent!.GetByInstanceId(e.InstanceId));

        static int CountUnlocked() =>
            DataManager.Breeds.GetBreedIDsWithConditon<Breed>(static breed => ((IBreedGettable)breed).IsUnlocked(DataManager.PlayerData!)).Count;
    }

    [Fact]
    public void AnEventsBubbleTellsOfItsChestAndGoesWhenTheGlobeTurns()
    {
        MapEventInstance e = Story("1");
        Visit<MapEventControlPanelIdleEvent>(e);
        // The bubble is copied from its template and given its argument by hand, so the test
        // doesn't depend on where the globe would place it.
        MapEventEventPopUpUI bubble = Run.Engine.Assets.Load<Template>("pages/MapEvents/EventBubble")!.Copy<MapEventEventPopUpUI>(
            Pages.PopUpCanvas!.SceneObject);
        bubble.SetArg(new SimpleObject<object?, Vector3>(e.Point, Vector3.Zero));
        Run.RunUntil(() => bubble.inited);

        bubble.chestinfoBtn[0].Click();
        Assert.Equal(4, Await<ChestInfoPanel>().rewardList.Count);

        // Turning the camera to another place is what must remove the bubble.
        Run.Facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA, new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, 0));
        Run.RunUntil(() => !bubble.Alive());
    }

    [Fact]
    public void AFreeChestsBubbleTellsHowLongItTakes()
    {
        Visit<MapEventControlPanelIdleEvent>(Story("1"));
        MapEventFreeChestPopUpUI bubble = Run.Engine.Assets.Load<Template>("pages/MapEvents/FreeChestBubble")!.Copy<MapEventFreeChestPopUpUI>(
            Pages.PopUpCanvas!.SceneObject);
        // The time is handed over as 47 * 60 = 2820, and the label has to show it as 47.
        bubble.SetArg(new SimpleObject<object?, Vector3>(47 * 60, Vector3.Zero));
        Run.RunUntil(() => bubble.inited);

        Assert.Contains("47", ((Label)bubble.timeTxt.timeText).Text, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(PageEnum.ARENA_BATTLE_HINT)]
    [InlineData(PageEnum.ARENA_EDIT_TEAM_HINT)]
    public void AHintFindsItsButtonOnTheDuelsSheet(PageEnum page)
    {
        Cheat("arena.tier 1", "arena.enteredtier 1");
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Await<ArenaBattleControlPanel>();

        // The hint points at a button of the duels' sheet, so that sheet has to be open before the
        // hint is.
        Pages.PopUpPage(page);
        TutorialHotArea hole = Await<ArenaQuestGoHint>().SceneObject.GetScript<TutorialHotArea>()!;
        Run.Game.Run(1);

        Assert.True(hole.IsOpen);
    }

    /// <summary>
    /// Ends the story before creating it, so that an event it may already have can't make Single
    /// fail.
    /// </summary>
    private MapEventInstance Story(string id)
    {
        Cheat($"story.end {id}", $"story.create {id}");
        return DataManager.MapEvent!.GetAll().Single(e => e.StoryId == id);
    }

    private T Visit<T>(MapEventInstance e)
        where T : MapEventControlPanelBase
    {
        MapEventActionHelper.ViewMapEventRule(e.InstanceId);
        // The focus must be buffered before the globe is entered, since the entry takes its
        // destination from it. T has to be the sheet that belongs to the event's type, or the wait
        // is in vain.
        Arena.BufferedFocusData = new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, e.Point!.AreaId, e.Point.Slot);
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        return Await<T>();
    }

    /// <summary>
    /// A clear win: three rounds to none, with the opponent's sharks at 0 and the player's at 9.
    /// </summary>
    private void Win(MapEventInstance e, BattleGame.BattleMode mode) =>
        Fight(e, mode, new() { winRoundCount = 3, battleEndOpponentLife = [0, 0, 0], battleEndPlayerLife = [9, 9, 9] });

    /// <summary>
    /// Books the given result without a fight; both actions must succeed.
    /// </summary>
    private void Fight(MapEventInstance e, BattleGame.BattleMode mode, FinishBattle end)
    {
        // The same three sharks stand on both sides, as the result is given anyway. The slice
        // throws if the player has fewer than three.
        ArenaPlayer side = new(DataManager.ProfileId!, "") { sharkData = new(DataManager.Fishes!.GetAll()[..3]) };
        Assert.True(
            Actions.TryRunAction(new StartBattle { mode = mode, eventInstanceId = e.InstanceId, player = side, opponent = side }, out BattleGame? game));
        // The session is known only after the start, so it is written into the caller's result
        // here.
        end.battleSession = game!.BattleSession;
        Assert.True(Actions.TryRunAction(end));
    }
}
