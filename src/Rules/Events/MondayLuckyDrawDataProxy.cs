using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class MondayLuckyDrawDataProxy : RecordProxy<MondayLuckyDrawData>;
