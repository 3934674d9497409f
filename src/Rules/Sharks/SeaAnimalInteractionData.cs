using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Which sea animals ask for the player's attention.</summary>
[SerializableDataClass("SeaAnimalInteractionData")]
public sealed class SeaAnimalInteractionData : GameData
{
    /// <summary>Ids of the animals with an open request, oldest first, each once.</summary>
    [SerializableDataField("animals")]
    public List<string> animals = [];

    /// <summary>Server seconds from which a new request may appear; 0 before the first.</summary>
    [SerializableDataField("next_refresh_time")]
    public long nextRefreshTime;
}
