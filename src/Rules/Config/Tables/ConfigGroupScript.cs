using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>The set of tables that the game brings along.</summary>
public static class ConfigGroupScript
{
    /// <summary>The version of the set; its last piece is the build that a cached set is weighed against.</summary>
    public const string Version = "0.5.0.66587";

    /// <summary>Every built-in table, in the order in which they are built, patched and signed.</summary>
    private static readonly Func<GameConfigBase>[] Tables =
    [
        () => new StaticAreaConfig(),
        () => new StaticArenaConfig(),
        () => new StaticBattleAreaConfig(),
        () => new StaticBlackListArenaRewardConfig(),
        () => new StaticBossBreedConfig(),
        () => new StaticBossTournamentConfig(),
        () => new StaticBreakThroughConfig(),
        () => new StaticBreedCollectionRewardConfig(),
        () => new StaticBreedConfig(),
        () => new StaticBreedCostConfig(),
        () => new StaticBreedFightParaConfig(),
        () => new StaticBreedingSettingConfig(),
        () => new StaticBreedMatchRecommendConfig(),
        () => new StaticBreedRecipeConfig(),
        () => new StaticEventBreedRecipeConfig(),
        () => new StaticBuildingConfig(),
        () => new StaticClanConfig(),
        () => new StaticClanRecommendConfig(),
        () => new StaticClanShopConfig(),
        () => new StaticDonateFoodConfig(),
        () => new StaticEndlessBattleConfig(),
        () => new StaticExplorationConfig(),
        () => new StaticFamilyChestConfig(),
        () => new StaticFamilyFarmConfig(),
        () => new StaticFishLevelConfig(),
        () => new StaticFishLevelupConfig(),
        () => new StaticFoodConfig(),
        () => new StaticFoodExchangeSettingConfig(),
        () => new StaticFrogmanSettingConfig(),
        () => new StaticGlobalSettingConfig(),
        () => new StaticInitDataConfig(),
        () => new StaticItemTypeConfig(),
        () => new StaticLandMarkConfig(),
        () => new StaticLandMarkExplorationConfig(),
        () => new StaticMapEventConfig(),
        () => new StaticMatchMakingSkipConfig(),
        () => new StaticPartyConfig(),
        () => new StaticPortraitFrameConfig(),
        () => new StaticProduceConfig(),
        () => new StaticScrollingMessageConfig(),
        () => new StaticSeaAnimalConfig(),
        () => new StaticSeaAnimalInteractionConfig(),
        () => new StaticSkillPowerConfig(),
        () => new StaticSpecialBreedingPossibilityConfig(),
        () => new StaticStorageConfig(),
        () => new StaticTimeCostConfig(),
        () => new StaticTrainConfig(),
        () => new StaticTrainCostConfig(),
        () => new StaticTrainSettingsConfig(),
        () => new StaticTrialConfig(),
        () => new StaticTrialFarmConfig(),
    ];

    public static Dictionary<string, GameConfigBase?> Init()
    {
        Dictionary<string, GameConfigBase?> tables = new(Tables.Length);
        foreach (Func<GameConfigBase> build in Tables)
        {
            GameConfigBase table = build();
            tables.Add(table.ConfigKey!, table);
        }

        return tables;
    }

    public static void PatchA(Dictionary<string, GameConfigBase?> allConfig) => Patch(allConfig, table => table.PatchA());

    public static void PatchB(Dictionary<string, GameConfigBase?> allConfig) => Patch(allConfig, table => table.PatchB());

    public static void PatchC(Dictionary<string, GameConfigBase?> allConfig) => Patch(allConfig, table => table.PatchC());

    private static void Patch(Dictionary<string, GameConfigBase?> allConfig, Action<IBuiltInTable> patch)
    {
        foreach (GameConfigBase? table in allConfig.Values)
        {
            patch((IBuiltInTable)table!);
        }
    }
}
