/*
 * Freezes a player as text, so that two copies taken at different moments can be compared after
 * the live player has moved on. Construction serializes each record; the comparison looks at the
 * texts by key and parses only a pair that differs, to walk down to the field. DriftWatch pairs a
 * client's snapshot with a server's by the action text, then asks the client's one for the
 * difference.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;
using Newtonsoft.Json.Linq;

namespace ZOLT.Server;

/// <summary>What an action has left of a player: the text of every record, and the generator's state.</summary>
internal sealed class PlayerSnapshot(BaseAction? action, PlayerData player, IRandom? random)
{
    private readonly long? randomState = random?.GetState();

    private readonly Dictionary<string, string> records = player.SaveToPlayerProfileDTO().gameDataList.ToDictionary(
        record => record.Key,
        record =>
        {
            SerializableDataLibrary.Instance.SerializeToJsonStringAuto(record.Value, out string text);
            return text;
        });

    /// <summary>The action with its parameters; empty for a player at rest.</summary>
    public string Action { get; } = Text(action);

    /// <summary>Names the first field in which the server's player differs, or the generator; null when all is equal.</summary>
    public string? FindDifference(PlayerSnapshot server)
    {
        // The client's records lead, so the server's snapshot must hold each of their keys.
        foreach ((string key, string text) in records)
        {
            if (text != server.records[key])
            {
                return $"{Action}: {FindDifference(JToken.Parse(text), JToken.Parse(server.records[key]), key)}";
            }
        }

        // A server snapshot taken without a generator skips this comparison.
        return randomState == server.randomState || server.randomState is null ? null : $"{Action}: the generators differ";
    }

    private static string Text(BaseAction? action)
    {
        SerializableDataLibrary.Instance.SerializeToJsonStringAuto(action, out string text);
        return text;
    }

    private static string? FindDifference(JToken? client, JToken? server, string path)
    {
        if (JToken.DeepEquals(client, server))
        {
            return null;
        }

        IEnumerable<string?> inner = (client, server) switch
        {
            (JObject a, JObject b) => a.Properties().Concat(b.Properties()).Select(field => field.Name).Distinct()
                .Select(name => FindDifference(a[name], b[name], $"{path}.{name}")),
            (JArray a, JArray b) => Enumerable.Range(0, Math.Max(a.Count, b.Count))
                .Select(i => FindDifference(a.ElementAtOrDefault(i), b.ElementAtOrDefault(i), $"{path}[{i}]")),
            _ => [],
        };
        // The search is lazy and stops at the first unequal child. Leaves and values of different
        // kinds have no children, so the path itself is named: {"a":[1,2]} against {"a":[1,3]}
        // under key K gives "K.a[1] is 2 on the client and 3 on the server".
        return inner.FirstOrDefault(found => found is not null)
            ?? $"{path} is {client?.ToString() ?? "missing"} on the client and {server?.ToString() ?? "missing"} on the server";
    }
}
