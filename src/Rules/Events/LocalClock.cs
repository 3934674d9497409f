using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Utils;

namespace ZOLT;

/// <summary>The player's wall clock, counted in seconds as if it were UTC.</summary>
public static class LocalClock
{
    /// <summary>How far a device's clock may be off the one of the player's time zone.</summary>
    public const long Tolerance = TimeSpan.SecondsPerDay;

    /// <summary>How far the clocks of two time zones can lie apart.</summary>
    public const long ZonesApart = 26 * TimeSpan.SecondsPerHour;

    /// <summary>What the clock shows in the player's time zone while the action runs.</summary>
    public static long GetLocalTime(this HandlerContext context) =>
        GetLocalTime(context.ActionTime, context.GameWorld.PlayerPreference.TimeZone);

    public static long GetLocalTime(long serverTime, string? timeZone) =>
        TimeUtil.ConvertDateTimeToSeconds(TimeUtil.ConvertUnixTimestampToLocalDateTime(serverTime, timeZone));

    /// <summary>Whether whatever counts by the player's own day begins anew.</summary>
    /// <remarks>Only a later day begins anything. What a wrong clock has noted far ahead, the login puts right.</remarks>
    public static bool HasNewDayBegun(long localNow, long noted) => localNow / TimeSpan.SecondsPerDay > noted / TimeSpan.SecondsPerDay;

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
