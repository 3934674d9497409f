/*
 * Carries the request for announcements and the answer to it as plain data. An answer holds a list
 * of announcements, and each announcement holds its own list of contents. The names in the
 * attributes are the keys in the serialized data, so a property can be renamed while its key
 * stays.
 */
using Dorvane.BaseGame.Core;
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Announcement;

/// <summary>News from the makers, shown for a time.</summary>
[SerializableDataClass("AnnouncementDTO")]
public sealed class AnnouncementDTO : EventActivity
{
    [SerializableDataField("id")]
    public string? AnnouncementId { get; set; }

    /// <summary>
    /// Keyed "urls", though an entry holds a title and a body too. A new record starts with an
    /// empty list, not null.
    /// </summary>
    [SerializableDataField("urls")]
    public List<AnnouncementCotentDTO> Contents { get; set; } = [];
}

[SerializableDataClass("AnnouncementCotentDTO")]
public sealed class AnnouncementCotentDTO : SerializableDataBase
{
    [SerializableDataField("title")]
    public string? Title { get; set; }

    [SerializableDataField("body")]
    public string? Body { get; set; }

    [SerializableDataField("url")]
    public string? Url { get; set; }
}

[SerializableDataClass("AnnouncementResponseDTO")]
public sealed class AnnouncementResponseDTO : SerializableDataBase
{
    [SerializableDataField("version")]
    public long Version { get; set; }

    [SerializableDataField("announcements")]
    public List<AnnouncementDTO> Announcements { get; set; } = [];
}

/// <summary>Asks for the announcements; the answer is an <see cref="AnnouncementResponseDTO"/>.</summary>
[Action(ActionChannel.Player)]
public sealed class PullAllAnnouncements : BaseAction
{
    [ActionParameter("filter_expiration")]
    public bool filterExpiration;

    [ActionParameter("language")]
    public string? language;
}
