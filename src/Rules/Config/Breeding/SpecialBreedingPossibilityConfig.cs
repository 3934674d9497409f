using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Species whose first sharks the breeding wheel never refuses.</summary>
[GameConfig("SpecialBreedingPossibility")]
public class SpecialBreedingPossibilityConfig : GameConfigWithElement<SpecialBreedingPossibilityConfigElement>
{
    private readonly RowIndex<string, SpecialBreedingPossibilityConfigElement> byId = new(row => row.breed_id);

    public SpecialBreedingPossibilityConfigElement? Get(string? breedId) => byId.Find(elements, breedId);
}

[SerializableDataClass]
public sealed class SpecialBreedingPossibilityConfigElement : SerializableDataBase
{
    [SerializableDataField("breed_id")]
    public string breed_id { get; init; } = "";

    /// <summary>The help ends when the player owns this many sharks of the species.</summary>
    [SerializableDataField("sequence")]
    public int sequence { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("target_possibility")]
    public int target_possibility { get; init; }
}
