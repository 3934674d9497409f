/*
 * Makes ten levels of the plain storage, each with the capacity -1, and five of the giant food
 * storage, which grows by ten a level up to 50.
 */
namespace ZOLT;

public sealed class StaticStorageConfig : StorageConfig, IBuiltInTable
{
    private const int NoLimit = -1;

    public StaticStorageConfig()
    {
        for (int level = 1; level <= 10; level++)
        {
            elements.Add(new() { building_level_id = $"{BuildingConfig.Storage}{level:00}", capacity = NoLimit });
        }

        for (int level = 1; level <= 5; level++)
        {
            elements.Add(new() { building_level_id = $"{BuildingConfig.GiantFoodStorage}{level:00}", capacity = 10 * level });
        }

        configKey = nameof(GameConfigKey.Storage);
    }
}
