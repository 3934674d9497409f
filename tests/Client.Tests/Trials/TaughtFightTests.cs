using Dorvane.BaseGame.Core.Random;
using Vantor;
using ZOLT.Server;
using ZOLT.Tests.Battles;

namespace ZOLT.Client.Tests.Trials;

public sealed class TaughtFightTests : IDisposable
{
    private const int Fights = 120;

    /// <summary>Frames between two taps: eight seconds.</summary>
    private const int Idleness = 80;

    private readonly HeadlessGame game = new();

    public TaughtFightTests()
    {
        game.Engine.Assets.Types.Add(typeof(BattleService).Assembly);
        game.Engine.Assets.Types.Add(typeof(TrialBattleConfiguration).Assembly);
        game.Engine.Assets.AddSource(KeptContent.OfGame);
    }

    public void Dispose() => game.Dispose();

    /// <summary>The first fight belongs to a lesson. Its team is what the lessons before it have left the player, in any order.</summary>
    [Fact]
    public void TheSharksOfTheLessonsWinTheFirstFightWithAFewTaps()
    {
        TrialBattleConfiguration trials = game.Engine.Assets.Load<TrialBattleConfiguration>("trials/Configuration")!;
        TrialBattleLevelConfig first = trials.Sections.SelectMany(static section => TrialBattleLevelConfig.MakeAll(BattleGround.Sources, section)).First();

        BattleVirtualData rivals = first.VirtualData;
        AssertWon(
            [("300001", 3), ("100001", 2), ("100003", 1)], rivals, rivals.AIReactionOffset, first.isAIAvailable, first.SkillChargeFactor, biteDamageFactor: 1);
    }

    /// <summary>So do the duels of the first league. Whoever builds the arena at once has one grown shark, one half as far, and a young one.</summary>
    [Theory]
    [InlineData(0, 100, 50, 15)]
    [InlineData(1, 100, 50, 15)]
    [InlineData(2, 100, 100, 50)]
    public void ANewcomersSharksWinTheFirstDuelsWithAFewTaps(int duel, int first, int second, int third)
    {
        ArenaLocalMatchMakingTierConfig tier = game.Engine.Assets.Load<ArenaLocalMatchMakingConfig>("arena/LocalMatchMaking")!.Tier[0];
        ArenaLocalMatchMakingTierConfigTeam match = tier.MatchMakingTeamList[duel];
        int delay = ServerTables.Load(new ServerOptions { DataFolder = "" }).Collection.GetArenaConfig().Get(0)!.skill_trigger_timer;

        AssertWon(
            [("300001", first), ("100001", second), ("200010", third)], match.Team, delay, tier.AIAvailable, match.SkillChargeFactor, match.BiteDamageFactor);
    }

    private static void AssertWon(
        (string Breed, int Level)[] team, BattleVirtualData rivals, int rivalsDelay, bool isAIAvailable, float skillChargeFactor, float biteDamageFactor)
    {
        int won = Enumerable.Range(0, Fights).Count(number =>
        {
            GLibcRandR chance = new(number + 1);
            BattleService battle = BattleGround.Create(new BattleLog
            {
                Session = $"taught {number}",
                PlayerTeam =
                [
                    .. team.OrderBy(_ => chance.Next())
                        .Select(static own => new BattleLog_Shark { uid = $"P{own.Breed}", breedId = own.Breed, level = own.Level }),
                ],
                OpponentTeam = rivals.OpponentTeam.ConvertAll(static shark =>
                    new BattleLog_Shark { uid = $"O{shark.BreedId}", breedId = shark.BreedId, level = shark.SharkLevel }),
                OpponentSharkPatches = rivals.OpponentTeam.ConvertAll(static shark => shark.Patch?.Name),
                FPS = 10,
                IsAIAvailable = isAIAvailable,
                AIReactionOffset = rivalsDelay,
                SkillChargeFactor = skillChargeFactor,
                BiteDamageFactor = biteDamageFactor,
            });
            BattleGround.Play(battle, running =>
            {
                if (running.Frame % Idleness == 0)
                {
                    IReadOnlyList<BattleSharkData> own = running.Data.Members.Players;
                    running.Input.Excute(new BattleInputBehaviour_SKILL_TRIGGER(own[chance.Next(own.Count)].Id, 0));
                }
            });
            return battle.Data.WinnerCount[Battle.BattleGroup.PLAYER] > battle.Data.WinnerCount[Battle.BattleGroup.OPPONENT];
        });

        Assert.True(won >= Fights * .95, $"Only {won} of {Fights} fights are won.");
    }
}
