/*
 * Plays the way from the village to the arena's globe and what awaits the player there:
 * adventures, news, new areas, chests and flying gains. InitializeAsync prepares the served game;
 * a test then usually shapes the player through cheats, sends HUD_ENTER_BATTLE and awaits a sheet.
 * That is ArenaExploreControlPanel while a new area waits to be chosen, and otherwise the duels'
 * ArenaBattleControlPanel or the sheet of the event in Arena.BufferedFocusData. Tier and focus
 * therefore have to be set before the entry. RunUntil plays on until a condition holds, while
 * Run.Game.Run lets a span of game time pass.
 */
using System.Numerics;
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Art;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Arena;

/// <summary>A player on the arena's globe, with a server.</summary>
public sealed class ArenaGlobeTests : ServedGame
{
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(NoVillage);
        Run.Engine.Assets.Types.Add(typeof(ZOLT.Art.GlobeBall).Assembly);
        // Counts the flight into the village as over. One test sets this back to false to enter
        // the globe during the flight.
        CameraManager.IntroFinish = true;
        Cheat("tutorial.close", "shark.star 3 20");
        Run.Game.Frames(5);
    }

    [Fact]
    public void AnAdventureIsFoundOnTheGlobeJoinedAwaitedAndPaid()
    {
        MapEventInstanceIdleEvent e = GoToAdventure();
        Run.RunUntil(() => Run.Find<MapEventControlPanelIdleEvent>() is not null);
        MapEventControlPanelIdleEvent page = Run.Find<MapEventControlPanelIdleEvent>()!;
        Run.Game.Run(1);
        Assert.True(page.joinBtn.SceneObject.IsActive);

        // Picks the strongest sharks by matchmaking power, as many as the event asks for, because
        // the start is refused or accepted by this list.
        List<string> sharks = [.. MapEventHelper.GetTargetFishes(DataManager.PlayerData!).OrderByDescending(FishDataHelper.ComputeMatchmakingPower)
            .Take(e.SharkCountCondition())
            .Select(static shark => shark.Id)];
        Assert.True(MapEventActionHelper.RunStartIdleEventAction(e.InstanceId, sharks));
        Run.Game.Run(1.5f);
        // While the sharks are away the sheet offers to skip the wait, and not yet to claim.
        Assert.True(page.skipBtn.SceneObject.IsActive);
        Assert.False(page.claimBtn.SceneObject.IsActive);

        // Brings the adventure to its end without the wait; the sheet that is already open has to
        // notice it by itself.
        Cheat("mapevent.progress 1");
        Run.Game.Run(3);
        Assert.True(page.claimBtn.SceneObject.IsActive);
        Assert.Equal(LumentaLocalization.TryGet(e.StorySlotConfig.end_hint_loc), ((Label)page.titleView!.hint).Text);
        page.claimBtn.Click();
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.BASIC_GET_REWARD) is not null);
        // The event is gone from the data as soon as the reward shows, not first when the reward
        // is collected.
        Assert.Null(DataManager.MapEvent!.GetByInstanceId(e.InstanceId));

        // The globe turns home meanwhile, and the page that opens there must not cover the reward.
        Await<ArenaBattleControlPanel>();
        SceneObject collect = Run.Find<GetRewardPanel>()!.Rewards.Collect;
        Run.RunUntil(() => collect.IsActive);
        Run.Game.Run(1);
        // Taps the place on the screen and not the button itself, so a page lying over the reward
        // would catch the tap and the short wait of 30 frames would fail.
        Run.Game.Tap(collect.ScreenMiddle());
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.BASIC_GET_REWARD) is null, frames: 30);
    }

    [Fact]
    public void AGiftOfTheClanIsAnnouncedOnTheGlobeWhoseMarkersMakeWayAndLeadsToTheClan()
    {
        Cheat("exp.add 60000", "story.create 1");
        // Marks the map's news as read up to the latest possible time, so that those of the new
        // story don't take the place of the gift.
        Actions.RunAction(new ReadEventNotification { type = EventNotificationLogType.Map, timestamp = long.MaxValue });
        GoToAdventure();
        Await<MapEventControlPanelIdleEvent>();
        LeaveNewLevels();
        Run.Facade.GetManager<NotificationManager>(ManagerName.Notification)!.ScheduleNotification(Notification.Type.DonateFood, 0, "ann", "Ann");
        // Other news may be shown before the gift, so the wait asks for this very kind and has
        // many frames to spare.
        Run.RunUntil(() => Run.Find<NotificationWindow>()?.Shown is DonateFoodNotification, frames: 3000);
        Run.Game.Run(1);

        PressButton banner = Run.Find<NotificationWindow>()!.button;
        GlobeMarkers layer = Run.Find<GlobeMarkers>()!;
        // Measured in the layer's own placement, the same space as the markers' areas, so that the
        // two can be compared.
        Area words = TutorialTargets.AreaOf(layer.Placement, banner.SceneObject, default)!.Value;
        // AreaOf gives null for a marker that has no area at present, and OfType drops those.
        Area[] markers = [.. Run.Engine.Part<GlobeMarkerList>().Markers.Select(GlobeMarkers.AreaOf).OfType<Area>()];
        // Needed because the check of all markers would also pass on an empty list.
        Assert.NotEmpty(markers);
        // An overlap counts only if it has both width and height; areas that merely touch are
        // allowed.
        Assert.All(markers, area => Assert.False(area.Overlap(words) is { Width: > 0, Height: > 0 }));

        Tap(banner);
        Await<ClanMainPanel>();
        Run.Game.Run(1);
        Tap(Run.Find<ClanMainPanel>()!.back);

        Run.RunUntil(() => Pages.GetCurrentPage() == PageEnum.ARENA && Run.Find<ClanMainPanel>() is null);
    }

    [Fact]
    public void TheNewsOfAnAdventureLeadToItsOwnSheet()
    {
        // Two adventures are on the globe, so a banner that led to just any of them could open the
        // wrong sheet.
        Cheat("exp.add 60000", "story.create 1", "story.create 601");
        Actions.RunAction(new ReadEventNotification { type = EventNotificationLogType.Map, timestamp = long.MaxValue });
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Await<ArenaBattleControlPanel>();
        LeaveNewLevels();
        MapEventInstance e = DataManager.MapEvent!.GetWithCondition(static one => one.StoryId == "1")!;
        Run.Facade.GetManager<NotificationManager>(ManagerName.Notification)!
            .ScheduleNotification(Notification.Type.BattleEventStart, TimeUtil.ServerTime, "event", e);
        Run.RunUntil(() => Run.Find<NotificationWindow>()?.Shown is BattleEventStartNotification, frames: 3000);
        Run.Game.Run(1);

        Tap(Run.Find<NotificationWindow>()!.button);
        Await<MapEventControlPanelIdleEvent>();
        // The sheet must also stay: two seconds later nothing may have closed or replaced it.
        Run.Game.Run(2);
        Assert.NotNull(Run.Find<MapEventControlPanelIdleEvent>());
    }

    [Fact]
    public void ASpeciesThatIsWonOnTheGlobeIsPresentedThere()
    {
        Cheat("exp.add 60000");
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Await<ArenaBattleControlPanel>();
        LeaveNewLevels();

        // The shark arrives while the globe is open, so its presentation has to come up without a
        // return to the village.
        Cheat("shark.add 300001 1");

        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.SHARK_PEDIA_BRIEF) is not null);
    }

    [Fact]
    public void AnOfferForALoserNeedNotWaitForTheWayHome()
    {
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Await<ArenaBattleControlPanel>();
        bool hasCome = false;
        // A request whose action merely sets a flag stands for the offer. The wait ends only if
        // the bus runs it while the player is still in the arena.
        Run.Facade.SendMessageCommand(
            NotiConst.ADD_GAMEPLAYBUS_REQUEST, new GameplayBusRequestOrder { ProfileId = GamePlayBusId.IapPopUp, Action = () => hasCome = true });

        Run.RunUntil(() => hasCome);
    }

    [Fact]
    public void ANewTierLeadsToANewAreaBeforeTheNextBattle()
    {
        Cheat("arena.tier 1");
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Run.RunUntil(() => Run.Find<ArenaExploreControlPanel>() is not null);
        Run.Game.Run(1);
        Run.Find<ArenaExploreControlPanel>()!.exploreBtn.Click();
        Run.RunUntil(() => Run.Find<ArenaBattleControlPanel>() is not null);
        // Area 0 is open from the start, so choosing the one area of tier 1 gives 0 and 1.
        Assert.Equal([0, 1], DataManager.Arena!.Explorations);
        Assert.Equal(ExplorationGroupState.IDLE, Run.Find<ExplorationGroup>()!.GroupState);

        // To leave while an opponent is looked for would lose the duel.
        Run.Game.Run(1);
        // Switches the sign of the search on by hand, without a real search, and the page must
        // then refuse to be left.
        Run.Find<ArenaBattleControlPanel>()!.searching.Active = true;
        Assert.False(Pages.LeaveFrontPage());
    }

    [Fact]
    public void ASessionThatExpiresBeforeANewAreaIsChosenLeavesTheChoiceToTheNextOne()
    {
        SchedulePageManager queue = Run.Facade.GetManager<SchedulePageManager>(ManagerName.SchedulePage)!;
        Cheat("arena.tier 1");
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        // The session has to expire while the page of the new tier is still queued, before the
        // player can choose, so the test watches the queue and not the sheet.
        Run.RunUntil(() => queue.FindPage(PageEnum.ARENA_LEGACY_TIER_UP) is not null);
        Run.Facade.SendMessageCommand(NotiConst.SESSION_EXPIRED);
        Run.RunUntil(() => Run.Scenes.GetCurrentScene() != SceneType.ARENA);
        // Goes through the start of a new session. The area is still unexplored, so the next entry
        // has to offer it again.
        Run.RunIntoVillage();

        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Await<ArenaExploreControlPanel>().exploreBtn.Click();
        Await<ArenaBattleControlPanel>();
        Assert.Equal([0, 1], DataManager.Arena!.Explorations);
        Assert.Equal(ExplorationGroupState.IDLE, Run.Find<ExplorationGroup>()!.GroupState);
    }

    [Fact]
    public void WhomAQuestLeadsToADuelChoosesTheNewAreasOfHisTiersFirst()
    {
        Cheat("arena.tier 2");
        new GoToPVPBehaviour(Arena, [SceneType.ARENA]).Go();
        for (int area = 1; area <= 2; area++)
        {
            // The sheet of the area before may still be found while it goes away. Waiting for a
            // valid one with a visible button keeps the click from landing on the old sheet.
            Run.RunUntil(() => Run.Find<ArenaExploreControlPanel>() is { IsValid: true } sheet && sheet.exploreBtn.SceneObject.IsActive);
            // The hint belongs to the duels and may not show while there is an area left to
            // choose.
            Assert.Null(Pages.GetPageObject(PageEnum.ARENA_BATTLE_HINT));
            Run.Find<ArenaExploreControlPanel>()!.exploreBtn.Click();
            // Area 0 counts too, so the count is 2 after the first choice and 3 after the second.
            Run.RunUntil(() => DataManager.Arena!.ExplorationsCount == area + 1);
        }

        Run.RunUntil(() => Pages.GetPageObject(PageEnum.ARENA_BATTLE_HINT) is not null);
        Await<ArenaBattleControlPanel>();
    }

    /// <summary>The adventure's sheet would cover that of the duels.</summary>
    [Fact]
    public void WhoWentHomeFromAnAdventuresFightIsLedToTheDuelsAllTheSame()
    {
        MapEventInstanceIdleEvent e = GoToAdventure();
        Await<MapEventControlPanelIdleEvent>();
        // Buffers the adventure again before going home, so that the next entry would lead to its
        // sheet if the quest's way didn't take precedence.
        Arena.BufferedFocusData = new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, e.Point!.AreaId, e.Point.Slot);
        ArenaWays.GoToVillage(Pages);
        // The scene may already be named while the switch is still running, so both are awaited
        // before the quest sets out.
        Run.RunUntil(() => Run.Scenes.GetCurrentScene() == SceneType.VILLAGE && !Run.Scenes.IsSwitching);

        new GoToPVPBehaviour(Arena, [SceneType.ARENA]).Go();
        Await<ArenaBattleControlPanel>();
    }

    /// <summary>His opponent is found, and would win against him otherwise.</summary>
    [Fact]
    public void WhoTurnsTheGlobeWhileAnOpponentIsLookedForFightsAllTheSame()
    {
        Cheat("arena.tier 2");
        // A duel needs a team, so the first three sharks are set as one before the globe is
        // entered.
        Arena.DoSetArenaTeamAction([.. DataManager.Fishes!.GetAll().Take(3).Select(static shark => shark.Id)], isAutoSet: true);
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        // Tier 2 brings two areas, and the duels' sheet comes only after both are chosen. The
        // count rises from 1 to 3.
        for (int area = 1; area <= 2; area++)
        {
            Run.RunUntil(() => Run.Find<ArenaExploreControlPanel>() is { IsValid: true } sheet && sheet.exploreBtn.SceneObject.IsActive);
            Run.Find<ArenaExploreControlPanel>()!.exploreBtn.Click();
            Run.RunUntil(() => DataManager.Arena!.ExplorationsCount == area + 1);
        }

        ArenaBattleControlPanel entrance = Await<ArenaBattleControlPanel>();
        entrance.battleBtn.Click();
        Assert.True(entrance.searching.Active);
        // Closes the sheet in the middle of the search. It is gone a frame later, but the search
        // must go on and end in a battle.
        entrance.CloseSelf();
        Run.Game.Frame();
        Assert.Null(Run.Find<ArenaBattleControlPanel>());

        Run.RunUntil(() => Battles.InBattle);
    }

    [Fact]
    public void WhoComesForAnAdventureChoosesTheNewAreaOfHisTierFirst()
    {
        Cheat("arena.tier 1");
        GoToAdventure();
        Run.RunUntil(() =>
        {
            // Checked on every turn of the wait, so the adventure's sheet fails the test even if
            // it shows for a moment before the choice of the area.
            Assert.Null(Run.Find<MapEventControlPanelIdleEvent>());
            return Run.Find<ArenaExploreControlPanel>() is not null;
        });
        Run.Find<ArenaExploreControlPanel>()!.exploreBtn.Click();

        MapEventControlPanelIdleEvent page = Await<MapEventControlPanelIdleEvent>();
        // The buffered adventure comes after the choice, and its sheet must not be pushed aside by
        // the duels within three seconds.
        Run.Game.Run(3);
        Assert.True(page.IsValid);
        Assert.Equal([0, 1], DataManager.Arena!.Explorations);
    }

    /// <summary>Its new species are still being presented; the player may close the sheet, or turn the globe to another sea on offer.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoHasOpenedAnAreaFightsThereThoughItsSheetClosesEarly(bool byTurning)
    {
        Cheat("arena.tier 1");
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        ArenaExploreControlPanel sheet = Await<ArenaExploreControlPanel>();
        sheet.exploreBtn.Click();
        // Half a second after the click the area is opened but the sheet is still up, which is the
        // moment in which it gets closed early.
        Run.Game.Run(0.5);
        Assert.True(sheet.IsValid);

        if (byTurning)
        {
            Run.Facade.SendMessageCommand(NotiConst.ARENA_FOCUS_CAMERA, new ArenaWorldFocusData(ArenaWorldFocusData.Type.ArenaLevel, 2));
        }
        else
        {
            sheet.Leave();
        }

        Await<ArenaBattleControlPanel>();
        Run.Game.Run(1);
        Assert.Equal(ExplorationGroupState.IDLE, Run.Find<ExplorationGroup>()!.GroupState);
        Assert.Null(Run.Find<ArenaExploreControlPanel>());
        // Area 1, which was opened, must be booked, and area 2 must not be, even if the globe was
        // turned towards it.
        Assert.Equal([0, 1], DataManager.Arena!.Explorations);
    }

    [Fact]
    public void TheNextGreatChestComesWhileThePlayerLooksAtItsClock()
    {
        Cheat("arena.subschestprogress 10");
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Await<ArenaBattleControlPanel>();
        ArenaChestPanel chest = Run.Engine.Objects.FindScripts<ArenaChestPanel>().Single(static chest => chest.IsDeluxe);
        chest.claimChest.Click();
        Assert.True(chest.waitingPanel.Active);

        ArenaProxy arena = DataManager.Arena!;
        // Moves the chest's creation back by all of the remaining wait but 2 seconds. After 1
        // second it must still be waiting, and after 4 in all it must be ready to collect.
        arena.DeluxeChestCreateLocalTime -= arena.GetDeluxeChestWaitTime(TimeUtil.ServerTime) - 2;
        Run.Game.Run(1);
        Assert.True(chest.waitingPanel.Active);
        Run.Game.Run(3);

        Assert.Equal((false, true), (chest.waitingPanel.Active, chest.collectingPanel.Active));

        // The server didn't know that half a day went by in a moment.
        Cheat("arena.subschestrefresh");
    }

    [Fact]
    public void ASpeciesThatANewTierBringsIsPresentedOnItsPageAlone()
    {
        Cheat("arena.tier 1");
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Await<ArenaExploreControlPanel>();
        // Opens the tier's page by hand with tier 1 as its argument, so that its rewards can be
        // looked at before they are taken.
        Pages.PopUpPage(PageEnum.ARENA_TIERUP_PANEL, arg: 1);
        ArenaTierUpPanel tier = Await<ArenaTierUpPanel>();
        Assert.Contains(tier.SceneObject.GetScriptsInTree<RewardView>(), static reward => reward.Card.New.Active);
        Tap(tier.bGet);
        Run.RunUntil(() => Run.Find<ArenaTierUpPanel>() is null);
        LetPass(1);
        // The species was marked as new on the tier's page, so a second presentation after it
        // would be one too many.
        Assert.Null(Run.Find<BasicGetBreedRewardPanel>());

        // The list has a tick for it now, and no "New!" any more.
        ClosePopUps();
        Pages.PopUpPage(PageEnum.ARENA_TIER_LIST_PANEL);
        Await<ArenaTierListPanel>();
        // First throws if no reward is marked as claimed, so the check can't pass on a list
        // without one.
        Assert.False(Run.Engine.Objects.FindScripts<RewardView>().First(static reward => reward.state == RewardView.State.Claimed).Card.New.Active);
    }

    [Fact]
    public void WhoHasLeftTheVillageBeforeTheFlightIntoItEndedFindsThePagesOfTheGlobe()
    {
        Cheat("arena.tier 1");
        // Takes back what InitializeAsync set, so the globe is entered while the flight still
        // counts as running.
        CameraManager.IntroFinish = false;
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Await<ArenaExploreControlPanel>();
    }

    [Fact]
    public void WhoClosesTheSheetOfTheOnlySeaOnOfferGetsItBack()
    {
        Cheat("arena.tier 1");
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Await<ArenaExploreControlPanel>().CloseSelf();
        Run.RunUntil(() => Run.Find<ArenaExploreControlPanel>() is null);

        // With one sea on offer there is no other to turn to, so this button is the way back to
        // the sheet that was closed.
        Tap(Run.Find<ArenaExploreAreaPanel>()!.again);

        Await<ArenaExploreControlPanel>();
    }

    [Fact]
    public void WhoLeavesWithASeaStillToChooseIsNotTakenForBusyAtHome()
    {
        Cheat("arena.tier 1");
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Await<ArenaExploreControlPanel>();

        // The first step back closes the sheet alone; the second leaves the globe.
        Assert.True(Pages.LeaveFrontPage());
        Run.RunUntil(() => Run.Find<ArenaExploreControlPanel>() is null);
        Assert.True(Pages.LeaveFrontPage());
        Run.RunUntil(() => Run.Find<ArenaSceneInit>() is null);

        GameplayBusManager bus = Run.Facade.GetManager<GameplayBusManager>(ManagerName.GameplayBusManager)!;
        // EXCLUDE_FLAG matches when the flag isn't set. The flag of the tier's animation must
        // therefore be cleared on leaving, or whatever excludes it would wait at home as well.
        Assert.True(bus.GameplayInfo.IsMatch(
            GameplayBusGameplayState.eType.FLAG,
            new MatchDataFlag(GameplayBusGameplayState_Flag.eStatusType.EXCLUDE_FLAG, GameplayBusGameplayState_Flag.eFlag.ARENA_TIER_UP_ANIMATION)));
    }

    [Fact]
    public void MarkersKeepClearOfEachOtherAndOfPagesAndATapOnOneOpensItsEvent()
    {
        Cheat("exp.add 60000", "story.create 1", "story.create 601", "story.create 701");
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Await<ArenaBattleControlPanel>();
        LeaveNewLevels();
        GlobeMarkers layer = Run.Find<GlobeMarkers>()!;
        // Leaves out bare markers and those that have no area now, since neither can be measured
        // here.
        List<(GlobeMarker Marker, Area Area)> shown =
        [
            .. from marker in Run.Engine.Part<GlobeMarkerList>().Markers
            where !marker.IsBare && GlobeMarkers.AreaOf(marker) is not null
            select (marker, GlobeMarkers.AreaOf(marker)!.Value),
        ];

        // Three markers come from the stories created above; up to two more are tolerated.
        Assert.InRange(shown.Count, 3, 5);
        foreach ((GlobeMarker marker, Area area) in shown)
        {
            Assert.True(area.Width > 125);
            // Treats markers as circles: two of width 130 must have their centres at least (130 +
            // 130) / 2 = 130 apart.
            Assert.DoesNotContain(
                shown, other => other.Marker != marker && Vector2.Distance(other.Area.Centre, area.Centre) < (other.Area.Width + area.Width) / 2);
            // Probes four places just inside the edge, at 0.48 of the width from the centre: 62.4
            // of 65 for a width of 130. The topmost widget there must be the markers' layer, so no
            // page covers them.
            foreach (Vector2 way in (Vector2[])[Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY])
            {
                Assert.Equal(layer.SceneObject, Run.Engine.Part<CanvasSystem>().WidgetAt(Pixel(area.Centre + (way * area.Width * 0.48f))));
            }
        }

        Run.Game.Tap(Pixel(shown.Find(static one => one.Marker.SceneObject.Name == "Endless").Area.Centre));
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.MAPEVENT_ENDLESS_BATTLE_CONTROL_PANEL) is not null);

        // A snap knows only the present area: its own events are no points to rest on.
        ExplorationGroup group = Run.Find<ExplorationGroup>()!;
        group.RefreshAvailableFocusPositionGroup();
        group.SnapToNearestPoint();
        Await<ArenaBattleControlPanel>();

        // Turns a place on the layer into a pixel. The place is made a share of the layer's size
        // and its height is flipped, so a quarter across and a quarter down become 0.25 and 0.75.
        Vector2 Pixel(Vector2 place) => layer.Placement.ScreenPoint(new Vector2(place.X / layer.Placement.Size.X, 1 - (place.Y / layer.Placement.Size.Y)));
    }

    /// <summary>Many islands lie far from the middle, so each stop tilts the globe another way. Two of the events share a point.</summary>
    [Fact]
    public void TheArrowsLeadThroughAllPlacesAndBackTheSameWayThoughAnEventEnds()
    {
        Cheat("exp.add 60000", "arena.tier 12", "arena.enteredtier 12");
        ArenaProxy arena = DataManager.Arena!;
        // Opens the areas by action, without their sheets, until none is left to choose. First
        // throws if none of the areas 0 to 14 can be explored although one is still needed.
        while (arena.NeedExplore())
        {
            Actions.RunAction(new ArenaExploreArea { areaId = Enumerable.Range(0, 15).First(arena.CanExploreNow) });
        }

        Cheat("story.create 1", "story.create 601", "story.create 701");
        List<ArenaWorldFocusData> reached = [];
        // Notes each place where the camera comes to rest, in order; Walk reads its stops from
        // this list.
        Run.Facade.Controller.RegisterCommand(NotiConst.ARENA_FOCUS_CAMERA_FINISH, new Note(body => reached.Add((ArenaWorldFocusData)body!)));
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Await<ArenaBattleControlPanel>();
        LeaveNewLevels();
        ArenaEventToggleBar bar = Run.Find<ArenaEventToggleBar>()!;

        // Goes to the left end first, so that the walk to the right passes every place. The walk
        // must have at least one stop, or taking the last one throws.
        ArenaWorldFocusData leftmost = Walk(bar.previous)[^1];
        List<ArenaWorldFocusData> there = [leftmost, .. Walk(bar.next)];
        // The point has to be kept before the story ends, as the event can't be looked up
        // afterwards.
        MapEventPoint gone = DataManager.MapEvent!.GetWithCondition(static one => one.StoryId == "601")!.Point!;
        Cheat("story.end 601");
        // A walk doesn't note the place it starts from, so the right end is put in front by hand.
        List<ArenaWorldFocusData> back = [there[^1], .. Walk(bar.previous)];

        Assert.Equal(there.Count, there.Distinct().Count());
        Assert.Equal(arena.ExplorationsCount, there.Count(static place => place.type == ArenaWorldFocusData.Type.ArenaLevel));
        // Without the ended event both ways must agree: if A, B, X, C was the way there and X
        // ended, the way back is C, B, A, which reversed gives A, B, C.
        there.Remove(new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, gone.AreaId, gone.Slot));
        Assert.Equal(there, Enumerable.Reverse(back));

        // Presses an arrow until it disappears and gives the stops in order. The list is copied on
        // return because the next walk clears the shared one.
        List<ArenaWorldFocusData> Walk(PressWidget arrow)
        {
            reached.Clear();
            // Makes the bar look at the events anew, so that the arrow's visibility is up to date
            // before it is asked for.
            Run.Facade.SendMessageCommand(PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH);
            while (arrow.SceneObject.Active)
            {
                int stops = reached.Count;
                // Ends the test if the arrow leads round in circles and never disappears.
                Assert.InRange(stops, 0, 40);
                arrow.Click();
                // Waits for the camera to arrive before the next press, so that each press yields
                // its own stop.
                Run.RunUntil(() => reached.Count > stops);
                Run.Facade.SendMessageCommand(PlayerDataUpdateEventConst.MAP_EVENT_DATA_REFRESH);
            }

            return [.. reached];
        }
    }

    [Fact]
    public void AnAreaShowsItsSeaOnlyOnceThePlayerMayGoThere()
    {
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Await<ArenaBattleControlPanel>();
        ArenaAreaColorSetting colors = Run.Engine.Assets.Load<ArenaAreaColorSetting>(ArenaAreaColorSetting.Path)!;
        // The debug values of this one area replace the player's real progress, so all states can
        // be tried without changing tiers.
        ExplorationAreaView area = Run.Find<ExplorationGroup>()!.GetLevelViewByLevel(5).areaView;
        (area.DebugMode, area.DebugHighlightArea) = (true, true);
        // A null look means that clouds lie over the area. The next area to unlock shows its sea,
        // twinkling, only while the group is exploring and the selection is SELECTING; in PRE or
        // when idle it stays under clouds.
        const ExplorationGroupState idle = ExplorationGroupState.IDLE, exploring = ExplorationGroupState.EXPLORING;
        (ArenaProxy.AreaState State, ExplorationGroupState Group, ExplorationSelectState Select, GlobeAreaLook? Look, bool Twinkles)[] cases =
        [
            (ArenaProxy.AreaState.ToUnlock, exploring, ExplorationSelectState.SELECTING, null, false),
            (ArenaProxy.AreaState.ToUnlockNext, exploring, ExplorationSelectState.SELECTING, colors.Lock, true),
            (ArenaProxy.AreaState.ToUnlockNext, exploring, ExplorationSelectState.PRE, null, false),
            (ArenaProxy.AreaState.ToUnlockNext, idle, ExplorationSelectState.SELECTING, null, false),
            (ArenaProxy.AreaState.Current, idle, ExplorationSelectState.PRE, colors.Battle, false),
            (ArenaProxy.AreaState.Current, exploring, ExplorationSelectState.SELECTING, colors.Unlocked, false),
            (ArenaProxy.AreaState.Unlocked, idle, ExplorationSelectState.PRE, colors.LeftBehind, false),
        ];

        foreach (var wanted in cases)
        {
            (area.DebugAreaState, area.DebugExplorationGroupState, area.DebugSelectState) = (wanted.State, wanted.Group, wanted.Select);
            Run.Game.Run(2);
            // A sea that exists but is switched off counts as none.
            GlobeSea? sea = area.Sea is { SceneObject.Active: true } ? area.Sea : null;
            Assert.Equal((wanted.Look, wanted.Twinkles, wanted.Look is null), (sea?.Look, sea?.Twinkles == true, area.Clouds.SceneObject.Active));
        }

        // The tutorial's step has to reach the group as well and force the highlight, whatever the
        // state of the areas.
        GameplayBusManager lesson = Run.Facade.GetManager<GameplayBusManager>(ManagerName.GameplayBusManager)!;
        new TutorialActionData_HighlightArea().Excute(lesson.GameplayInfo, lesson);
        Assert.True(Run.Find<ExplorationGroup>()!.ForceHighlightArea);
    }

    [Theory]
    [InlineData(ArenaFlyingReward.Type.Key, false, true)]
    [InlineData(ArenaFlyingReward.Type.Key, true, false)]
    [InlineData(ArenaFlyingReward.Type.Trophy, false, false)]
    public void OnlyKeysForTheOrdinaryChestKeepTouchesAwayWhileTheyFly(ArenaFlyingReward.Type type, bool isDeluxe, bool blocks)
    {
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        SceneObject blocker = Await<ArenaFlyingKeyAndTrophy>().m_raycastBlocker;

        Run.Facade.SendMessageCommand(NotiConst.ARENA_REWARD_ANIM, new ArenaFlyingReward(5, 1, isDeluxe) { type = type });

        // Keys for the ordinary chest must still block at 2.1 seconds and be done by 2.7. The
        // other gains must not block at either moment.
        Run.Game.Run(2.1f);
        Assert.Equal(blocks, blocker.Active);
        Run.Game.Run(0.6f);
        Assert.False(blocker.Active);
    }

    /// <summary>Right after a battle, on the way to the new score or with keys in the air, the player looks after his team.</summary>
    [Theory]
    [InlineData(0.4)]
    [InlineData(1.2)]
    public void GainsThatAnotherPageCoversAreBookedWhenTheArenaShowsAgain(double seconds)
    {
        // As many keys as the room's chest takes, so that the chest is full and can be claimed
        // once they are booked.
        int keys = DataManager.Arena!.GetRoomConfig().chestPoint;
        Cheat("arena.tierscore 1", $"arena.chestprogress {keys}");
        Arena.DoSetArenaTeamAction([.. DataManager.Fishes!.GetAll().Take(3).Select(static shark => shark.Id)], isAutoSet: true);
        Arena.CreateSnapshot();
        // Sets the state before the battle to a score of 0 and a chest still collecting. The
        // difference to the present data is what the arena then animates as a gain.
        ProgressSnapshot before = Arena.PreBattleSnapshot!;
        (before.Score, before.ChestState, before.ChestClaim) = (0, ArenaProxy.ChestState.Collecting, 0);
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        ArenaScoreView score = Await<ArenaScoreView>();
        ArenaChestPanel chest = Run.Find<ArenaChestPanel>()!;
        Arena.JoinArena();
        // Stops in the middle of the gains: at 0.4 seconds the score is on its way, at 1.2 the
        // keys are flying. In both cases the chest can't be claimed yet.
        Run.Game.Run(seconds);
        Assert.False(chest.claimChest.SceneObject.IsActive);

        // The page for the team hides the arena and interrupts the animation, which can't finish
        // in its own time.
        Pages.transferToNewPage(PageEnum.BATTLE_CHOOSE_DETAIL);
        Run.RunUntil(() => !score.SceneObject.IsActive);
        Await<BattleChooseDetail>().finishChoose.Click();
        Run.RunUntil(() => score.SceneObject.IsActive);

        // Back in the arena the score stands at its final value, and a null colour means that the
        // tint of the count is gone too.
        Assert.Equal((Amounts.Write(DataManager.Arena.CurrentScore), null), (score.score.Text, score.score.Color));
        Assert.True(chest.claimChest.SceneObject.IsActive);
        Run.Game.Frame();
        Assert.False(Run.Find<ArenaFlyingKeyAndTrophy>()!.m_raycastBlocker.Active);
        // No flying piece may be left over from the interrupted animation.
        Assert.Empty(Run.Engine.Objects.FindScripts<BezierObject>());
    }

    /// <summary>
    /// Gains experience until an idle adventure appears, buffers its place as the focus and enters
    /// the globe. It returns without waiting for the sheet, because a new tier puts the choice of
    /// an area before it; callers await what they expect.
    /// </summary>
    private MapEventInstanceIdleEvent GoToAdventure()
    {
        Cheat("exp.add 6000");
        Run.RunUntil(() => DataManager.MapEvent!.GetAll().OfType<MapEventInstanceIdleEvent>().Any());
        MapEventInstanceIdleEvent e = DataManager.MapEvent!.GetAll().OfType<MapEventInstanceIdleEvent>().First();
        Arena.BufferedFocusData = new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, e.Point!.AreaId, e.Point.Slot);
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        return e;
    }
}
