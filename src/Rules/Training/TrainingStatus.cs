using System.Diagnostics.CodeAnalysis;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>What goes on in one training room.</summary>
[SerializableDataClass("TrainingStatus")]
public sealed class TrainingStatus : SerializableDataBase
{
    /// <summary>The building's uid.</summary>
    [SerializableDataField("building_id")]
    public string buildingId = "";

    /// <summary>Null while the room is idle.</summary>
    [SerializableDataField("training_data")]
    public FishTrainData? trainData;

    public enum eState
    {
        /// <summary>Idle.</summary>
        NULL = 0,

        TRAINING = 1,
        FINISH = 2,
    }

    public string Id => buildingId;

    /// <summary>A shark is in the room, also when its time is over.</summary>
    [MemberNotNullWhen(true, nameof(trainData))]
    public bool IsTraining => trainData is not null;

    public bool IsForBuilding(string? id) => id == buildingId;

    public bool IsForFish(string id) => trainData?.fishId == id;

    public void UpdateTrainData(FishTrainData training) => trainData = training;

    public void FinishTraining() => trainData = null;

    /// <summary>Seconds until the training is over, negative afterwards; 0 for an idle room.</summary>
    public int LeftTime(long time) =>
        !IsTraining ? 0 : (int)Math.Clamp(trainData.startTime + trainData.duration - time, int.MinValue, int.MaxValue);

    /// <summary>A training without a duration has not got its skill yet.</summary>
    public eState GetState(long time) =>
        !IsTraining ? eState.NULL : trainData.duration < 1 || LeftTime(time) > 0 ? eState.TRAINING : eState.FINISH;

    /// <summary>The shark may be fetched for nothing.</summary>
    public bool CanFinishTrain(long time) => IsTraining && LeftTime(time) < 1;
}

/// <summary>One training of one shark.</summary>
[SerializableDataClass("FishTrainData")]
public sealed class FishTrainData : SerializableDataBase
{
    [SerializableDataField("training_id")]
    public string trainingId = "";

    [SerializableDataField("shark_id")]
    public string fishId = "";

    [SerializableDataField("start_time")]
    public long startTime;

    /// <summary>Seconds, after the reduction of a deluxe room.</summary>
    [SerializableDataField("duration")]
    public int duration;

    [SerializableDataField("origin_duration")]
    public int originDuration;

    /// <summary>Paid re-rolls of the skill.</summary>
    [SerializableDataField("retry_times")]
    public long retryTimes;

    [SerializableDataField("skill_data")]
    public TrainSkillData? skillData;
}

/// <summary>The skill that a training raises.</summary>
[SerializableDataClass("TrainSkillData")]
public sealed class TrainSkillData : SerializableDataBase
{
    /// <summary>The shark's skill slot.</summary>
    [SerializableDataField("skill_index")]
    public int skillIndex;

    [SerializableDataField("add_level")]
    public int addLevel;
}
