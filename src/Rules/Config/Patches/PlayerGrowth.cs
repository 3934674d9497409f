using System.Globalization;

namespace ZOLT;

/// <summary>What grows with the player's level, and the units in which a patch counts by it.</summary>
/// <remarks>The first line of the file names the columns. Each row counts from its level on, until the next one.</remarks>
public sealed class PlayerGrowth
{
    /// <summary>In the folder of the patches.</summary>
    public const string FileName = "growth.txt";

    private readonly string[] units = [];
    private readonly List<(int Level, decimal[] Values)> rows = [];

    /// <exception cref="TablePatchException">A row doesn't fit, or something in it falls.</exception>
    public PlayerGrowth(IEnumerable<string> text)
    {
        foreach ((int index, string line) in text.Index().Where(static line => line.Item.Trim() is { Length: > 0 } row && row[0] != '#'))
        {
            string[] cells = line.Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (units.Length == 0)
            {
                units = cells[1..];
                continue;
            }

            decimal[] values = [.. cells.Skip(1).Select(static cell =>
                decimal.TryParse(cell, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out decimal value) ? value : -1)];
            (int Level, decimal[] Values) last = rows.Count > 0 ? rows[^1] : (0, new decimal[units.Length]);
            if (values.Length != units.Length || !int.TryParse(cells[0], out int level) || level <= last.Level
                || !values.Zip(last.Values).All(static pair => pair.First >= pair.Second))
            {
                throw new TablePatchException($"{FileName}({index + 1}): a row has a higher level than the last one, and nothing in it falls");
            }

            rows.Add((level, values));
        }
    }

    /// <summary>From which levels on something is other than before.</summary>
    public IEnumerable<int> Levels => rows.Select(static row => row.Level);

    /// <summary>What a unit is worth at a level; null when there is no such unit.</summary>
    public decimal? Get(string unit, int level) =>
        Array.IndexOf(units, unit) is >= 0 and var column ? rows.FindLast(row => row.Level <= level).Values[column] : null;
}
