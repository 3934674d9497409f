using System.Text;
using System.Text.RegularExpressions;
using Vantor;

namespace ZOLT;

/// <summary>Reads tables of text with commas between the fields, from the player's data folder.</summary>
public static partial class CSVLoader
{
    /// <summary>Tells every line below the heading by the names of its columns. A file that is missing has none.</summary>
    /// <param name="columns">Names by the number of the column; others are passed over.</param>
    public static void LoadCsv(string path, IReadOnlyDictionary<int, string> columns, Action<Dictionary<string, string>> onLine)
    {
        string file = Path.Combine(GameEngine.Current.Platform.Directories.Persistent, path);
        if (!File.Exists(file))
        {
            return;
        }

        using StreamReader reader = new(file, Encoding.UTF8);
        int rowSize = SplitCsvLine(reader.ReadLine() ?? "").Length;
        while (reader.ReadLine() is { } line)
        {
            onLine(ParseLine(line, columns, rowSize));
        }
    }

    /// <summary>A field in quotes may hold commas; pairs of quotes within it stay pairs. A comma at the end adds no field.</summary>
    public static string[] SplitCsvLine(string line) => [.. Field().Matches(line).Select(static match => match.Groups["text"].Value)];

    /// <summary>Fields that a short line lacks are empty.</summary>
    public static Dictionary<string, string> ParseLine(string line, IReadOnlyDictionary<int, string> columns, int rowSize)
    {
        string[] fields = SplitCsvLine(line);
        Array.Resize(ref fields, Math.Max(fields.Length, rowSize));
        return columns.ToDictionary(static column => column.Value, column => fields.ElementAtOrDefault(column.Key) ?? "");
    }

    /// <summary>0 for what is no number.</summary>
    public static int ParseInt(string text) => int.TryParse(text, out int number) ? number : 0;

    /// <inheritdoc cref="ParseInt"/>
    public static float ParseFloat(string text) => float.TryParse(text, out float number) ? number : 0;

    [GeneratedRegex("""\G(?:(?<text>)[,\r\n]|"(?<text>(?:[^"]|"")+)",?|(?<text>[^,\r\n]+),?)""", RegexOptions.ExplicitCapture)]
    private static partial Regex Field();
}
