using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>The player's training rooms.</summary>
public sealed class TrainingStatusesProxy : RecordProxy<TrainingStatuses>
{
    public override void OnMigration()
    {
        if (Record.version <= 0)
        {
            Record.version++;
        }
    }

    public List<TrainingStatus> GetAll() => Record.statues;

    /// <summary>The status of a room, or null. Pages ask this one: they must not change the record.</summary>
    public TrainingStatus? Find(string? buildingId) => Record.statues.Find(status => status.IsForBuilding(buildingId));

    /// <summary>The status of a room, made when the room is new.</summary>
    public TrainingStatus Get(string buildingId) => Find(buildingId) ?? Create(buildingId);

    public TrainingStatus Create(string buildingId)
    {
        TrainingStatus status = new() { buildingId = buildingId };
        Record.statues.Add(status);
        Save();
        return status;
    }

    /// <summary>The room in which a shark trains, or null.</summary>
    public TrainingStatus? GetByFishId(string fishId) => Record.statues.Find(status => status.IsForFish(fishId));

    public void ClearAllOnMigration() => Record.statues.Clear();
}
