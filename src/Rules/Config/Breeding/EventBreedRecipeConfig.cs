using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The recipes that hold while an exclusive breeding event runs.</summary>
[GameConfig("EventBreedRecipes")]
public class EventBreedRecipeConfig : GameConfigBase
{
    [GameConfigItem("recipes")]
    protected List<EventBreedRecipeConfigItem> recipes = [];

    public List<EventBreedRecipeConfigItem> Recipes => recipes;
}

/// <summary>A recipe that names its species by breeding tag.</summary>
[SerializableDataClass]
public sealed class EventBreedRecipeConfigItem : SerializableDataBase
{
    /// <summary>Tells the rows apart for whoever writes them; nothing reads it.</summary>
    [SerializableDataField("id")]
    public string id { get; init; } = "";

    [SerializableDataField("parent1")]
    public string parent1 { get; init; } = "";

    [SerializableDataField("parent2")]
    public string parent2 { get; init; } = "";

    [SerializableDataField("child")]
    public string child { get; init; } = "";

    /// <summary>Percent.</summary>
    [SerializableDataField("possibility")]
    public int possibility { get; init; }
}
