namespace ZOLT;

/// <remarks>Event recipes come with the events. Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticEventBreedRecipeConfig : EventBreedRecipeConfig, IBuiltInTable
{
    public StaticEventBreedRecipeConfig() => configKey = nameof(GameConfigKey.EventBreedRecipes);
}
