/*
 * Fills the prosperity reward table, in row order, from the built-in rows named ProsperityReward.
 */
namespace ZOLT;

public sealed class StaticProsperityRewardConfig : ProsperityRewardConfig, IBuiltInTable
{
    public StaticProsperityRewardConfig()
    {
        prosperity_rewards = BuiltInRows.Read<ProsperityRewardConfigItem>("ProsperityReward");
        configKey = nameof(GameConfigKey.ProsperityReward);
    }
}
