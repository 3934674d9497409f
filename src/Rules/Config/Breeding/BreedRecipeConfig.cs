/*
 * Loads the breeding recipes and exposes them as one list. Each row names a child, its parents and
 * a percentage, with species ids kept as text; there is no lookup by id here, so callers search
 * the rows themselves.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>Which two species give which third.</summary>
[GameConfig("BreedRecipe")]
public class BreedRecipeConfig : GameConfigBase
{
    [GameConfigItem("recipe")]
    protected List<BreedRecipeConfigItem> recipe = [];

    /// <summary>
    /// The loaded list itself, not a copy: changing it changes the recipes for every reader.
    /// </summary>
    public List<BreedRecipeConfigItem> Recipes => recipe;
}

[SerializableDataClass]
public sealed class BreedRecipeConfigItem : SerializableDataBase
{
    /// <summary>The child.</summary>
    [SerializableDataField("breed_id")]
    public string breed_id { get; init; } = "";

    [SerializableDataField("parents")]
    public List<string> parents { get; init; } = [];

    [SerializableDataField("recommended")]
    public bool recommended { get; init; }

    /// <summary>Percent.</summary>
    [SerializableDataField("possibility")]
    public int possibility { get; init; }
}
