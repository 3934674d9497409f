namespace ZOLT;

/// <remarks>The arena gives every species. Patches in content/server/tables change some of its values.</remarks>
public sealed class StaticBlackListArenaRewardConfig : BlackListArenaRewardConfig, IBuiltInTable
{
    public StaticBlackListArenaRewardConfig() => configKey = nameof(GameConfigKey.BlackListArenaReward);
}
