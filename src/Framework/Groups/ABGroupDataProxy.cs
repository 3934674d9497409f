/*
 * Looks up a player's group in the ABGroupData record and lists the record's pairs as text such as
 * "a:1;b:2", which is empty when there are no groups.
 */
using Dorvane.BaseGame.Core.World;

namespace Dorvane.BaseGame.ABGroup;

public sealed class ABGroupDataProxy : RecordProxy<ABGroupData>
{
    public const string DefaultProxyTypeKey = "ABGroup";

    public override string GetDefaultTypeKey() => DefaultProxyTypeKey;

    public int GetGroupId(string? groupKey) => Record.GetGroupId(groupKey);

    /// <summary>Every key with its group, for reports and the console.</summary>
    public string ParseDataToString() =>
        string.Join(';', (Record.Groups ?? []).Select(group => $"{group.Key}:{group.Value}"));
}
