/*
 * Sets one rule for endless battles: two revivals, with a cost of 10 diamonds.
 */
namespace ZOLT;

public sealed class StaticEndlessBattleConfig : EndlessBattleConfig, IBuiltInTable
{
    public StaticEndlessBattleConfig()
    {
        rules = [new() { revive_times = 2, costs = [new(ItemTypeConfig.Diamond, 10)] }];
        configKey = nameof(GameConfigKey.EndlessBattle);
    }
}
