using System.Diagnostics;
using System.Text;
using Vantor;

namespace ZOLT;

/// <summary>The latest lines of the log, coloured by level, in pages that fit one label. Any thread may add to it.</summary>
public sealed class LogInfo
{
    /// <summary>Letters on a page, marks included.</summary>
    public const int MAX_LENGTH = 1500;

    public const int MostPages = 400;

    private const string Closing = "</color>";
    private const string Red = "<color=#ff0066>";
    private const string Yellow = "<color=yellow>";

    private readonly List<StringBuilder> pages = [new()];
    private readonly Lock gate = new();

    public int PageCount
    {
        get
        {
            lock (gate)
            {
                return pages.Count;
            }
        }
    }

    /// <summary>A line with its time and, after an error, the way there. Only the thread that logs knows that way.</summary>
    public static string Stamp(LogEntry entry) =>
        $"[{entry.Time.ToLocalTime():HH:mm:ss}]{entry.Message}\n" + (entry.Level < LogLevel.Error ? "" : $"{entry.Failure?.StackTrace ?? Callers()}\n");

    public void AddLog(LogEntry entry)
    {
        string opening = entry.Level switch
        {
            LogLevel.Error => $"{Red}ERROR:{Closing}{Red}",
            LogLevel.Warning => $"{Yellow}WARNING:{Closing}{Yellow}",
            _ when entry.Message.StartsWith("[HttpClient]", StringComparison.Ordinal) => "<color=cyan>",
            _ => "",
        };
        string closing = opening.Length > 0 ? Closing : "";

        // Cut before it is coloured: a lost closing mark would colour all that follows.
        string text = Stamp(entry);
        string line = opening + TextMarkup.Plain(text[..Math.Min(text.Length, MAX_LENGTH - opening.Length - closing.Length)]) + closing;
        lock (gate)
        {
            if (pages[^1].Length + line.Length > MAX_LENGTH)
            {
                pages.Add(new StringBuilder());
                pages.RemoveRange(0, Math.Max(0, pages.Count - MostPages));
            }

            pages[^1].Append(line);
        }
    }

    /// <param name="page">Goes round in both directions: -1 is the last one.</param>
    /// <returns>The page's own number and its text.</returns>
    public (int Page, string Text) GetLogs(int page)
    {
        lock (gate)
        {
            int index = ((page % pages.Count) + pages.Count) % pages.Count;
            return (index, pages[index].ToString());
        }
    }

    public void Clear()
    {
        lock (gate)
        {
            pages.Clear();
            pages.Add(new StringBuilder());
        }
    }

    /// <summary>The way to the line that has logged, without the log's own steps.</summary>
    private static string Callers()
    {
        StackFrame[] frames = new StackTrace().GetFrames();
        int log = Array.FindLastIndex(frames, static frame => frame.GetMethod()?.DeclaringType == typeof(GameLog));
        return new StackTrace(frames[(log + 1)..]).ToString().TrimEnd();
    }
}
