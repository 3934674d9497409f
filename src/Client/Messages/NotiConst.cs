/*
 * Holds the vocabulary of the message bus. A sender puts one of these strings into Message.Name,
 * and Controller looks it up among its commands first and then in the name sets of its listeners.
 * The strings are const so that they can be arguments of MessageCommandAttribute, which accepts
 * constants only. Two constants with the same text would be one message to Controller, sharing a
 * command and all listeners.
 */
using Dorvane.ClientSDK;

namespace ZOLT;

/// <summary>The names of the messages on the bus. They are compared letter for letter, so odd spellings stay.</summary>
/// <remarks>Changes of the player's records are announced under the names of <see cref="PlayerDataUpdateEventConst"/>.</remarks>
public static class NotiConst
{
    // Start and scenes
    public const string START_UP = "StartUp";
    /// <summary>
    /// A view that registers while StartUp is being carried out misses StartUp, since Controller
    /// lists the listeners before it runs the command. It can still hear this name, if it has
    /// registered before this one is sent.
    /// </summary>
    public const string ON_START_UP_DONE = "OnStartUpDone";
    public const string LOAD_GAME_FINISH = "LoadGameFinish";
    public const string INIT_TERRIAN = "InitTerrian";
    public const string INIT_BUILDING_LIST = "InitBuildingList";
    public const string INIT_LOCKED_AREA = "InitLockedArea";
    public const string INIT_CONSTRUCTED_BUILDING = "InitConstructedBuilding";
    public const string CLEAR_ALL_BUILDINGS = "ClearAllBuildings";
    public const string MAP_LOADED = "MapLoaded";
    /// <summary>
    /// A view may register this together with MapLoaded or in a second call. Its names are joined
    /// in one set, so a name given twice is still heard once per message.
    /// </summary>
    public const string SCENE_LOADED = "SceneLoaded";

    // Building
    public const string BEGIN_BUILD = "BeginBuild";
    public const string MOVE_BUILD = "MoveBuild";
    /// <summary>
    /// A second command registered under this name would replace the first without any error. A
    /// further reaction therefore belongs in a view or inside the existing command.
    /// </summary>
    public const string CONFIRM_BUILD = "ConfirmBuild";
    public const string FIX_BUILD_OBJECT = "FixBuildObject";
    /// <summary>
    /// Controller does not pair names. A view that sets something up on BeginBuild and has to clear
    /// it afterwards must register this one as well as ConfirmBuild.
    /// </summary>
    public const string CANCEL_BUILD = "CancelBuild";
    public const string MODIFY_BUILD = "ModifyBuild";
    public const string SELL_BUILD = "SellBuild";
    public const string RECEIVE_REWARD_BUILDING = "ReceiveRewardBuilding";
    public const string SET_COMBINE_STATE = "SetCombineState";
    public const string BUILDING_SELECTED = "BuildingSelected";
    public const string BUILDING_UNSELECTED = "BuildingUnselected";
    public const string BUILDING_SETTING_FOCUS_CAMERA = "BuildingSettingFocusCamera";
    public const string EXCHANGE_UPGRADING_BUILDING_RESOURCE = "ExchangeUpgradingBuildingResource";
    public const string BUILDING_UPGRADE_ENTER = "BuildingUpgradeEnter";
    public const string BUILDING_UPGRADE_EXIT = "BuildingUpgradeExit";
    public const string BUILDING_TRY_DEBUG_GRID = "BuildingTryDebugGrid";
    /// <summary>
    /// Differs from the name above only by the missing Try. Each has its own command and listeners,
    /// so a handler of the attempt is not called for this one.
    /// </summary>
    public const string BUILDING_DEBUG_GRID = "BuildingDebugGrid";

    // Decorating
    public const string BEGIN_DECORATE = "StartDecorate";
    public const string MOVE_DECORATE = "MoveDecorate";
    /// <summary>
    /// A command registered for this name finishes before the views are called, so a view may read
    /// what the command has changed.
    /// </summary>
    public const string CONFIRM_DECORATE = "ConfirmDecorate";
    public const string RE_COMBINE_DECORATE = "ReCombineDecorate";
    public const string UPDATE_DECORATION_COST = "UpdateDecorationCost";

