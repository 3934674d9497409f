using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>A sea animal in the player's village. Its breed id is the animal's table id in decimal.</summary>
[SerializableDataClass("SeaAnimalData")]
public sealed class SeaAnimalData : CreatureData
{
    public SeaAnimalData()
    {
    }

    public SeaAnimalData(string uid, string breedId)
        : base(uid, breedId)
    {
    }

    public string Id => uid;
}
