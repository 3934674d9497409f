using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>How far the player has claimed the steps of prosperity.</summary>
[SerializableDataClass("ProsperityProgress")]
public sealed class ProsperityProgress : GameData
{
    /// <summary>1 once any progress was written.</summary>
    [SerializableDataField("version")]
    public int version;

    [SerializableDataField("last_claimed_prosperity")]
    public int last_claimed_prosperity;

    /// <summary>The rows of which the player has chosen a reward.</summary>
    [SerializableDataField("chosen")]
    public List<int> chosen = [];
}
