using Dorvane.BaseGame.Core.World;

namespace ZOLT;

public sealed class MilestoneQuestProxy : RecordProxy<MilestoneQuest>
{
    public void UpdateQuestProgress(MilestoneQuestConfig.Type questType, object? questEvent) => throw new NotImplementedException();
}
