namespace ZOLT;

/// <remarks>The arena gives every species.</remarks>
public sealed class StaticBlackListArenaRewardConfig : BlackListArenaRewardConfig, IBuiltInTable
{
    public StaticBlackListArenaRewardConfig() => configKey = nameof(GameConfigKey.BlackListArenaReward);
}
