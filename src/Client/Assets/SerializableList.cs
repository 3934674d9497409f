using Newtonsoft.Json;

namespace ZOLT.OTA;

/// <summary>A table as it lies in a file: one object with a list of rows.</summary>
[JsonObject]
public sealed record SerializableList<T>(T[]? list);

/// <summary>A row: a name and places in the list of bundles.</summary>
[JsonObject]
public sealed record SerializableKeyIntArrayValue(string k, int[] v);

/// <summary>A row: a name and a text.</summary>
[JsonObject]
public sealed record SerializableKeyStringValue(string k, string v);

/// <summary>A row: an asset and the names of its bundles, its own first.</summary>
[JsonObject]
public sealed record SerializableKeyStringArrayValue(string k, string[] v);
