/*
 * Maps record keys to functions that build their proxies, and runs the steps that start a new
 * player or migrate an old save. Install sets the process-wide Instance, without which
 * LoadFromOfflineJsons throws. The constructor fills the registrations, which GetProxyTypes and
 * CreateProxy read and RegisterProxy can replace. InitNewPlayerData and MigratePlayerData are
 * linked by the IsMigrated flag in the player's status: both set it as their last step, and the
 * migration returns at once when it finds it.
 */
using Dorvane.BaseGame.ABGroup;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>The records of this game's players: their keys, their proxies, and how a new player starts.</summary>
public sealed class ZOLTPlayerDataFactory : PlayerDataFactory
{
    /// <summary>
    /// Of these three numbers only the highest is handed out, by PlayerDataMigrationFlag.
    /// </summary>
    public const long kMigrationFlagMajor2019 = 1;
    public const long kMigrationFlagMajor2019Minor12 = 2;
    public const long kMigrationFlagMajor2020Minor1 = 3;

    /// <summary>Client and server walk the records in this order, so it is part of what both must agree on.</summary>
    private readonly OrderedDictionary<string, Func<DataProxy>> registrations = [];

    /// <summary>
    /// The sequence of these calls becomes the order of GetProxyTypes, so moving a line changes the
    /// order in which records are walked. Registering a key twice raises no error: the later proxy
    /// takes over and keeps the place of the first.
    /// </summary>
    public ZOLTPlayerDataFactory()
    {
        Register<PlayerStatusProxy>(GameDataType.Status);
        Register<WalletProxy>(GameDataType.Wallet);
        Register<FishDatasProxy>(GameDataType.Fish);
        Register<BreedingProgressionProxy>(GameDataType.Breeding);
        Register<TrainingStatusesProxy>(GameDataType.Training);
        Register<ClubStatusProxy>(GameDataType.ClubStatus);
        Register<StorageProxy>(GameDataType.Storage);
        Register<BuildingsProxy>(GameDataType.Building);
        Register<ProduceOrderDatasProxy>(GameDataType.ProduceOrder);
        Register<FishFamilyDatasProxy>(GameDataType.Family);
        Register<ArenaProxy>(GameDataType.Arena);
        Register<BreedCollectionProxy>(GameDataType.BreedCollection);
        Register<DailyQuestProxy>(GameDataType.DailyQuest);
        Register<MapEventProxy>(GameDataType.MapEvent);
        Register<NewHintDataProxy>(GameDataType.NewHint);
        Register<UidCounterProxy>(GameDataType.UIDCounter);
        Register<TrophyProxy>(GameDataType.Trophy);
        Register<ProsperityProgressProxy>(GameDataType.ProsperityProgress);
        Register<BoostDataProxy>(GameDataType.Boost);
        Register<FoodFactoryCollectionProxy>(GameDataType.FoodFactoryCollection);
        Register<LandMarkCollectionProxy>(GameDataType.LandMarkCollection);
        Register<TutorialStatusProxy>(GameDataType.TutorialStatus);
        Register<MailArchiveDataProxy>(GameDataType.MailArchive);
        Register<LandMarkExplorationProxy>(GameDataType.LandMarkExploration);
        Register<MilestoneQuestProxy>(GameDataType.ObjectiveQuest);
        Register<BattleStatusProxy>(GameDataType.BattleStatus);
        Register<ShopProxy>(GameDataType.Shop);
        Register<MailMessageDataProxy>(GameDataType.MailMessage);
        Register<ABGroupDataProxy>(GameDataType.ABGroup);
        Register<TrackerDataProxy>(GameDataType.Tracker);
        Register<AvatarDataProxy>(GameDataType.Avatar);
        Register<PeriodicEventProxy>(GameDataType.PeriodicEvent);
        Register<DailyLoginProxy>(GameDataType.DailyLogin);
        Register<PlayerStatisticsProxy>(GameDataType.Statistics);
        Register<ReefRequestProxy>(GameDataType.ReefRequest);
        Register<SeaAnimalInteractionProxy>(GameDataType.SeaAnimalInteraction);
        Register<PartyStatusProxy>(GameDataType.PartyStatus);
        Register<MilestoneObjectiveProxy>(GameDataType.MilestoneObjective);
        Register<TrialDataProxy>(GameDataType.Trial);
        Register<MondayLuckyDrawDataProxy>(GameDataType.MondayLuckyDraw);
        Register<ArenaGachaProxy>(GameDataType.ArenaGacha);
        Register<TrialFarmProxy>(GameDataType.TrialFarm);
        Register<FamilyFarmProxy>(GameDataType.FamilyFarm);
    }

    /// <summary>Gives the process this factory, if it has none.</summary>
    public static void Install()
    {
        // A repeated call keeps the factory already installed, and with it any entry that
        // RegisterProxy has replaced there.
        if (Instance is null)
        {
            SetInstance(new ZOLTPlayerDataFactory());
        }
    }

