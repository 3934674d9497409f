/*
 * Maps a skill level to the duration of its training, through an index that receives the inherited
 * rows with each lookup.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>How long a training takes, by the level of the skill.</summary>
[GameConfig("Train")]
public class TrainConfig : GameConfigWithElement<TrainTypeConfigItem>
{
    private readonly RowIndex<int, TrainTypeConfigItem> byLevel = new(row => row.skillLevel);

    /// <summary>
    /// The result is nullable, so callers have to deal with a level that has no row.
    /// </summary>
    public TrainTypeConfigItem? GetWithSkillLevel(int skillLevel) => byLevel.Find(elements, skillLevel);
}

[SerializableDataClass]
public sealed class TrainTypeConfigItem : SerializableDataBase
{
    [SerializableDataField("skillLevel")]
    public int skillLevel { get; init; }

    /// <summary>Seconds.</summary>
    [SerializableDataField("duration")]
    public int duration { get; init; }
}
