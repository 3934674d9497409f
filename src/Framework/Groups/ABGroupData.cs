using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json;

namespace Dorvane.BaseGame.ABGroup;

/// <summary>The groups of the server's comparisons in which a player is.</summary>
[SerializableDataClass("ABGroupData")]
[JsonObject(MemberSerialization.OptIn)]
public sealed class ABGroupData : GameData
{
    [JsonProperty]
    [SerializableDataField("groups")]
    public Dictionary<string, int>? Groups { get; set; } = [];

    /// <summary>The player's group, or 0 when the server compares nothing under the key.</summary>
    public int GetGroupId(string? groupKey) =>
        string.IsNullOrEmpty(groupKey) ? 0 : Groups?.GetValueOrDefault(groupKey) ?? 0;
}
