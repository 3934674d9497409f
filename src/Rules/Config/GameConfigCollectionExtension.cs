/*
 * Gives tables their own typed getters, so that callers need neither key nor cast. A getter such
 * as GetFoodConfig passes GameConfigKey.Food to the private generic Get, which calls the public
 * Get; that turns the key into text through GameConfigKeyString and asks GetConfig for the table
 * of that name, and the generic Get casts the result. Class and key names do not always agree, so
 * each pairing has to be kept right by hand: the compiler accepts any table class with any key.
 * The only state is the array of key texts, filled once and then only read.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>Typed access to the tables of a collection.</summary>
/// <remarks>A getter gives null only when a table of another class was placed under its key.</remarks>
public static class GameConfigCollectionExtension
{
    /// <summary>The key text of each value of <see cref="GameConfigKey"/>.</summary>
    private static readonly string[] GameConfigKeyString =
        [.. Enumerable.Range(0, (int)GameConfigKey.BreedFightPara + 1).Select(value => ((GameConfigKey)value).ToString())];

    /// <summary>
    /// The key's number is the index into GameConfigKeyString, so key n reads entry n. The array
    /// ends at BreedFightPara; a key with a higher number throws IndexOutOfRangeException before
    /// the collection is asked. Whoever adds a key above BreedFightPara must raise the end of the
    /// range as well.
    /// </summary>
    public static GameConfigBase Get(this GameConfigCollection collection, GameConfigKey key) =>
        collection.GetConfig(GameConfigKeyString[(int)key]);

    public static BreedConfig GetBreedConfig(this GameConfigCollection collection) =>
        collection.Get<BreedConfig>(GameConfigKey.Breed);

    /// <summary>
    /// The key is BreedPara2, with a digit that the class name lacks.
    /// </summary>
    public static BreedParaConfig GetBreedParaConfig(this GameConfigCollection collection) =>
        collection.Get<BreedParaConfig>(GameConfigKey.BreedPara2);

    public static BreedRecipeConfig GetBreedRecipeConfig(this GameConfigCollection collection) =>
        collection.Get<BreedRecipeConfig>(GameConfigKey.BreedRecipe);

    public static BreedCollectionRewardConfig GetBreedCollectionRewardConfig(this GameConfigCollection collection) =>
        collection.Get<BreedCollectionRewardConfig>(GameConfigKey.BreedCollectionReward);

    /// <summary>
    /// The key FishLevel is easily confused with FishLevelup, which belongs to
    /// GetFishLevelupConfig; swapping them would still compile.
    /// </summary>
    public static FishLevelConfig GetFishLevelConfig(this GameConfigCollection collection) =>
        collection.Get<FishLevelConfig>(GameConfigKey.FishLevel);

    public static ItemTypeConfig GetItemTypeConfig(this GameConfigCollection collection) =>
        collection.Get<ItemTypeConfig>(GameConfigKey.ItemType);

    public static ItemConfig GetItemConfig(this GameConfigCollection collection) =>
        collection.Get<ItemConfig>(GameConfigKey.Item);

    public static ArenaConfig GetArenaConfig(this GameConfigCollection collection) =>
        collection.Get<ArenaConfig>(GameConfigKey.Arena);

    public static BreakThroughConfig GetBreakThroughConfig(this GameConfigCollection collection) =>
        collection.Get<BreakThroughConfig>(GameConfigKey.BreakThrough);

    public static BreedCostConfig GetBreedCostConfig(this GameConfigCollection collection) =>
        collection.Get<BreedCostConfig>(GameConfigKey.BreedCost);

    /// <summary>
    /// Normal and giant foods share this table; IsGiantFood tells them apart.
    /// </summary>
    public static FoodConfig GetFoodConfig(this GameConfigCollection collection) =>
        collection.Get<FoodConfig>(GameConfigKey.Food);

    /// <summary>
    /// Serves the building rows and also the food factory limits per player level.
    /// </summary>
    public static BuildingConfig GetBuildingConfig(this GameConfigCollection collection) =>
        collection.Get<BuildingConfig>(GameConfigKey.Building);

    /// <summary>
    /// Its building lookups take the id of a building level, not of a building.
    /// </summary>
    public static ProduceConfig GetProduceConfig(this GameConfigCollection collection) =>
        collection.Get<ProduceConfig>(GameConfigKey.Produce);

    /// <summary>
    /// Holds capacities only; which building stores which stock is fixed in
    /// BuildingConfig.StorageStockTypeMapper.
    /// </summary>
    public static StorageConfig GetStorageConfig(this GameConfigCollection collection) =>
        collection.Get<StorageConfig>(GameConfigKey.Storage);

    public static PlayerLevelConfig GetPlayerLevelConfig(this GameConfigCollection collection) =>
        collection.Get<PlayerLevelConfig>(GameConfigKey.PlayerLevel);

    /// <summary>
    /// Gives durations by skill level. Costs and rewards are in TrainCostConfig, the percentages
    /// taken off in TrainSettingsConfig.
    /// </summary>
    public static TrainConfig GetTrainConfig(this GameConfigCollection collection) =>
        collection.Get<TrainConfig>(GameConfigKey.Train);

    /// <summary>
    /// The starting items are its elements; the starting buildings are a separate list, Buildings.
    /// </summary>
    public static InitDataConfig GetInitDataConfig(this GameConfigCollection collection) =>
        collection.Get<InitDataConfig>(GameConfigKey.InitData);

    public static AreaConfig GetAreaConfig(this GameConfigCollection collection) =>
        collection.Get<AreaConfig>(GameConfigKey.Area);

    public static FamilyChestConfig GetFamilyChestConfig(this GameConfigCollection collection) =>
        collection.Get<FamilyChestConfig>(GameConfigKey.FamilyChest);

    /// <summary>
    /// Its rows are found by progress, which counts from 1 over all of a shark's skills, not by the
    /// single skill level that TrainConfig uses.
    /// </summary>
    public static TrainCostConfig GetTrainCostConfig(this GameConfigCollection collection) =>
        collection.Get<TrainCostConfig>(GameConfigKey.TrainCost);

    public static ExplorationConfig GetExplorationConfig(this GameConfigCollection collection) =>
        collection.Get<ExplorationConfig>(GameConfigKey.Exploration);

    public static PackConfig GetPackConfig(this GameConfigCollection collection) =>
        collection.Get<PackConfig>(GameConfigKey.Pack);

    public static DailyQuestConfig GetDailyQuestConfig(this GameConfigCollection collection) =>
        collection.Get<DailyQuestConfig>(GameConfigKey.DailyQuest);

    public static LoginRewardConfig GetLoginRewardConfig(this GameConfigCollection collection) =>
        collection.Get<LoginRewardConfig>(GameConfigKey.LoginReward);

    public static MapEventConfig GetMapEventConfig(this GameConfigCollection collection) =>
        collection.Get<MapEventConfig>(GameConfigKey.MapEvent);

    /// <summary>
    /// GetByPlayerLevel on this table throws for a level without a row, unlike the nullable lookups
    /// of AreaConfig or FoodConfig.
    /// </summary>
    public static DonateFoodConfig GetDonateFoodConfig(this GameConfigCollection collection) =>
        collection.Get<DonateFoodConfig>(GameConfigKey.DonateFood);

    public static BattleAreaConfig GetBattleAreaConfig(this GameConfigCollection collection) =>
        collection.Get<BattleAreaConfig>(GameConfigKey.BattleArea);

    public static ProsperityRewardConfig GetProsperityRewardConfig(this GameConfigCollection collection) =>
        collection.Get<ProsperityRewardConfig>(GameConfigKey.ProsperityReward);

    /// <summary>
    /// Covers the clans themselves; recommendations and the shop have their own keys, ClanRecommend
    /// and ClanShop.
    /// </summary>
    public static ClanConfig GetClanConfig(this GameConfigCollection collection) =>
        collection.Get<ClanConfig>(GameConfigKey.Clan);

    public static ClanRecommendConfig GetClanRecommendConfig(this GameConfigCollection collection) =>
        collection.Get<ClanRecommendConfig>(GameConfigKey.ClanRecommend);

    /// <summary>
    /// The key is plural, SeaAnimals, while class and getter are singular. SeaAnimalInteraction is
    /// a different table.
    /// </summary>
    public static SeaAnimalConfig GetSeaAnimalConfig(this GameConfigCollection collection) =>
        collection.Get<SeaAnimalConfig>(GameConfigKey.SeaAnimals);

    /// <summary>
    /// Plural key, BreedingSettings, for a class with the singular Setting.
    /// </summary>
    public static BreedingSettingConfig GetBreedingSettingConfig(this GameConfigCollection collection) =>
        collection.Get<BreedingSettingConfig>(GameConfigKey.BreedingSettings);

    public static SkillPowerConfig GetSkillPowerConfig(this GameConfigCollection collection) =>
        collection.Get<SkillPowerConfig>(GameConfigKey.SkillPower);

    public static FeatureUnlockConfig GetFeatureUnlockConfig(this GameConfigCollection collection) =>
        collection.Get<FeatureUnlockConfig>(GameConfigKey.FeatureUnlock);

    /// <summary>
    /// Plural key and singular class here too.
    /// </summary>
    public static FrogmanSettingConfig GetFrogmanSettingConfig(this GameConfigCollection collection) =>
        collection.Get<FrogmanSettingConfig>(GameConfigKey.FrogmanSettings);

    /// <summary>
    /// The getter's name leaves out Setting, which both the class and the key contain.
    /// </summary>
    public static FoodExchangeSettingConfig GetFoodExchangeConfig(this GameConfigCollection collection) =>
        collection.Get<FoodExchangeSettingConfig>(GameConfigKey.FoodExchangeSettings);

    /// <summary>
    /// Reads LandmarkChest, although the class is named for exploration. The key Landmark belongs
    /// to GetLandMarkConfig, and Exploration to GetExplorationConfig.
    /// </summary>
    public static LandMarkExplorationConfig GetLandMarkExplorationConfig(this GameConfigCollection collection) =>
        collection.Get<LandMarkExplorationConfig>(GameConfigKey.LandmarkChest);

    public static ScrollingMessageConfig GetScrollingMessageConfig(this GameConfigCollection collection) =>
        collection.Get<ScrollingMessageConfig>(GameConfigKey.ScrollingMessage);

    /// <summary>
    /// The key ends in Cost and writes Matchmaking as one word, so a search for the class name will
    /// not find it.
    /// </summary>
    public static MatchMakingSkipConfig GetMatchMakingSkipConfig(this GameConfigCollection collection) =>
        collection.Get<MatchMakingSkipConfig>(GameConfigKey.MatchmakingSkipCost);

    /// <summary>
    /// The key has a small m, the class a capital one. The text sent to GetConfig comes from the
    /// enum member, so the key's spelling is the one that counts.
    /// </summary>
    public static LandMarkConfig GetLandMarkConfig(this GameConfigCollection collection) =>
        collection.Get<LandMarkConfig>(GameConfigKey.Landmark);

    public static TutorialCouponConfig GetTutorialCouponConfig(this GameConfigCollection collection) =>
        collection.Get<TutorialCouponConfig>(GameConfigKey.TutorialCoupon);

    public static GlobalSettingConfig GetGlobalSettingConfig(this GameConfigCollection collection) =>
        collection.Get<GlobalSettingConfig>(GameConfigKey.GlobalSettings);

    /// <summary>
    /// The key TrainingSettings equals the text in the class's GameConfig attribute; the class name
    /// itself is shorter.
    /// </summary>
    public static TrainSettingsConfig GetTrainSettingsConfig(this GameConfigCollection collection) =>
        collection.Get<TrainSettingsConfig>(GameConfigKey.TrainingSettings);

    /// <summary>
    /// Event recipes are a table apart from BreedRecipe, and their key is plural.
    /// </summary>
    public static EventBreedRecipeConfig GetEventBreedRecipeConfig(this GameConfigCollection collection) =>
        collection.Get<EventBreedRecipeConfig>(GameConfigKey.EventBreedRecipes);

    public static EndlessBattleConfig GetEndlessBattleConfig(this GameConfigCollection collection) =>
        collection.Get<EndlessBattleConfig>(GameConfigKey.EndlessBattle);

    public static ShopPackRuleConfig GetShopPackRuleConfig(this GameConfigCollection collection) =>
        collection.Get<ShopPackRuleConfig>(GameConfigKey.ShopPackRule);

    /// <summary>
    /// The key RecommendBreed turns the words of the class name around and drops Match.
    /// </summary>
    public static BreedMatchRecommendConfig GetBreedMatchRecommendConfig(this GameConfigCollection collection) =>
        collection.Get<BreedMatchRecommendConfig>(GameConfigKey.RecommendBreed);

    public static PortraitFrameConfig GetPortraitFrameConfig(this GameConfigCollection collection) =>
        collection.Get<PortraitFrameConfig>(GameConfigKey.PortraitFrame);

    public static ClanShopConfig GetClanShopConfig(this GameConfigCollection collection) =>
        collection.Get<ClanShopConfig>(GameConfigKey.ClanShop);

    public static BossBreedConfig GetBossBreedConfig(this GameConfigCollection collection) =>
        collection.Get<BossBreedConfig>(GameConfigKey.BossBreed);

    public static BossTournamentConfig GetBossTournamentConfig(this GameConfigCollection collection) =>
        collection.Get<BossTournamentConfig>(GameConfigKey.BossTournament);

    public static LoginRewardBonusConfig GetLoginRewardBonusConfig(this GameConfigCollection collection) =>
        collection.Get<LoginRewardBonusConfig>(GameConfigKey.LoginRewardBonus);

    /// <summary>
    /// The class says Request where the key says Quest.
    /// </summary>
    public static ReefRequestConfig GetReefRequestConfig(this GameConfigCollection collection) =>
        collection.Get<ReefRequestConfig>(GameConfigKey.ReefQuest);

    public static SeaAnimalInteractionConfig GetSeaAnimalInteractionConfig(this GameConfigCollection collection) =>
        collection.Get<SeaAnimalInteractionConfig>(GameConfigKey.SeaAnimalInteraction);

    public static FeaturePackConfig GetFeaturePackConfig(this GameConfigCollection collection) =>
        collection.Get<FeaturePackConfig>(GameConfigKey.FeaturePack);

    public static PartyConfig GetPartyConfig(this GameConfigCollection collection) =>
        collection.Get<PartyConfig>(GameConfigKey.Party);

    public static ObjectiveQuestConfig GetObjectiveQuestConfig(this GameConfigCollection collection) =>
        collection.Get<ObjectiveQuestConfig>(GameConfigKey.ObjectiveQuest);

    /// <summary>
    /// The key is PvE. TrialFarm, which looks related by name, leads to another table with its own
    /// getter.
    /// </summary>
    public static TrialConfig GetTrialConfig(this GameConfigCollection collection) =>
        collection.Get<TrialConfig>(GameConfigKey.PvE);

    /// <summary>
    /// The key WeeklyLuckyChest shares only the word Lucky with the class, so look for this pairing
    /// here when tracing the table.
    /// </summary>
    public static MondayLuckyDrawConfig GetMondayLuckyDrawConfig(this GameConfigCollection collection) =>
        collection.Get<MondayLuckyDrawConfig>(GameConfigKey.WeeklyLuckyChest);

    /// <summary>
    /// Paired with FishLevelup, not with the shorter FishLevel.
    /// </summary>
    public static FishLevelupConfig GetFishLevelupConfig(this GameConfigCollection collection) =>
        collection.Get<FishLevelupConfig>(GameConfigKey.FishLevelup);

    public static SpecialBreedingPossibilityConfig GetSpecialBreedingPossibilityConfig(this GameConfigCollection collection) =>
        collection.Get<SpecialBreedingPossibilityConfig>(GameConfigKey.SpecialBreedingPossibility);

    public static BlackListArenaRewardConfig GetBlackListArenaRewardConfig(this GameConfigCollection collection) =>
        collection.Get<BlackListArenaRewardConfig>(GameConfigKey.BlackListArenaReward);

    /// <summary>
    /// Its lands are in FarmFields, not in the inherited elements. Its FoodRush property reads
    /// entry 0 of a list, so the table needs at least one such row.
    /// </summary>
    public static TrialFarmConfig GetTrialFarmConfig(this GameConfigCollection collection) =>
        collection.Get<TrialFarmConfig>(GameConfigKey.TrialFarm);

    /// <summary>
    /// GetFarmField on this table takes the area's number as text, while GetAreaConfig of
    /// TrialFarmConfig takes an int.
    /// </summary>
    public static FamilyFarmConfig GetFamilyFarmConfig(this GameConfigCollection collection) =>
        collection.Get<FamilyFarmConfig>(GameConfigKey.FamilyFarm);

    /// <summary>
    /// This key also sets the length of GameConfigKeyString, so moving it within the enum changes
    /// which keys can be looked up.
    /// </summary>
    public static BreedFightParaConfig GetBreedFightParaConfig(this GameConfigCollection collection) =>
        collection.Get<BreedFightParaConfig>(GameConfigKey.BreedFightPara);

    /// <summary>
    /// The cast with "as" turns a table of the wrong class into null instead of throwing, and the
    /// "!" only quiets the compiler, so a wrong pairing shows at the caller's first use of the
    /// table. Pairing FoodConfig with GameConfigKey.Train, for example, would compile and give null
    /// when that key holds a TrainConfig.
    /// </summary>
    private static TTable Get<TTable>(this GameConfigCollection collection, GameConfigKey key)
        where TTable : GameConfigBase => (collection.Get(key) as TTable)!;
}
