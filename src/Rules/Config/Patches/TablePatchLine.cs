using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZOLT;

/// <summary>One change: a path into a table, and what becomes of the fields that it leads to.</summary>
internal sealed partial class TablePatchLine
{
    private readonly string place;
    private readonly string path = "";
    private readonly List<Match> steps;
    private readonly string change;
    private readonly string value;

    public TablePatchLine(string text, string place)
    {
        this.place = place;
        Match line = Line().Match(text);
        if (!line.Success)
        {
            throw Fault("a line reads: path = value");
        }

        path = line.Groups["path"].Value + ": ";
        Table = line.Groups["table"].Value;
        steps = Step().Matches(line.Groups["steps"].Value).ToList();
        change = line.Groups["change"].Value;
        value = line.Groups["value"].Value;
    }

    public string Table { get; }

    public TablePatchException Fault(string what) => new($"{place}: {path}{what}");

    public void Apply(JObject table)
    {
        List<JToken> chosen = [table];
        if (steps[0].Groups["rows"].Success)
        {
            chosen = Field(chosen, "elements");
        }

        foreach (Match step in steps)
        {
            if (change == ":=" && step == steps[^1])
            {
                chosen.OfType<JObject>().ToList().ForEach(row => row.TryAdd(step.Groups["member"].Value, null));
            }

            chosen = step.Groups["rows"].Success
                ? Rows(chosen, step.Groups["field"].Value, step.Groups["rows"].Value)
                : Field(chosen, step.Groups["member"].Value);
        }

        chosen.ForEach(Change);
    }

    [GeneratedRegex(@"^(?<path>(?<table>\w+)(?<steps>(\.\w+|\[[^\]\s]+\])+))\s+(?<change>=|\*=|\+=|:=)\s+(?<value>.+)$")]
    private static partial Regex Line();

    [GeneratedRegex(@"\.(?<member>\w+)|\[((?<field>\w+)=)?(?<rows>[^\]]+)\]")]
    private static partial Regex Step();

    private static bool IsAmong(string? id, string ids)
    {
        string[] ends = ids.Split("..");
        return ids == "*" || id == ids
            || (ends.Length == 2 && Number(id) >= Number(ends[0]) && Number(id) <= Number(ends[1]));
    }

    private static long? Number(string? text) =>
        long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out long number) ? number : null;

    private List<JToken> Field(List<JToken> records, string name) => records.ConvertAll(record =>
        (record as JObject)?[name] ?? throw Fault($"there is no field {name}"));

    private List<JToken> Rows(List<JToken> lists, string field, string rows)
    {
        ILookup<string?, JToken> entries = lists.SelectMany(list => list switch
        {
            JObject map => map.Properties().Select(entry => (Key: (string?)entry.Name, entry.Value)),
            JArray array => array.Select((entry, index) => (Key: (string?)$"{index}", Value: entry)),
            _ => throw Fault($"[{rows}] chooses from what is no list"),
        }).ToLookup(entry => field.Length == 0 ? entry.Key : Text(entry.Value, field), entry => entry.Value);

        return [.. rows.Split(',').SelectMany(ids =>
        {
            List<JToken> found = [.. entries.Where(entry => IsAmong(entry.Key, ids)).SelectMany(entry => entry)];
            return found.Count > 0 ? found : throw Fault($"there is no row {ids}");
        })];
    }

    private string? Text(JToken row, string field) => row is JObject record && record[field] is JValue found
        ? (string?)found
        : throw Fault($"there is no field {field}");

    private void Change(JToken target)
    {
        try
        {
            switch (change, target.Type)
            {
                case ("+=", JTokenType.Array):
                    ((JArray)target).Add(JToken.Parse(value));
                    break;
                case (":=", _):
                    target.Replace(JToken.Parse(value));
                    break;
                case ("*=", JTokenType.Integer):
                    target.Replace(checked((long)target * long.Parse(value)));
                    break;
                case ("=", JTokenType.Integer):
                    target.Replace(long.Parse(value));
                    break;
                case ("=", JTokenType.Float):
                    target.Replace(double.Parse(value));
                    break;
                case ("=", JTokenType.Boolean):
                    target.Replace(bool.Parse(value));
                    break;
                case ("=", JTokenType.String):
                    target.Replace(value);
                    break;
                default:
                    throw Fault($"{change} does not go with a field of this kind");
            }
        }
        catch (Exception fault) when (fault is FormatException or OverflowException or JsonException)
        {
            throw Fault($"{value} is no value for this field");
        }
    }
}
