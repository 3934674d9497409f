using Vantor;
using ZOLT.GameAction;

namespace ZOLT.Client.Tests.Arena;

/// <summary>A player on the arena's globe, with a server.</summary>
public sealed class ArenaGlobeTests : ServedGame
{
    private ArenaManager Arena => Run.Facade.GetManager<ArenaManager>(ManagerName.Arena)!;

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(NoVillage);
        Run.Engine.Assets.Types.Add(typeof(ZOLT.Art.GlobeBall).Assembly);
        CameraManager.IntroFinish = true;
        Cheat("tutorial.close", "shark.star 3 20");
    }

    [Fact]
    public void AnAdventureIsFoundOnTheGlobeJoinedAwaitedAndPaid()
    {
        Cheat("exp.add 6000");
        Run.RunUntil(() => DataManager.MapEvent!.GetAll().OfType<MapEventInstanceIdleEvent>().Any());
        MapEventInstanceIdleEvent e = DataManager.MapEvent!.GetAll().OfType<MapEventInstanceIdleEvent>().First();
        Arena.BufferedFocusData = new ArenaWorldFocusData(ArenaWorldFocusData.Type.Event, e.Point!.AreaId, e.Point.Slot);
        Run.Facade.SendMessageCommand(NotiConst.HUD_ENTER_BATTLE);
        Run.RunUntil(() => Run.Find<MapEventControlPanelIdleEvent>() is not null);
        MapEventControlPanelIdleEvent page = Run.Find<MapEventControlPanelIdleEvent>()!;
        Run.Game.Run(1);
        Assert.True(page.joinBtn.SceneObject.IsActive);

        List<string> sharks = [.. DataManager.Fishes!.GetAll().OrderByDescending(FishDataHelper.ComputeMatchmakingPower).Take(e.SharkCountCondition())
            .Select(static shark => shark.Id)];
        Assert.True(MapEventActionHelper.RunStartIdleEventAction(e.InstanceId, sharks));
        Run.Game.Run(1.5f);
        Assert.True(page.skipBtn.SceneObject.IsActive);
        Assert.False(page.claimBtn.SceneObject.IsActive);

        Cheat("mapevent.progress 1");
        Run.Game.Run(3);
        Assert.True(page.claimBtn.SceneObject.IsActive);
        page.claimBtn.Click();
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.BASIC_GET_REWARD) is not null);
        Assert.Null(DataManager.MapEvent!.GetByInstanceId(e.InstanceId));

        // The globe turns home meanwhile, and the page that opens there must not cover the reward.
        Await<ArenaBattleControlPanel>();
        SceneObject collect = Run.Find<GetRewardPanel>()!.Rewards.Collect;
        Run.RunUntil(() => collect.IsActive);
        Run.Game.Run(1);
        Run.Game.Tap(collect.ScreenMiddle());
        Run.RunUntil(() => Pages.GetPopUpPageInfo(PageEnum.BASIC_GET_REWARD) is null, frames: 30);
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
        Assert.Equal([0, 1], DataManager.Arena!.Explorations);
        Assert.Equal(ExplorationGroupState.IDLE, Run.Find<ExplorationGroup>()!.GroupState);
    }
}
