using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class MailMessageDataProxy : RecordProxy<MailMessageData>;
