namespace ZOLT;

/// <remarks>The arena gives every species. content/server/tables/economy.patch, species.patch and surprises.patch change some of its values.</remarks>
public sealed class StaticBlackListArenaRewardConfig : BlackListArenaRewardConfig, IBuiltInTable
{
    public StaticBlackListArenaRewardConfig() => configKey = nameof(GameConfigKey.BlackListArenaReward);
}
