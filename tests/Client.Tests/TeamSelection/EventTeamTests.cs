/*
 * Follows teams from an event's page into battle, and tries the team panel by itself where no
 * event page is needed. Tests of whole pages take an event from DataManager.MapEvent, open its
 * page with Open and choose sharks through the panel's Status; AssertFights then completes the
 * team and starts the battle. Other tests copy the panel or page from a template and feed it by
 * hand. Sharks, experience and stars come from the cheats in InitializeAsync, so tests may count
 * on the first few sharks being there.
 */
using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.GameAction;
using ZOLT.GameAction.Battle;

namespace ZOLT.Client.Tests.TeamSelection;

/// <summary>Teams for events of the globe, from their pages into their battles. It is Saturday: bosses and stories are there.</summary>
public sealed class EventTeamTests : ServedGame
{
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(OnlyPages);
        Cheat($"item.add {ItemTypeConfig.Exp} 200000", "shark.star 3 250");
        Battles.VirtualMatch.MuteVisual = true;
    }

    [Fact]
    public void ABossIsFoughtByThoseWhoAreChosen()
    {
        // Events may come a while after the start, and First below would throw on a list without a
        // boss.
        Run.RunUntil(() => DataManager.MapEvent!.GetAll().Exists(static e => e is MapEventInstanceBossFightEvent));
        BattleChooseBossFightEvent page = Open<BattleChooseBossFightEvent>(
            PageEnum.BOSSFIGHT_CHOOSE_SHARK, DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBossFightEvent>().First());
        AssertFights(page.chooseBasePanel, page.finishChoose);
    }

    /// <summary>The page looks at the day only every few seconds.</summary>
    [Fact]
    public void AtMidnightNobodyPaysForAFightThatTheNewDayBrings()
    {
        Run.RunUntil(() => DataManager.MapEvent!.GetAll().Exists(static e => e is MapEventInstanceBossFightEvent));
        MapEventInstanceBossFightEvent bosses = DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBossFightEvent>().First();
        List<FishData> team = [.. DataManager.Fishes!.GetAll().Where(BattleChooseBossFightEvent.IsValidFish).Take(3)];
        Cheat("diamonds.add 500");
        // Sleeps until one minute before midnight. At noon 43200 seconds of the day have gone, so
        // it sleeps 86400 - 43200 - 60 = 43140 seconds.
        Run.Sleep(TimeSpan.SecondsPerDay - (TimeUtil.ServerTime % TimeSpan.SecondsPerDay) - 60);
        // Fights until the event refuses another, so the test need not know how many a day allows.
        // The boss is read anew for each fight.
        while (bosses.CanStartBattle(TimeUtil.ServerTime))
        {
            Actions.RunAction(new StartBattle
            {
                mode = BattleGame.BattleMode.BOSS_FIGHT,
                eventInstanceId = bosses.InstanceId,
                player = new ArenaPlayer("", "") { sharkData = new BattleFishList(team) },
                opponent = new ArenaBoss(DataManager.Breeds.Get<BossBreed>(bosses.CurrentBossConfig.breed), bosses.CurrentBossConfig.level, [1, 1, 1]),
            });
        }

        BattleChooseBossFightEvent page = Open<BattleChooseBossFightEvent>(PageEnum.BOSSFIGHT_CHOOSE_SHARK, bosses);
        // The offer of another chance shows that today's fights are used up; without it the rest
        // would prove nothing.
        Assert.True(page._bMoreChance.SceneObject.Active);
        // Read while it is still the old day, to be compared after the press.
        long diamonds = DataManager.Wallet!.GetCurrency(ItemTypeConfig.Diamond);

        // The minute left over passes here, so the press falls just after midnight, when the page
        // may still show yesterday's button. The diamonds must stay untouched and the ordinary
        // start button must take its place.
        Run.Sleep(60);
        page._bMoreChance.Trigger();

        Assert.Equal(diamonds, DataManager.Wallet.GetCurrency(ItemTypeConfig.Diamond));
        Assert.True(page.finishChoose.SceneObject.Active);
    }

    [Fact]
    public void GuestsStayInTheTeamThatFights()
    {
        MapEventActionHelper.RunCreateLiveStory("stories-of-the-weekend", null, "804");
        MapEventInstanceBattleEvent battles = DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBattleEvent>().First();
        // The team is drawn up before the page opens, since the test looks for the guest among the
        // places already filled.
        MapEventActionHelper.GenerateBattleEventPlayerTeam(battles.InstanceId);
        BattleChooseTeaseMode page = Open<BattleChooseTeaseMode>(PageEnum.MAPEVENT_TEASE_CHOOSE_SHARK, battles);
        BattleChooseStatus team = page.chooseBasePanel.Status;
        int place = team.SelectedTeam.ToList().FindIndex(BattleChooseStatus.IsEventFish);
        FishData guest = team.SelectedTeam[place]!;
        // Picks the place after the guest's, going round at the end: a guest in place 2 gives (2 +
        // 1) % 3 = 0. With that place open for a change, the guest's own must not be offered as a
        // target.
        team.OnClickSlot((place + 1) % 3);
        Assert.False(page.chooseBasePanel.chooseSlots[place].IsChangeTarget());
        // Ends the exchange begun by OnClickSlot, so that AssertFights starts from ordinary
        // choosing.
        team.EndModify();
        AssertFights(page.chooseBasePanel, page.finishChoose);
        // The guest must have gone into battle in the same place, not merely somewhere in the
        // team.
        Assert.Equal(guest.Id, battles.Data.lastPlayerTeam![place]);
    }

    [Fact]
    public void WhoChoosesPastTheEndOfAnEventIsTold()
    {
        MapEventActionHelper.RunCreateLiveStory("stories-of-the-weekend", null, "804");
        MapEventInstanceBattleEvent battles = DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBattleEvent>().First();
        MapEventActionHelper.GenerateBattleEventPlayerTeam(battles.InstanceId);
        BattleChooseTeaseMode page = Open<BattleChooseTeaseMode>(PageEnum.MAPEVENT_TEASE_CHOOSE_SHARK, battles);
        DataManager.Fishes!.GetAll().Take(2).ToList().ForEach(page.chooseBasePanel.Status.OnClickFish);
        // The page stays open while the event runs out. Waiting until the manager has dropped it
        // makes sure that the click meets an event that is gone, not one that is merely late.
        Run.Sleep(2 * TimeSpan.SecondsPerDay);
        Run.RunUntil(() => DataManager.MapEvent.GetByInstanceId(battles.InstanceId) is null);

        page.finishChoose.Click();

        // The player gets a hint in words, and the session must outlive the refused start.
        Assert.Equal(LumentaLocalization.TryGet("EVENT_IS_EXPIRED"), Await<HintUIView>().hintText.Text);
        AssertSessionLives();
    }

    /// <summary>A shark's own page is no way around calling it back; a tap beside the places lets a chosen one go.</summary>
    [Fact]
    public void OnlyFreeSharksJoinFromTheirOwnPage()
    {
        BattleChooseBasePanel panel = OpenWithBusy();
        (FishData free, FishData busy) = (DataManager.Fishes!.GetAll()[0], DataManager.Fishes.GetAll()[1]);
        // The first group holds the free sharks and the second the busy ones; the team has three
        // places.
        panel.Init([[free], [busy]], [], 3);

        // The busy one asks first. Were it let in, it would stand in place 0 and the free one
        // behind it, so the expected team shows that it was turned away.
        Run.Facade.SendMessageCommand(NotiConst.SHARK_LIST_ON_OK_BUTTON_CLICKED, busy);
        Run.Facade.SendMessageCommand(NotiConst.SHARK_LIST_ON_OK_BUTTON_CLICKED, free);
        Assert.Equal([free, null, null], panel.Status.SelectedTeam);

        // Choosing the filled place starts a change, which the button behind the places must end.
        // The button gets no event data, so its handler has to do without.
        panel.Status.OnClickSlot(0);
        ((IPointerClick)panel.fillPageButton!).OnPointerClick(default!);
        Assert.False(panel.Status.IsModify);
    }

    [Fact]
    public void FreeAndBusySharksAreNamedEvenWhenThereAreNone()
    {
        BattleChooseBasePanel panel = OpenWithBusy();
        // The busy group is handed over empty but not left out, and its header must still appear
        // with a 0.
        panel.Init([[DataManager.Fishes!.GetAll()[0]], []], [], 3);
        Run.Game.Frame();
        Assert.Equal(
            [(LumentaLocalization.TryGet("SHARK_SELECT_AVAILABLE"), "1"), (LumentaLocalization.TryGet("SHARK_SELECT_BUSY"), "0")],
            panel.SceneObject.GetScriptsInTree<SharkListHeaderView>().Select(static header => (header.title.Text, header.amount.Text)));
    }

    /// <summary>A second guest waits for the place of the first, although others are free.</summary>
    [Fact]
    public void ARandomPickTakesOneGuest()
    {
        MapEventActionHelper.RunCreateLiveStory("stories-of-the-weekend", null, "701");
        // Chosen by its story, since battle events of other stories may be in the list too.
        MapEventInstanceBattleEvent battles = DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBattleEvent>().First(static e => e.StoryId == "701");
        MapEventActionHelper.GenerateBattleEventPlayerTeam(battles.InstanceId);
        SceneObject canvas = new("Random pick");
        canvas.AddScript<Canvas>();
        BattleChooseRandomPick page = Run.Engine.Assets.Load<Template>("pages/Teams/RandomPick")!.Copy<BattleChooseRandomPick>(canvas);
        // The page is copied straight onto a canvas instead of being opened through Pages, so its
        // argument and its validity are set by hand, before the first frames run.
        page.SetArg(battles.InstanceId);
        page.IsValid = true;
        Run.Game.Frames(5);
        (FishData first, FishData second) = (battles.PickTeam![0], battles.PickTeam[1]);
        BattleChooseBasePanel panel = page.chooseBasePanel;

        // The first guest goes straight into place 0. The second has to wait: place 1 is empty but
        // does not take it, and the header still counts 1/1. Only a press on place 0 lets it in,
        // in exchange for the first.
        Run.Facade.SendMessageCommand(NotiConst.SHARK_LIST_ON_OK_BUTTON_CLICKED, first);
        Run.Facade.SendMessageCommand(NotiConst.SHARK_LIST_ON_OK_BUTTON_CLICKED, second);
        panel.chooseSlots[1].OnSharkSelected();
        Run.Game.Frames(2);
        Assert.Equal([first, null, null], panel.Status.SelectedTeam);
        Assert.Equal("1/1", Run.Find<BattleChooseEventHeaderView>()!.progressLock.Text);
        panel.chooseSlots[0].OnSharkSelected();
        Assert.Equal([second, null, null], panel.Status.SelectedTeam);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(4)]
    [InlineData(6)]
    public void EveryPlaceOfATeamIsOnThePage(int size)
    {
        SceneObject canvas = new("Team");
        canvas.AddScript<Canvas>();
        BattleChooseBasePanel panel = Run.Engine.Assets.Load<Template>("pages/Teams/TeamPage")!.Copy<BattleChooseBasePanel>(canvas);
        // One empty group of sharks is enough, as only the places matter here.
        panel.Init([[]], [], size);
        Run.Game.Frames(2);

        Placement row = panel.slotRoot.SceneObject.Parent!.GetScript<Placement>()!;
        Assert.Equal(size, panel.chooseSlots.Length);
        // Compares edges on the screen: the left edge of the first place must lie inside the row's
        // left edge, and the right edge of the last inside its right. With a size of 1 both checks
        // look at the same place.
        Assert.True(panel.chooseSlots[0].emptyView.Placement.ScreenPoint(new(0, 0)).X > row.ScreenPoint(new(0, 0)).X);
        Assert.True(panel.chooseSlots[^1].emptyView.Placement.ScreenPoint(new(1, 0)).X < row.ScreenPoint(new(1, 0)).X);
    }

    /// <summary>The globe turns to the event afterwards, and celebrates a victory; an event that is gone leaves no trace.</summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(0, true)]
    [InlineData(3, false)]
    public void TheGlobeHearsOfAnEventsBattle(int wonRounds, bool exists)
    {
        MapEventActionHelper.RunCreateLiveStory("stories-of-the-weekend", null, "804");
        string id = exists ? DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBattleEvent>().First().InstanceId : "gone";
        ArenaManager arena = Battles.ArenaManager;
        BattleResultUIBackArenaBehavior.Remember(arena, new BattleEndCommand(
            0, false, wonRounds, 1, new Dictionary<ArenaReward.eType, ArenaReward>(), id, BattleEndCommand.eResultType.ARENA, wonRounds > 0, false));
        // Three won rounds in a living event give focus and a win flag, no won rounds give focus
        // alone, and a missing event gives neither, even after three. The last battle result stays
        // null in each case.
        Assert.Equal((exists, exists && wonRounds > 0, null), (arena.BufferedFocusData is not null, arena.BattleEventWinFlag == id, arena.LastBattleResult));
    }

    /// <summary>
    /// Tutorial pages are cleared first, and the page is given only the event's id. It must be
    /// running, not merely found, before a few more frames let it settle.
    /// </summary>
    private T Open<T>(PageEnum page, MapEventInstance e)
        where T : UIPanel
    {
        Pages.RemoveAllTutorialPages();
        Pages.transferToNewPage(page, arg: e.InstanceId);
        Run.RunUntil(() => Run.Find<T>() is { IsRunning: true }, 200);
        Run.Game.Frames(5);
        return Run.Find<T>()!;
    }

    private BattleChooseBasePanel OpenWithBusy()
    {
        // Builds on the ordinary team page: its list is switched off, and a list with headers for
        // free and busy sharks becomes the panel's chooseReplaceList. The page carries a Canvas
        // itself, so it is copied without a parent. The file has to be there before Load asks for
        // it, by the same path without its ending.
        Run.Files["pages/Teams/WithBusy.prefab"] = """
            template: pages/Teams/TeamPage
            scripts: { Canvas: , BattleChooseBasePanel: { chooseReplaceList: Page/Rows/Busy } }
            edit:
              Page/Rows/List: { active: false }
              Page/Rows:
                children:
                  - name: Busy
                    scripts:
                      Placement:
                      ScrollArea:
                      CellList:
                      BattleChooseListViewWithBusy: { scroller: ., headerCellViewPrefab: pages/Cards/ListHeader, rowCellViewPrefab: pages/Teams/TeamRow }
            """;
        return Run.Engine.Assets.Load<Template>("pages/Teams/WithBusy")!.Copy<BattleChooseBasePanel>();
    }

    /// <summary>The team cannot go before it is whole; then its battle begins, and the server agrees.</summary>
    private void AssertFights(BattleChooseBasePanel panel, Button go)
    {
        // The team must still have a gap when this is called; a page that opens with a whole team
        // fails here.
        Assert.True(go.Disabled);
        foreach (FishData shark in DataManager.Fishes!.GetAll().Take(3).TakeWhile(_ => panel.Status.SelectedTeam.Contains(null)).ToArray())
        {
            panel.Status.OnClickFish(shark);
        }

        Assert.False(go.Disabled);
        go.Click();
        BattleManager battles = Battles;
        // Without a service the comparison is false, so this waits for the battle to exist and
        // then to run past its 50th frame.
        Run.RunUntil(() => battles.Service?.Frame > 50);
        Assert.NotNull(DataManager.BattleStatus!.LastBattleGame);
    }
}
