using Vantor;

namespace ZOLT.Client.Tests.Developers;

public sealed class ConsoleTests : ServedGame
{
    private LogPanel Log => Run.Find<LogPanel>()!;

    [Fact]
    public void CoinsFromTheConsoleAreThereAtOnceAndAfterARestart()
    {
        OpenTools(OnlyPages);
        long before = DataManager.Wallet!.GetCoins();
        Type("coins.add:500");
        Assert.Equal(before + 500, DataManager.Wallet!.GetCoins());
        AssertSessionLives();

        Restart();
        Assert.Equal(before + 500, DataManager.Wallet!.GetCoins());
        Assert.False(Log.logShowPanel.Active);
    }

    [Fact]
    public void AMistypedArgumentIsToldInTheLogAndChangesNothing()
    {
        OpenTools(OnlyPages);
        Type("time:0.2:extra");
        Type("time:slow");
        Assert.Equal(0.2f, Run.Engine.Time.Scale);
        Assert.Contains("command \"time\"", Log.logText.Text);
    }

    [Fact]
    public void TheSameAnimatorsGoOnThatWereStopped()
    {
        OpenTools("objects: [ { name: Running, scripts: { Animator: } }, { name: Resting, scripts: { Animator: } } ]");
        Animator running = Run.Engine.Objects.Find("Running")!.GetScript<Animator>()!;
        Animator resting = Run.Engine.Objects.Find("Resting")!.GetScript<Animator>()!;
        resting.Enabled = false;
        Type("pro.tanim");
        Assert.False(running.Enabled);
        Type("pro.tanim");
        Assert.Equal((true, false), (running.Enabled, resting.Enabled));
    }

    [Fact]
    public void TheMatchmakingStartsADuelOnCommand()
    {
        OpenTools(OnlyPages);
        Cheat("shark.add 200001 12", "shark.add 300001 10", "shark.add 100006 9");
        Run.Facade.GetManager<ArenaManager>(ManagerName.Arena)!.DoSetArenaTeamAction([.. DataManager.Fishes!.GetAll().TakeLast(3).Select(s => s.Id)], false);
        AssertSessionLives();
        Type("match.fight");
        Run.RunUntil(() => Battles.InBattle);
        AssertSessionLives();
    }

    [Fact]
    public void AHandPickedBattleBeginsWithTwoFullTeamsAndLeavesNoRecord()
    {
        OpenTools(OnlyPages);
        Cheat("shark.add 200001 12", "shark.add 300001 10", "shark.add 100006 9");
        List<FishData> sharks = [.. DataManager.Fishes!.GetAll().TakeLast(3)];
        Type("battle.trial");
        SharkTrialMain teams = Await<SharkTrialMain>();
        sharks.ForEach(teams.self.OnClickItem);
        teams.opponent.OnClickItem(sharks[0]);
        teams.opponent.OnClickItem(sharks[1]);
        teams.opponent.OnClickItem(sharks[0]);
        Assert.Equal([sharks[1], sharks[0]], teams.opponent.Team);
        Assert.True(teams.battle.Disabled);

        teams.opponent.OnClickItem(sharks[2]);
        Run.Game.Tap("Teams/Foot/Battle");
        Run.RunUntil(() => Battles.InBattle);
        Run.RunUntil(() => !Battles.InBattle, frames: 20_000);
        Assert.Equal(0, DataManager.Arena!.WinCount + DataManager.Arena.LoseCount);
        AssertSessionLives();
    }

    private void OpenTools(string village)
    {
        Begin(village);
        Cheat("tutorial.close");
        DeveloperOverlay.Open(Run.Engine);
        Run.Game.Frame();
        Log.ShowLog();
        Run.Game.Frames(2);
    }

    private void Type(string line)
    {
        Run.Find<ConsolePanel>()!.CmdInput.Text = line;
        Run.Game.Tap("Overlay/Log/Command/Run");
    }
}
