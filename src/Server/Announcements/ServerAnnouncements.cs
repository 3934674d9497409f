using Dorvane.BaseGame.Announcement;
using Dorvane.BaseGame.Core.HMACUtils;
using Newtonsoft.Json;

namespace ZOLT.Server;

/// <summary>News from the makers.</summary>
/// <param name="all">As they are authored.</param>
/// <param name="version">Rises when they change.</param>
/// <param name="firstMonday">Unix seconds at which they begin.</param>
internal sealed class ServerAnnouncements(List<AnnouncementSource> all, long version, long firstMonday)
{
    public static async Task<ServerAnnouncements> LoadAsync(ServerDatabase database, string contentFolder, long firstMonday)
    {
        List<AnnouncementSource> all = ContentFile.Read<List<AnnouncementSource>>(contentFolder, "announcements.yaml");
        string digest = Md5Signature.GenerateMd5(JsonConvert.SerializeObject((firstMonday, all)));
        return new(all, await database.RevisionOfAsync("announcements", digest), firstMonday);
    }

    /// <param name="language">Its ISO code.</param>
    /// <param name="now">Leaves out what is over by then; null leaves out nothing.</param>
    public AnnouncementResponseDTO Get(string? language, long? now) => new()
    {
        Version = version,
        Announcements = [.. all.Select(source => source.ToRecord(firstMonday, language)).Where(record => now is null || now < record.EndTime)],
    };
}

/// <summary>An announcement as it is authored.</summary>
internal sealed record AnnouncementSource
{
    private const string English = "en";

    public string Id { get; init; } = "";

    public int Days { get; init; }

    /// <summary>By language.</summary>
    public Dictionary<string, List<AnnouncementCotentDTO>> Texts { get; init; } = [];

    public AnnouncementDTO ToRecord(long begin, string? language) => new()
    {
        AnnouncementId = Id,
        BeginTime = begin,
        EndTime = begin + (Days * TimeSpan.SecondsPerDay),
        Contents = Texts.GetValueOrDefault(language ?? English) ?? Texts[English],
    };
}
