/*
 * Finds a player's records by GameDataType and returns each as its own proxy class. A named getter
 * calls the generic GetDataProxy, which turns the type into its text key through a table built
 * once and asks PlayerData for it. The getters' "!" only quiets the compiler: if the class does
 * not match the stored proxy, null comes back and the caller fails at first use. For a new kind of
 * record, add the enum value and a getter, and extend the table's upper bound if the value lies
 * above FamilyFarm, or Key will index past its end.
 */
using Dorvane.BaseGame.ABGroup;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Typed access to the records of a player.</summary>
public static class PlayerDataExtension
{
    /// <summary>The key of each value; a value without a kind has none.</summary>
    private static readonly string?[] GameDataTypeString =
        [.. Enumerable.Range(0, (int)GameDataType.FamilyFarm + 1).Select(value => Enum.GetName((GameDataType)value))];

    /// <summary>The key under which a kind of record is stored, without making a text.</summary>
    public static string Key(this GameDataType dataType) =>
        GameDataTypeString[(int)dataType] ?? throw new ArgumentOutOfRangeException(nameof(dataType), dataType, null);

    /// <summary>The proxy of a kind of record, or null when it is of another class.</summary>
    public static TProxy? GetDataProxy<TProxy>(this PlayerData playerData, GameDataType dataType)
        where TProxy : DataProxy => playerData.GetDataProxy<TProxy>(dataType.Key());

    /// <summary>
    /// Stored under Status. Holds the flags that AddPlayerFlag and RemovePlayerFlag change.
    /// </summary>
    public static PlayerStatusProxy GetPlayerStatus(this PlayerData playerData) =>
        playerData.GetDataProxy<PlayerStatusProxy>(GameDataType.Status)!;

    public static WalletProxy GetWallet(this PlayerData playerData) =>
        playerData.GetDataProxy<WalletProxy>(GameDataType.Wallet)!;

    /// <summary>
    /// The key is the singular Fish. A party's guests are drawn from this proxy.
    /// </summary>
    public static FishDatasProxy GetFishes(this PlayerData playerData) =>
        playerData.GetDataProxy<FishDatasProxy>(GameDataType.Fish)!;

    /// <summary>
    /// Method, proxy and key differ in name here: the key is Breeding, the class
    /// BreedingProgressionProxy.
    /// </summary>
    public static BreedingProgressionProxy GetBreedingStatuses(this PlayerData playerData) =>
        playerData.GetDataProxy<BreedingProgressionProxy>(GameDataType.Breeding)!;

    public static TrainingStatusesProxy GetTrainingStatuses(this PlayerData playerData) =>
        playerData.GetDataProxy<TrainingStatusesProxy>(GameDataType.Training)!;

    public static ClubStatusProxy GetClubStatus(this PlayerData playerData) =>
        playerData.GetDataProxy<ClubStatusProxy>(GameDataType.ClubStatus)!;

    public static StorageProxy GetStorage(this PlayerData playerData) =>
        playerData.GetDataProxy<StorageProxy>(GameDataType.Storage)!;

    /// <summary>
    /// A new player's first buildings are placed through this proxy by InitDefaultData.
    /// </summary>
    public static BuildingsProxy GetBuildings(this PlayerData playerData) =>
        playerData.GetDataProxy<BuildingsProxy>(GameDataType.Building)!;

    public static ProduceOrderDatasProxy GetProduceOrders(this PlayerData playerData) =>
        playerData.GetDataProxy<ProduceOrderDatasProxy>(GameDataType.ProduceOrder)!;

    /// <summary>
    /// The key is Family, which is a different record from FamilyFarm.
    /// </summary>
    public static FishFamilyDatasProxy GetFishFamilyDatas(this PlayerData playerData) =>
        playerData.GetDataProxy<FishFamilyDatasProxy>(GameDataType.Family)!;

    public static ArenaProxy GetArena(this PlayerData playerData) =>
        playerData.GetDataProxy<ArenaProxy>(GameDataType.Arena)!;

    /// <summary>
    /// InitDefaultData calls CheckUnlock on this one before it produces any starting item.
    /// </summary>
    public static BreedCollectionProxy GetBreedCollections(this PlayerData playerData) =>
        playerData.GetDataProxy<BreedCollectionProxy>(GameDataType.BreedCollection)!;

    public static DailyQuestProxy GetDailyQuest(this PlayerData playerData) =>
        playerData.GetDataProxy<DailyQuestProxy>(GameDataType.DailyQuest)!;

    public static MapEventProxy GetMapEvent(this PlayerData playerData) =>
        playerData.GetDataProxy<MapEventProxy>(GameDataType.MapEvent)!;

    /// <summary>
    /// Serves both hint actions and both notification actions. Only its daily marks and read times
    /// are stored; the lasting marks end with the login.
    /// </summary>
    public static NewHintDataProxy GetNewHint(this PlayerData playerData) =>
        playerData.GetDataProxy<NewHintDataProxy>(GameDataType.NewHint)!;

    /// <summary>
    /// The key is spelt UIDCounter, unlike the method, so take it from Key and do not write it by
    /// hand.
    /// </summary>
    public static UidCounterProxy GetUidCounter(this PlayerData playerData) =>
        playerData.GetDataProxy<UidCounterProxy>(GameDataType.UIDCounter)!;

    public static ProsperityProgressProxy GetProsperityProgress(this PlayerData playerData) =>
        playerData.GetDataProxy<ProsperityProgressProxy>(GameDataType.ProsperityProgress)!;

    /// <summary>
    /// Its lists are completed in PostLoad, so the proxy has to be loaded before boosts are read or
    /// added.
    /// </summary>
    public static BoostDataProxy GetBoostData(this PlayerData playerData) =>
        playerData.GetDataProxy<BoostDataProxy>(GameDataType.Boost)!;