    // Touches and areas of the village
    public const string ENTER_SHOP = "EnterShop";
    public const string EXIT_SHOP = "ExitShop";
    public const string COIN_CHANGE = "CoinChange";
    public const string START_HOLD = "StartHold";
    /// <summary>
    /// Removing a view from this name during delivery works only from the next message on, because
    /// the views for the current one are already listed.
    /// </summary>
    public const string END_HOLD = "EndHold";
    public const string SHOW_BUILDING_FUNCTION = "ShowBuildingFunction";
    /// <summary>
    /// Case counts: BuildingVfx would be a different key, since the dictionary and the sets compare
    /// strings by their exact characters.
    /// </summary>
    public const string BUILDING_VFX = "BuildingVFX";
    public const string BEGIN_UNLOCK_NEXT_FLOOR = "BeginUnlockNextFloor";
    public const string CONFIRM_UNLOCK_NEXT_FLOOR = "ConfirmUnlockNextFloor";
    public const string CANCEL_UNLOCK_NEXT_FLOOR = "CancelUnlockNextFloor";
    public const string UPDATE_FOG_POSITION = "UpdateFogPosition";
    /// <summary>
    /// The value leaves out the landmark and reads ClickMountainArea. A handler cannot learn the
    /// source from Name; what it needs to know has to come in Body or Type.
    /// </summary>
    public const string CLICK_MOUNTAIN_AREA_BY_LANDMARK = "ClickMountainArea";

    // Pages
    public const string DISPLAY_UI = "DisplayUI";
    public const string HIDE_UI = "HideUI";
    public const string ON_UI_DATA_SET = "OnUIDataSet";
    /// <summary>
    /// If a listener answers this by calling ExecuteCommand with another message, that one is
    /// carried out in full first. Views further down the list then hear the answer before they hear
    /// of the page change.
    /// </summary>
    public const string UI_PAGE_CHANGED = "UIPageChanged";
    /// <summary>
    /// In these names the manner of showing or hiding is part of the text, so Controller can route
    /// by it. Message.Type would not serve for that: Controller chooses by Name alone and leaves
    /// Type for the receiver to read.
    /// </summary>
    public const string UI_SHOW_WITHOUT_ANIM = "UIShowWithoutAnim";
    public const string UI_SHOW_FROM_BOTTOM = "UIShowFromBottom";
    public const string UI_SHOW_FROM_RIGHT = "UIShowFromRight";
    public const string UI_HIDE_FROM_BOTTOM = "UIHideFromBottom";
    /// <summary>
    /// Showing knows bottom and right, hiding knows bottom and left. Swapping Show for Hide in
    /// UIShowFromRight gives a text that no constant here holds.
    /// </summary>
    public const string UI_HIDE_FROM_LEFT = "UIHideFromLeft";
    public const string SHOW_HINT = "ShowHint";
    /// <summary>
    /// The odd spelling is in the constant only; the value reads ShowNotification. The compiler
    /// finds the uses of a renamed constant, but it cannot find a literal that no longer matches a
    /// changed value.
    /// </summary>
    public const string SHOW_NOTICIFATION = "ShowNotification";
    public const string OPEN_AVATAR_EDIT = "OpenAvatarEdit";

    // Camera and grid
    public const string PAN_CAMERA = "PanCamera";
    public const string RESET_CAMERA = "ResetCamera";
    public const string BUILDING_GRID_CHANGE = "BuildingGridChanged";
    public const string BUILDING_COLLISION = "BuildingCollision";
    /// <summary>
    /// The value stops at State although the constant goes on to UPDATE. Cutting it down to
    /// BuildingCollision would make it equal to the name above, and listeners of either would hear
    /// both.
    /// </summary>
    public const string BUILDING_COLLISION_STATE_UPDATE = "BuildingCollisionState";

