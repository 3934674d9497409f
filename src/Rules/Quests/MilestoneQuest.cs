using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The milestone quests of a player.</summary>
[SerializableDataClass("ObjectiveQuest")]
public sealed class MilestoneQuest : GameData
{
    public const int ConfigMigrationVersionClearAllQuest = 0;

    /// <summary>The open quests, newest first.</summary>
    [SerializableDataField("quests")]
    public List<MilestoneQuestData> quests = [];

    /// <summary>Ids of the claimed quests, in the order of their claims.</summary>
    [SerializableDataField("quest_done")]
    public List<int> done = [];

    [SerializableDataField("config_mver")]
    public int ConfigMigrationVersion;
}

[SerializableDataClass("MilestoneQuestData")]
public sealed class MilestoneQuestData : QuestData
{
    [SerializableDataField("can_claim")]
    public bool canClaim;
}
