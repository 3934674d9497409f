using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using ZOLT.GameAction;

namespace ZOLT.Rules.Tests.Cheats;

public sealed class CheatTests
{
    private readonly PlayerData player = TestWorld.NewPlayer(configs: TestWorld.SentConfigs);

    [Theory]
    [InlineData("")]
    [InlineData("Coins.add:5")]
    [InlineData("arena.tier")]
    [InlineData("arena.chestrefresh")]
    [InlineData("login.date")]
    [InlineData("story.create")]
    [InlineData("party.prepare:5")]
    [InlineData("quest.complete:99")]
    [InlineData("quest.newmilestone:123456")]
    public void ACommandWithNothingToDoLeavesNoTrace(string line)
    {
        string before = RecordTexts.Of(player);
        Run(line);
        Assert.Equal(before, RecordTexts.Of(player));
    }

    [Theory]
    [InlineData("coins.add", "argument 1 is missing")]
    [InlineData("coins.add:much", "much is no number")]
    [InlineData("arena.tier:-1", "invalid target tier value: -1")]
    [InlineData("arena.tier:999", "overflow maximum tier: ")]
    [InlineData("battle.cheatfinish:3", "argument 2 is missing")]
    public void AWrongArgumentIsToldAndChangesNothing(string line, string told)
    {
        string before = RecordTexts.Of(player);
        Assert.Contains(told, Assert.Throws<ValidationException>(() => Run(line)).Message);
        Assert.Equal(before, RecordTexts.Of(player));
    }

    [Fact]
    public void AnUnfoughtDuelCountsAsAWin()
    {
        Run("battle.cheatfinish:3:0");
        Assert.Equal(1, player.GetArena().WinCount);
        Assert.Null(player.GetBattleStatus().LastBattleGame);
    }

    [Fact]
    public void AStoryComesAndGoesOnCommand()
    {
        Run("story.create:501");
        Assert.True(Assert.Single(player.GetMapEvent().GetEvents(e => e.StoryId == "501")).RawData.IsCheatEvent);
        Run("story.end:501");
        Assert.Empty(player.GetMapEvent().GetEvents(e => e.StoryId == "501"));
    }

    [Fact]
    public void APlayerCanBeMigratedOnceMore()
    {
        player.GetTrial().FinishTrial("1", "1_1");
        Run("migrate");
        Assert.False(player.GetTrial().IsCompleted("1", "1_1"));
        Assert.True(player.GetPlayerStatus().HasFlag(PlayerStatus.ePlayerFlag.IsMigrated));
    }

    [Theory]
    [InlineData("coins.add", 1000)]
    [InlineData("coins.sub", 0)]
    public void TheSecondVersionKnowsOneCommandAndPaysDouble(string command, long gain)
    {
        long before = player.GetWallet().GetCoins();
        player.Run(new Cheat { command = command, args = [command, "500"], ProtocolVersion = "2" });
        Assert.Equal(before + gain, player.GetWallet().GetCoins());
    }

    private void Run(string line) => player.Run(new Cheat { command = line.Split(':')[0], args = [.. line.Split(':')] });
}