    // Breeding
    public const string BREED_RENTER = "BreedRenter";
    public const string BREED_ENTER = "BreedEnter";
    public const string SOCIAL_BREED_ENTER = "SocialBreedEnter";
    public const string BREED_EXIST = "BreedExist";
    public const string BREED_START = "BreedStart";
    public const string BREED_STATE_UPDATE = "BreedStateUpdate";
    public const string BREED_ROTATING_START = "BreedRotatingStart";
    public const string BREED_ROTATING_END = "BreedRotatingEnd";
    public const string BREED_GIVEUP = "BreedGiveup";
    public const string BREED_ACCEPT_RESULT = "BreedAcceptResult";
    public const string BREED_FINISH_COOLDOWN = "BreedFinishCooldown";
    public const string BREED_RELEASE_PARENT = "BreedReleaseParent";
    public const string BREED_PUT_CHILD = "BreedPutChild";
    public const string BREED_ACCEPT_SOCIAL_HELP = "BreedAcceptSocialHelp";
    public const string BREED_SELECT_BREED_ROOM = "BreedSelectBreedRoom";
    public const string BREED_CANCEL = "BreedCancel";
    public const string BREED_ENTER_RAPID_GROWTH = "BreedEnterRapidGrowth";
    public const string BREED_EXIT_RAPID_GROWTH = "BreedExitRapidGrowth";
    public const string SOCIAL_BREED_SEND_REQUEST = "SocialBreedSendRequest";

    // Screen and village camera
    public const string ORIENTATION_CHANGED = "OrientationChanged";
    /// <summary>
    /// The dot is plain text and forms no group: a view that wants the four VillageCamera names has
    /// to register four. Foucs stands in three of the values, so a literal must copy it exactly.
    /// </summary>
    public const string VILLAGE_CAMERA_LOGIC_ON_FOCUS = "VillageCamera.LogicOnFoucs";
    public const string VILLAGE_CAMERA_ON_FOCUS = "VillageCamera.OnFoucs";
    public const string VILLAGE_CAMERA_ON_FOCUSED = "VillageCamera.OnFoucsed";
    public const string VILLAGE_CAMERA_RELEASE = "VillageCamera.Release";

    // Gains
    public const string HUD_ADD_CURRENCY_ANIM = "HubAddCurrencyAnim";
    /// <summary>
    /// Body is a plain object and nothing ties a type to a name. Sender and listeners have to agree
    /// on it, and a change on one side still compiles.
    /// </summary>
    public const string COLLECT_CURRENCY = "CollectCurrency";
    public const string COLLECT_BONUS = "CollectBonus";
    public const string COLLECT_LOGIN_VIP = "CollectLoginVip";

    // Training, battles, clans and photos
    public const string TRAINING_CHOOSE_ITEM = "TrainingChooseItem";
    public const string BATTLE_EVENT = "BattleEvent";
    public const string BATTLE_SELECT_SHARK = "BattleSelectShark";
    public const string FISH_SHOP_BUY_SUC = "FishShopBuySuc";
    /// <summary>
    /// Success and failure are separate names. A view that waits for the outcome must register
    /// both, or after a failure it goes on waiting.
    /// </summary>
    public const string FISH_SHOP_BUY_FAIL = "FishShopBuyFail";
    public const string NEW_CHAT_MSG = "NewChatMsg";
    public const string SOCIAL_TRAINING_STATUS_CHANGE = "SocialTrainingStatusChange";
    public const string SOCIAL_TRAINING_START = "SocialTrainingStart";
    public const string SOCIAL_TRAINING_END = "SocialTrainingEnd";
    public const string SHOW_TRAINING_BACK = "ShowTrainingBack";
    public const string SHOW_TRAINING_SHARK = "ShowTrainingShark";
    public const string CLUB_REQUEST_REFRESH = "ClubRequestRefresh";
    public const string CLUB_SELECT_FOOD = "ClubSelectFood";
    public const string SHOT_VILLAGE = "ShotVillage";
    public const string START_SHOT = "StartShot";
    public const string END_SHOT = "EndShot";
    public const string KEY_BOARD_OPEN = "KeyBoardOpen";

    // Lists of sharks and the book
    public const string SHARK_LIST_CHOOSE_ITEM = "SharkListChooseItem";
    /// <summary>
    /// The place is part of the name here. A view used for both the list and the book needs this
    /// one and SharkListChooseItem, or it stays deaf in one of them.
    /// </summary>
    public const string SHARK_PEDIA_CHOOSE_ITEM = "SharkPediaChooseItem";
    public const string SHARK_LIST_ITEM_VIEWED = "SharkListItemViewed";
    public const string SHARK_PEDIA_ITEM_VIEWED = "SharkPediaItemViewed";
    public const string SHARK_LIST_ON_OK_BUTTON_CLICKED = "SharkListOnOKButtonClicked";
    public const string ON_SHARK_INFO_BUTTON_CLICKED = "OnSharkInfoButtonClicked";
    public const string ON_BREED_INFO_BUTTON_CLICKED = "OnBreedInfoButtonClicked";
    public const string ON_VILLAGE_SHARK_SELECTED = "OnVillageSharkSelected";
    public const string ON_ENTER_SHARK_PEDIA = "OnEnterSharkPedia";
    public const string ON_EXIT_SHARK_PEDIA = "OnExitSharkPedia";
    public const string ON_SELECT_SHARK_PEDIA_CARD = "OnSelectSharkPediaCard";
    public const string ON_SELL_SHARK = "OnSellShark";
    public const string SELECT_SOCIAL_TRAIN_TYPE = "SelectSocialTrainType";
    public const string UNLOCK_SOCIAL_TRAIN_TYPE = "UnlockSocialTrainType";
    public const string PLAYER_SHARK_CHANGED = "PlayerSharkChanged";

