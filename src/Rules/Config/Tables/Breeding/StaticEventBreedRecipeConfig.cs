namespace ZOLT;

/// <remarks>Event recipes come with the events. content/server/tables/economy.patch changes some of its values.</remarks>
public sealed class StaticEventBreedRecipeConfig : EventBreedRecipeConfig, IBuiltInTable
{
    public StaticEventBreedRecipeConfig() => configKey = nameof(GameConfigKey.EventBreedRecipes);
}
