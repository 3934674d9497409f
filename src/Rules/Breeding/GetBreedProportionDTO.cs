using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The share of players who own a species, by its id, in hundredths of a percent.</summary>
[SerializableDataClass("GetBreedProportionDto")]
public sealed class GetBreedProportionDTO : SerializableDataBase
{
    [SerializableDataField("breed_proportion")]
    public Dictionary<string, int> BreedProportion = [];
}
