using System.Text.RegularExpressions;

namespace ZOLT;

public static partial class TrackerHelper
{
    private const int LongestStack = 65530;

    /// <summary>A call stack short enough for a record: of each frame its file's name, its line number and a slash.</summary>
    public static string FormatCallStack(string? callStack) =>
        string.Concat(Frame().Matches(callStack?[..Math.Min(callStack.Length, LongestStack)] ?? "")
            .Select(static frame => $"{frame.Value.Replace(":line ", ":")}/"));

    [GeneratedRegex(@"\w+\.cs(?::line )?.{0,4}")]
    private static partial Regex Frame();
}
