using Dorvane.BaseGame.Core.Random;
using ZOLT.DTO.MatchMaking;
using ZOLT.GameAction.Battle;
using ZOLT.Tests.Battles;

namespace ZOLT.Client.Tests.Arena;

public sealed class LocalMatchTests : ServedGame
{
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Begin(NoVillage);
        Cheat("tutorial.close", "shark.star 3 250");
        Battles.VirtualMatch.MuteVisual = true;
    }

    [Fact]
    public void EveryScoreOfTheFirstTiersHasOneMatchAndOpponentsNeverGetWeaker()
    {
        foreach (List<ArenaLocalMatchMakingTierConfig> tiers in ArenaLocalMatchMaking.SO.TierABTestGroup.Select(static group => group.Tier)
            .Append(ArenaLocalMatchMaking.SO.Tier))
        {
            List<int> powers =
            [
                .. from score in Enumerable.Range(0, DataManager.ConfigArena.Get(tiers.Count)!.score)
                let matches = tiers[DataManager.ConfigArena.GetTierByScore(score)].MatchMakingTeamList
                select PreparedTeam.PowerOf(DataManager.Breeds, Assert.Single(matches, match => match.Holds(score)).Team.OpponentTeam),
            ];
            Assert.Equal(powers.Order(), powers);
        }

        Assert.Equal(
            "Invalid Local StartBattle tier 2", Assert.Throws<ArgumentException>(() => ArenaLocalMatchMaking.GetLocalStartBattle(2, [], out _)).Message);
    }

    [Fact]
    public void TheFirstDuelIsFoughtByItsOwnRules()
    {
        Assert.True(Arena.StartLocalMatchMakingBattle());

        BattleMatch.Rule rule = Battles.CurrentMatch!.GetRule();
        Assert.Equal((1.5f, 0.8f, true), (rule.SkillChargeFactor, rule.BiteDamageFactor, rule.blockUIAvatarVFX));
        Assert.Equal(DataManager.ProfileId, Battles.CurrentMatch.Opponent.Id);
    }

    /// <summary>However well the player's sharks are fed: feeding is what wins.</summary>
    [Fact]
    public void PreparedOpponentsStandAtTheirLevelsAndBearADrawnName()
    {
        ArenaPlayer rival = (ArenaPlayer)ArenaLocalMatchMaking.GetLocalStartBattle(
            0, DataManager.Fishes!.GetAll(), out ArenaLocalMatchMakingTierConfigTeam match).opponent!;

        Assert.Contains(rival.Name, ArenaLocalMatchMaking.SO.OpponentPlayerNames);
        Assert.Equal(
            match.Team.OpponentTeam.Select(static shark => (shark.BreedId, shark.SharkLevel)),
            rival.sharkData!.battleFishes.Select(static shark => (shark.BreedId, shark.Level)));
    }

    /// <summary>Fighters beat assassins and lose to tanks, so the same assassin outside the team is no help in one fight and much in the other.</summary>
    [Fact]
    public void AChangeIsAdvisedByClassAndPowerTogether()
    {
        FishData[] team = [Shark("200001", 60), Shark("200002", 60), Shark("200003", 50)];
        FishData assassin = Shark("100001", 70);
        FishData[] assassins = [Shark("100002", 60), Shark("100003", 60)], tanks = [Shark("300001", 60), Shark("300002", 60)];

        Assert.Null(ClassMeetings.Improve(team, assassins, [.. team, assassin]));

        IReadOnlyList<FishData> joined = ClassMeetings.Improve(team, tanks, [.. team, assassin])!;
        Assert.Contains(assassin, joined);
        Assert.Null(ClassMeetings.Improve(joined, tanks, [.. team, assassin]));

        // Nobody knows the rivals: the strongest come in, behind the others.
        FishData strong = Shark("300003", 90);
        Assert.Equal(strong, ClassMeetings.Improve(team, [], [strong])![^1]);
        Assert.Null(ClassMeetings.Improve(team, [], team));
    }

    /// <summary>The one who helps most is named first, and no step promises what the one before has brought already.</summary>
    [Fact]
    public void TheStrongestHelpIsAdvisedFirst()
    {
        FishData hammer = Shark("200011", 100);
        FishData[] rivals = [Shark("100001", 80), Shark("100003", 80), Shark("300001", 80)];
        FishData[] team = [Shark("300002", 85), Shark("200003", 85), Shark("300001", 75)];
        FishData[] choice = [hammer, Shark("100002", 30), Shark("200002", 90), .. team];

        IReadOnlyList<FishData> advised = ClassMeetings.Improve(team, rivals, choice)!;

        Assert.Contains(hammer, advised);
        Assert.Single(advised.Except(team));
        Assert.Null(ClassMeetings.Improve(advised, rivals, choice));
    }

    /// <summary>
    /// Whoever follows the advice wins more often, whatever team it replaces, and mostly by the score that it promises. The battles are real ones.
    /// </summary>
    [Fact]
    public void TheAdviceWinsBattles()
    {
        const int Cases = 240;
        GLibcRandR random = new(5);
        List<NormalBreed> species = DataManager.Breeds.GetBreedsWithConditon<NormalBreed>(static breed => breed.Star <= 2);
        Dictionary<string, (int Before, int After)> wins = [];
        List<bool> promises = [];
        for (int number = 0; number < Cases; number++)
        {
            FishData[] rivals = Draw(3, 38, 80), choice = Draw(6, 30, 70); // the player taps, and so can meet stronger ones
            (string kind, FishData[] team) = (number % 3) switch
            {
                0 => ("any three", choice[..3]),
                1 => ("the strongest", choice.OrderByDescending(FishDataHelper.ComputeMatchmakingPower).Take(3).ToArray()),
                _ => ("a leader who beats the first rival", choice.OrderByDescending(shark => ClassMeetings.FactorOf(shark, rivals[0])).Take(3).ToArray()),
            };
            IReadOnlyList<FishData> advised = team;
            while (ClassMeetings.Improve(advised, rivals, choice) is { } next)
            {
                advised = next;
            }

            if (advised != team)
            {
                (int before, int after) = wins.GetValueOrDefault(kind);
                (int Won, int Lost) old = Fight(team, rivals, number), score = Fight(advised, rivals, number);
                wins[kind] = (before + Win(old), after + Win(score));
                FightOutlook promised = ClassMeetings.Foresee(advised, rivals);
                promises.Add(score == (promised.Won, promised.Lost));
            }
        }

        Assert.Equal(3, wins.Count);
        Assert.All(wins, static kind => Assert.True(kind.Value.After > 1.1 * kind.Value.Before, $"{kind}"));
        Assert.True(promises.Count(static kept => kept) > .7 * promises.Count);

        static int Win((int Won, int Lost) score) => score.Won > score.Lost ? 1 : 0;

        FishData[] Draw(int count, int from, int to) =>
            [.. Enumerable.Range(0, count).Select(_ => Shark(species[random.Next(species.Count)].BreedId, random.Next(from, to)))];
    }

    [Fact]
    public void AGroupOfTheServerFightsOneAgainstOneWithALentShark()
    {
        // A player whom the server has put into no group counts as being in group 0.
        ArenaLocalMatchMaking.SO.TierABTestGroup[0].ABTestCondition!.GoupId = 0;
        Assert.Equal((1, 3), (ArenaLocalMatchMaking.GetCurrentTierMemberCount(0), ArenaLocalMatchMaking.GetCurrentTierMemberCount(2)));

        Assert.True(Arena.StartLocalMatchMakingBattle());

        Assert.Equal("Virtual_PLAYER_0", Assert.Single(DataManager.BattleStatus!.LastBattleGame!.Player!.GetTeamMembers()).Id);
        Assert.False(Battles.CurrentMatch!.GetRule().isAIAvailable);
        Battles.SetTimeScale(5);
        Run.RunUntil(() => !Battles.InBattle, frames: 20000);
        Assert.Equal(1, DataManager.Arena!.WinCount);
    }

    [Fact]
    public void TheServersAnswerKeepsItsPlayerAndGetsTheNamesThatItLacks()
    {
        ArenaLocalMatchMaking.SO.OpponentPlayerNames.Clear();
        List<FishData> own = DataManager.Fishes!.GetAll();
        StartBattle duel = Meet("");

        Assert.Equal((77, own.Count), (((ArenaPlayer)duel.player!).weight_score, duel.player.GetTeamMembers().Count));
        Assert.Equal("Templar", duel.opponent!.Name);
        Assert.NotEmpty(duel.opponent.GetTeamMembers()[0].Name);
        Assert.Equal("Templar", Meet("Granny Galley").opponent!.Name);

        StartBattle Meet(string name)
        {
            ArenaPlayer rival = new("rival", name)
            {
                type = ArenaPlayer.Type.ENPC,
                sharkData = new(new List<FishData> { new("nameless", "", own[0].Breed, 5, null, isNew: false, skin: 0) }),
            };
            return ArenaMatchmaking.ReadDuel(
                new ArenaStateInfoDTO { participants = [rival, new(DataManager.ProfileId!, "me") { weight_score = 77 }] }, own)!;
        }
    }

    private static FishData Shark(string breed, int level) =>
        new(breed, "", DataManager.Breeds.Get<Breed>(breed), level, null, isNew: false, skin: 0);

    /// <returns>The rounds of the team and of its rivals.</returns>
    private (int Won, int Lost) Fight(IReadOnlyList<FishData> team, IReadOnlyList<FishData> rivals, int seed)
    {
        BattleService battle = BattleGround.Play(new BattleService(
            BattleServiceMode.RECORD,
            new BattleLog
            {
                Session = $"advice {seed}",
                PlayerTeam = Side("P", team),
                OpponentTeam = Side("O", rivals),
                FPS = 10,
                IsAIAvailable = true,
                AIReactionOffset = 10,
                IsBubbleAvailable = true,
                BattleFieldId = 1,
                CollectedBubblesBeforeBattle = [],
                SkillChargeFactor = 1,
                BiteDamageFactor = 1,
            },
            Battles.Sources,
            BattleService.eVirtualMode.NULL,
            BattleService.eGameplayMode.DUEL_SWITCH), PlayCalmly);
        return (battle.Data.WinnerCount[Battle.BattleGroup.PLAYER], battle.Data.WinnerCount[Battle.BattleGroup.OPPONENT]);

        static List<BattleLog_Shark> Side(string side, IReadOnlyList<FishData> sharks) =>
            [.. sharks.Select((shark, place) => BattleGround.Shark($"{side}{place}", shark.Breed, shark.Level))];
    }

    /// <summary>Every two seconds the player taps a bubble and the skill of the shark that fights.</summary>
    private static void PlayCalmly(BattleService battle)
    {
        if (battle.Frame % (2 * battle.Log.FPS) != 0)
        {
            return;
        }

        if (battle.GetService<BattleSubService_EnergyPack>() is { Packs: [var bubble, ..] })
        {
            battle.Input.Excute(new BattleInputBehaviour_ENERGY_PACK_COLLECTED(bubble.InstanceId));
        }

        if (battle.Data.Members.Players.FirstOrDefault(static shark => shark.InBattleField) is { } own)
        {
            battle.Input.Excute(new BattleInputBehaviour_SKILL_TRIGGER(own.Id, 0));
        }
    }
}
