using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class PlayerStatisticsProxy : RecordProxy<PlayerStatistics>;
