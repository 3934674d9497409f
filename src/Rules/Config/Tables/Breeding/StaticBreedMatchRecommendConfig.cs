/*
 * Loads the breeding recommendations from the built-in rows named RecommendBreed when it is
 * constructed.
 */
namespace ZOLT;

public sealed class StaticBreedMatchRecommendConfig : BreedMatchRecommendConfig, IBuiltInTable
{
    public StaticBreedMatchRecommendConfig()
    {
        breeds = BuiltInRows.Read<BreedMatchRecommendConfigItem>("RecommendBreed");
        configKey = nameof(GameConfigKey.RecommendBreed);
    }
}
