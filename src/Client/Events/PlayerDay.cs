using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The player's wall clock: his days begin at his own midnight.</summary>
public static class PlayerDay
{
    /// <summary>Counted in seconds as if it were UTC.</summary>
    public static long LocalTime =>
        TimeUtil.ConvertDateTimeToSeconds(TimeUtil.ConvertUnixTimestampToLocalDateTime(TimeUtil.ServerTime, DataManager.PlayerTimeZoneString));
}
