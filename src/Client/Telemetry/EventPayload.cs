using System.Text;
using Newtonsoft.Json;

namespace ZOLT;

/// <summary>The data of one event: a JSON object whose keys stand in the order in which they were added.</summary>
internal sealed class EventPayload
{
    private readonly StringBuilder pairs = new();

    public EventPayload Add(string key, string? value) => AddRaw(key, JsonConvert.ToString(value ?? ""));

    public EventPayload Add(string key, long value) => AddRaw(key, value.ToString());

    public EventPayload Add(string key, float value) => AddRaw(key, Format(value));

    /// <summary>Adds the value's name.</summary>
    public EventPayload Add(string key, Enum value) => Add(key, value.ToString());

    /// <summary>A number as every service reads it: a point, and no more than seven digits that count.</summary>
    public static string Format(float value) => value.ToString("G7");

    public override string ToString() => $"{{{pairs}}}";

    private EventPayload AddRaw(string key, string value)
    {
        pairs.Append(pairs.Length > 0 ? "," : "").Append('"').Append(key).Append("\":").Append(value);
        return this;
    }
}
