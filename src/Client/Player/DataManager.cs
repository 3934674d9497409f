/*
 * Gives client code one static place to reach the logged-in player's records, the config tables
 * and the live world. Reads start at DataContext and branch three ways: through PlayerData to the
 * records, through GameConfigCollection to the tables, and through World to live events,
 * preferences and the shark shop. The branches differ without a login: records come back null, the
 * table collection is null despite its type, and World throws. What has to be remembered between
 * reads sits in Findings, reached through Known; Reset clears its time zone before a login, and
 * InitLocalData fills its holding rates after one.
 */
using Dorvane.BaseGame.ABGroup;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Essential.Accounts;
using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.Shop;
using Dorvane.ClientSDK;
using NodaTime;
using Vantor;

namespace ZOLT.Client;

/// <summary>The player who is logged in and the tables in force, for pages, views and managers.</summary>
/// <remarks>
/// It holds nothing itself: a login brings new records, so nobody keeps a proxy beyond one. Before a login the player's
/// records are null; tables are read only after one. Rules never come here: they are given the player they act on.
/// </remarks>
public static class DataManager
{
    /// <summary>
    /// Looked up anew on each read, so members built on it follow a change of context by
    /// themselves. It is null when there is no remote manager or the manager has no context yet.
    /// </summary>
    public static RemoteServiceDataContext? DataContext =>
        AppFacade.Instance.GetManager<RemoteManager>(ManagerName.Remote)?.DataContext;

    public static string? ProfileName => DataContext?.ProfileName;

    public static string? ProfileId => DataContext?.ProfileId;

    public static string? SessionId => DataContext?.SessionId;

    /// <summary>
    /// The records from PlayerStatus down to FamilyFarm hang on this one value, so a single null
    /// here makes them all null together.
    /// </summary>
    public static PlayerData? PlayerData => DataContext?.PlayerData;

    /// <summary>
    /// The exclamation mark only quiets the compiler: without a context this returns null although
    /// the type does not say so. Callers that may run before a login have to check PlayerData or
    /// DataContext first.
    /// </summary>
    public static GameConfigCollection GameConfigCollection => DataContext?.ConfigCollection!;

    /// <summary>
    /// Goes through World, so reading it without a login throws InvalidOperationException, where
    /// the player's records would give null.
    /// </summary>
    public static LiveEventCollection LiveEventData => World.LiveEventData;

    /// <summary>
    /// PlayerTimeZoneString takes its name from here as long as it has none stored, so the first
    /// read of the time zone needs a login too.
    /// </summary>
    public static PlayerPreferenceDTO PlayerPreference => World.PlayerPreference;

    /// <summary>
    /// The question mark covers only a world without a shop; without a login the read throws before
    /// a null could come back.
    /// </summary>
    public static SharkShop? SharkShopConfig => World.Shop;

    /// <summary>The zone in which the player's days begin.</summary>
    public static string? PlayerTimeZoneString =>
        string.IsNullOrEmpty(Known.TimeZoneName) ? Known.TimeZoneName = PlayerPreference.TimeZone : Known.TimeZoneName;

    /// <summary>
    /// Resolved from the name at the first read and then kept, so later reads skip the lookup. A
    /// time zone changed in the preferences afterwards shows only once Reset has cleared both the
    /// name and the zone.
    /// </summary>
    public static DateTimeZone PlayerTimeZone => Known.TimeZone ??= TimeUtil.GetDateTimeZone(PlayerTimeZoneString);

    /// <summary>How many players own each species; null until the game has started.</summary>
    public static BreedHoldingRateData? BreedHoldingRateData
    {
        // Reset leaves this value in place, since it tells of all players and not of the one who
        // logs in.
        get => Known.HoldingRates;
        set => Known.HoldingRates = value;
    }

    public static PlayerStatusProxy? PlayerStatus => PlayerData?.GetPlayerStatus();

    public static WalletProxy? Wallet => PlayerData?.GetWallet();

    /// <summary>
    /// PartyBehaviourSelectRewardShark reads this with an exclamation mark, which holds only
    /// because a party runs for a logged-in player; BreedDisplayWrapper may be asked earlier and
    /// uses the null-conditional form.
    /// </summary>
    public static FishDatasProxy? Fishes => PlayerData?.GetFishes();

    public static BreedingProgressionProxy? BreedingStatuses => PlayerData?.GetBreedingStatuses();

    public static TrainingStatusesProxy? TrainingStatuses => PlayerData?.GetTrainingStatuses();

    public static ClubStatusProxy? ClubStatus => PlayerData?.GetClubStatus();

    public static StorageProxy? Storage => PlayerData?.GetStorage();

    public static BuildingsProxy? Buildings => PlayerData?.GetBuildings();

