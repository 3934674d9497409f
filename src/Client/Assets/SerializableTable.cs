using Newtonsoft.Json;

namespace ZOLT.OTA;

/// <summary>A table as it lies in a file: one object with a list of rows.</summary>
[JsonObject]
internal sealed record SerializableTable([property: JsonProperty("list")] SerializableKeyIntArrayValue[] List);

/// <summary>A row: a name and places in the list of bundles.</summary>
[JsonObject]
internal sealed record SerializableKeyIntArrayValue([property: JsonProperty("k")] string Key, [property: JsonProperty("v")] int[] Value);