    public static FoodFactoryCollectionProxy GetFoodFactoryCollection(this PlayerData playerData) =>
        playerData.GetDataProxy<FoodFactoryCollectionProxy>(GameDataType.FoodFactoryCollection)!;

    public static LandMarkCollectionProxy GetLandMarkCollection(this PlayerData playerData) =>
        playerData.GetDataProxy<LandMarkCollectionProxy>(GameDataType.LandMarkCollection)!;

    public static TutorialStatusProxy GetTutorialStatus(this PlayerData playerData) =>
        playerData.GetDataProxy<TutorialStatusProxy>(GameDataType.TutorialStatus)!;

    /// <summary>
    /// Kept apart from the record under MailMessage, which GetMailMessageData returns.
    /// </summary>
    public static MailArchiveDataProxy GetMailArchive(this PlayerData playerData) =>
        playerData.GetDataProxy<MailArchiveDataProxy>(GameDataType.MailArchive)!;

    public static LandMarkExplorationProxy GetLandMarkExploration(this PlayerData playerData) =>
        playerData.GetDataProxy<LandMarkExplorationProxy>(GameDataType.LandMarkExploration)!;

    /// <summary>
    /// The key is ObjectiveQuest, not the method's name. MilestoneObjective is another record with
    /// another proxy class, so swapping the two keys would give null. Starting a party reports its
    /// progress here.
    /// </summary>
    public static MilestoneQuestProxy GetMilestoneQuest(this PlayerData playerData) =>
        playerData.GetDataProxy<MilestoneQuestProxy>(GameDataType.ObjectiveQuest)!;

    public static BattleStatusProxy GetBattleStatus(this PlayerData playerData) =>
        playerData.GetDataProxy<BattleStatusProxy>(GameDataType.BattleStatus)!;

    public static MailMessageDataProxy GetMailMessageData(this PlayerData playerData) =>
        playerData.GetDataProxy<MailMessageDataProxy>(GameDataType.MailMessage)!;

    public static ABGroupDataProxy GetABGroupData(this PlayerData playerData) =>
        playerData.GetDataProxy<ABGroupDataProxy>(GameDataType.ABGroup)!;

    public static TrackerDataProxy GetTrackerData(this PlayerData playerData) =>
        playerData.GetDataProxy<TrackerDataProxy>(GameDataType.Tracker)!;

    /// <summary>
    /// EditAvatar compares and changes the worn frame through this proxy.
    /// </summary>
    public static AvatarDataProxy GetAvatarData(this PlayerData playerData) =>
        playerData.GetDataProxy<AvatarDataProxy>(GameDataType.Avatar)!;

    public static PeriodicEventProxy GetPeriodicEventData(this PlayerData playerData) =>
        playerData.GetDataProxy<PeriodicEventProxy>(GameDataType.PeriodicEvent)!;

    /// <summary>
    /// ClockCorrection pulls both login times of this record back when they lie too far ahead.
    /// </summary>
    public static DailyLoginProxy GetDailyLoginProxy(this PlayerData playerData) =>
        playerData.GetDataProxy<DailyLoginProxy>(GameDataType.DailyLogin)!;

    public static PlayerStatisticsProxy GetStatisticsProxy(this PlayerData playerData) =>
        playerData.GetDataProxy<PlayerStatisticsProxy>(GameDataType.Statistics)!;

    public static ReefRequestProxy GetReefRequestProxy(this PlayerData playerData) =>
        playerData.GetDataProxy<ReefRequestProxy>(GameDataType.ReefRequest)!;

    public static SeaAnimalInteractionProxy GetSeaAnimalInteractionProxy(this PlayerData playerData) =>
        playerData.GetDataProxy<SeaAnimalInteractionProxy>(GameDataType.SeaAnimalInteraction)!;

    /// <summary>
    /// StartPartyHandler compares the player's own party from here with the one being started, to
    /// report it as "Player" or "System".
    /// </summary>
    public static PartyStatusProxy GetPartyStatusProxy(this PlayerData playerData) =>
        playerData.GetDataProxy<PartyStatusProxy>(GameDataType.PartyStatus)!;

    /// <summary>
    /// Not the quest record: that one comes from GetMilestoneQuest.
    /// </summary>
    public static MilestoneObjectiveProxy GetMilestoneObjective(this PlayerData playerData) =>
        playerData.GetDataProxy<MilestoneObjectiveProxy>(GameDataType.MilestoneObjective)!;

    /// <summary>
    /// The key is Trial; the farm has its own record under TrialFarm.
    /// </summary>
    public static TrialDataProxy GetTrial(this PlayerData playerData) =>
        playerData.GetDataProxy<TrialDataProxy>(GameDataType.Trial)!;

    public static MondayLuckyDrawDataProxy GetMondayLuckyDraw(this PlayerData playerData) =>
        playerData.GetDataProxy<MondayLuckyDrawDataProxy>(GameDataType.MondayLuckyDraw)!;

    /// <summary>
    /// Separate from the Arena record, so a change to both has to go through both proxies.
    /// </summary>
    public static ArenaGachaProxy GetArenaGacha(this PlayerData playerData) =>
        playerData.GetDataProxy<ArenaGachaProxy>(GameDataType.ArenaGacha)!;

    public static TrialFarmProxy GetTrialFarm(this PlayerData playerData) =>
        playerData.GetDataProxy<TrialFarmProxy>(GameDataType.TrialFarm)!;

    /// <summary>
    /// FamilyFarm is also the last value that the key table covers.
    /// </summary>
    public static FamilyFarmProxy GetFamilyFarm(this PlayerData playerData) =>
        playerData.GetDataProxy<FamilyFarmProxy>(GameDataType.FamilyFarm)!;
}
