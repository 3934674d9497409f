using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The landmarks of the reef that a player has unlocked.</summary>
[SerializableDataClass("LandMarkCollection")]
public sealed class LandMarkCollection : GameData
{
    /// <summary>Landmark ids in the order in which they were unlocked.</summary>
    [SerializableDataField("collections")]
    public List<int> Collections { get; private set; } = [];
}
