/*
 * Drives BattleManager through a whole game that runs offline, with a server that throws if it is
 * asked. One test fights a virtual battle, replays its record and tries names and records that
 * must be refused; the other breaks a battle midway and starts another. Both wait on InBattle and
 * then look at Service, which still holds the battle that has just stopped.
 */
using Vantor;

namespace ZOLT.Tests.Battles;

public sealed class BattleManagerTests
{
    /// <summary>A start without a server fights a battle of invented sharks, keeps it and shows it again.</summary>
    [Fact]
    public void AnOfflineStartFightsAndReplays()
    {
        using GameRun run = new GameRun(static () => throw new IOException("Nobody may ask.")).WithoutVillage();
        AppConfig config = run.Engine.Part<AppConfig>();
        // The configuration has to be set before the first frame runs, as the start-up reads it to
        // choose the offline battle.
        config.Offline = true;
        config.OfflineStart.GameModel = OfflineStart.eGameModel.VIRTUAL_BATTLE;
        config.OfflineStart.VirtualMuteVisual = true;
        BattleManager? battles = null;
        // The manager may not exist in the first frames, so it is looked up anew on each pass
        // until it reports a battle.
        run.RunUntil(() => (battles = run.Facade.GetManager<BattleManager>(ManagerName.Battle)) is { InBattle: true });
        Assert.True(battles!.SetTimeScale(5));
        run.RunUntil(() => !battles.InBattle);
        BattleService fought = battles.Service!;
        Assert.True(fought.IsOver);
        Assert.Equal(1, run.Engine.Time.Scale);

        List<BattleEndCommand> ends = [];
        // Added only after the first battle is over, so the single end in the list is that of the
        // replay.
        new SceneObject("Results").AddScript<BattleListener>().Heard = ends.Add;
        Assert.True(battles.VirtualMatch.LaunchBattleRecord("LastBattle"));
        run.RunUntil(() => !battles.InBattle);
        Assert.NotSame(fought, battles.Service);
        // A new service that ends on the same frame with the same wins shows that the replay took
        // the course of the fight.
        Assert.Equal(fought.Frame, battles.Service!.Frame);
        Assert.Equal(fought.Data.WinnerCount[Battle.BattleGroup.PLAYER], Assert.Single(ends).PlayerWinRound);
        // A name that leads out of the record folder is refused with false, not with an exception.
        Assert.False(battles.VirtualMatch.LaunchBattleRecord("../LastBattle"));
        // Three kinds of damage: text that is no JSON, a record without teams, and a team whose
        // only shark is null. All must give false, and the text is passed along to show which one
        // did not.
        foreach (string damaged in (string[])["{", "{}", "{\"PlayerTeam\":[null]}"])
        {
            File.WriteAllText(Path.Combine(run.Engine.Platform.Directories.Persistent, "Saves", "BattleRecord", "Damaged.txt"), damaged);
            Assert.False(battles.VirtualMatch.LaunchBattleRecord("Damaged"), damaged);
        }

        // Tests that went differently keep a diary each.
        string diaries = Path.Combine(run.Engine.Platform.Directories.Persistent, "Saves", "Log");
        Assert.Single(Directory.GetFiles(diaries, "Battle_AUTO_TEST_*_0_Log.txt"));
    }

    /// <summary>A fault in the middle of a battle ends it without a result, and the next one begins as usual.</summary>
    [Fact]
    public void ABrokenBattleStops()
    {
        using GameRun run = new GameRun(static () => throw new IOException("Nobody may ask.")).WithoutVillage();
        run.Engine.Part<AppConfig>().Offline = true;
        run.RunIntoVillage();
        BattleManager battles = run.Facade.GetManager<BattleManager>(ManagerName.Battle)!;
        List<BattleEndCommand> ends = [];
        new SceneObject("Results").AddScript<BattleListener>().Heard = ends.Add;
        battles.VirtualMatch.MuteVisual = true;
        Assert.True(battles.VirtualMatch.LaunchVirtualMatch(BattleService.eVirtualMode.CHEAT_PLAY));
        // Taking this configuration away after the launch makes the running battle fail, not its
        // start.
        battles.Service!.Settings.BattleHintConfigData = null!;
        run.RunUntil(() => !battles.InBattle);
        // The manager has left the battle although the service never reached its end, and no
        // result was announced.
        Assert.False(battles.Service.IsOver);
        Assert.Empty(ends);

        // The second battle gets its own service, and reaching IsOver shows that the fault left
        // nothing behind that stops it.
        Assert.True(battles.VirtualMatch.LaunchVirtualMatch(BattleService.eVirtualMode.CHEAT_PLAY));
        run.RunUntil(() => !battles.InBattle);
        Assert.True(battles.Service!.IsOver);
    }
}
