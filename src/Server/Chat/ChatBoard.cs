using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using ZOLT.DTO.ClanNext;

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

    /// <summary>So many lines in so many seconds may one player say, far more than anybody types.</summary>
    private const int MostInARow = 10;
    private const int RowSeconds = 20;

    /// <summary>A line that looks like a date stays a text.</summary>
    public static readonly JsonSerializerSettings LetterForLetter = new() { DateParseHandling = DateParseHandling.None };

    /// <summary>When those who have talked lately said their last lines.</summary>
    private readonly Dictionary<string, Queue<long>> said = [];

    private News news = new();

    /// <summary>How many wait for a line that has not come yet.</summary>
    public int Listeners => Volatile.Read(ref Volatile.Read(ref news).Listeners);

    /// <summary>Where a clan talks. It names no host: the chat is where the game's server is.</summary>
    public static ClanChatInfo ChannelOf(string clan) =>
        new() { chatSession = new() { gameSessionId = clan }, chatBucket = new() { id = "Chat", rights = "rw", type = "log" } };

    /// <summary>The changes that add a line. Once they are stored, <see cref="Wake"/> tells those who wait.</summary>
    public static Statement[] Add(string clan, string profileId, string name, string message, long time) =>
    [
        new("INSERT INTO chat SELECT $1, COALESCE(MAX(number), 0) + 1, $2, $3, $4 FROM chat WHERE clan = $1",
            clan, time, profileId, JsonConvert.SerializeObject(new { from = profileId, fromName = name, message })),
        new("DELETE FROM chat WHERE clan = $1 AND number <= (SELECT MAX(number) FROM chat WHERE clan = $1) - $2", clan, LinesToKeep),
    ];

    /// <summary>The change that takes all lines of a channel away.</summary>
    public static Statement Clear(string channel) => new("DELETE FROM chat WHERE clan = $1", channel);

    public static string DateOf(long time) =>
        DateTimeOffset.FromUnixTimeSeconds(time).UtcDateTime.ToString("yyyy-MM-dd'T'HH:mm:ss'Z'");

    public void Wake() => Interlocked.Exchange(ref news, new()).Signal.SetResult();

    /// <summary>The lines from a number on.</summary>
    public async Task<JArray> ReadAsync(string clan, long start, TimeSpan patience, CancellationToken end)
    {
        News next = Volatile.Read(ref news);
        JArray lines = Read(clan, start);
        if (lines.Count == 0 && patience > TimeSpan.Zero)
        {
            Interlocked.Increment(ref next.Listeners);
            await Task.WhenAny(next.Signal.Task, Task.Delay(patience, services.Options.Clock, end));
            Interlocked.Decrement(ref next.Listeners);
            lines = Read(clan, start);
        }

        return lines;
    }

    /// <summary>Adds a line. Whatever it claims, it comes from whoever has sent it.</summary>
    /// <returns>False when the text is no line, or comes too soon after many others.</returns>
    public async Task<bool> WriteAsync(string clan, string profileId, string text)
    {
        if (Parse(text)?["message"] is not JValue { Value: string { Length: <= MostLetters } message }
            || !PlayerText.IsLine(message) || !MayTalk(profileId))
        {
            return false;
        }

        string name = PlayerState.Load(services.Database, profileId).Account?.Name ?? "";
        await services.Database.CommitAsync(Add(clan, profileId, name, message, services.Now));
        Wake();
        return true;
    }

    private bool MayTalk(string profileId)
    {
        long now = services.Now;
        lock (said)
        {
            foreach ((string speaker, Queue<long> times) in said.ToList())
            {
                while (times.TryPeek(out long first) && Math.Abs(now - first) >= RowSeconds)
                {
                    times.Dequeue();
                }

                if (times.Count == 0)
                {
                    said.Remove(speaker);
                }
            }

            Queue<long> own = said.TryGetValue(profileId, out Queue<long>? lately) ? lately : said[profileId] = [];
            if (own.Count >= MostInARow)
            {
                return false;
            }

            own.Enqueue(now);
            return true;
        }
    }

    private static JObject? Parse(string text)
    {
        try
        {
            return JsonConvert.DeserializeObject<JToken>(text, LetterForLetter) as JObject;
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
            ["date"] = DateOf(row.GetInt64(1)),
            ["fed_id"] = row.GetString(2),
            ["data"] = Parse(row.GetString(3)),
        },
        clan,
        start)];

    /// <summary>The next line of any clan, and those who wait for it.</summary>
    private sealed class News
    {
        public int Listeners;

        public TaskCompletionSource Signal { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);
    }
}
