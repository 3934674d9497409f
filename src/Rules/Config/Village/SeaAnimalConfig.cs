/*
 * Holds the sea animals and finds them in two ways: Get looks up one animal by its number, while
 * GetByPrefix scans the text keys for a whole group. The two use different stores, the list and
 * the dictionary, so whatever fills one must fill the other with the same rows.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The sea animals that share the village with the sharks.</summary>
[GameConfig("SeaAnimals")]
public class SeaAnimalConfig : GameConfigBase
{
    [GameConfigItem("animals")]
    protected List<SeaAnimalConfigItem> animals = [];

    /// <summary>
    /// Keyed by GetConfigItemKey, the id as text. It is derived from animals and must be rebuilt
    /// when that list changes.
    /// </summary>
    [GameConfigCache(nameof(animals))]
    protected Dictionary<string, SeaAnimalConfigItem> animalDict = [];
    private readonly RowIndex<int, SeaAnimalConfigItem> byId = new(row => row.animal_id);

    /// <exception cref="KeyNotFoundException">There is no such animal.</exception>
    public SeaAnimalConfigItem Get(int animalId) =>
        byId.Find(animals, animalId) ?? throw new KeyNotFoundException($"No sea animal {animalId}");

    /// <summary>All animals whose id begins so; five digits name a species.</summary>
    public List<SeaAnimalConfigItem> GetByPrefix(string prefix)
    {
        // A new list for each call, empty when nothing matches, so callers may change it without
        // touching the table.
        List<SeaAnimalConfigItem> found = [];
        foreach ((string key, SeaAnimalConfigItem row) in animalDict)
        {
            // With the built-in rows, "90002" finds 900021, 900022 and 900023.
            if (key.StartsWith(prefix, StringComparison.Ordinal))
            {
                found.Add(row);
            }
        }

        return found;
    }
}

[SerializableDataClass]
public sealed class SeaAnimalConfigItem : SerializableDataBase, IGameConfigItemWithKey
{
    [SerializableDataField("animal_id")]
    public int animal_id { get; init; }

    [SerializableDataField("animal_name")]
    public string animal_name { get; init; } = "";

    [SerializableDataField("mesh")]
    public string mesh { get; init; } = "";

    public string GetConfigItemKey() => animal_id.ToString();
}
