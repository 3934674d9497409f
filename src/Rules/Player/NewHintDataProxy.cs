using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class NewHintDataProxy : RecordProxy<NewHintData>;
