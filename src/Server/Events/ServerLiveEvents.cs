using System.Collections.Concurrent;
using Dorvane.BaseGame.Core.HMACUtils;
using Dorvane.BaseGame.Essential.LiveEvents;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT.Server;

/// <summary>The live events, and every earlier set under which a session may still be running.</summary>
internal sealed class ServerLiveEvents
{
    private readonly ServerDatabase database;
    private readonly ConcurrentDictionary<long, LiveEventCollection> sets = [];

    private ServerLiveEvents(ServerDatabase database, LiveEventsResponseDTO current)
    {
        this.database = database;
        Current = current;
    }

    public LiveEventsResponseDTO Current { get; }

    /// <param name="database">Keeps the sets that were sent.</param>
    /// <param name="contentFolder">Where the events are authored.</param>
    /// <param name="firstMonday">Unix seconds at which they begin.</param>
    public static async Task<ServerLiveEvents> LoadAsync(ServerDatabase database, string contentFolder, long firstMonday)
    {
        LiveEventsResponseDTO current = new()
        {
            Events = ContentFile.Read<List<LiveEventSource>>(contentFolder, "live-events.yaml").ConvertAll(source => source.ToRecord(firstMonday)),
        };
        SerializableDataLibrary.Instance.SerializeToJsonString(current, out string? text);
        current.Version = await database.RevisionOfAsync("live events", Md5Signature.GenerateMd5(text!));
        SerializableDataLibrary.Instance.SerializeToJsonString(current, out text);
        await database.CommitAsync([new("INSERT OR IGNORE INTO live_event_set VALUES ($1, $2)", current.Version, text)]);
        return new(database, current);
    }

    /// <summary>The set of a version, as the rules read it; an empty one for a version that was never sent.</summary>
    public LiveEventCollection Get(long version) => sets.GetOrAdd(version, wanted => new(
        database.Query(
            "SELECT events FROM live_event_set WHERE version = $1",
            row => SerializableDataLibrary.Instance.SerializeFromJsonString<LiveEventsResponseDTO>(row.GetString(0)),
            wanted).SingleOrDefault()?.Events));
}
