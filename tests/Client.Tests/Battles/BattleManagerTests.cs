using Vantor;
using ZOLT.Client.Tests.StartUp;

namespace ZOLT.Tests.Battles;

public sealed class BattleManagerTests
{
    /// <summary>A start without a server fights a battle of invented sharks, keeps it and shows it again.</summary>
    [Fact]
    public void AnOfflineStartFightsAndReplays()
    {
        using GameRun run = new GameRun(static () => throw new IOException("Nobody may ask.")).WithoutVillage();
        AppConfig config = run.Engine.Part<AppConfig>();
        config.Offline = true;
        config.OfflineStart.GameModel = OfflineStart.eGameModel.VIRTUAL_BATTLE;
        config.OfflineStart.VirtualMuteVisual = true;
        BattleManager? battles = null;
        run.RunUntil(() => (battles = run.Facade.GetManager<BattleManager>(ManagerName.Battle)) is { InBattle: true });
        Assert.True(battles!.SetTimeScale(5));
        run.RunUntil(() => !battles.InBattle);
        BattleService fought = battles.Service!;
        Assert.True(fought.IsOver);
        Assert.Equal(1, run.Engine.Time.Scale);

        Results heard = new SceneObject("Results").AddScript<Results>();
        Assert.True(battles.VirtualMatch.LaunchBattleRecord("LastBattle"));
        run.RunUntil(() => !battles.InBattle);
        Assert.NotSame(fought, battles.Service);
        Assert.Equal(fought.Frame, battles.Service!.Frame);
        Assert.Equal(fought.Data.WinnerCount[Battle.BattleGroup.PLAYER], Assert.Single(heard.Ends).PlayerWinRound);
        Assert.False(battles.VirtualMatch.LaunchBattleRecord("../LastBattle"));
    }

    /// <summary>A fault in the middle of a battle ends it without a result, and the next one begins as usual.</summary>
    [Fact]
    public void ABrokenBattleStops()
    {
        using GameRun run = new GameRun(static () => throw new IOException("Nobody may ask.")).WithoutVillage();
        run.Engine.Part<AppConfig>().Offline = true;
        run.RunIntoVillage();
        BattleManager battles = run.Facade.GetManager<BattleManager>(ManagerName.Battle)!;
        Results heard = new SceneObject("Results").AddScript<Results>();
        battles.VirtualMatch.MuteVisual = true;
        Assert.True(battles.VirtualMatch.LaunchVirtualMatch(BattleService.eVirtualMode.CHEAT_PLAY));
        battles.Service!.Settings.BattleHintConfigData = null!;
        run.RunUntil(() => !battles.InBattle);
        Assert.False(battles.Service.IsOver);
        Assert.Empty(heard.Ends);

        Assert.True(battles.VirtualMatch.LaunchVirtualMatch(BattleService.eVirtualMode.CHEAT_PLAY));
        run.RunUntil(() => !battles.InBattle);
        Assert.True(battles.Service!.IsOver);
    }

    private sealed class Results : View
    {
        public List<BattleEndCommand> Ends { get; } = [];

        public override void OnMessage(IMessage message)
        {
            if (message.Body is BattleEndCommand end)
            {
                Ends.Add(end);
            }
        }

        protected override void OnCreated()
        {
            MessageList.Add(BattleManager.BattleEvent);
            base.OnCreated();
        }
    }
}
