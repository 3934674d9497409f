using Dorvane.BaseGame.Core.Config;
using Vantor;

namespace ZOLT.Benchmarks;

/// <summary>Fights battles to their end. Many threads may share it.</summary>
internal sealed class BattleRunner : IDisposable
{
    private const int LongestBattle = 10_000;

    private readonly HeadlessGame game = new();

    public BattleRunner(GameConfigCollection tables)
    {
        game.Engine.Assets.Types.Add(typeof(BattleService).Assembly);
        game.Engine.Assets.Types.Add(typeof(TrialBattleConfiguration).Assembly);
        game.Engine.Assets.AddSource(ContentFolder.OfGame());
        Sources = BattleSources.Of(game.Engine.Assets, tables);

        // What is read when it is first asked for must be there before threads ask.
        tables.GetBreedRepository().GetBreedsWithConditon<NormalBreed>(static _ => true).ForEach(breed => Sources.Assets.GetSkillDataList(breed.VisualId));
        tables.GetBossBreedConfig().FindAll().ForEach(boss =>
        {
            Sources.Assets.GetSkillDataList(boss.mesh_id);
            Sources.Assets.GetRaidRhythms(boss.breed_id);
        });
        tables.GetBossTournamentConfig().GetRecommendBreeds().ForEach(row => Sources.Assets.GetSkillData(row.bonus));
        Sources.Assets.GetRhythms();
        Sections = game.Engine.Assets.Load<TrialBattleConfiguration>("trials/Configuration")!.Sections;
        Trials = Sections.SelectMany(section => TrialBattleLevelConfig.MakeAll(Sources, section)).ToDictionary(static level => level.Id);
        PreparedDuels = game.Engine.Assets.Load<ArenaLocalMatchMakingConfig>("arena/LocalMatchMaking")!.Tier;
    }

    public BattleServiceConfigSourceCollection Sources { get; }

    /// <summary>The sections of the trials, in their order.</summary>
    public IReadOnlyList<TrialBattleSectionConfig> Sections { get; }

    /// <summary>The levels of all trials by their ids.</summary>
    public IReadOnlyDictionary<string, TrialBattleLevelConfig> Trials { get; }

    /// <summary>The duels of the lowest tiers. In the others the server finds opponents.</summary>
    public IReadOnlyList<ArenaLocalMatchMakingTierConfig> PreparedDuels { get; }

    /// <summary>Fights a battle as its record before the first frame describes it.</summary>
    /// <param name="makePlayer">Who fires the player's skills; an automatic player when nobody is named.</param>
    public BattleService Fight(
        BattleLog log,
        Func<IBattleService, BattleSubServiceBase>? makePlayer = null,
        BattleService.eGameplayMode mode = BattleService.eGameplayMode.DUEL_SWITCH,
        GameConfigCollection? tables = null)
    {
        makePlayer ??= static service => new AutomaticPlayer(service);
        BattleServiceConfigSourceCollection sources = Sources with { Configs = tables ?? Sources.Configs };
        BattleService battle = new(BattleServiceMode.RECORD, log, sources, BattleService.eVirtualMode.NULL, mode, service => [makePlayer(service)]);
        while (!battle.IsOver && battle.Frame < LongestBattle)
        {
            battle.Update();
        }

        return battle;
    }

    /// <param name="match">Who meets whom.</param>
    /// <param name="tables">Those of the player; the common ones when they are left out.</param>
    public BattleOutcome Fight(BattleMatch match, GameConfigCollection? tables = null) =>
        BattleOutcome.Of(Fight(match.CreateLog("", "", battleFieldId: 0, []), mode: match.GameplayModel, tables: tables), new Dictionary<string, int>());

    public void Dispose() => game.Dispose();
}
