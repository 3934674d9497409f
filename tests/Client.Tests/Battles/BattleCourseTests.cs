/*
 * Runs battles without any visuals and checks their rules: stage lengths, who meets whom, when a
 * battle is decided, which records are refused and what statistics report. Most tests build a
 * record with Shark and Log, turn it into a service through Duel or BattleGround.Create, and let
 * BattleGround.Play step it to its end. Watcher or the tracker listens from inside the service
 * while it runs. Levels such as 1 against 200 are chosen to fix the winner beforehand.
 */
namespace ZOLT.Tests.Battles;

public sealed class BattleCourseTests
{
    /// <summary>
    /// The first breed that can fight and carries the tag. Sharing one breed leaves level as the
    /// main difference between sharks; content without such a breed would make the index throw.
    /// </summary>
    private static readonly Breed Tank = BattleGround.Sources.Configs.GetBreedRepository()
        .GetBreedsWithConditon<Breed>(breed => breed is IBreedFightable { BattleTag: "Tank" })[0];

    /// <summary>Records and views count on how long each stage of a round lasts.</summary>
    [Fact]
    public void AFirstRoundTakes159FramesAndItsFight()
    {
        List<(int Frame, BattleRoundState.eState State)> entered = [];
        BattleService battle = Duel([Shark("P", 30)], [Shark("O", 30)], service => new Watcher(service, command =>
        {
            if (command is BattleServiceCommand_ROUND_STATE_ENTER enter)
            {
                entered.Add((service.Frame, enter.State));
            }
        }));
        BattleGround.Play(battle);
        // With one shark a side the battle is a single round, so whatever exceeds the fixed 159
        // frames is the fight. A battle of 259 frames has a fight of 100, and PASS must then begin
        // at 228.
        int fight = battle.Frame - 159;
        Assert.Equal(
        [
            (3, BattleRoundState.eState.PREPARE),
            (38, BattleRoundState.eState.FIND),
            (48, BattleRoundState.eState.PICKUP_ENERGY),
            (128, BattleRoundState.eState.FIGHT),
            (128 + fight, BattleRoundState.eState.PASS),
            (155 + fight, BattleRoundState.eState.SUMMARY),
            (156 + fight, BattleRoundState.eState.END),
            (157 + fight, BattleRoundState.eState.BASE),
        ], entered);
    }

    /// <summary>The winner stays. Its next foe is the loser's team mate, or whom the player has called.</summary>
    [Theory]
    [InlineData(null, "P0-O0 P1-O0 P2-O0")]
    [InlineData("P2", "P0-O0 P2-O0 P1-O0")]
    [InlineData("O1", "P0-O0 P1-O0 P2-O0")] // a foe's shark cannot be called
    public void LosersMakeRoom(string? called, string expected)
    {
        List<string> pairs = [];
        BattleService battle = Duel(
            [Shark("P0", 1), Shark("P1", 1), Shark("P2", 1)],
            [Shark("O0", 200), Shark("O1", 1)],
            service => new Watcher(service, tell: command =>
            {
                if (command is BattleRoundStartCommand start)
                {
                    pairs.Add($"{start.Members.PlayerInfo.StaticData.Id}-{start.Members.OpponentInfo.StaticData.Id}");
                }
            }));
        if (called is not null)
        {
            // Given before the first frame, so the call already stands when P0 loses and the next
            // shark is chosen.
            battle.Input.Excute(new BattleInputBehaviour_TRAFFIC_CALL(BattleInputBehaviour_TRAFFIC_CALL.eModel.ADD, called));
        }

        BattleGround.Play(battle);
        Assert.Equal(expected, string.Join(' ', pairs));
        // O0 at level 200 beats all three players whatever their order, so O1 never appears in a
        // pair.
        Assert.Equal(3, battle.Data.WinnerCount[Battle.BattleGroup.OPPONENT]);
        // Only a call that was accepted goes into the log: P2 leaves one entry, the foe's O1 none.
        Assert.Equal(called == "P2" ? 1 : 0, battle.Log.Input.Count);
    }

