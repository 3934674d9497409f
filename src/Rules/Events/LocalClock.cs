using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Utils;

namespace ZOLT;

/// <summary>The player's wall clock, counted in seconds as if it were UTC.</summary>
public static class LocalClock
{
    /// <summary>How far a device's clock may be off the one of the player's time zone.</summary>
    public const long Tolerance = TimeSpan.SecondsPerDay;

    /// <summary>How far two times of a player can lie apart that were noted in one moment: in two time zones, by devices that are a day off.</summary>
    public const long Farthest = 4 * TimeSpan.SecondsPerDay;

    /// <summary>What the clock shows in the player's time zone while the action runs.</summary>
    public static long GetLocalTime(this HandlerContext context) =>
        GetLocalTime(context.ActionTime, context.GameWorld.PlayerPreference.TimeZone);

    public static long GetLocalTime(long serverTime, string? timeZone) =>
        TimeUtil.ConvertDateTimeToSeconds(TimeUtil.ConvertUnixTimestampToLocalDateTime(serverTime, timeZone));

    /// <summary>A device may be in another zone than the player's preference says, but not in another week.</summary>
    /// <exception cref="ValidationException">The device's clock is more than a day off.</exception>
    public static void Check(HandlerContext context, long localTimestamp)
    {
        long expected = context.GetLocalTime();
        if (localTimestamp < expected - Tolerance || localTimestamp > expected + Tolerance)
        {
            throw new ValidationException($"the device's clock shows {localTimestamp}, not {expected}");
        }
    }
}
