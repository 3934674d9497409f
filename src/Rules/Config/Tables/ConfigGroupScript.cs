/*
 * Builds the set of built-in tables, lets a config group change it and names each table by a
 * signature. Init makes new tables on each call and files them under their keys; the Patch methods
 * that take tables then change such a set in place. The signatures come from a separate set that
 * is built once, on first use, and never patched. GetSignatures hands out a copy, so a caller can
 * change its own without touching the shared one.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>The set of tables that the game brings along.</summary>
public static class ConfigGroupScript
{
    /// <summary>The version of the set; its last piece is the build that a cached set is weighed against.</summary>
    public const string Version = "0.5.0.66587";

    /// <summary>The signatures of all tables; the key is the process's own, and the rows never change.</summary>
    private static readonly Lazy<Dictionary<string, string>> Signatures =
        new(() => Init().ToDictionary(table => table.Key, table => table.Value!.GetSignature()));

    /// <summary>Builds all tables anew.</summary>
    public static Dictionary<string, GameConfigBase?> Init()
    {
        Dictionary<string, GameConfigBase?> tables = [];
        foreach (GameConfigBase table in Build())
        {
            // Add throws on a null key and on one already taken, so each table needs a key of its
            // own. Such a failure inside Signatures is kept by the Lazy, and each later
            // GetSignatures call throws it again.
            tables.Add(table.ConfigKey!, table);
        }

        return tables;
    }

    /// <summary>
    /// Calls each table's own PatchA; a table that does not define one gets the empty body from the
    /// interface and stays as built. The rows are changed in place, so the set should come fresh
    /// from Init and not be shared with players outside the group.
    /// </summary>
    public static void PatchA(Dictionary<string, GameConfigBase?> allConfig) => Patch(allConfig, table => table.PatchA());

    /// <summary>
    /// Calls only the hook of group B, so changes made for group A are not included.
    /// </summary>
    public static void PatchB(Dictionary<string, GameConfigBase?> allConfig) => Patch(allConfig, table => table.PatchB());

    public static void PatchC(Dictionary<string, GameConfigBase?> allConfig) => Patch(allConfig, table => table.PatchC());

    /// <summary>The signature by which a login names each built-in table.</summary>
    public static Dictionary<string, string> GetSignatures() => new(Signatures.Value);

    /// <summary>Changes the signatures of the tables that group A changes, and gives the version of its set.</summary>
    public static string PatchA(Dictionary<string, string> signatures) => Version;

    public static string PatchB(Dictionary<string, string> signatures) => Version;

    public static string PatchC(Dictionary<string, string> signatures) => Version;

    /// <summary>
    /// Holds the walk that the three groups share; the delegate picks the hook.
    /// </summary>
    private static void Patch(Dictionary<string, GameConfigBase?> allConfig, Action<IBuiltInTable> patch)
    {
        // A hook receives its table and not the dictionary, so it can change rows but cannot add
        // or replace a table during the walk.
        foreach (GameConfigBase? table in allConfig.Values)
        {
            // The cast is needed because the empty default hooks can be reached only through the
            // interface. A table that does not implement it throws here, and a null entry passes
            // the cast but fails when the hook is called.
            patch((IBuiltInTable)table!);
        }
    }

    /// <summary>Every built-in table, in the order in which they are built, patched and signed.</summary>
    private static GameConfigBase[] Build() =>
    [
        new StaticAreaConfig(),
        new StaticArenaConfig(),
        new StaticBattleAreaConfig(),
        new StaticBlackListArenaRewardConfig(),
        new StaticBossBreedConfig(),
        new StaticBossTournamentConfig(),
        new StaticBreakThroughConfig(),
        new StaticBreedCollectionRewardConfig(),
        new StaticBreedConfig(),
        new StaticBreedCostConfig(),
        new StaticBreedFightParaConfig(),
        new StaticBreedingSettingConfig(),
        new StaticBreedMatchRecommendConfig(),
        new StaticBreedParaConfig(),
        new StaticBreedRecipeConfig(),
        new StaticEventBreedRecipeConfig(),
        new StaticBuildingConfig(),
        new StaticClanConfig(),
        new StaticClanRecommendConfig(),
        new StaticClanShopConfig(),
        new StaticDailyQuestConfig(),
        new StaticDonateFoodConfig(),
        new StaticEndlessBattleConfig(),
        new StaticExplorationConfig(),
        new StaticFamilyChestConfig(),
        new StaticFamilyFarmConfig(),
        new StaticFeatureUnlockConfig(),
        new StaticFishLevelConfig(),
        new StaticFishLevelupConfig(),
        new StaticFoodConfig(),
        new StaticFoodExchangeSettingConfig(),
        new StaticFrogmanSettingConfig(),
        new StaticGlobalSettingConfig(),
        new StaticInitDataConfig(),
        new StaticItemConfig(),
        new StaticItemTypeConfig(),
        new StaticLandMarkConfig(),
        new StaticLandMarkExplorationConfig(),
        new StaticLoginRewardBonusConfig(),
        new StaticLoginRewardConfig(),
        new StaticMapEventConfig(),
        new StaticMatchMakingSkipConfig(),
        new StaticMilestoneQuestConfig(),
        new StaticMondayLuckyDrawConfig(),
        new StaticObjectiveQuestConfig(),
        new StaticPackConfig(),
        new StaticPartyConfig(),
        new StaticPlayerLevelConfig(),
        new StaticPortraitFrameConfig(),
        new StaticProduceConfig(),
        new StaticFeaturePackConfig(),
        new StaticProsperityRewardConfig(),
        new StaticReefRequestConfig(),
        new StaticScrollingMessageConfig(),
        new StaticSeaAnimalConfig(),
        new StaticSeaAnimalInteractionConfig(),
        new StaticShopPackRuleConfig(),
        new StaticSkillPowerConfig(),
        new StaticSpecialBreedingPossibilityConfig(),
        new StaticStorageConfig(),
        new StaticTimeCostConfig(),
        new StaticTrainConfig(),
        new StaticTrainCostConfig(),
        new StaticTrainSettingsConfig(),
        new StaticTrialConfig(),
        new StaticTrialFarmConfig(),
        new StaticTutorialCouponConfig(),
    ];
}
