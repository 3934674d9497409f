/*
 * Fixes the texts by which a change in a player's records is told to the data owner, as
 * PlayerStatisticsProxy and UidCounterProxy do through OnPlayerDataUpdated after changing their
 * record. Constants are copied into the assemblies that use them at compile time, so changing a
 * text calls for a rebuild of senders and listeners alike. The texts follow no single pattern, so
 * use the constant instead of spelling out the text from its name.
 */
namespace ZOLT;

/// <summary>The names under which changes in a player's records are announced.</summary>
public static class PlayerDataUpdateEventConst
{
    public const string ERROR_DETECTION_STORAGE_CAPACITY_CHECK_ACTIVE_CHANGED =
        "ErrorDetection_StorageCapacityCheckActiveChanged";

    public const string FIRST_3_STAR_SHARK = "First3StarShark";
    public const string FIRST_SHARK = "FirstShark";
    public const string FIRST_TRAINING = "FirstTraining";
    /// <summary>
    /// The start and finish of a level-up have texts of their own, so a listener that compares for
    /// this one hears neither.
    /// </summary>
    public const string PLAYER_LEVEL_UP = "PlayerLevelUp";
    public const string PLAYER_LEVEL_UP_START = "PlayerLevelUpStart";
    public const string PLAYER_LEVEL_UP_FINISH = "PlayerLevelUpFinish";
    public const string PLAYER_EXP_CHANGE = "PlayerExpChange";
    public const string CURRENCY_CHANGE = "CurrencyChange";
    public const string CREATE_MILESTONE_QUEST = "CreateMilestoneQuest";
    public const string UPDATE_MILESTONE_QUEST = "UpdateMilestoneQuest";
    public const string REMOVE_MILESTONE_QUEST = "RemoveMilestoneQuest";
    public const string CREATE_MILESTONE_OBJECTIVE = "CreateMilestoneObjective";
    public const string UPDATE_MILESTONE_OBJECTIVE = "UpdateMilestoneObjective";
    public const string REMOVE_MILESTONE_OBJECTIVE = "RemoveMilestoneObjective";
    public const string UPDATE_DAILY_QUEST = "UpdateDailyQuest";
    public const string BUILDING_SOLD = "BuildingSold";
    public const string BUILDING_UPGRADE_FINISHED = "BuildingUpgradeFinished";
    public const string BUILDING_UPGRADE_START = "BuildingUpgradeStart";
    public const string BUILDING_CLAIMED = "BuildingClaimed";
    public const string FOOD_FACTORY_UNLOCKED = "FoodFactoryUnlocked";
    public const string FISH_UNLOCK = "FishUnlock";
    public const string FISH_LEVEL_UP = "FishLevelUp";
    public const string AVATAR_UNLOCKED = "AvatarUnlocked";
    /// <summary>
    /// The text ends in "Changed" although the constant ends in CHANGE; a literal "AvatarChange"
    /// would match nothing.
    /// </summary>
    public const string AVATAR_CHANGE = "AvatarChanged";
    public const string MAP_EVENT_DATA_REFRESH = "MapEventDataRefresh";
    public const string MAP_STORY_END = "MapStoryEnd";
    /// <summary>
    /// UidCounterProxy announces this once the next number is stored, but before its caller has
    /// received the new id.
    /// </summary>
    public const string ON_NEW_UID_CREATED = "OnNewUidCreated";
    public const string ARENA_CHEST_UPDATE = "ArenaChestUpdate";
    public const string BREED_FINISHED = "BreedFinished";
    public const string BATTLE_END = "BattleEnd";
    public const string SYSTEM_PARTY_CREATED = "SYSTEM_PARTY_CREATED";
    public const string StatisticsChangedGainedShark = "StatisticsChangedGainedShark";
    public const string StatisticsChangedAdultShark = "StatisticsChangedAdultShark";
    /// <summary>
    /// FOOD_CHANGE is this same text, so a listener cannot tell the two apart, and one switch
    /// cannot have a case for both.
    /// </summary>
    public const string VILLAGE_COLLECT_ALL_FOOD_FACTORY = "VillageCollectAllFoodFactory";

    /// <summary>Listeners know a change of stored food by the name of the collection that causes most of them.</summary>
    public const string FOOD_CHANGE = VILLAGE_COLLECT_ALL_FOOD_FACTORY;

    public const string LANDMARK_UNLOCK = "LandmarkUnlock";
    public const string TRIAL_LAND_UNLOCK = "TrialLandUnlock";
}
