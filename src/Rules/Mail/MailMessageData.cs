using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Mails that the rules write to the player themselves.</summary>
[SerializableDataClass("MailMessageData")]
public sealed class MailMessageData : GameData
{
    [SerializableDataField("messages")]
    public List<LocalPlayerMessage> messages = [];
}