    /// <summary>
    /// Copies the keys into a new array, so a caller that changes it does not disturb the
    /// registrations.
    /// </summary>
    public override string[] GetProxyTypes() => [.. registrations.Keys];

    /// <summary>
    /// Builds a new proxy on every call unless a creator given to RegisterProxy does otherwise.
    /// LoadFromOfflineJsons calls this just to learn the class of a record, and relies on the
    /// exception for an unknown key to stop before anything is loaded.
    /// </summary>
    public override DataProxy CreateProxy(string type) =>
        registrations.TryGetValue(type, out Func<DataProxy>? create)
            ? create()
            : throw new InvalidPlayerDataProxyTypeException(type);

    /// <summary>Sets who keeps a record, in the place of whoever kept it before.</summary>
    public void RegisterProxy(string type, Func<DataProxy> creator) => registrations[type] = creator;

    /// <remarks>The order of the steps fixes the order of the draws, which client and server share.</remarks>
    public override void InitNewPlayerData(
        string profileId,
        PlayerData playerData,
        GameConfigCollection gameConfigCollection,
        IRandom randomGenerator,
        long actionTime,
        TesselClient? tesselClient)
    {
        // The context carries the same generator that is passed on directly below, so steps that
        // draw through either one advance a single sequence.
        ItemActionContext context = new()
        {
            Random = randomGenerator,
            ProfileId = profileId,
            Reason = "NewPlayer",
            PlayerData = playerData,
            GameConfigCollection = gameConfigCollection,
            Tessel = tesselClient,
        };
        InitDefaultData.Go(profileId, gameConfigCollection, playerData, context, actionTime);
        // The daily quests must exist before the loop below, which reports the start of each one.
        playerData.GetDailyQuest().InitDefaultQuests(playerData, randomGenerator, actionTime);
        playerData.GetMilestoneObjective().InitDefaultObjectives(playerData);
        // Without a client the quests are still created and only the report is left out. The
        // tracking helper is not given the generator, so reporting does not shift the draws that
        // follow.
        if (tesselClient is not null)
        {
            foreach (DailyQuestBase quest in playerData.GetDailyQuest().Quests)
            {
                QuestTrackerHelper.TrackDailyQuestStart(tesselClient, quest);
            }
        }

        playerData.GetArena().InitScore();
        playerData.GetFoodFactoryCollection().InitDefaultFactories(context);

        // There is one village layout so far; the draw keeps its place for more.
        playerData.GetPlayerStatus().MountainId = randomGenerator.Next(1, 2);
        playerData.GetPlayerStatus().AddFlag(PlayerStatus.ePlayerFlag.HasShowEconomyChange);
        // A new player has nothing to migrate. Without this flag, a later MigratePlayerData would
        // clear breeding progress and reset the trial and farm records of a player who started
        // after the change.
        playerData.GetPlayerStatus().AddFlag(PlayerStatus.ePlayerFlag.IsMigrated);
    }

    /// <remarks>The steps run in full whatever the flag says, and only once for a save.</remarks>
    public override void MigratePlayerData(
        long currentMigrationFlag,
        string profileId,
        PlayerData playerData,
        GameConfigCollection gameConfigCollection,
        IRandom randomGenerator,
        long actionTime,
        TesselClient? tesselClient)
    {
        // This flag in the save is the only guard; currentMigrationFlag is not consulted.
        if (playerData.GetPlayerStatus().HasFlag(PlayerStatus.ePlayerFlag.IsMigrated))
        {
            return;
        }

        playerData.GetBreedingStatuses().ClearAllProgressionsOnMigration();
        playerData.GetFishes().RemoveDuplicatedSharks();
        playerData.GetTrialFarm().ResetProgress();
        playerData.GetTrial().ResetProgressOnMigration();
        playerData.GetProduceOrders().RemoveTrialFarmOrdersOnMigration();
        // Of these steps only this one is handed the random generator, so a draw added before it
        // would change the numbers it gets.
        playerData.GetMilestoneObjective().ResetObjectiveOnMigration(profileId, randomGenerator, tesselClient);
        playerData.GetFamilyFarm().ResetProgress();
        // Set last, so that a step that throws leaves the player unmarked and a later call starts
        // again from the first step. A new step therefore belongs above this line and has to bear
        // being run twice.
        playerData.GetPlayerStatus().AddFlag(PlayerStatus.ePlayerFlag.IsMigrated);
    }

    /// <summary>
    /// Raising this number does not make MigratePlayerData repeat its steps for a player who
    /// already has IsMigrated.
    /// </summary>
    public override long PlayerDataMigrationFlag() => kMigrationFlagMajor2020Minor1;

    /// <summary>
    /// Stores a function and not a proxy, so nothing is built until CreateProxy asks for it. The
    /// key comes from type.Key(), and CreateProxy must be given the same text.
    /// </summary>
    private void Register<TProxy>(GameDataType type)
        where TProxy : DataProxy, new() => RegisterProxy(type.Key(), static () => new TProxy());
}
