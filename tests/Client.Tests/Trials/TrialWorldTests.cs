using Dorvane.BaseGame.Essential.Accounts;
using Vantor;
using ZOLT.Client.Tests.StartUp;
using ZOLT.GameAction;
using ZOLT.Server;

namespace ZOLT.Client.Tests.Trials;

/// <summary>The globe and its pages in a whole client. Battles are fought without a scene.</summary>
public sealed class TrialWorldTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("trials").FullName;
    private readonly GameClock clock = new();
    private LocalServer server = null!;
    private GameRun run = null!;

    private BattleManager Battles => run.Facade.GetManager<BattleManager>(ManagerName.Battle)!;

    public async Task InitializeAsync()
    {
        server = await LocalServer.StartAsync(new ServerOptions
        {
            DataFolder = folder,
            IsDevelopment = true,
            Clock = clock,
            Keys = new ServerKeys("salt of the tests", "device key of the tests", "key of the tests"),
        });
        run = new GameRun(() => new GameServers
        {
            ServerAddress = server.Url,
            RedirectionAddress = server.RedirectionUrl,
            RequestSalt = server.Keys.RequestSalt,
            DeviceIdKey = server.Keys.DeviceIdKey,
        }).WithoutVillage();
        clock.Game = run.Game.Platform.Clock;
        run.RunIntoVillage();
        Cheat("item.add", ItemTypeConfig.Exp, "200000");
        Cheat("shark.star", "3", "250");
        Battles.VirtualMatch.MuteVisual = true;
        run.Files["scenes/ConeBuild.vantor"] = "objects: [ { name: Trials, scripts: { TrialWorldHolder: } } ]";
    }

    public async Task DisposeAsync()
    {
        run.Dispose();
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void TheGlobeLeadsFromTheFirstSectionToTheNext()
    {
        int before = run.Game.Entries.Count;
        EnterTrials();
        Wait<TrialBattleSectionUnlockPanel>().CloseSelf();
        TrialLevelEntryPanel section = Wait<TrialLevelEntryPanel>();
        section.bStart.Click();
        Assert.False(section.oStartView.Active);
        run.RunUntil(() => CurrentLevel == 0);

        section.bBattle.Click();
        TrialEditTeamPanel team = Wait<TrialEditTeamPanel>();
        Assert.True(team.finishChoose.Disabled);
        foreach (FishData shark in DataManager.Fishes!.GetAllWithCondition(static fish => fish.IsAdult).Take(3))
        {
            team.chooseBasePanel.Status.OnClickFish(shark);
        }

        team.finishChoose.Click();
        Fight();
        EnterTrials();
        run.RunUntil(() => CurrentLevel == 1);

        // The last two are won without a look at the globe in between.
        Fight("PvE_02_2");
        Fight("PvE_02_3");
        EnterTrials();
        Button claim = Wait<TrialLevelRewardView>().bClaim;
        claim.Click();
        claim.Click();
        Wait<BasicGetBreedRewardPanel>().CloseSelf();
        run.RunUntil(() => DataManager.Trial!.IsSectionClaimed("PvE_02"));
        Assert.True(DataManager.Trial!.IsLevelClaimed("PvE_02_3"));
        Assert.Equal(TrialSectionView.SectionVisualState.CURRENT, Section("PvE_03").SectionState);
        Assert.False(Section("PvE_04").CanFocus());

        run.Game.Frames(3);
        Section("PvE_03").OnClick(default);
        Assert.True(run.Find<TrialWorldView>()!.IsFocusing);
        run.RunUntil(() => run.Find<TrialLevelEntryPanel>() is { IsRunning: true, oStartView.Active: true });
        Assert.Empty(run.Game.Entries.Skip(before).Where(static entry => entry.Level >= LogLevel.Error).Select(static entry => entry.Message));
    }

    private int CurrentLevel => run.Find<TrialLevelEntryPanel>() is { } page
        ? page.levelList.SceneObject.GetScriptsInTree<TrialLevelPoint>().FindIndex(static point => point.IsCurrent)
        : -1;

    private TrialSectionView Section(string id) => run.Find<TrialSectionGroup>()!.sections.Find(section => section.SectionId == id)!;

    private void EnterTrials()
    {
        run.Scenes.SwitchToScene(SceneType.Trial, force: true);
        run.RunUntil(() => !run.Scenes.IsSwitching && run.Find<TrialSectionGroup>() is not null);
    }

    private T Wait<T>()
        where T : Script
    {
        run.RunUntil(() => run.Find<T>()?.IsRunning == true);
        run.Game.Frames(2);
        return run.Find<T>()!;
    }

    private void Fight(string level)
    {
        Assert.True(run.Facade.GetManager<TrialManager>(ManagerName.Trial)!.LaunchTrialBattle("PvE_02", level));
        Fight();
    }

    private void Fight()
    {
        Assert.True(Battles.InBattle);
        Battles.SetTimeScale(5);
        run.RunUntil(() => !Battles.InBattle, frames: 20000);
        Battles.SetTimeScale(1);
    }

    private void Cheat(params string[] words) => Assert.True(
        run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.GameActions.TryRunAction(
            new Cheat { command = words[0], args = [.. words] }));
}
