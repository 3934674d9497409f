using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class MailArchiveDataProxy : RecordProxy<MailArchiveData>;
