using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The player's wall clock: his days begin at his own midnight.</summary>
public static class PlayerDay
{
    /// <summary>Counted in seconds as if it were UTC.</summary>
    public static long LocalTime => LocalTimeAt(TimeUtil.ServerTime);

    /// <summary>What it shows at a time of the server.</summary>
    public static long LocalTimeAt(long serverTime) =>
        TimeUtil.ConvertDateTimeToSeconds(TimeUtil.ConvertUnixTimestampToLocalDateTime(serverTime, DataManager.PlayerTimeZoneString));
}
