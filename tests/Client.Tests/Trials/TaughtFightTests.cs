using Dorvane.BaseGame.Core.Random;
using Vantor;
using ZOLT.Tests.Battles;

namespace ZOLT.Client.Tests.Trials;

public sealed class TaughtFightTests
{
    private const int Fights = 120;

    /// <summary>Frames between two taps: eight seconds.</summary>
    private const int Idleness = 80;

    /// <summary>The first fight belongs to a lesson. Its team is what the lessons before it have left the player, in any order.</summary>
    [Fact]
    public void TheSharksOfTheLessonsWinTheFirstFightWithAFewTaps()
    {
        using HeadlessGame game = new();
        game.Engine.Assets.Types.Add(typeof(BattleService).Assembly);
        game.Engine.Assets.Types.Add(typeof(TrialBattleConfiguration).Assembly);
        game.Engine.Assets.AddSource(KeptContent.OfGame);
        TrialBattleConfiguration trials = game.Engine.Assets.Load<TrialBattleConfiguration>("trials/Configuration")!;
        TrialBattleLevelConfig first = trials.Sections.SelectMany(static section => TrialBattleLevelConfig.MakeAll(BattleGround.Sources, section)).First();

        int won = Enumerable.Range(0, Fights).Count(number => IsWon(first, number));

        Assert.True(won >= Fights * .95, $"Only {won} of {Fights} fights are won.");
    }

    private static bool IsWon(TrialBattleLevelConfig level, int number)
    {
        GLibcRandR chance = new(number + 1);
        BattleVirtualData rivals = level.VirtualData;
        (string Breed, int Level)[] team = [("300001", 3), ("100001", 2), ("100003", 1)];
        BattleService battle = BattleGround.Create(new BattleLog
        {
            Session = $"{level.Id} {number}",
            PlayerTeam =
            [
                .. team.OrderBy(_ => chance.Next())
                    .Select(static own => new BattleLog_Shark { uid = $"P{own.Breed}", breedId = own.Breed, level = own.Level }),
            ],
            OpponentTeam = rivals.OpponentTeam.ConvertAll(static shark =>
                new BattleLog_Shark { uid = $"O{shark.BreedId}", breedId = shark.BreedId, level = shark.SharkLevel }),
            OpponentSharkPatches = rivals.OpponentTeam.ConvertAll(static shark => shark.Patch?.Name),
            FPS = 10,
            IsAIAvailable = level.isAIAvailable,
            AIReactionOffset = rivals.AIReactionOffset,
            SkillChargeFactor = level.SkillChargeFactor,
            BiteDamageFactor = 1,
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
    }
}
