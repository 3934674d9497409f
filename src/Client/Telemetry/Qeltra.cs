/*
 * Names the telemetry events and writes their data, then hands both to the engine's
 * TelemetryClient. Each event method fills a new EventPayload key by key and passes it to
 * Client.Push; the start and stop of play go to the client's StartPlaying and StopPlaying instead.
 * Nothing is kept here between calls, so what an event tells comes from its arguments, from Level
 * or from the client's device id. Event names, keys and many enum names go out as they are spelled
 * here, so renaming one changes the data that is sent.
 */
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The events that the services hear of: whoever does the thing calls the method that bears its name.</summary>
/// <remarks>Any part of the game may call at any time of its run.</remarks>
public static class Qeltra
{
    /// <summary>
    /// Handed to StopPlaying as it is; no payload is built from it here.
    /// </summary>
    public enum MobileStopCause
    {
        Closed = 0,
        Disconnected = 1,
        Crashed = 2,
    }

    /// <summary>
    /// Goes out by name: Building is sent as "Building", not 4, so a new name changes the event and
    /// a new number does not.
    /// </summary>
    public enum PlayingMode
    {
        Tutorial = 0,
        Social = 1,
        PvP = 2,
        PvE = 3,
        Building = 4,
        Settings = 5,
    }

    /// <summary>
    /// Goes out by name in "status", as "Succeeded" or "Failed".
    /// </summary>
    public enum RedirectionStatus
    {
        Succeeded = 0,
        Failed = 1,
    }

    public enum ContentDownloadStatus
    {
        Started = 0,
        Completed = 1,
    }

    /// <summary>
    /// Goes out by name in "enter_ui"; the store visits that IapTrackerHelper tells of pass Shop.
    /// </summary>
    public enum IapPage
    {
        Shop = 0,
        Subscription = 1,
        Harvest = 2,
    }

    public enum QuestType
    {
        Milestone = 0,
        Daily = 1,
    }

    public enum QuestActionType
    {
        Go = 0,
        Claim = 1,
    }

    /// <summary>
    /// Cast to int before it is sent, so the event carries the number and not the name: Panel
    /// arrives as 3. Changing a number here changes the data.
    /// </summary>
    public enum QuestActionEntrance
    {
        Recommend = 1,
        DropDown = 1,
        HUD = 2,
        Panel = 3,
    }

    /// <summary>
    /// Sent as its number, 1 for Icon and 2 for Building.
    /// </summary>
    public enum QuestPageEntrance
    {
        Icon = 1,
        Building = 2,
    }

    /// <summary>
    /// Sent as a number in "quest_status", unlike the statuses of redirects and downloads, which go
    /// out by name.
    /// </summary>
    public enum QuestStatus
    {
        InProgress = 0,
        Finished = 1,
    }

    /// <summary>
    /// Sent as its number. Recommend is 2 here but 1 in QuestActionEntrance, so a value of one enum
    /// must not be cast into the other.
    /// </summary>
    public enum QuestPopSource
    {
        DropDown = 1,
        Recommend = 2,
    }

    /// <summary>
    /// Goes out by name, so an unset value, which is 0, is sent as "NA".
    /// </summary>
    public enum NetworkType
    {
        NA = 0,
        WiFi = 1,
        FourG = 2,
    }

    public enum DownloadState
    {
        Suspend = 0,
        Resume = 1,
    }

    public enum DownloadPopChoice
    {
        Accept = 0,
        Decline = 1,
    }

    /// <summary>
    /// Goes out by name, which makes the exact spelling of each member part of the data.
    /// </summary>
    public enum FoodRushUIClickType
    {
        ClickRushIcon = 0,
        ClickSkipAnimatin = 1,
        GetRewardsWithAds = 2,
        GetRewardWithoutAds = 3,
    }

    /// <summary>
    /// Looked up in the running engine at each use and not kept, so it needs GameEngine.Current to
    /// be there when an event is told.
    /// </summary>
    private static TelemetryClient Client => GameEngine.Current.Part<TelemetryClient>();

    /// <summary>
    /// Read anew for each event, and 0 while there is no player status. Only the two purchase
    /// events use it, and they send it as text: level 12 becomes "12" in "playerProgress". Other
    /// events that tell a level take it from their caller and write it as a number.
    /// </summary>
    private static int Level => DataManager.PlayerStatus?.Level ?? 0;

    /// <summary>The player begins to play; again without a stop in between, nothing is said.</summary>
    public static void PushCustomMobileStartEvent() => Client.StartPlaying();

    /// <summary>
    /// The counterpart of PushCustomMobileStartEvent: a second start is told only when a stop came
    /// in between, so a missing stop silences the next start.
    /// </summary>
    public static void PushCustomMobileStopEvent(MobileStopCause cause) => Client.StopPlaying(cause);

