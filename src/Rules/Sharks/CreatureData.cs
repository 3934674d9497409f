/*
 * Holds the id and species that stored creatures have in common, as a base for concrete record
 * classes.
 */
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Anything alive that a player owns.</summary>
[SerializableDataClass("CreatureData")]
public abstract class CreatureData : SerializableDataBase
{
    /// <summary>Unique among the player's creatures.</summary>
    [SerializableDataField("uid")]
    public string uid = "";

    [SerializableDataField("breed_id")]
    public string breedId = "";

    protected CreatureData()
    {
    }

    protected CreatureData(string uid, string breedId)
    {
        this.uid = uid;
        this.breedId = breedId;
    }

    /// <summary>
    /// Virtual, so a subclass may derive the species differently; reading the field directly would
    /// bypass that.
    /// </summary>
    public virtual string BreedId => breedId;
}
