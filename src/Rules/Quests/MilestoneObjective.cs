using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The objectives, groups of milestone quests, of a player.</summary>
[SerializableDataClass("MilestoneObjective")]
public sealed class MilestoneObjective : GameData
{
    public const int ConfigMigrationVersionClearAllProgress = 0;
    public const int ConfigMigrationVersionClearAllProgressPass2 = 1;
    public const int ConfigMigrationCompleteAllLevel = 20;

    /// <summary>The open objectives, in the order in which they opened.</summary>
    [SerializableDataField("objectives")]
    public List<ObjectiveData> objectives = [];

    /// <summary>Ids of the claimed objectives.</summary>
    [SerializableDataField("progress")]
    public List<int> done = [];

    [SerializableDataField("config_mver")]
    public int ConfigMigrationVersion;
}

[SerializableDataClass("ObjectiveData")]
public sealed class ObjectiveData : SerializableDataBase
{
    [SerializableDataField("objective_id")]
    public int ObjectiveID { get; set; }

    /// <summary>Ids of the objective's quests that are done.</summary>
    [SerializableDataField("progress_data")]
    public List<int> ProgressData { get; set; } = [];

    [SerializableDataField("is_new")]
    public bool IsNew { get; set; } = true;
}