    // Ways to the arena, and news of buildings and clans
    public const string HUD_ENTER_BATTLE = "HudEnterBattle";
    /// <summary>
    /// Constant and value use different words. Message.ToString prints EnterBattleLeaderboard, so
    /// whoever starts from such a text must search for the value to arrive at ENTER_ARENA.
    /// LEAVE_ARENA is built likewise.
    /// </summary>
    public const string ENTER_ARENA = "EnterBattleLeaderboard";
    public const string LEAVE_ARENA = "LeaveBattleLeaderboard";
    public const string ENTER_SKIP_OPPONENT = "EnterSkipOpponent";
    public const string EXIT_SKIP_OPPONENT = "ExitSkipOpponent";
    public const string CLUB_NEW_MESSAGE = "ClubNewMessage";
    public const string START_VFX_FILL_STORAGE = "StartVFXFillStorage";

    // Stages and growing sharks
    public const string TOGGLE_SHARK_STAGE_FEED = "ToggleSharkStageFeed";
    public const string SHOW_SHARKINFO_IN_STAGE_FEED = "ShowSharkinfoInStageFeed";
    public const string TOGGLE_SHARK_STAGE_TRAIN = "ToggleSharkStageTrain";
    public const string TOGGLE_SHARK_STAGE_BREEDING = "ToggleSharkStageBreeding";
    /// <summary>
    /// A command for ToggleSharkStageBreeding is not run by this one. A command class that should
    /// act on both bears two MessageCommand attributes, which AllowMultiple permits.
    /// </summary>
    public const string TOGGLE_SHARK_STAGE_BREEDING_RESULT_UI = "ToggleSharkStageBreedingFromResultUI";
    public const string PRODUCE_EVENT = "ProduceEvent";
    public const string FEED_SHARK = "FeedShark";
    public const string FEED_DOUBLE_XP = "FeedDoubleXP";
    public const string FEED_MISSING_FOOD = "FeedMissingFood";
    public const string CLEAR_SHARK_FOOD = "ClearSharkFood";
    public const string SHARK_LEVEL_UP_FINISH = "SharkLevelUpFinish";
    public const string FISH_ADULT_TRANSFORM = "FishAdultTransform";
    public const string FISH_GROWTH_TRANSFORM = "FishGrowthTransform";
    public const string FISH_ADULT_TRANSFORM_FINISH = "FishAdultTransformFinish";
    public const string FISH_GROWTH_TRANSFORM_FINISH = "FishGrowthTransformFinish";
    /// <summary>
    /// Only the adult transformation has a name for stopping. Code that treats it and growth alike
    /// finds start and finish for both, but no growth name to match this.
    /// </summary>
    public const string FISH_STOP_ADULT_TRANSFORM = "FishStopAdultTransform";
    /// <summary>
    /// FishNew is not NewFish, the value of NEW_FISH. Both are strings and compile wherever a name
    /// is expected, so a mix-up shows only in a handler that stays silent.
    /// </summary>
    public const string FISH_NEW = "FishNew";
    public const string FISH_ALL_OLD = "FishAllOld";

    // Producers
    public const string VILLAGE_CAMERA_INTRO_END = "VillageIntroEnd";
    public const string BREED_RAPID_GROWTH = "BreedRapidGrowth";
    public const string BUILDING_OPTIONAL_PRODUCER_ORDER = "BuildingOptionalProducerOrder";
    public const string MATERIAL_SEARCH_STARTING = "MaterialSearchStarting";
    public const string MATERIAL_SEARCH_SKIP = "MaterialSearchSkip";
    public const string MATERIAL_SEARCH_FINISHED = "MaterialSearchFinished";
    public const string MATERIAL_ITEM_CHOOSE = "MaterialItemChoose";
    public const string MATERIAL_CHOOSE_VIEW_CLOSE = "MaterialChooseViewClose";

