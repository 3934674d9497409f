using System.Text.RegularExpressions;
using Dorvane.BaseGame.Core.Activity;

namespace ZOLT.Server;

/// <summary>Reads the windows of events as they are authored: "daily 06:00-12:00", "weekly 5-7 00:00-23:59".</summary>
internal static partial class ActivityText
{
    private const long TenYears = 10 * 366 * TimeSpan.SecondsPerDay;

    /// <summary>The end of what begins at a time and shall last.</summary>
    public static long EndOf(long begin) => begin + TenYears;

    /// <exception cref="InvalidDataException">The text is no window.</exception>
    public static ActivityDTO Read(string text)
    {
        Match window = Window().Match(text);
        if (!window.Success)
        {
            throw new InvalidDataException($"\"{text}\" is no window");
        }

        bool isWeekly = window.Groups["first"].Success;
        return new()
        {
            ActivityType = isWeekly ? ActivityDTO.Weekly : ActivityDTO.Daily,
            StartDay = isWeekly ? Day("first") : 0,
            EndDay = isWeekly ? Day("last") : 0,
            StartTime = window.Groups["from"].Value,
            EndTime = window.Groups["to"].Value,
        };

        int Day(string group) => int.Parse(window.Groups[group].Value);
    }

    [GeneratedRegex(@"^(daily|weekly (?<first>[1-7])-(?<last>[1-7])) (?<from>\d\d:\d\d)-(?<to>\d\d:\d\d)$")]
    private static partial Regex Window();
}
