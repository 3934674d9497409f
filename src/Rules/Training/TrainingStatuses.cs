using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The training rooms of a player, in the order in which they were built.</summary>
[SerializableDataClass("TrainingStatuses")]
public sealed class TrainingStatuses : GameData
{
    [SerializableDataField("status_list")]
    public List<TrainingStatus> statues = [];

    [SerializableDataField("version")]
    public int version;

    public List<TrainingStatus> StatusList => statues;
}
