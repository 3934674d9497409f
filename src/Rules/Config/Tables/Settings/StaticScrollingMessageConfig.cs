/*
 * Sets up the scrolling message table: its settings are fixed here, its message types come from
 * built-in rows.
 */
namespace ZOLT;

public sealed class StaticScrollingMessageConfig : ScrollingMessageConfig, IBuiltInTable
{
    public StaticScrollingMessageConfig()
    {
        settings = new() { cd_times = 10 };
        types = BuiltInRows.Read<ScrollingMessageConfigTypeElement>("ScrollingMessage");
        configKey = nameof(GameConfigKey.ScrollingMessage);
    }
}
