/*
 * Plays a weekend tournament against a served game and checks that its reward is credited once.
 * The test fights the boss event, sleeps two days, restarts, claims on the ending panel, then
 * restarts again to see that neither panel nor payment comes back. Each step waits by running
 * frames until a condition holds and builds on the state the one before it left.
 */
using Dorvane.BaseGame.Tournament;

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

        // Others wait until there is a batch of them.
        QueryTournamentStatus question = new() { TournamentId = bosses.TournamentId, EventId = bosses.StoryId };
        // Earlier requests must be done first, or the two checks of Http below would see their
        // traffic instead of the question's.
        Run.RunUntil(() => Remote.RemoteService.ActionWorker.IsIdle && Run.Http.IsIdle);
        Actions.RunAction(question);
        Assert.True(Run.Http.IsIdle);
        Actions.RunActionImmediately(question);
        Assert.False(Run.Http.IsIdle);

        Assert.True(Arena.StartBossFightEvent(bosses, DataManager.Fishes!.GetAll()));
        Battles.SetTimeScale(5);
        Run.RunUntil(() => !Battles.InBattle, frames: 20000);
        AssertSessionLives();

        Run.Sleep(2 * TimeSpan.SecondsPerDay);
        Restart();
        CameraManager.IntroFinish = true;
        Run.RunUntil(() => ClearAllButTheEnding() is not null);
        TournamentEndingPanel ending = Await<TournamentEndingPanel>();
        PlayerMessageManager mailbox = Run.Facade.GetManager<PlayerMessageManager>(ManagerName.PlayerMessage)!;
        bool isAnswered = false;
        Actions.RunGetTournamentRewardAction(bosses.TournamentId!, bosses.StoryId, answer => isAnswered = answer.Success);
        Run.RunUntil(() => isAnswered);
        Assert.Single(mailbox.GetAllByType(MsgTypes.TOURNAMENT_REWARD));
        // Read after the answer and before the click, so the 2000 below is what the click itself
        // adds.
        long coins = DataManager.Wallet!.GetCoins();
        ending._bClaim.Click();
        Assert.Equal(coins + 2000, DataManager.Wallet.GetCoins());
        Assert.DoesNotContain(DataManager.MapEvent!.GetAll(), static running => running.IsTournamentStory());
        AssertSessionLives();

        Restart();
        int frames = 0;
        // No panel is expected, so the counter ends the wait: it passes at the 302nd poll, when
        // frames++ yields 301.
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