    /// <summary>A shark that begins without life loses at once, also when both do.</summary>
    [Fact]
    public void TheDeadLoseTheirRound()
    {
        BattleLog log = Log([Shark("P0", 30), Shark("P1", 200)], [Shark("O0", 30), Shark("O1", 1)]);
        // One entry for a team of two: the first shark starts with no life, and the second has
        // none set.
        log.PlayerTeamLife = [0];
        log.OpponentTeamLife = [0];
        BattleService battle = BattleGround.Play(BattleGround.Create(log));
        // The first round has two dead sharks and counts as a win for each side. P1 at level 200
        // then beats O1, which makes 2 to 1.
        Assert.Equal(2, battle.Data.WinnerCount[Battle.BattleGroup.PLAYER]);
        Assert.Equal(1, battle.Data.WinnerCount[Battle.BattleGroup.OPPONENT]);
    }

    /// <summary>In the mode where each pair meets once, two wins of three are enough.</summary>
    [Fact]
    public void HalfThePairsDecide()
    {
        BattleLog log = Log([Shark("P0", 200), Shark("P1", 200), Shark("P2", 1)], [Shark("O0", 1), Shark("O1", 1), Shark("O2", 200)]);
        BattleService battle = BattleGround.Play(BattleGround.Create(log, BattleService.eGameplayMode.DUEL_SOLO));
        Assert.Equal(2, battle.Data.WinnerCount[Battle.BattleGroup.PLAYER]);
        // P2 at level 1 would fall to O2 at level 200. It is alive because the battle ended after
        // the first two pairs, before its turn.
        Assert.False(battle.Data.Members.Get("P2")!.IsDead);
    }

    [Theory]
    [InlineData("", -645128748)]
    [InlineData("abc", -1739587184)]
    public void TheSessionIsTheSeed(string session, int seed) => Assert.Equal(seed, BattleSubService_Random.SeedOf(session));

    [Fact]
    public void RecordsThatCannotBePlayedAreRefused()
    {
        BattleLog noSharks = Log([], [Shark("O", 1)]);
        BattleLog unknown = Log([Shark("P", 1)], [new BattleLog_Shark { uid = "O", breedId = "no such shark", level = 1 }]);
        BattleLog still = Log([Shark("P", 1)], [Shark("O", 1)]);
        still.FPS = 0;
        foreach (BattleLog log in new[] { new(), noSharks, unknown, still })
        {
            // The refusal must come while the battle is created, before any frame. Assert.Throws
            // wants exactly ArgumentException; a derived type such as ArgumentNullException fails.
            Assert.Throws<ArgumentException>(() => BattleGround.Create(log));
        }
    }

    /// <summary>A leader makes its team stronger before the first fight, and the team's power counts it.</summary>
    [Fact]
    public void PowerOfATeamCountsItsLeader()
    {
        BreedRepository breeds = BattleGround.Sources.Configs.GetBreedRepository();
        Breed leader = breeds.GetBreedsWithConditon<Breed>(breed => BattleGround.HasSkill(breed, "PASSIVE_ATKUP_LV"))[0];
        FishData first = new("a", "", leader, leader.MaxLevel, leader.GetMaxSkillLevel(), isNew: false, 0);
        FishData second = new("b", "", leader, 1, skillLevel: null, isNew: false, 0); // too young for skills
        // Both teams hold the same two sharks, so only the order can make a difference. The empty
        // place is skipped and the strong shark leads here, while in the second team the young one
        // without skills leads.
        int led = BattlePowerHelper.TeamPower([null, first, second], BattleGround.Sources);
        int followed = BattlePowerHelper.TeamPower([second, first], BattleGround.Sources);
        Assert.True(led > followed, $"{led} should be more than {followed}");
        Assert.Equal(0, BattlePowerHelper.TeamPower([null], BattleGround.Sources));
    }

