using System.Text;

namespace ZOLT;

/// <summary>Reads the listed rows of the built-in tables from the tab-separated files below this folder.</summary>
/// <remarks>
/// <para>
/// Each table has a class <c>Static…Config</c> in its feature's folder, whose constructor fills the fields of its schema
/// class. Rows that follow a rule are made by that rule in the constructor; listed rows stand in <c>Key.tsv</c>, or in
/// <c>Key.list.tsv</c> when a table has several lists, and are read with one call:
/// <code>elements = BuiltInRows.Read&lt;ItemTypeConfigItem&gt;("ItemType");</code>
/// The class is then entered in <see cref="ConfigGroupScript"/>, at its place in the order. Row classes have properties
/// with <c>init</c>, so that no rule changes a table that other players share.
/// </para>
/// <para>
/// A file's first line names members of the row class, as they are written in C#. Every further line is a row, in the
/// table's order; <c>#</c> begins a remark line. An empty cell leaves the member as the class makes it, <c>""</c> is an
/// empty text where the class has null. Numbers, <c>true</c> and the names of enumerations stand as they are.
/// </para>
/// <para>
/// A record inside a cell is its members joined by colons, inherited ones first: <c>101001:5</c> is an item and its
/// amount. The entries of a list are parted by a blank: <c>101001:5 501061:10000</c>, or <c>2101 2103</c>.
/// </para>
/// </remarks>
public static class BuiltInRows
{
    public static List<TRow> Read<TRow>(string file)
        where TRow : class, new()
    {
        string[] lines = Load(file).Split('\n');
        RecordColumns columns = RecordColumns.Of(typeof(TRow));
        CellSetter[] setters = [.. lines[0].Split('\t').Select(columns.Setter)];

        List<TRow> rows = new(lines.Length);
        for (int i = 1; i < lines.Length; i++)
        {
            if (lines[i].Length == 0 || lines[i][0] == '#')
            {
                continue;
            }

            TRow row = new();
            try
            {
                Fill(row, lines[i], '\t', setters);
            }
            catch (Exception error) when (error is FormatException or OverflowException)
            {
                throw new FormatException($"{file}.tsv, line {i + 1}: {error.Message}", error);
            }

            rows.Add(row);
        }

        return rows;
    }

    /// <summary>Sets one member after the other from the parts of a text; what is missing or empty is left alone.</summary>
    internal static void Fill(object record, ReadOnlySpan<char> text, char separator, CellSetter[] setters)
    {
        int index = 0;
        foreach (Range part in text.Split(separator))
        {
            if (index == setters.Length)
            {
                throw new FormatException($"More values than members of {record.GetType().Name}: {text}");
            }

            ReadOnlySpan<char> cell = text[part];
            if (!cell.IsEmpty)
            {
                setters[index](record, cell);
            }

            index++;
        }
    }

    private static string Load(string file)
    {
        using Stream stream = typeof(BuiltInRows).Assembly.GetManifestResourceStream(file + ".tsv")
            ?? throw new FileNotFoundException($"No built-in rows {file}.tsv");
        using StreamReader reader = new(stream, Encoding.UTF8);
        return reader.ReadToEnd();
    }
}
