/*
 * Checks TimeUtil's static conversions with fixed inputs around the Unix epoch.
 */
using Dorvane.BaseGame.Core.Utils;

namespace Dorvane.BaseGame.Tests.Time;

public sealed class TimeUtilTests
{
    /// <summary>
    /// -500 ms tells rounding down from cutting off: dividing whole numbers would give 0, not -1.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(-500, -1)]
    [InlineData(900, 0)]
    [InlineData(-1000, -1)]
    public void DatesRoundDownToSeconds(int milliseconds, long seconds) =>
        Assert.Equal(seconds, TimeUtil.ConvertDateTimeToSeconds(DateTime.UnixEpoch.AddMilliseconds(milliseconds)));

    [Theory]
    [InlineData(null, 1, 0)]
    [InlineData("", 1, 0)]
    [InlineData("Nowhere/Land", 1, 0)]
    [InlineData("Asia/Tokyo", 1, 9)]
    public void UnknownZonesAreUtc(string? zone, int day, int hour) =>
        Assert.Equal(new DateTime(1970, 1, day, hour, 0, 0), TimeUtil.ConvertUnixTimestampToLocalDateTime(0, zone));

    [Fact]
    public void AnActionsTimeCountsEvenWhenItIsZero() => Assert.Equal(0, TimeUtil.GetCurrentTime(0));

    [Fact]
    public void DaysChangeAtMidnightUtc()
    {
        // 86399 is the last second of 1 January 1970, and 86400 the first of the next day.
        Assert.True(TimeUtil.IsSameDate(0, 86399));
        Assert.False(TimeUtil.IsSameDate(86399, 86400));
    }
}
