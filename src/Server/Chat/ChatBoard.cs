using System.Collections.Concurrent;
using System.Security.Cryptography;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ZOLT.Server;

/// <summary>What the members of each clan say to each other. Who asks for a line while there is none waits for the next.</summary>
internal sealed class ChatBoard(GameServices services)
{
    public const string Schema = """
        CREATE TABLE IF NOT EXISTS chat (
            clan TEXT NOT NULL, number INTEGER NOT NULL, time INTEGER NOT NULL, profile_id TEXT NOT NULL, data TEXT NOT NULL,
            PRIMARY KEY (clan, number)) WITHOUT ROWID;
        """;

    private const int MostLetters = 500;
    private const int LinesToKeep = 200;

    private readonly ConcurrentDictionary<string, string> profiles = [];
    private readonly SemaphoreSlim writing = new(1);
    private TaskCompletionSource news = NewSignal();

    /// <summary>Lets a device in that has a player here.</summary>
    /// <returns>The player's id and a token, which holds until the server ends; null for a stranger.</returns>
    public (string ProfileId, string Token)? Register(string deviceId)
    {
        if (services.Database.Query("SELECT profile_id FROM device WHERE digest = $1", static row => row.GetString(0), Digests.Of(deviceId))
            is not [var profileId])
        {
            return null;
        }

        string token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));
        profiles[Digests.Of(token)] = profileId;
        return (profileId, token);
    }

    public string? FindProfile(string token) => profiles.GetValueOrDefault(Digests.Of(token));

    public bool IsMember(string profileId, string clan) => services.Database.Query(
        "SELECT 1 FROM clan_member WHERE profile_id = $1 AND clan = $2 AND since <= $3", static _ => true, profileId, clan, services.Now).Count > 0;

    /// <summary>The lines from a number on; without one, the latest.</summary>
    public async Task<JArray> ReadAsync(string clan, long start, TimeSpan patience, CancellationToken end)
    {
        Task next = news.Task;
        JArray lines = Read(clan, start);
        if (lines.Count == 0 && patience > TimeSpan.Zero)
        {
            await Task.WhenAny(next, Task.Delay(patience, end));
            lines = Read(clan, start);
        }

        return lines;
    }

    /// <summary>Adds a line. Whatever it claims, it comes from whoever has sent it.</summary>
    /// <returns>False when the text is no line.</returns>
    public async Task<bool> WriteAsync(string clan, string profileId, string text)
    {
        JObject? line = Parse(text);
        if (line is null || (string?)line["message"] is not { Length: > 0 and <= MostLetters })
        {
            return false;
        }

        line["from"] = profileId;
        await writing.WaitAsync();
        try
        {
            await services.Database.CommitAsync(
            [
                new("INSERT INTO chat SELECT $1, COALESCE(MAX(number), 0) + 1, $2, $3, $4 FROM chat WHERE clan = $1",
                    clan, services.Now, profileId, line.ToString(Formatting.None)),
                new("DELETE FROM chat WHERE clan = $1 AND number <= (SELECT MAX(number) FROM chat WHERE clan = $1) - $2", clan, LinesToKeep),
            ]);
        }
        finally
        {
            writing.Release();
        }

        Interlocked.Exchange(ref news, NewSignal()).SetResult();
        return true;
    }

    private static TaskCompletionSource NewSignal() => new(TaskCreationOptions.RunContinuationsAsynchronously);

    private static JObject? Parse(string text)
    {
        try
        {
            return JsonConvert.DeserializeObject<JToken>(text) as JObject;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private JArray Read(string clan, long start) => [.. services.Database.Query(
        "SELECT number, time, profile_id, data FROM chat WHERE clan = $1 AND number >= $2 ORDER BY number",
        static row => new JObject
        {
            ["id"] = row.GetInt64(0),
            ["date"] = DateTimeOffset.FromUnixTimeSeconds(row.GetInt64(1)).UtcDateTime.ToString("yyyy-MM-dd'T'HH:mm:ss'Z'", System.Globalization.CultureInfo.InvariantCulture),
            ["fed_id"] = row.GetString(2),
            ["data"] = JObject.Parse(row.GetString(3)),
        },
        clan,
        start)];
}
