using NodaTime;

namespace Dorvane.BaseGame.Core.Utils;

/// <summary>The client's server clock, and conversions between Unix seconds, dates and zones.</summary>
/// <remarks>Rules use the conversions only; their time is the action's own.</remarks>
public sealed class TimeUtil(IServerTimeProvider serverTimeProvider)
{
    private static TimeUtil? instance;

    public static TimeUtil? Instance => Volatile.Read(ref instance);

    /// <summary>Server time as the client counts it, in Unix seconds.</summary>
    public static long ServerTime =>
        (Instance ?? throw new InvalidOperationException("TimeUtil.CreateInstance must run before server time is read"))
        .Provider.GetServerTime();

    private IServerTimeProvider Provider { get; } = serverTimeProvider;

    public static void CreateInstance(IServerTimeProvider provider) =>
        Interlocked.Exchange(ref instance, new TimeUtil(provider));

    public static long GetCurrentTime(long? actionTime = null) => actionTime ?? ServerTime;

    /// <summary>Whole seconds since 1970, rounded down; the date counts as UTC whatever its kind says.</summary>
    public static long ConvertDateTimeToSeconds(DateTime dateTime)
    {
        long ticks = dateTime.Ticks - DateTime.UnixEpoch.Ticks;
        return Math.DivRem(ticks, TimeSpan.TicksPerSecond, out long rest) - (rest < 0 ? 1 : 0);
    }

    public static DateTime ConvertSecondsToDateTime(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    /// <summary>Whether two times fall on one calendar day in UTC.</summary>
    public static bool IsSameDate(long t1, long t2) =>
        ConvertSecondsToDateTime(t1).Date == ConvertSecondsToDateTime(t2).Date;

    /// <summary>Whether whatever counts by the day begins anew.</summary>
    /// <remarks>Only a later day begins anything: clocks and time zones that go back would bring the same day again and again.</remarks>
    /// <param name="now">A time in UTC.</param>
    /// <param name="noted">
    /// When something was counted last; 0 for never. More than a day ahead, it comes from a clock that was wrong, and holds nobody up.
    /// </param>
    public static bool HasNewDayBegun(long now, long noted) =>
        now / TimeSpan.SecondsPerDay > noted / TimeSpan.SecondsPerDay || noted > now + TimeSpan.SecondsPerDay;

    public static Instant ConvertUnixTimestampToInstant(long timestamp) => Instant.FromUnixTimeSeconds(timestamp);

    /// <summary>The wall clock of a zone, or of UTC when the id is unknown.</summary>
    public static DateTime ConvertUnixTimestampToLocalDateTime(long timestamp, string? timeZoneId) =>
        ConvertUnixTimestampToLocalDateTime(timestamp, GetDateTimeZone(timeZoneId)).ToDateTimeUnspecified();

    public static LocalDateTime ConvertUnixTimestampToLocalDateTime(long timestamp, DateTimeZone zone) =>
        ConvertUnixTimestampToInstant(timestamp).InZone(zone).LocalDateTime;

    /// <summary>The zone with an IANA id, or UTC when the id is missing or unknown.</summary>
    public static DateTimeZone GetDateTimeZone(string? timeZoneId) =>
        string.IsNullOrEmpty(timeZoneId)
            ? DateTimeZone.Utc
            : DateTimeZoneProviders.Tzdb.GetZoneOrNull(timeZoneId) ?? DateTimeZone.Utc;
}
