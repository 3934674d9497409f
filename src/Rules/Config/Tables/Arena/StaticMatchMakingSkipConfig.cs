/*
 * Takes the costs of skipping matchmaking from the built-in rows named MatchmakingSkipCost, like
 * its key.
 */
namespace ZOLT;

public sealed class StaticMatchMakingSkipConfig : MatchMakingSkipConfig, IBuiltInTable
{
    public StaticMatchMakingSkipConfig()
    {
        skipCosts = BuiltInRows.Read<MatchMakingSkipCostConfigElement>("MatchmakingSkipCost");
        configKey = nameof(GameConfigKey.MatchmakingSkipCost);
    }
}
