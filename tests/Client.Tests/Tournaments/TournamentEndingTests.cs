using Vantor;

namespace ZOLT.Client.Tests.Tournaments;

public sealed class TournamentEndingTests : ServedGame
{
    [Fact]
    public void WhoHasFoughtOnTheWeekendIsPaidOnceOnMonday()
    {
        Begin(OnlyPages);
        Cheat("tutorial.close", "exp.add 60000", "shark.add 200001 20", "shark.add 300001 20", "shark.add 100001 20");
        Battles.VirtualMatch.MuteVisual = true;
        Run.RunUntil(() => DataManager.MapEvent!.GetAll().Exists(static running => running.IsTournamentStory()));
        MapEventInstanceBossFightEvent bosses = DataManager.MapEvent!.GetAll().OfType<MapEventInstanceBossFightEvent>().Single();
        Assert.True(Arena.StartBossFightEvent(bosses, DataManager.Fishes!.GetAll()));
        Battles.SetTimeScale(5);
        Run.RunUntil(() => !Battles.InBattle, frames: 20000);
        AssertSessionLives();

        ((ManualClock)Run.Game.Platform.Clock).Advance(2 * TimeSpan.SecondsPerDay);
        Restart();
        CameraManager.IntroFinish = true;
        Run.RunUntil(() => ClearAllButTheEnding() is not null);
        TournamentEndingPanel ending = Await<TournamentEndingPanel>();
        long coins = DataManager.Wallet!.GetCoins();
        ending._bClaim.Click();
        Assert.Equal(coins + 2000, DataManager.Wallet.GetCoins());
        Assert.DoesNotContain(DataManager.MapEvent!.GetAll(), static running => running.IsTournamentStory());
        AssertSessionLives();

        Restart();
        int frames = 0;
        Run.RunUntil(() => ClearAllButTheEnding() is not null || frames++ > 300);
        Assert.Null(Run.Find<TournamentEndingPanel>());
        Assert.Equal(coins + 2000, DataManager.Wallet!.GetCoins());
    }

    /// <summary>A new day has news of its own.</summary>
    private TournamentEndingPanel? ClearAllButTheEnding()
    {
        ClosePopUps(except: PageEnum.TOURNAMENT_ENDING);
        return Run.Find<TournamentEndingPanel>();
    }
}
