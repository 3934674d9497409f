using Dorvane.BaseGame.Core.Config;
using Vantor;

namespace ZOLT.Benchmarks;

/// <summary>Fights battles to their end, with skills that fire by themselves. Players on all threads may share it.</summary>
internal sealed class BattleGround : IDisposable
{
    private const int LongestBattle = 10_000;

    private readonly HeadlessGame game = new();
    private readonly BattleServiceConfigSourceCollection sources;

    public BattleGround(GameConfigCollection tables)
    {
        game.Engine.Assets.Types.Add(typeof(BattleService).Assembly);
        game.Engine.Assets.Types.Add(typeof(TrialBattleConfiguration).Assembly);
        game.Engine.Assets.AddSource(ContentFolder.OfGame());
        sources = BattleSources.Of(game.Engine.Assets, tables);

        // What is read when it is first asked for must be there before threads ask.
        tables.GetBreedRepository().GetBreedsWithConditon<NormalBreed>(static _ => true).ForEach(breed => sources.Assets.GetSkillDataList(breed.VisualId));
        sources.Assets.GetRhythms();
        Trials = game.Engine.Assets.Load<TrialBattleConfiguration>("trials/Configuration")!.Sections
            .SelectMany(section => TrialBattleLevelConfig.MakeAll(sources, section)).ToDictionary(static level => level.Id);
        PreparedDuels = game.Engine.Assets.Load<ArenaLocalMatchMakingConfig>("arena/LocalMatchMaking")!.Tier
            .ConvertAll(static tier => tier.MatchMakingTeamList);
    }

    /// <summary>The levels of all trials by their ids.</summary>
    public IReadOnlyDictionary<string, TrialBattleLevelConfig> Trials { get; }

    /// <summary>The duels of the lowest tiers. In the others the server finds opponents.</summary>
    public IReadOnlyList<List<ArenaLocalMatchMakingTierConfigTeam>> PreparedDuels { get; }

    public BattleOutcome Fight(BattleMatch match)
    {
        BattleService battle = new(
            BattleServiceMode.RECORD,
            match.CreateLog("", "", battleFieldId: 0, []),
            sources,
            BattleService.eVirtualMode.NULL,
            match.GameplayModel,
            static service => [new AutomaticPlayer(service)]);
        while (!battle.IsOver && battle.Frame < LongestBattle)
        {
            battle.Update();
        }

        return BattleOutcome.Of(battle, new Dictionary<string, int>());
    }

    public void Dispose() => game.Dispose();
}