    // Arena and map events
    public const string ARENA_REGISTER_LEVELS = "ArenaRegisterLevels";
    public const string ARENA_REGISTER_EARTH_OBJECT = "ArenaRegisterEarthObject";
    public const string ARENA_FOCUS_CAMERA = "ArenaFocusCamera";
    public const string ARENA_FOCUS_CAMERA_DIRECTION = "ArenaFocusCameraDirection";
    public const string ARENA_FOCUS_CAMERA_START = "ArenaFocusCameraStart";
    public const string ARENA_FOCUS_CAMERA_FINISH = "ArenaFocusCameraFinish";
    public const string ARENA_CAMERA_LOSE_FOCUS = "ArenaCameraLoseFocus";
    public const string ARENA_SELECT_AREA_START = "ArenaSelectAreaStart";
    public const string ARENA_SELECT_AREA_END = "ArenaSelectAreaEnd";
    public const string ARENA_HIGHLIGHT_AREA = "ArenaHighlightArea";
    public const string ARENA_EXPLORATION_STATE_CHANGED = "ArenaExplorationStateChanged";
    public const string ARENA_JOINED = "ArenaJoined";
    public const string ARENA_CHEST_CLAIM_VISUAL = "ArenaChestClaimVisual";
    public const string ARENA_REWARD_ANIM = "ArenaRewardAnim";
    public const string ARENA_TIERUP_CLAIMED = "ArenaTierupClaimed";
    public const string MAP_EVENT_FINISH = "MapEventFinish";
    public const string MAP_EVENT_SHARK_MISSION_CHANGE_SHARK = "MapEventSharkMissionChangeShark";
    public const string MAP_EVENT_REVIVE_SHARK = "MapEventReviveShark";
    public const string MAP_EVENT_BOSS_START_CHANGE = "MapEventBossStartChange";
    public const string MAP_EVENT_BOSS_END_CHANGE = "MapEventBossEndChange";
    public const string MAP_EVENT_BOSS_LEAVE = "MapEventBossLeave";

    // Village, clans and stages
    public const string SHARK_PEDIA_NEW = "SharkPediaNew";
    public const string PLAYER_MESSAGE_UPDATE = "PlayerMessageUpdate";
    public const string DAY_LIGHT_EVENT = "DayLightEvent";
    public const string ON_PROSPERITY_REWARD_CLAIM = "OnProsperityRewardClaim";
    public const string ON_HUD_GROUP_CLICKED = "OnHudGroupClicked";
    public const string ON_BUILDING_BOOSTED_WITH_PROSPERITY = "OnBuildingBoostedWithProsperity";
    public const string CLAN_STATE_REFRESH = "ClanStateRefresh";
    public const string CLAN_ENTER_CREATE = "ClanEnterCreate";
    public const string CLAN_EXIT_CREATE = "ClanExitCreate";
    public const string EDIT_MODE_START = "EditModeStart";
    public const string EDIT_MODE_END = "EditModeEnd";
    /// <summary>
    /// The longer names that begin with this text are not passed on to its listeners.
    /// SharkStageInFeeding reaches those who registered exactly that; listeners of SharkStageIn
    /// hear something only if this name is sent too.
    /// </summary>
    public const string SHARK_STAGE_IN = "SharkStageIn";
    public const string SHARK_STAGE_IN_FEEDING = "SharkStageInFeeding";
    public const string SHARK_STAGE_IN_TRAINING = "SharkStageInTraining";
    public const string SHARK_STAGE_IN_BREEDING = "SharkStageInBreeding";
    /// <summary>
    /// A view that is no longer alive when its turn comes is passed over, even if it was listed
    /// when delivery began. Cleaning up for this message must not rest on a view that the command
    /// may already have ended.
    /// </summary>
    public const string SHARK_STAGE_OUT = "SharkStageOut";
    public const string LEAVE_FOR_PARTY = "LeaveForParty";

