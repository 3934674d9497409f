/*
 * Carries lists of tags under string keys, with a revision and an update time, and the request to
 * refresh them.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Tag;

/// <summary>Tags that the server attaches to players.</summary>
[SerializableDataClass("TagDTO")]
public sealed class TagDTO : SerializableDataBase
{
    [SerializableDataField("update_time")]
    public long updateTime;

    [SerializableDataField("rev")]
    public long rev;

    [SerializableDataField("tags")]
    public Dictionary<string, PlayerTags> tags = [];
}

[SerializableDataClass("PlayerTags")]
public sealed class PlayerTags : SerializableDataBase
{
    [SerializableDataField("tag_list")]
    public List<string> tagList;

    /// <summary>
    /// Starts from an empty list, so tagList is not null in a fresh record.
    /// </summary>
    public PlayerTags()
        : this([])
    {
    }

    /// <summary>
    /// Keeps the caller's list itself, not a copy.
    /// </summary>
    public PlayerTags(List<string> tagList) => this.tagList = tagList;
}

[Action(ActionChannel.Player)]
public sealed class RefreshPlayerTagsAction : BaseAction;
