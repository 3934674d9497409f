namespace ZOLT;

/// <remarks>Event recipes come with the events.</remarks>
public sealed class StaticEventBreedRecipeConfig : EventBreedRecipeConfig, IBuiltInTable
{
    public StaticEventBreedRecipeConfig() => configKey = nameof(GameConfigKey.EventBreedRecipes);
}
