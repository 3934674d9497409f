/*
 * Supplies fixed sea animal interaction settings: a cooldown of 86400 seconds, which is one day,
 * and one reward item.
 */
namespace ZOLT;

public sealed class StaticSeaAnimalInteractionConfig : SeaAnimalInteractionConfig, IBuiltInTable
{
    public StaticSeaAnimalInteractionConfig()
    {
        settings = new() { cd_time = 86400, concurrent_request_max = 2, rewards = [new("203306", 1)] };
        configKey = nameof(GameConfigKey.SeaAnimalInteraction);
    }
}
