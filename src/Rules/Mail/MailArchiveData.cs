using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The mails that the player has put away.</summary>
[SerializableDataClass("MailArchiveData")]
public sealed class MailArchiveData : GameData
{
    /// <summary>Mail ids.</summary>
    [SerializableDataField("archive_list")]
    public List<string> archive = [];
}
