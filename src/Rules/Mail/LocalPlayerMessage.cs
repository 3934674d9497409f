using Dorvane.BaseGame.Essential.Messages;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>One mail that the rules have written.</summary>
[SerializableDataClass("LocalPlayerMessage")]
public sealed class LocalPlayerMessage : PlayerMessage
{
    [SerializableDataField("hold_after_read")]
    public bool holdAfterRead;
}