    /// <summary>A purchase in the store.</summary>
    public static void PushCustomPlayerIAPEvent(
        string storeTransaction, string varnixTransaction, string packageID, string moneyCode, float moneyCost) =>
        Client.Push("custom.player.iap", new EventPayload()
            .Add("storeTransactionID", storeTransaction)
            .Add("varnixTransactionID", varnixTransaction)
            .Add("itemID", packageID)
            .Add("promotionType", "HappyHour")
            .Add("playerProgress", $"{Level}")
            .Add("moneyCurrency", moneyCode)
            .Add("moneyIAP", EventPayload.Format(moneyCost))
            .Add("totalPurchases", 1)
            .Add("totalStoreVisits", 1));

    /// <summary>An offer of the shop that was paid with things of the game.</summary>
    public static void PushCustomPlayerIAPSecondaryStoreEvent(string packageID, int quantity, string costType, int cost) =>
        Client.Push("custom.player.iap.secondaryStore", new EventPayload()
            .Add("itemID", packageID)
            .Add("itemQuantity", quantity)
            .Add("promotionType", "HappyHour")
            .Add("currency", costType)
            .Add("moneyIAP", cost)
            .Add("playerProgress", $"{Level}")
            .Add("totalPurchases", 1));

    /// <param name="mode">What the player is at.</param>
    /// <param name="status">0 at its beginning, 1 at its end.</param>
    /// <param name="progress">How far it goes, in words of the mode.</param>
    public static void PushCustomPlayerModeEvent(PlayingMode mode, int status, string progress) =>
        Client.Push("custom.player.mode", new EventPayload()
            .Add("playingMode", mode)
            .Add("status", status)
            .Add("rank", progress)
            .Add("isSuccess", 1)
            .Add("duration", 0));

    /// <summary>
    /// A failure after 2.5 with error 7 and an empty response gives
    /// {"status":"Failed","response":"","duration":2.5,"errorCode":7}.
    /// </summary>
    public static void PushCustomPlayerCheckRedirectEvent(RedirectionStatus status, string response, float duration, int error) =>
        Client.Push("custom.player.checkRedirect", new EventPayload()
            .Add("status", status).Add("response", response).Add("duration", duration).Add("errorCode", error));

    /// <summary>
    /// The size takes the long overload of Add and keeps all its digits; as a float it would be cut
    /// to seven that count.
    /// </summary>
    public static void PushCustomPlayerContentDownload(ContentDownloadStatus status, string type, float duration, long bytes) =>
        Client.Push("custom.player.contentDownload", new EventPayload()
            .Add("status", status).Add("downloadType", type).Add("duration", duration).Add("size", bytes));

    public static void PushCustomPlayerCheckRedirectPass(float duration) =>
        Client.Push("custom.player.checkRedirectPass", new EventPayload().Add("duration", duration));

    public static void PushCustomPlayerLoginError(int error, float duration) =>
        Client.Push("custom.player.loginError", new EventPayload().Add("errorCode", error).Add("duration", duration));

    public static void PushCustomPlayerSceneLoading(float duration) =>
        Client.Push("custom.player.sceneLoading", new EventPayload().Add("duration", duration));

    public static void PushCustomPlayerGameLoading(float duration) =>
        Client.Push("custom.player.gameLoading", new EventPayload().Add("duration", duration));

    /// <summary>
    /// Coins, diamonds and level are the caller's to read; nothing is looked up here. They should
    /// be what the player holds at the moment of the visit.
    /// </summary>
    public static void PushCustomStoreVisitEnter(IapPage ui, int coins, int diamonds, string entrance, int level) =>
        Client.Push("custom.storeVisit.enter", new EventPayload()
            .Add("coin_holding", coins)
            .Add("diamond_holding", diamonds)
            .Add("entrance_source", entrance)
            .Add("player_level", level)
            .Add("enter_ui", ui));

    /// <summary>
    /// Mixes both ways of writing an enum: action and type by name, entrance by number. Claiming
    /// daily quest 40 from the HUD at level 12 gives
    /// {"action":"Claim","entrance":2,"quest_id":40,"player_level":12,"type":"Daily"}.
    /// </summary>
    public static void PushCustomPlayerQuestAction(
        QuestType type, QuestActionType action, QuestActionEntrance entrance, int quest, int level) =>
        Client.Push("custom.player.questAction", new EventPayload()
            .Add("action", action)
            .Add("entrance", (int)entrance)
            .Add("quest_id", quest)
            .Add("player_level", level)
            .Add("type", type));

    public static void PushCustomPlayerQuestBoard(QuestPageEntrance entrance, int level) =>
        Client.Push("custom.player.questBoard", new EventPayload().Add("entrance", (int)entrance).Add("player_level", level));

    /// <summary>
    /// Has the same keys as PushCustomPlayerEventPopClick, because DescribeEvent writes both; a pop
    /// and its click can be matched by event_type and event_id.
    /// </summary>
    public static void PushCustomPlayerEventPop(string type, int id, int level) =>
        Client.Push("custom.player.eventPop", DescribeEvent(type, id, level));

    public static void PushCustomPlayerEventPopClick(string type, int id, int level) =>
        Client.Push("custom.player.eventPopClick", DescribeEvent(type, id, level));

