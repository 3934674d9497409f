using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What every quest stores.</summary>
[SerializableDataClass("QuestData")]
public abstract class QuestData : SerializableDataBase
{
    [SerializableDataField("quest_id")]
    public int QuestId { get; set; }

    [SerializableDataField("progress")]
    public int Progress { get; set; }

    /// <summary>What has been counted already, for quests that count each thing once.</summary>
    [SerializableDataField("progress_data")]
    public List<string> ProgressData { get; set; } = [];

    [SerializableDataField("is_new")]
    public bool IsNew { get; set; } = true;
}
