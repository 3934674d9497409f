using Vantor;
using ZOLT.Art;

namespace ZOLT.Feed;

/// <summary>Finds the models of foods.</summary>
public static class FoodModels
{
    /// <summary>The model of foods that have none of their own.</summary>
    private const string Plain = "Clownfish";

    /// <remarks>Tables write "CowFish" where the model is called "Cowfish".</remarks>
    public static Template Of(GameEngine engine, string? food)
    {
        string[] names = string.IsNullOrEmpty(food) ? [Plain] : [food, food[..1] + food[1..].ToLowerInvariant(), Plain];
        return engine.Assets.Load<Template>(VillageArtMaker.Animals + names.First(name => engine.Assets.Exists(AnimalWorkshop.Recipes + name)))!;
    }
}
