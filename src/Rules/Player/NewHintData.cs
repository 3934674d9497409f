using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Which parts of the game carry a "new" mark.</summary>
[SerializableDataClass("NewHintData")]
public sealed class NewHintData : GameData
{
    /// <summary>By the name of a <see cref="NewHintType"/>. Lives as long as the login and is never stored.</summary>
    public Dictionary<string, bool> hints = [];

    [SerializableDataField("last_daily_hint_time")]
    public long lastDailyHintTimestamp;

    [SerializableDataField("daily_hints")]
    public Dictionary<string, NewDailyHintState> dailyHints = [];

    /// <summary>Read up to this time, by the name of a <see cref="ClanNotificationLogType"/>.</summary>
    [SerializableDataField("clan_notification_logs")]
    public Dictionary<string, long> clanNotificationLog = [];

    /// <summary>Read up to this time, by the name of an <see cref="EventNotificationLogType"/>.</summary>
    [SerializableDataField("event_notification_logs")]
    public Dictionary<string, long> eventNotificationLog = [];
}

public enum NewHintType
{
    SHARKS_HUD_ICON = 0,
    MY_SHARKS_TAB = 1,
    SHARK_PEDIA_TAB = 2,
    PROSPERITY_HUD_ICON = 3,
    HUD_GROUP_ICON = 4,
    SHOP_FOODFACTORY = 5,
    SHOP_BUILDING = 6,
    SHARK_GAIN_NEW_SHARK = 7,
    SHARK_FIRST_SHARK_FOR_BREED = 8,
    SHARK_BREED_COLLECTION_REWARD = 9,
    SHARK_FAMILY_COLLECTION_REWARD = 10,
    SHARK_SHARK_READY_TO_REVEALED = 11,
    SHARK_BREED_UNLOCK = 12,
    MAP_EVENT = 13,
    DAILY_EVENT = 14,
    AVATAR_FRAME_UNLOCK = 15,
}

public enum NewDailyHintState
{
    NULL = 0,
    NEW = 1,
    READ = 2,
}

public enum ClanNotificationLogType
{
    RequestFood = 0,
    BorrowShark = 1,
}

public enum EventNotificationLogType
{
    Daily = 0,
    Map = 1,
}
