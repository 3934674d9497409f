/*
 * Fills the player level table, in row order, from the built-in rows named PlayerLevel.
 */
namespace ZOLT;

public sealed class StaticPlayerLevelConfig : PlayerLevelConfig, IBuiltInTable
{
    public StaticPlayerLevelConfig()
    {
        elements = BuiltInRows.Read<PlayerLevelConfigElement>("PlayerLevel");
        configKey = nameof(GameConfigKey.PlayerLevel);
    }
}
