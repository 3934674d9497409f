/*
 * Gathers named values in a JSON object through calls that can be chained, all of which end in
 * AddParameter. The text-to-number rule below is shared with JsonWaveBuilder, so both read numbers
 * alike.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Dorvane.BaseGame.Tessel;

/// <summary>A named set of tracking parameters. The first value of a key stays.</summary>
public sealed class GenericTracker(string trackerName, JObject trackerContent)
{
    public GenericTracker(string trackerName)
        : this(trackerName, [])
    {
    }

    public string TrackerName { get; } = trackerName;

    /// <summary>
    /// This is the very object given to the constructor, so values it already holds win over later
    /// ones.
    /// </summary>
    public JObject TrackerContent { get; } = trackerContent;

    public static GenericTracker NewTracker(string name) => new(name);

    /// <summary>
    /// The text " 42 " gives 42, while "4.2" and "3000000000" give 0, and that 0 takes the key.
    /// </summary>
    public GenericTracker AddNumber(string key, string? value) => AddParameter(key, TrackingParameters.StringToInt(value));

    public GenericTracker AddNumber(string key, int value) => AddParameter(key, value);

    public GenericTracker AddNumber(string key, long value) => AddParameter(key, value);

    /// <summary>
    /// A null value still takes the key, so a later text for it is ignored.
    /// </summary>
    public GenericTracker AddString(string key, string? value) => AddParameter(key, value);

    public GenericTracker AddFloat(string key, float value) => AddParameter(key, value);

    public GenericTracker AddParameter(string key, JToken? value)
    {
        TrackerContent.TryAdd(key, value);
        return this;
    }

    public bool HasKey(string key) => TrackerContent.ContainsKey(key);
}

internal static class TrackingParameters
{
    /// <summary>The number that a text spells, with blanks and a sign allowed, or 0.</summary>
    public static int StringToInt(string? text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
