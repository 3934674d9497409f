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

    /// <summary>A species of each class.</summary>
    private const string Mixed = "300001 100001 200010";

    private readonly HeadlessGame game = new();

    private static BreedRepository Breeds => BattleGround.Sources.Configs.GetBreedRepository();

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
        AssertWon(FightTrial(LevelsOf("PvE_02")[0], Team(("300001", 3), ("100001", 2), ("100003", 1))));
    }

    /// <summary>Players feed their sharks to the power that a trial's page shows. It has to mean something in the fight.</summary>
    [Fact]
    public void TwiceThePowerOfAPageWinsClearlyEqualPowerMeetsAFightAndHalfLoses()
    {
        Assert.InRange(LostRounds("PvE_04", 2).Average(IsClearlyWon), .9, 1);
        List<int> equal = LostRounds("PvE_04", 1);
        Assert.InRange(equal.Average(IsClearlyWon), 0, .6);
        Assert.InRange(equal.Average(IsWon), .4, .8);
        Assert.InRange(LostRounds("PvE_04", .5).Average(IsWon), 0, .1);

        static double IsClearlyWon(int lost) => lost <= 1 ? 1 : 0;
    }

    /// <summary>Whoever starts as soon as his sharks have that power has yet to learn how to fight.</summary>
    [Theory]
    [InlineData("PvE_02")]
    [InlineData("PvE_03")]
    public void EqualPowerNearlyAlwaysWinsInTheFirstPlaces(string section) => Assert.InRange(LostRounds(section, 1).Average(IsWon), .9, 1);

    /// <summary>So do the duels of the first league. Whoever builds the arena at once has one grown shark and young ones, or three half fed ones.</summary>
    [Theory]
    [InlineData(0, Mixed, 100, 15, 15)]
    [InlineData(0, Mixed, 30, 30, 30)]
    [InlineData(0, "300001 200001 200002", 30, 30, 30)]
    [InlineData(0, "300001 100001 100003", 30, 30, 30)]
    [InlineData(1, Mixed, 100, 50, 15)]
    [InlineData(2, Mixed, 100, 100, 50)]
    public void ANewcomersSharksWinTheFirstDuelsWithAFewTaps(int duel, string species, int first, int second, int third) =>
        AssertWon(FightDuel(duel, species, first, second, third));

    private static double IsWon(int lost) => lost < ArenaProxy.GroutMemberCount ? 1 : 0;

    /// <param name="section">Where mixed teams fight every level.</param>
    /// <param name="times">Their power, as a multiple of what the page shows.</param>
    private List<int> LostRounds(string section, double times) =>
        [.. LevelsOf(section).SelectMany(level => FightTrial(level, MixedTeam((int)(level.SuggestPower * times)), fights: 12, waits: true))];

    private static List<FishData> MixedTeam(int power)
    {
        Breed captain = PreparedTeam.Choose(Breeds, Breed.ClassTank, power / ArenaProxy.GroutMemberCount, turn: 0, []);
        return Team([.. PreparedTeam.Make(Breeds, power, captain, [Breed.ClassFighter, Breed.ClassAssassin], turn: 0)
            .Select(static shark => (shark.BreedId, shark.SharkLevel))]);
    }

    private static void AssertWon(List<int> lostRounds)
    {
        int won = lostRounds.Count(static lost => lost < ArenaProxy.GroutMemberCount);
        Assert.True(won >= Fights * .95, $"Only {won} of {Fights} fights are won.");
    }

    private List<TrialBattleLevelConfig> LevelsOf(string section) => TrialBattleLevelConfig.MakeAll(
        BattleGround.Sources, game.Engine.Assets.Load<TrialBattleConfiguration>("trials/Configuration")!.GetSectionConfig(section)!);

    private static List<int> FightTrial(TrialBattleLevelConfig level, List<FishData> team, int fights = Fights, bool waits = false) => Fight(
        team,
        BattleVirtualTeam.GenerateVirtualSharkTeam(level.VirtualData.OpponentTeam, Battle.BattleGroup.OPPONENT, Breeds),
        new() { isAIAvailable = level.isAIAvailable, AIReactionOffset = level.VirtualData.AIReactionOffset, SkillChargeFactor = level.SkillChargeFactor },
        fights,
        waits);

    private List<int> FightDuel(int duel, string species, params int[] levels)
    {
        ArenaLocalMatchMakingTierConfig tier = game.Engine.Assets.Load<ArenaLocalMatchMakingConfig>("arena/LocalMatchMaking")!.Tier[0];
        ArenaLocalMatchMakingTierConfigTeam match = tier.MatchMakingTeamList[duel];
        List<FishData> team = Team([.. species.Split(' ').Zip(levels)]);
        BattleMatch.Rule rule = new()
        {
            isAIAvailable = tier.AIAvailable,
            AIReactionOffset = ServerTables.Load(new ServerOptions { DataFolder = "" }).Collection.GetArenaConfig().Get(0)!.skill_trigger_timer,
            SkillChargeFactor = match.SkillChargeFactor,
            BiteDamageFactor = match.BiteDamageFactor,
        };
        return Fight(team, match.MakeOpponents(Breeds), rule);
    }

    private static List<FishData> Team(params (string Breed, int Level)[] sharks) =>
        [.. sharks.Select(static own => new FishData($"P{own.Breed}", "", Breeds.Get<Breed>(own.Breed), own.Level, null, isNew: false, skin: 0))];

    /// <param name="waits">The player taps skills that are ready. Beginners tap any.</param>
    /// <returns>For each fight the rounds that the player has lost.</returns>
    private static List<int> Fight(List<FishData> team, BattleFishList rivals, BattleMatch.Rule rule, int fights = Fights, bool waits = false)
    {
        rule.isBubbleAvailable = false;
        return
        [
            .. Enumerable.Range(0, fights).Select(number =>
            {
                GLibcRandR chance = new(number + 1);
                BattleMatch match = new(
                    new BattleGame { BattleSession = $"taught {number}" },
                    rule,
                    new ArenaPlayer("", "") { sharkData = new(team.OrderBy(_ => chance.Next()).ToList()) },
                    new ArenaPlayer("", "") { sharkData = rivals });
                BattleService battle = BattleGround.Create(match.CreateLog("", "", battleFieldId: 0, []));
                int tapped = -Idleness;
                BattleGround.Play(battle, running =>
                {
                    List<BattleSharkData> own = [.. running.Data.Members.Players
                        .Where(shark => !waits || shark.PositiveSkill!.State == BattleSharkSkill.eSkillState.Active)];
                    if (running.Frame - tapped >= Idleness && own.Count > 0)
                    {
                        tapped = running.Frame;
                        running.Input.Excute(new BattleInputBehaviour_SKILL_TRIGGER(own[chance.Next(own.Count)].Id, 0));
                    }
                });
                return battle.Data.WinnerCount[Battle.BattleGroup.OPPONENT];
            }),
        ];
    }
}
