using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Milestone quests as old saves hold them. It only keeps such a record readable.</summary>
[SerializableDataClass("MilestoneQuest")]
public sealed class _oldMilestoneQuest : GameData
{
    [SerializableDataField("quests")]
    public List<MilestoneQuestData> quests = [];

    [SerializableDataField("quest_done")]
    public List<int> done = [];

    [SerializableDataField("line")]
    public Dictionary<string, int> line = [];

    [SerializableDataField("line_progress")]
    public Dictionary<string, int> lineProgress = [];
}