    /// <summary>
    /// Source and status are both cast to numbers, so a finished quest from DropDown sends
    /// "entrance":1 and "quest_status":1.
    /// </summary>
    public static void PushCustomPlayerQuestPop(QuestPopSource source, int id, int level, QuestStatus status) =>
        Client.Push("custom.player.questPop", new EventPayload()
            .Add("entrance", (int)source).Add("quest_status", (int)status).Add("quest_id", id).Add("player_level", level));

    /// <param name="choice">The number of the chosen group of tables.</param>
    public static void PushCustomPlayerStartChoices(int choice) =>
        Client.Push("custom.player.startChoices", new EventPayload().Add("deviceID", Client.DeviceId).Add("result", $"{choice}"));

    /// <summary>
    /// The network's name stands under "download_quest_type" here, under "net_type" in the choice
    /// event and under "networkType" in the error and state events. Each key belongs to its event,
    /// so they can't be moved into DescribePlayer without changing the data.
    /// </summary>
    public static void PushCustomPlayerAssetsDownloadStart(
        string profile, int level, int arenaTier, NetworkType network, long downloadSize, string gameVersion, string firstFile) =>
        Client.Push("custom.player.assetsDownloadStart", DescribePlayer(profile, level)
            .Add("download_quest_type", network)
            .Add("assetSize", downloadSize)
            .Add("asset_version", gameVersion)
            .Add("first_download_file", firstFile)
            .Add("tier_level", arenaTier));

    /// <summary>
    /// Repeats "assetSize" and "asset_version" from the start event, but tells neither network nor
    /// tier.
    /// </summary>
    public static void PushCustomPlayerAssetsDownloadFinish(string profile, int level, long downloadSize, string gameVersion) =>
        Client.Push("custom.player.assetsDownloadFinish", DescribePlayer(profile, level)
            .Add("assetSize", downloadSize).Add("asset_version", gameVersion));

    public static void PushCustomPlayerAssetsDownloadPopchoice(
        string profile, int level, int arenaTier, NetworkType network, DownloadPopChoice choice) =>
        Client.Push("custom.player.assetsDownloadPopchoice", DescribePlayer(profile, level)
            .Add("tier_level", arenaTier).Add("net_type", network).Add("player_choice", choice));

    /// <summary>
    /// Here "errorCode" is text, while the redirect and login events write a number under the same
    /// key.
    /// </summary>
    public static void PushCustomPlayerAssetsDownloadError(string profile, int level, NetworkType network, string error, string errorFile) =>
        Client.Push("custom.player.assetsDownloadError", DescribePlayer(profile, level)
            .Add("networkType", network).Add("errorCode", error).Add("error_file_name", errorFile));

    public static void PushCustomPlayerAssetsDownloadExchangeState(string profile, int level, NetworkType network, DownloadState state) =>
        Client.Push("custom.player.assetsDownloadExchangeState", DescribePlayer(profile, level)
            .Add("networkType", network).Add("state", state));

    /// <param name="actionType">What the player has tapped.</param>
    /// <param name="playerLevel">The player's level.</param>
    /// <param name="landmarkState">Section and level of its land, with "_" between them.</param>
    public static void PushCustomFoodRushUIClick(FoodRushUIClickType actionType, int playerLevel, string landmarkState) =>
        Client.Push("custom.player.FoodRushUIClick", new EventPayload()
            .Add("action", actionType).Add("player_level", playerLevel).Add("idle_level_info", landmarkState));

    /// <summary>A button whose event is named where the button is: what the player has and where they are.</summary>
    /// <exception cref="NotSupportedException">The event's name does not begin with "custom.".</exception>
    public static void PushGlobalButtonClick(
        string eventID, string profile, int level, string scene, string uiStack, int shark, long diamond, long food, long socialPoint) =>
        Client.Push(eventID, new EventPayload()
            .Add("device_id", Client.DeviceId)
            .Add("custom_profile_id", profile)
            .Add("player_level", level)
            .Add("gameplay_scene", scene)
            .Add("gameplay_ui_stack", uiStack)
            .Add("shark_holding", shark)
            .Add("dimond_holding", diamond)
            .Add("food_holding", food)
            .Add("social_point_holding", socialPoint));

    /// <summary>
    /// Shared by the pop and the click, so a key added here appears in both events.
    /// </summary>
    private static EventPayload DescribeEvent(string type, int id, int level) =>
        new EventPayload().Add("event_type", type).Add("event_id", id).Add("player_level", level);

    /// <summary>
    /// Begins the payload of the asset download events and returns it, so that the caller can go on
    /// adding; these three keys therefore stand first. Add does not look for a key that is already
    /// there, so a caller that adds "player_level" again would write it twice. A null profile is
    /// written as "".
    /// </summary>
    private static EventPayload DescribePlayer(string profile, int level) =>
        new EventPayload().Add("device_id", Client.DeviceId).Add("profile_id", profile).Add("player_level", level);
}
