using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Which once-in-a-lifetime events have been reported.</summary>
[SerializableDataClass("TrackerData")]
public sealed class TrackerData : GameData
{
    /// <summary>A set of <see cref="Flag"/> values.</summary>
    [SerializableDataField("flags")]
    public int flags;

    [Flags]
    public enum Flag
    {
        First3StarShark = 1,
        FirstTraining = 2,
    }
}