    public static ProduceOrderDatasProxy? ProduceOrders => PlayerData?.GetProduceOrders();

    public static FishFamilyDatasProxy? FishFamilyDatas => PlayerData?.GetFishFamilyDatas();

    public static ArenaProxy? Arena => PlayerData?.GetArena();

    /// <summary>
    /// BreedDisplayWrapper.IsNew compares the result with true, so without a login the missing
    /// collection counts as "not new", even though the missing Fishes already passed its half of
    /// the test.
    /// </summary>
    public static BreedCollectionProxy? BreedCollections => PlayerData?.GetBreedCollections();

    public static DailyQuestProxy? DailyQuest => PlayerData?.GetDailyQuest();

    public static MapEventProxy? MapEvent => PlayerData?.GetMapEvent();

    public static NewHintDataProxy? NewHint => PlayerData?.GetNewHint();

    public static ProsperityProgressProxy? ProsperityProgress => PlayerData?.GetProsperityProgress();

    public static FoodFactoryCollectionProxy? FoodFactoryCollection => PlayerData?.GetFoodFactoryCollection();

    public static LandMarkCollectionProxy? LandMarkCollection => PlayerData?.GetLandMarkCollection();

    public static TutorialStatusProxy? TutorialStatus => PlayerData?.GetTutorialStatus();

    public static MailArchiveDataProxy? MailArchive => PlayerData?.GetMailArchive();

    public static LandMarkExplorationProxy? LandMarkExploration => PlayerData?.GetLandMarkExploration();

    public static BattleStatusProxy? BattleStatus => PlayerData?.GetBattleStatus();

    /// <summary>
    /// The player's own shop record, null without a login. SharkShopConfig is a different object
    /// that comes from the world and throws in that case.
    /// </summary>
    public static ShopProxy? Shop => PlayerData?.GetShop();

    public static ABGroupDataProxy? ABGroupData => PlayerData?.GetABGroupData();

    public static AvatarDataProxy? AvatarData => PlayerData?.GetAvatarData();

    public static PeriodicEventProxy? PeriodicEvent => PlayerData?.GetPeriodicEventData();

    public static DailyLoginProxy? DailyLogin => PlayerData?.GetDailyLoginProxy();

    public static ReefRequestProxy? ReefRequest => PlayerData?.GetReefRequestProxy();

    public static SeaAnimalInteractionProxy? SeaAnimalInteraction => PlayerData?.GetSeaAnimalInteractionProxy();

    public static PartyStatusProxy? PartyStatus => PlayerData?.GetPartyStatusProxy();

    public static MilestoneObjectiveProxy? MilestoneObjective => PlayerData?.GetMilestoneObjective();

    public static MilestoneQuestProxy? MilestoneQuest => PlayerData?.GetMilestoneQuest();

    public static TrialDataProxy? Trial => PlayerData?.GetTrial();

    public static MondayLuckyDrawDataProxy? MondayLuckyDraw => PlayerData?.GetMondayLuckyDraw();

    public static ArenaGachaProxy? ArenaGacha => PlayerData?.GetArenaGacha();

    public static TrialFarmProxy? TrialFarm => PlayerData?.GetTrialFarm();

    public static FamilyFarmProxy? FamilyFarm => PlayerData?.GetFamilyFarm();

    /// <summary>
    /// From here to ConfigTrainingSettings the members ask GameConfigCollection without a null
    /// check, so they need a login, unlike the records above. They store nothing, and a new context
    /// brings its own tables at the next read.
    /// </summary>
    public static ItemFactory ItemGenerator => GameConfigCollection.GetItemFactory();

    /// <summary>
    /// Looks up single species by id, as the string constructor of BreedDisplayWrapper does; such a
    /// wrapper can therefore be built only after a login.
    /// </summary>
    public static BreedRepository Breeds => GameConfigCollection.GetBreedRepository();

    public static BreedRecipeRepository BreedRecipes => GameConfigCollection.GetBreedRecipeRepository();

    public static AreaConfig ConfigArea => GameConfigCollection.GetAreaConfig();

    /// <summary>
    /// The prefix tells tables from records: ConfigArena holds for whoever is logged in, while
    /// Arena is the state of one player. The same goes for pairs such as ConfigMapEvent and
    /// MapEvent.
    /// </summary>
    public static ArenaConfig ConfigArena => GameConfigCollection.GetArenaConfig();

    public static BossTournamentConfig ConfigBossTournament => GameConfigCollection.GetBossTournamentConfig();

    public static BreedConfig ConfigBreed => GameConfigCollection.GetBreedConfig();

    public static BreedingSettingConfig ConfigBreedingSetting => GameConfigCollection.GetBreedingSettingConfig();

