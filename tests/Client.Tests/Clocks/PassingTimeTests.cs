/*
 * Lets a little more than a day go by for an idle player and checks that the clearing of the
 * battle history is answered once and that the answers carry code 0. Game time comes from a
 * ManualClock, which the local Pass moves second by second together with the frames.
 */
using Dorvane.ClientSDK;
using Vantor;

namespace ZOLT.Client.Tests.Clocks;

public sealed class PassingTimeTests : ServedTest
{
    /// <summary>The player only watches. What is due happens once, and the server agrees with all of it.</summary>
    [Fact]
    public void ADayPassesWhileThePlayerDoesNothing()
    {
        ManualClock clock = new();
        Clock.Game = clock;
        using GameRun run = new GameRun(FindServer).WithoutVillage();
        run.RunIntoVillage();
        RemoteServiceActionWorker worker = run.Facade.GetManager<RemoteManager>(ManagerName.Remote)!.RemoteService.ActionWorker;
        List<string> answers = [];
        worker.NetActionLog += answer => answers.Add($"{answer.SendAction.Action.GetType().Name} {answer.ErrorCode}");
        Pass(10);
        Assert.DoesNotContain("ClearBattleHistoryToday 0", answers);

        run.Sleep(86400 + 400);
        clock.Advance(86400 + 400);
        Pass(450);
        Assert.Single(answers, "ClearBattleHistoryToday 0");
        Assert.DoesNotContain(answers, static answer => !answer.EndsWith(" 0", StringComparison.Ordinal));
        Assert.Equal(RemoteServiceActionWorker.WorkMode.Running, worker.Mode);

        void Pass(int seconds)
        {
            for (int i = 0; i < seconds; i++)
            {
                clock.Advance(1);
                run.Game.Frame(0.5);
                int frames = 0;
                // The condition counts its own calls: it fails at 0 and 1 and holds at 2, so a few
                // frames lie between the two half seconds.
                run.RunUntil(() => frames++ > 1);
                run.Game.Frame(0.5);
            }
        }
    }
}
