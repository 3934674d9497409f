using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class BattleStatusProxy : RecordProxy<BattleStatus>;
