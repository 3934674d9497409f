using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class MilestoneQuestProxy : RecordProxy<MilestoneQuest>;
