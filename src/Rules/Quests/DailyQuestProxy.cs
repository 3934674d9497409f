using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class DailyQuestProxy : RecordProxy<DailyQuest>;
