using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The next running number of each kind of unique id.</summary>
[SerializableDataClass("UidCounter")]
public sealed class UidCounter : GameData
{
    /// <summary>By the name of a <see cref="GameDataType"/>.</summary>
    [SerializableDataField("counter_list")]
    public Dictionary<string, int> counters = [];
}
