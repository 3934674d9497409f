/*
 * Runs cheat command lines against a player and compares the text of the whole record before and
 * after. Some lines must change nothing, some must fail with a message, and the long list must
 * each change something. Run turns a line such as "coins.add:5" into a Cheat action. The remaining
 * tests look at the effect of single commands and at the second protocol version.
 */
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using ZOLT.GameAction;
using ZOLT.GameAction.LandMarkExploration;
using ZOLT.GameAction.MapEvent;
using ZOLT.GameAction.Party;

namespace ZOLT.Rules.Tests.Cheats;

public sealed class CheatTests
{
    /// <summary>
    /// xUnit creates the class anew for each test case, so cases do not see each other's changes;
    /// the rows inside one test do.
    /// </summary>
    private readonly PlayerData player = TestWorld.NewPlayer(configs: TestWorld.SentConfigs).Rise(22);

    /// <summary>
    /// Names are matched by case, so "Coins.add" is unknown. Other lines lack an argument or name
    /// something that is not there, and these are passed over silently.
    /// </summary>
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
        // The exception must come before anything is written, or the comparison below would fail.
        Assert.Contains(told, Assert.Throws<ValidationException>(() => Run(line)).Message);
        Assert.Equal(before, RecordTexts.Of(player));
    }

    /// <summary>
    /// The rows share one player and their order matters: coins are added before they are taken,
    /// and later map event and landmark rows use what earlier set-ups began. The plain lines are
    /// split at any white space, so none may contain a blank.
    /// </summary>
    [Fact]
    public void EachCommandChangesSomething()
    {
        (string Line, Action? SetUp)[] cases =
        [
            .. """
                coins.add:5 coins.sub:5 diamonds.add:5 diamonds.sub:5 exp.add:13000 sps.add:5 eps.add:5 item.add:501061:5 food.add:5
                food.clear shark.add:200001:2 shark.all shark.star:2 shark.skin:200001:1 shark.rmb:200001 shark.levelup:$shark
                quest.newobjective:1 quest.complete:0 quest.refresh quest.logindate:3 login.date:3 login.time:3 arena.tier:2
                arena.tierscore:3 arena.enteredtier:3 arena.chestprogress:2 arena.chestclaim:2 arena.chestrefresh:2
                arena.subschestprogress:2 battle.cheatfinish:3:0 reefrequest.refresh:3 sainteraction.refresh:3
                """.Split(default(char[]), StringSplitOptions.RemoveEmptyEntries).Select(static line => (line, (Action?)null)),
            ($"quest.newmilestone:{player.GameConfigCollection.GetObjectiveQuestConfig().GetAllQuests()[^1].quest_id}", null),
            ("arena.subschestrefresh", () => player.GetArena().DeluxeChestCreateLocalTime = 5),
            ("arenagacha.clear", null),
            ("matchmaking.resetskip", () => player.GetBattleStatus().AddSkipCount(TestWorld.Noon)),
            ("party.prepare:3", () => player.Run(new PrepareParty { partyId = 1 })),
            ("donate.refresh", () => player.GetClubStatus().UpdateFoodRequestTimeStamp(5)),
            ("foodrush", () => player.GetTrialFarm().AddFoodRushClaimTimes(TestWorld.Noon)),
            ("trial.reset", () => player.GetTrial().FinishTrial("1", "1_1")),
            ("mapevent.refresh", () =>
            {
                // Creates every story in the config; the mapevent rows further down need these
                // events.
                player.GameConfigCollection.GetMapEventConfig().GetStories(static _ => true).ForEach(story => Run($"story.create:{story.story_id}"));
                player.GetMapEvent().GetAll()[0].RawData.StartTime = TestWorld.Noon + 999;
            }),
            ("mapevent.progress:7", () =>
            {
                // Looks for an idle event that has not been joined yet; First throws if the
                // stories above brought none.
                MapEventInstanceIdleEvent idle = player.GetMapEvent().GetAll().OfType<MapEventInstanceIdleEvent>()
                    .First(static e => e.GetState(TestWorld.Noon) == MapEventInstance.eState.BEFORE_JOIN);
                // Sends as many sharks as the event asks for, strongest first by matchmaking
                // power.
                List<string> sent =
                [
                    .. player.GetFishes().GetAll().OrderByDescending(FishDataHelper.ComputeMatchmakingPower).Take(idle.SharkCountCondition())
                        .Select(static shark => shark.Id),
                ];
                player.Run(new StartMapIdleEvent { eventInstanceId = idle.InstanceId, data = new() { fishIds = sent } });
            }),
            ("mapevent.expire:7", null), ("mapevent.winpoint:2", null), ("boss.hp:3", null), ("boss.level:3", null),
            ("landmark.chest:3", () =>
            {
                player.Run(new ArenaExploreArea { areaId = 1 });
                player.Run(new StartExplore { areaId = 0, fishes = [player.GetFishes().GetAll()[^1].Id] });
            }),
            ("landmark.end:3", null), ("tutorial.close", null), ("migrate", null),
        ];
        Assert.All(cases, row =>
        {
            // The set-up comes before the first text is taken, so that only the command's own
            // change counts.
            row.SetUp?.Invoke();
            string before = RecordTexts.Of(player);
            // The id is looked up row by row, as the sharks come from earlier rows. With no shark
            // the null makes Replace delete the placeholder.
            Run(row.Line.Replace("$shark", player.GetFishes().GetAll().LastOrDefault()?.Id));
            Assert.True(before != RecordTexts.Of(player), $"\"{row.Line}\" changes nothing.");
        });
    }

    [Fact]
    public void AnUnfoughtDuelCountsAsAWin()
    {
        // No battle was started here, yet the win is counted and no last game is left behind.
        Run("battle.cheatfinish:3:0");
        Assert.Equal(1, player.GetArena().WinCount);
        Assert.Null(player.GetBattleStatus().LastBattleGame);
    }

    [Fact]
    public void AStoryComesAndGoesOnCommand()
    {
        Run("story.create:501");
        // An event made by command is marked as such in its record.
        Assert.True(Assert.Single(player.GetMapEvent().GetEvents(e => e.StoryId == "501")).RawData.IsCheatEvent);
        Run("story.end:501");
        Assert.Empty(player.GetMapEvent().GetEvents(e => e.StoryId == "501"));
    }

    [Fact]
    public void APlayerCanBeMigratedOnceMore()
    {
        // Gives the migration something to clear; afterwards the level is open again and the flag
        // is set.
        player.GetTrial().FinishTrial("1", "1_1");
        Run("migrate");
        Assert.False(player.GetTrial().IsCompleted("1", "1_1"));
        Assert.True(player.GetPlayerStatus().HasFlag(PlayerStatus.ePlayerFlag.IsMigrated));
    }

    /// <summary>
    /// In this version adding 500 coins pays 2 × 500 = 1000, while "coins.sub" is not known and
    /// changes nothing.
    /// </summary>
    [Theory]
    [InlineData("coins.add", 1000)]
    [InlineData("coins.sub", 0)]
    public void TheSecondVersionKnowsOneCommandAndPaysDouble(string command, long gain)
    {
        long before = player.GetWallet().GetCoins();
        player.Run(new Cheat { command = command, args = [command, "500"], ProtocolVersion = "2" });
        Assert.Equal(before + gain, player.GetWallet().GetCoins());
    }

    /// <summary>
    /// The arguments include the command itself at index 0, so "argument 1" in a message is the
    /// first value after the name. "item.add:501061:5" gives three arguments.
    /// </summary>
    private void Run(string line) => player.Run(new Cheat { command = line.Split(':')[0], args = [.. line.Split(':')] });
}
