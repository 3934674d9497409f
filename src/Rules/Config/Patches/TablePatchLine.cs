/*
 * Parses one line of a patch into a path, an operator and values, and carries it out on the JSON
 * tree of a table. The constructor splits the text with two regular expressions; Apply then walks
 * the path step by step, each step turning the tokens chosen so far into the next ones, through
 * Field for a member and Rows for brackets. Change finally replaces each token that is left, in
 * place. Apply alters the tree it is given, and a fault halfway leaves the earlier replacements in
 * it.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZOLT;

/// <summary>One change: a path into a table, and what becomes of the fields that it leads to.</summary>
internal sealed partial class TablePatchLine
{
    private readonly string place;
    /// <summary>
    /// Stays empty until the line has matched, so that a fault in a malformed line names only its
    /// place.
    /// </summary>
    private readonly string path = "";
    private readonly List<Match> steps;
    private readonly string change;

    /// <summary>One for all chosen fields, or one for each.</summary>
    private readonly string[] values;

    public TablePatchLine(string text, string place)
    {
        // Set first, because Fault needs it.
        this.place = place;
        Match line = Line().Match(text);
        if (!line.Success)
        {
            throw Fault("a line reads: path = value");
        }

        path = line.Groups["path"].Value + ": ";
        Table = line.Groups["table"].Value;
        FirstLevel = line.Groups["level"].Success ? int.Parse(line.Groups["level"].Value) : 1;
        steps = Step().Matches(line.Groups["steps"].Value).ToList();
        change = line.Groups["change"].Value;
        string value = line.Groups["value"].Value;
        // The JSON operators split by parsing, so commas inside an object don't part it. The
        // others split at a comma with a space: "9, 10, 12" gives three values.
        values = change is ":=" or "+=" ? [.. Entries(value)] : value.Split(", ");
    }

    public string Table { get; }

    /// <summary>The line counts for players of this level and above.</summary>
    public int FirstLevel { get; }

    /// <summary>Whether the line does something else at another level.</summary>
    public bool Grows => FirstLevel > 1 || values.Any(static value => Worth().IsMatch(value));

    /// <summary>Whether the line changes anything at a level: what has not grown yet is multiplied by one.</summary>
    public bool Counts(int level, PlayerGrowth growth) => level >= FirstLevel
        && !(change is "*=" or "/=" && Array.TrueForAll(values, value => Worth().IsMatch(value) && Count(value, level, growth) == 1));

    /// <summary>
    /// Returns the exception and leaves the throwing to the caller, which lets it stand in throw
    /// expressions.
    /// </summary>
    public TablePatchException Fault(string what) => new($"{place}: {path}{what}");

    public void Apply(JObject table, int level, PlayerGrowth growth)
    {
        List<JToken> chosen = [table];
        // Brackets right after the table's name, as in Building[id=1001], mean the rows under
        // "elements", so that step is put in here.
        if (steps[0].Groups["rows"].Success)
        {
            chosen = Field(chosen, "elements");
        }

        foreach (Match step in steps)
        {
            // Field faults on an absent member, so the last one is added as null beforehand;
            // TryAdd leaves an existing one as it is.
            if (change == ":=" && step == steps[^1])
            {
                chosen.OfType<JObject>().ToList().ForEach(row => row.TryAdd(step.Groups["member"].Value, null));
            }

            chosen = step.Groups["rows"].Success
                ? Rows(chosen, step.Groups["field"].Value, step.Groups["rows"].Value)
                : Field(chosen, step.Groups["member"].Value);
        }

        // A single list takes all the values. With several lists, each gets one value through
        // Change below.
        if (change == "+=" && chosen is [JArray list])
        {
            values.ToList().ForEach(value => list.Add(JToken.Parse(value)));
            return;
        }

        // The values must divide the fields evenly, so that each value serves a run of equal
        // length.
        if (chosen.Count % values.Length != 0)
        {
            throw Fault($"there are {values.Length} values for {chosen.Count} fields");
        }

        for (int i = 0; i < chosen.Count; i++)
        {
            // Neighbours share a value: with 6 fields and 3 values the indexes run 0, 0, 1, 1, 2,
            // 2.
            Change(chosen[i], values[i * values.Length / chosen.Count], level, growth);
        }
    }

    /// <summary>
    /// At least one step is required, which is why Apply may read steps[0] unchecked.
    /// </summary>
    [GeneratedRegex(@"^(from level (?<level>\d+): )?(?<path>(?<table>\w+)(?<steps>(\.[\w|]+|\[[^\]\s]+\])+))\s+(?<change>=|\*=|/=|\+=|:=)\s+(?<value>.+)$")]
    private static partial Regex Line();

    [GeneratedRegex(@"\.(?<member>[\w|]+)|\[((?<field>\w+)=)?(?<rows>[^\]]+)\]")]
    private static partial Regex Step();

    /// <summary>So many of what grows with the player.</summary>
    [GeneratedRegex(@"^(?<count>[\d.]+) (?<unit>[a-z]+)$")]
    private static partial Regex Worth();

    private static Func<string?, bool> Chooser(string ids)
    {
        if (ids == "*")
        {
            return static _ => true;
        }

        // Both ends are included. A key that is no number compares as null and is never chosen.
        if (ids.Split("..") is [var first, var last])
        {
            (long? from, long? to) = (Number(first), Number(last));
            return id => Number(id) >= from && Number(id) <= to;
        }

        // Lengths must agree: 2021?? takes 202114 but not 20211.
        return ids.Contains('?')
            ? id => id?.Length == ids.Length && id.Zip(ids).All(static pair => pair.Second == '?' || pair.First == pair.Second)
            : id => id == ids;
    }

    private static long? Number(string? text) =>
        long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long number) ? number : null;

    private IEnumerable<string> Entries(string json)
    {
        try
        {
            // Wrapped in brackets to read the values as one array; each goes back to compact text,
            // which is parsed anew for every target.
            return JArray.Parse($"[{json}]").Select(static entry => entry.ToString(Formatting.None));
        }
        catch (JsonException)
        {
            throw Fault($"{json} is no value for this field");
        }
    }

    /// <summary>
    /// Goes record by record and name by name within each: a|b on two records gives a, b of the
    /// first, then a, b of the second.
    /// </summary>
    private List<JToken> Field(List<JToken> records, string names) =>
        [.. from record in records from name in names.Split('|') select (record as JObject)?[name] ?? throw Fault($"there is no field {name}")];

    private List<JToken> Rows(List<JToken> lists, string field, string rows)
    {
        // Keys are read from all rows before any is chosen, so a row without the field faults even
        // if the line doesn't want it. Without a field, the key is the map's entry name or the
        // position from 0.
        List<(string? Key, JToken Value)> entries =
        [
            .. lists.SelectMany(list => list switch
            {
                JObject map => map.Properties().Select(entry => (Key: (string?)entry.Name, entry.Value)),
                JArray array => array.Select((entry, index) => (Key: (string?)$"{index}", Value: entry)),
                _ => throw Fault($"[{rows}] chooses from what is no list"),
            }).Select(entry => (field.Length == 0 ? entry.Key : Text(entry.Value, field), entry.Value)),
        ];

        // Rows of one id stand together, also when they come from several lists: one after the other they get the line's values.
        return [.. rows.Split(',').SelectMany(ids =>
        {
            Func<string?, bool> isChosen = Chooser(ids);
            // Checked for each comma-separated part, so one absent id faults although others are
            // found. The parts keep the line's order, which decides who gets which value.
            List<JToken> found = [.. entries.Where(entry => isChosen(entry.Key)).GroupBy(entry => entry.Key, entry => entry.Value).SelectMany(id => id)];
            return found.Count > 0 ? found : throw Fault($"there is no row {ids}");
        })];
    }

    private string? Text(JToken row, string field) => row is JObject record && record[field] is JValue found
        ? (string?)found
        : throw Fault($"there is no field {field}");

    private void Change(JToken target, string value, int level, PlayerGrowth growth)
    {
        try
        {
            // The type of the present value decides how the text is read; a pair not listed, such
            // as /= on an integer, faults. Integers are rounded, with halves going to the even
            // neighbour: 5 *= 0.5 gives 2.
            target.Replace((change, target.Type) switch
            {
                ("+=", JTokenType.Array) => new JArray(((JArray)target).Append(JToken.Parse(value))),
                (":=", _) => JToken.Parse(value),
                ("=", JTokenType.Integer) => Worth().IsMatch(value) ? (long)Math.Round(Count(value, level, growth)) : long.Parse(value),
                ("*=", JTokenType.Integer) => (long)Math.Round((long)target * Count(value, level, growth)),
                ("=", JTokenType.Float) => double.Parse(value),
                ("/=", JTokenType.Float) => (double)((decimal)target / Count(value, level, growth)),
                ("=", JTokenType.Boolean) => bool.Parse(value),
                ("=", JTokenType.String) => value,
                _ => throw Fault($"{change} does not go with a field of this kind"),
            });
        }
        catch (Exception fault) when (fault is FormatException or OverflowException or JsonException)
        {
            throw Fault($"{value} is no value for this field");
        }
    }

    /// <summary>
    /// A plain number counts as itself; "25 min" is 25 times the unit's worth at the level, so 1000
    /// where min is worth 40.
    /// </summary>
    private decimal Count(string value, int level, PlayerGrowth growth)
    {
        if (Worth().Match(value) is not { Success: true } worth)
        {
            return decimal.Parse(value);
        }

        string unit = worth.Groups["unit"].Value;
        return decimal.Parse(worth.Groups["count"].Value) * (growth.Get(unit, level) ?? throw Fault($"there is no unit {unit}"));
    }
}
