/*
 * Supplies battle tests with real content, random or chosen teams, and a loop that plays a battle
 * to its end. Sources loads the configuration and assets once and hands them to every battle made
 * here. RandomLog and RandomPlayer draw from seeded generators, so the same seed gives the same
 * record and, on the same battle, the same inputs. Create makes the service, Play steps it frame
 * by frame, and Digest turns its state into text that two runs can be compared by.
 */
using Dorvane.BaseGame;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Vantor;

namespace ZOLT.Tests.Battles;

/// <summary>Plays whole battles with the game's real content.</summary>
internal static class BattleGround
{
    /// <summary>No battle lasts ten minutes.</summary>
    private const int LongestBattle = 6000;

    /// <summary>
    /// Loaded on first use and then kept for the whole process. Lazy lets one thread do the work
    /// while others wait, and it also keeps an exception, so a failed load fails every later use as
    /// well.
    /// </summary>
    private static readonly Lazy<BattleServiceConfigSourceCollection> Shared = new(() =>
    {
        GameConfigCollection configs = new();
        configs.LoadFromConfigDictionary(ConfigGroupScript.Init(), resolveConfig: true);
        GameEngine engine = new HeadlessGame().Engine;
        engine.Assets.Types.Add(typeof(BattleService).Assembly);
        engine.Assets.AddSource(KeptContent.OfGame);
        return BattleSources.Of(new Files(engine), configs);
    });

    private static readonly Lazy<List<Breed>> Fighters = new(() =>
        Sources.Configs.GetBreedRepository().GetBreedsWithConditon<Breed>(breed => breed is IBreedFightable));

    public static BattleServiceConfigSourceCollection Sources => Shared.Value;

    /// <summary>Three random sharks against three, of any species and level.</summary>
    public static BattleLog RandomLog(int seed, int teamSize = 3)
    {
        GLibcRandR random = new(seed + 1);
        // The initializers run in the order written and share one generator: players, opponents,
        // then bubbles. Moving a line or adding a draw changes the record that belongs to each
        // seed.
        return new BattleLog
        {
            Session = $"random {seed}",
            PlayerTeam = RandomTeam(random, "P", teamSize),
            OpponentTeam = RandomTeam(random, "O", teamSize),
            FPS = 10,
            IsAIAvailable = true,
            IsBubbleAvailable = random.Next(2) == 0,
            SkillChargeFactor = 1,
            BiteDamageFactor = 1,
        };
    }

    public static BattleLog_Shark Shark(string id, Breed breed, int level, params int[] skills) =>
        new() { uid = id, breedId = breed.BreedId, level = level, skillLevel = [.. skills] };

    /// <summary>One of the giant squids, with all its skills.</summary>
    public static BattleLog_Shark Boss(int seed)
    {
        List<BossBreed> bosses = Sources.Configs.GetBreedRepository().GetBreedsWithConditon<BossBreed>(_ => true);
        BossBreed boss = bosses[seed % bosses.Count];
        // Levels run from 1 to 20: seed 45 gives 1 + 5 = 6. The seed must not be negative, or the
        // index above fails. The boss's own id serves as uid, so the same boss twice in one record
        // would share it.
        return new BattleLog_Shark { uid = boss.Id, breedId = boss.Id, level = 1 + (seed % 20), skillLevel = [1, 1, 1] };
    }

    public static bool HasSkill(Breed breed, string word) =>
        Sources.Assets.GetSkillDataList(breed.VisualId).SkillDataList.Exists(slot => slot.Exists(skill => skill.Name.StartsWith(word)));

    /// <summary>Everything that one frame hands on to the next, as far as sharks show it.</summary>
    public static string Digest(BattleService battle) =>
        $"{battle.Frame} {battle.GetService<BattleSubService_Random>()!.State} " + string.Join(' ', battle.Data.Members.All.Select(shark =>
            $"{shark.Id}:{shark.Life}/{shark.MaxLife},{shark.Attack},{shark.Buffs.GetBuffCount()},"
            + string.Join('|', shark.Skills.Select(skill => $"{skill.State}{skill.CoolDownProgress}"))));

    public static BattleService Create(
        BattleLog log,
        BattleService.eGameplayMode mode = BattleService.eGameplayMode.DUEL_SWITCH,
        BattleServiceMode serviceMode = BattleServiceMode.RECORD,
        BattleService.eVirtualMode virtualMode = BattleService.eVirtualMode.NULL) =>
        new(serviceMode, log, Sources, virtualMode, mode, service => [new BattleSubService_ServiceLog(service)]);

    /// <param name="act">Plays before each frame.</param>
    public static BattleService Play(BattleService battle, Action<BattleService>? act = null)
    {
        while (!battle.IsOver)
        {
            // Comes before Update so that inputs are in place for the frame about to run.
            act?.Invoke(battle);
            battle.Update();
            // Stops a battle that would go on for ever, and prints the whole record so that it can
            // be played again.
            Assert.True(battle.Frame < LongestBattle, $"{battle.Log.Session} does not end: {battle.Log.ToJson()}");
        }

        return battle;
    }

    /// <summary>Fires skills, calls sharks and taps bubbles at random.</summary>
    public static Action<BattleService> RandomPlayer(int seed)
    {
        // The returned function keeps this generator, so a repeat of the same inputs needs a new
        // function from the same seed, not the used one.
        GLibcRandR random = new(seed + 1);
        return battle =>
        {
            IReadOnlyList<BattleSharkData> team = battle.Data.Members.Players;
            BattleSharkData shark = team[random.Next(team.Count)];
            // Only 0, 1 and 2 of twelve values act, so about three frames in four pass without
            // input. Of the calls, one in three removes a shark and the rest add one.
            switch (random.Next(12))
            {
                case 0:
                    battle.Input.Excute(new BattleInputBehaviour_SKILL_TRIGGER(shark.Id, random.Next(3)));
                    break;
                case 1:
                    BattleInputBehaviour_TRAFFIC_CALL.eModel model = random.Next(3) == 0
                        ? BattleInputBehaviour_TRAFFIC_CALL.eModel.REMOVE
                        : BattleInputBehaviour_TRAFFIC_CALL.eModel.ADD;
                    battle.Input.Excute(new BattleInputBehaviour_TRAFFIC_CALL(model, shark.Id));
                    break;
                // Takes the newest entry of Packs at the end of the list; without the service or
                // with no packs the pattern fails and nothing happens.
                case 2 when battle.GetService<BattleSubService_EnergyPack>() is { Packs: [.., var bubble] }:
                    battle.Input.Excute(new BattleInputBehaviour_ENERGY_PACK_COLLECTED(bubble.InstanceId));
                    break;
            }
        };
    }

    private static List<BattleLog_Shark> RandomTeam(GLibcRandR random, string side, int size) =>
    [
        .. Enumerable.Range(0, size).Select(place =>
        {
            Breed breed = Fighters.Value[random.Next(Fighters.Value.Count)];
            return Shark(
                side + place,
                breed,
                1 + random.Next(breed.MaxLevel),
                [.. breed.GetMaxSkillLevel().Select(max => random.Next(max + 1))]);
        }),
    ];

    /// <summary>Reads for whatever thread a battle runs on; the content lets one in at a time.</summary>
    private sealed class Files(GameEngine engine) : IBattleAssets
    {
        public bool Exists(string path) => engine.Assets.Exists(path);

        public T? Load<T>(string path)
            where T : DataAsset
        {
            // Must come before Load on each call, since the calling thread may not be the one that
            // used the engine last.
            engine.Enter();
            return engine.Assets.Load<T>(path);
        }
    }
}
