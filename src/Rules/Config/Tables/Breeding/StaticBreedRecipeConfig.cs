/*
 * Loads the breeding recipes from the built-in rows named BreedRecipe when constructed.
 */
namespace ZOLT;

public sealed class StaticBreedRecipeConfig : BreedRecipeConfig, IBuiltInTable
{
    public StaticBreedRecipeConfig()
    {
        recipe = BuiltInRows.Read<BreedRecipeConfigItem>("BreedRecipe");
        configKey = nameof(GameConfigKey.BreedRecipe);
    }
}
