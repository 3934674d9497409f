namespace ZOLT;

/// <summary>A row of the translators' sheet. Tabs part its columns: a number, the key, the text of each <see cref="Lang"/>, then tags.</summary>
internal sealed class TextSheetRow(string[] columns)
{
    public string Key => columns[1];

    /// <summary>Null in rows that hold notes.</summary>
    public int? Id => int.TryParse(columns[0], out int id) ? id : null;

    /// <summary>All rows below the heading.</summary>
    public static IEnumerable<TextSheetRow> Read(string sheet) => sheet.ReplaceLineEndings("\n").Split('\n').Skip(1)
        .Select(static line => line.Split('\t')).Where(static columns => columns.Length >= 2).Select(static columns => new TextSheetRow(columns));

    /// <summary>The numbered rows that reach as far as a language; those that do not are logged.</summary>
    public static IEnumerable<(int Id, string Key, string Text)> Texts(IEnumerable<TextSheetRow> rows, Lang lang, Action<string> logError)
    {
        foreach (TextSheetRow row in rows)
        {
            if (row.Id is not { } id)
            {
                continue;
            }

            if (row.TextIn(lang) is { } text)
            {
                yield return (id, row.Key, text);
            }
            else
            {
                logError($"key not found {row.Key}");
            }
        }
    }

    public bool HasTag(IEnumerable<string> tags) => columns[^1].Split(',').Intersect(tags).Any();

    private string? TextIn(Lang lang) => columns.ElementAtOrDefault((int)lang);
}