    /// <summary>What statistics hear of lives and bites adds up.</summary>
    [Fact]
    public void StatisticsCountEveryBite()
    {
        List<BaseClientTrackerContent> records = [];
        BattleService battle = BattleGround.Play(Duel(
            [Shark("P0", 40), Shark("P1", 40), Shark("P2", 40)],
            [Shark("O0", 40), Shark("O1", 40), Shark("O2", 40)],
            service => new BattleSubService_Tracker(service, id => id[0] == 'P', records.Add)));
        Assert.Equal(3, records.OfType<ClientTracker_START_BATTLE_SHARK>().Count(shark => shark.is_system == 1));
        // Groups damage by the shark that took it. A shark that was never bitten yields an empty
        // group, hence a sum of 0, and no exception.
        ILookup<string, ClientTracker_BATTLE_DAMAGE_DISTRIBUTION> bites =
            records.OfType<ClientTracker_BATTLE_DAMAGE_DISTRIBUTION>().ToLookup(damage => damage.shark_uid_opponent!);
        List<int> deaths = [];
        foreach (ClientTracker_END_BATTLE_SHARK end in records.OfType<ClientTracker_END_BATTLE_SHARK>())
        {
            BattleSharkData shark = battle.Data.Members.Get(end.shark_uid!)!;
            int taken = bites[shark.Id].Sum(damage => damage.atk_dmg + damage.ctr_dmg);
            // The last bite may take more than the life that was left, so the dead need at least
            // MaxLife. For a survivor the sum must fit exactly: 30 left of 100 means 70 taken.
            Assert.True(shark.IsDead ? taken >= shark.MaxLife : taken == shark.MaxLife - shark.Life, $"{shark.Id} took {taken}");
            if (shark.IsDead)
            {
                deaths.Add(end.shark_die_order);
            }
        }

        // The orders of death have to run 1, 2, 3 and so on, with no gap and no number twice.
        Assert.Equal(Enumerable.Range(1, deaths.Count), deaths.Order());
    }

    /// <summary>Players name their sharks; those names stay on their machines.</summary>
    [Fact]
    public void ASkillsRecordNamesSpeciesAndNoShark()
    {
        List<BaseClientTrackerContent> records = [];
        // Both sharks are of the same breed, so the breed of the one hit can be compared with the
        // user's own below. Unlike the plain record, this one turns the AI on and charges skills
        // with a factor of 10, as the test needs a skill to be used.
        BattleLog log = Log([BattleGround.Shark("P0", Tank, 50, 1, 0, 0)], [BattleGround.Shark("O0", Tank, 50, 1, 0, 0)]);
        (log.IsAIAvailable, log.SkillChargeFactor) = (true, 10);
        BattleGround.Play(new BattleService(
            BattleServiceMode.RECORD, log, BattleGround.Sources, BattleService.eVirtualMode.NULL, BattleService.eGameplayMode.DUEL_SWITCH,
            service => [new BattleSubService_Tracker(service, id => id[0] == 'P', records.Add)]));

        // First throws if no such skill was used, so a battle without one fails instead of passing
        // unnoticed.
        ClientTracker_BATTLE_SKILL_TRIGGER skill = records.OfType<ClientTracker_BATTLE_SKILL_TRIGGER>().First(use => use.shark_skill_type == 0);
        Assert.Equal((skill.breed, "O0", 1), (skill.shark_breed_off, skill.shark_uid_off, skill.is_opponent));
    }

    private static BattleLog_Shark Shark(string id, int level) => BattleGround.Shark(id, Tank, level, 0, 0, 0);

    /// <summary>
    /// The session is fixed, so battles from equal teams run alike each time. Teams start without
    /// life entries, and the AI flag stays unset unless a test sets it.
    /// </summary>
    private static BattleLog Log(List<BattleLog_Shark> players, List<BattleLog_Shark> opponents) => new()
    {
        Session = "course",
        PlayerTeam = players,
        OpponentTeam = opponents,
        FPS = 10,
        SkillChargeFactor = 1,
        BiteDamageFactor = 1,
    };

    /// <summary>
    /// The watcher comes as a function because it needs the service it belongs to, which exists
    /// only once this constructor runs.
    /// </summary>
    private static BattleService Duel(
        List<BattleLog_Shark> players, List<BattleLog_Shark> opponents, Func<IBattleService, BattleSubServiceBase> watch) =>
        new(
            BattleServiceMode.RECORD,
            Log(players, opponents),
            BattleGround.Sources,
            BattleService.eVirtualMode.NULL,
            BattleService.eGameplayMode.DUEL_SWITCH,
            service => [watch(service)]);

    /// <summary>
    /// Passes service commands to hear and MVC commands to tell; one that was not given is ignored.
    /// </summary>
    private sealed class Watcher(
        IBattleService service, Action<BattleServiceCommand>? hear = null, Action<BattleCommand>? tell = null)
        : BattleSubServiceBase(service, eServiceName.UISource)
    {
        public override void OnBattleServiceCommandTriggered(BattleServiceCommand command) => hear?.Invoke(command);

        public override void OnBattleMVCCommandTriggered(BattleCommand command) => tell?.Invoke(command);
    }
}