    // Market, mail and shop
    public const string FOOD_EXCHANGE = "FoodExchange";
    public const string MAILBOX_OPEN_MAIL = "MailboxOpenMail";
    public const string MAILBOX_CLOSE_MAIL = "MailboxCloseMail";
    public const string ON_MISSING_ITEM = "OnMissingItem";
    public const string IAP_UI_CLOSED = "IapUIClosed";
    public const string IAP_INIT_RETRY_FINISH = "IapInitRetryFinish";
    public const string IAP_SHOP_REFRESH = "IapShopRefresh";
    public const string TUTORIAL_HOT_AREA_DEBUG = "TutorialHotAreaDebug";
    /// <summary>
    /// The value has Shark in front, which the constant lacks. PROMOTION_PACK_UPDATED is another
    /// message, with its text taken from the remote service's names.
    /// </summary>
    public const string PACK_UPDATED = "SharkPackUpdated";

    // Quests
    public const string RECOMMEND_OBJECTIVE = "RecommendObjective";
    /// <summary>
    /// A view has one OnMessage for all its names. One that registers Create, Refresh and Remove
    /// must branch on message.Name, and as constants the three can be case labels.
    /// </summary>
    public const string CREATE_MILESTONE_QUEST_VISUAL = "CreateMilestoneQuestVisual";
    public const string REFRESH_MILESTONE_QUEST_VISUAL = "RefreshMilestoneQuestVisual";
    public const string REMOVE_MILESTONE_QUEST_VISUAL = "RemoveMilestoneQuestVisual";
    public const string FORCE_FOLD_QUEST_HUD = "ForceFoldQuestHud";
    public const string RESTORE_QUEST_HUD = "RestoreQuestHud";

    // The player and the flow of the game
    public const string ON_CHEST_UI_CLOSE = "OnChestUIClose";
    public const string ON_CHEAT_SENT = "OnCheatSent";
    public const string ON_GAME_WORLD_LOADED = "OnGameWorldLoaded";
    public const string PLAYER_LEVEL_UP_TRACK = "PlayerLevelUpTrack";
    public const string PLAYER_TIER_UP = "PlayerTierUp";
    public const string PLAYER_PROSPERITY_CHANGE = "PlayerProsperityChange";
    public const string NEW_FISH = "NewFish";
    public const string FISH_EXP_CHANGE = "FishExpChange";
    public const string STORAGE_CHANGE = "StorageChange";
    public const string BREED_CHANGE_POSSIBILITY = "BreedChangePossibility";
    public const string DAILY_QUEST_DATA_REFRESH = "DailyQuestDataRefresh";
    public const string QUEST_REFRESH_BUTTON_UPDATE = "QuestRefreshButtonUpdate";
    public const string ARENA_CHECK_STATE = "ArenaCheckState";
    /// <summary>
    /// The text cannot be derived from the constant. A literal LandmarkExplorationStateRefresh
    /// would find no command or view that was registered through this constant.
    /// </summary>
    public const string LANDMARK_EXPLORATION_STATE_REFRESH = "LMExploreStateRefresh";
    public const string GAMEPLAY_BUS = "GameplayBus";
    /// <summary>
    /// Controller has no special case for this name and keeps its registrations when it arrives.
    /// Whatever restarts the game has to be done by the command or a view.
    /// </summary>
    public const string RESTART_GAME = "RestartGame";
    public const string NEW_TAGS = "NewTags";
    public const string LOGIN_REWARD_CLAIMED = "LoginRewardClaimed";
    public const string VIP_LOGIN_REWARD_CLAIMED = "VipLoginRewardClaimed";
    public const string LEAVE_LOGIN_REWARD_UNCLAIMED = "LeaveLoginRewardUnclaimed";
    public const string ADD_GAMEPLAYBUS_REQUEST = "AddGameplayBusRequest";
    public const string POPUP_EVENT_BOARD = "PopupEventBoard";
    public const string REEF_REQUEST_PAUSE_SHARK = "ReefRequestPauseShark";
    public const string REEF_REQUEST_RESUME_SHARK = "ReefRequestResumeShark";
    public const string UNLOCK_LAND_MARK = "UnlockLandMark";
    public const string SWITCH_SHARK_CARD_POWER_OR_LEVEL = "SwitchSharkCardPowerOrLevel";

