/*
 * Answers by species id whom to fight and whom to team up with. Callers pass the id as text; Get
 * parses it to a number and finds the row in breeds through an index keyed on breed_id, and the
 * list getters turn the row's numbers back into text. A species without a row yields empty lists
 * there, but null from Get.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>For each species, whom to fight and whom to take along.</summary>
[GameConfig("RecommendBreed")]
public class BreedMatchRecommendConfig : GameConfigWithElement<BreedCostConfigItem>
{
    [GameConfigItem("breeds")]
    protected List<BreedMatchRecommendConfigItem> breeds = [];

    private readonly RowIndex<int, BreedMatchRecommendConfigItem> byId = new(row => row.breed_id);

    /// <summary>
    /// Text that is not an integer throws in int.Parse, so only an unknown number gives null.
    /// </summary>
    public BreedMatchRecommendConfigItem? Get(string breedID) =>
        byId.Find(breeds, int.Parse(breedID));

    public List<string> GetTeamates(string breedID) => AsTexts(Get(breedID)?.teammates);

    public List<string> GetOpponets(string breedID) => AsTexts(Get(breedID)?.opponents);

    private static List<string> AsTexts(List<int>? ids) =>
        ids == null ? [] : ids.ConvertAll(id => id.ToString());
}

/// <summary>A row with its breed ids as numbers.</summary>
[SerializableDataClass]
public sealed class BreedMatchRecommendConfigItem : SerializableDataBase
{
    [SerializableDataField("breed_id")]
    public int breed_id { get; init; }

    [SerializableDataField("opponents")]
    public List<int> opponents { get; init; } = [];

    [SerializableDataField("teammates")]
    public List<int> teammates { get; init; } = [];
}