    public static BreedRecipeConfig ConfigBreedRecipe => GameConfigCollection.GetBreedRecipeConfig();

    public static BuildingConfig ConfigBuilding => GameConfigCollection.GetBuildingConfig();

    public static ClanConfig ConfigClan => GameConfigCollection.GetClanConfig();

    public static DailyQuestConfig ConfigDailyQuest => GameConfigCollection.GetDailyQuestConfig();

    public static EndlessBattleConfig ConfigEndlessBattle => GameConfigCollection.GetEndlessBattleConfig();

    public static ExplorationConfig ConfigExploration => GameConfigCollection.GetExplorationConfig();

    public static FamilyChestConfig ConfigFamilyChest => GameConfigCollection.GetFamilyChestConfig();

    public static FoodConfig ConfigFood => GameConfigCollection.GetFoodConfig();

    public static FoodExchangeSettingConfig ConfigFoodExchange => GameConfigCollection.GetFoodExchangeConfig();

    public static ItemConfig ConfigItem => GameConfigCollection.GetItemConfig();

    public static LandMarkConfig ConfigLandMark => GameConfigCollection.GetLandMarkConfig();

    public static LandMarkExplorationConfig ConfigLandMarkExploration => GameConfigCollection.GetLandMarkExplorationConfig();

    public static LoginRewardConfig ConfigLoginReward => GameConfigCollection.GetLoginRewardConfig();

    public static LoginRewardBonusConfig ConfigLoginRewardBonus => GameConfigCollection.GetLoginRewardBonusConfig();

    public static MapEventConfig ConfigMapEvent => GameConfigCollection.GetMapEventConfig();

    public static MatchMakingSkipConfig ConfigMatchMakingSkip => GameConfigCollection.GetMatchMakingSkipConfig();

    public static MondayLuckyDrawConfig ConfigMondayLuckyDraw => GameConfigCollection.GetMondayLuckyDrawConfig();

    public static ObjectiveQuestConfig ConfigObjectiveQuest => GameConfigCollection.GetObjectiveQuestConfig();

    public static PackConfig ConfigPack => GameConfigCollection.GetPackConfig();

    public static PartyConfig ConfigParty => GameConfigCollection.GetPartyConfig();

    public static PlayerLevelConfig ConfigPlayerLevel => GameConfigCollection.GetPlayerLevelConfig();

    public static PortraitFrameConfig ConfigPortraitFrame => GameConfigCollection.GetPortraitFrameConfig();

    public static ProduceConfig ConfigProduce => GameConfigCollection.GetProduceConfig();

    public static ScrollingMessageConfig ConfigScrollingMessage => GameConfigCollection.GetScrollingMessageConfig();

    public static SeaAnimalConfig ConfigSeaAnimal => GameConfigCollection.GetSeaAnimalConfig();

    public static TrainSettingsConfig ConfigTrainingSettings => GameConfigCollection.GetTrainSettingsConfig();

    /// <summary>Whether the player has the level that opens a feature.</summary>
    public static bool IsOpen(FeatureUnlockConfigItem.eFeature feature) =>
        PlayerData is { } player && FeatureUnlockSpecification.SatisfyBy(GameConfigCollection, player, feature);

    /// <summary>
    /// Hangs on the current engine instead of a static field, so what was found belongs to the
    /// running game. The caching above relies on getting the same Findings back at each call.
    /// </summary>
    private static Findings Known => GameEngine.Current.Part<Findings>();

    /// <summary>
    /// Throws both when there is no context and when the context has no world, so users of this
    /// property need no null check of their own.
    /// </summary>
    private static GameWorld World =>
        DataContext?.GameWorld ?? throw new InvalidOperationException("No player is logged in");

    /// <summary>Asks for what the game shows beside the player's records; runs once a start, after the login.</summary>
    public static void InitLocalData() => BreedHoldingRateData = new();

    /// <summary>Forgets what belongs to one player; runs before every login.</summary>
    public static void Reset() => (Known.TimeZoneName, Known.TimeZone) = (null, null);

    /// <summary>What one running game has found out about its player.</summary>
    private sealed class Findings
    {
        /// <summary>
        /// Null or empty means not known yet, and PlayerTimeZoneString then asks the preferences
        /// again at the next read.
        /// </summary>
        public string? TimeZoneName { get; set; }

        /// <summary>
        /// Derived from the name and filled only while null. Reset has to clear the two together:
        /// with the name alone gone, PlayerTimeZone would go on returning the former player's zone.
        /// </summary>
        public DateTimeZone? TimeZone { get; set; }

        /// <summary>
        /// Stays null until InitLocalData stores a new object, so readers that may run earlier have
        /// to expect null.
        /// </summary>
        public BreedHoldingRateData? HoldingRates { get; set; }
    }
}