    // Trials and farms
    public const string TRIAL_LEVEL_UI_COMMAND = "TrialLevelUIAnimationCommand";
    /// <summary>
    /// These camera names have the same endings as the arena's, but Controller sees no kinship
    /// between ArenaFocusCameraFinish and TrialFocusCameraFinish. Code shared by both has to be
    /// told which set to use, or register both.
    /// </summary>
    public const string TRIAL_FOCUS_CAMERA = "TrialFocusCamera";
    public const string TRIAL_FOCUS_CAMERA_DIRECTION = "TrialFocusCameraDirection";
    public const string TRIAL_FOCUS_CAMERA_START = "TrialFocusCameraStart";
    public const string TRIAL_FOCUS_CAMERA_FINISH = "TrialFocusCameraFinish";
    public const string TRIAL_CAMERA_LOSE_FOCUS = "TrialCameraLoseFocus";
    public const string TRIAL_REFRESH_AREA_VIEW = "TrialRefreshAreaView";
    public const string TRIAL_SET_TOGGLE_BAR_STYLE = "TrialSetToggleBarStyle";
    public const string TRIAL_QUEST_GO_TO_SECTION = "TrialQuestGoToSection";
    public const string TRIAL_REGISTER_LEVELS = "TrialRegisterLevels";
    public const string TRIAL_FARM_UNLOCK_NEXT_LEVEL = "TrialFarmUnlockNextLevel";
    public const string TRIAL_FARM_NEW_HARVESTABLE = "TrialFarmNewHarvestable";
    public const string TRIAL_FARM_ASSIGN_SHARK = "TrialFarmAssignShark";
    public const string TRIAL_FARM_LEVEL_PROGRESS_UPDATE = "TrialFarmLevelProgressUpdate";
    public const string TRIAL_FARM_TRY_CREATE_FOOD_RUSH = "TrialFarmTryCreateFoodRush";
    public const string TRIAL_FARM_START_FOOD_RUSH = "TrialFarmStartFoodRush";

    // Videos and banners
    public const string FAILED_TO_PLAY_LOCAL_VIDEO = "FailedToPlayLocalVideo";
    /// <summary>
    /// Here constant and value share the odd spelling, unlike SHOW_NOTICIFATION. Changing the
    /// letters in the value alone would cut off any literal that copies them.
    /// </summary>
    public const string COLLECT_RESROUCE_NOTIFICATION = "CollectResrouceNotification";

    // Sent by the remote service
    public const string CLIENT_DISCONNECTED = RemoteServiceMessageCommandConst.ClientDisconnected;
    /// <summary>
    /// As with CLIENT_DISCONNECTED, the text is defined in RemoteServiceMessageCommandConst, so
    /// these names follow that class instead of being typed again. The compiler copies constants
    /// into the code that uses them: if that class is in another assembly, a changed text takes
    /// effect only after this code is compiled anew.
    /// </summary>
    public const string NEW_GAMECONFIG = RemoteServiceMessageCommandConst.NewGameConfig;
    public const string GAMECONFIG_MISMATCHED = RemoteServiceMessageCommandConst.GameConfigMismatched;
    public const string SESSION_EXPIRED = RemoteServiceMessageCommandConst.SessionExpired;
    public const string NEW_LIVEEVENT_CONFIG = RemoteServiceMessageCommandConst.NewLiveEventConfig;
    public const string NEW_SHOP_DATA = RemoteServiceMessageCommandConst.NewShopData;
    public const string NEW_PROMOTION_PACKS = RemoteServiceMessageCommandConst.NewPromotionPacks;
    /// <summary>
    /// Kept apart from NEW_PROMOTION_PACKS: a view that shows packs and should follow both kinds of
    /// news registers both constants.
    /// </summary>
    public const string PROMOTION_PACK_UPDATED = RemoteServiceMessageCommandConst.PromotionPackUpdated;
    public const string NEW_SHOP_CONFIG = RemoteServiceMessageCommandConst.NewShopConfig;
    public const string SYNC_PLAYER_MESSAGE = RemoteServiceMessageCommandConst.SyncPlayerMessage;
    /// <summary>
    /// A name that nobody has registered passes without effect or error, as the command lookup
    /// finds nothing and the list of views is empty. A constant added here does nothing until a
    /// command or a view registers it.
    /// </summary>
    public const string SYNC_BROADCAST_MESSAGE = RemoteServiceMessageCommandConst.SyncBroadcastMessage;
}
