using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The player's shark encyclopedia, one entry for each breed.</summary>
[SerializableDataClass("BreedCollections")]
public sealed class BreedCollections : GameData
{
    [SerializableDataField("collections")]
    public List<BreedCollection> breedCollections = [];
}

/// <summary>What a player knows of one breed.</summary>
[SerializableDataClass("BreedCollection")]
public sealed class BreedCollection : SerializableDataBase
{
    [SerializableDataField("breed_id")]
    public string breedId = "";

    /// <summary>Shown in the encyclopedia; hidden breeds start unknown.</summary>
    [SerializableDataField("is_found")]
    public bool isFound;

    [SerializableDataField("is_unlocked")]
    public bool isUnlocked;

    /// <summary>Unlocked or revealed, and not looked at yet.</summary>
    [SerializableDataField("is_new")]
    public bool isNew;

    /// <summary>The player has held a shark of the breed.</summary>
    [SerializableDataField("is_collected")]
    public bool isFishCollected;

    [SerializableDataField("unlock_reason")]
    public string? unlockReason;
}
