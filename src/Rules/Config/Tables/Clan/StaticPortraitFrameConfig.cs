/*
 * Makes twelve frames with the ids 1001 to 1012 and derives their text keys and icon path from the
 * id, such as PORTRAITFRAME_NAME_1001.
 */
namespace ZOLT;

public sealed class StaticPortraitFrameConfig : PortraitFrameConfig, IBuiltInTable
{
    public StaticPortraitFrameConfig()
    {
        elements = [.. Enumerable.Range(1001, 12).Select(id => new PortraitFrameConfigItem
        {
            id = id,
            name_loc = $"PORTRAITFRAME_NAME_{id}",
            hint_loc = $"PORTRAITFRAME_HINT_{id}",
            icon_path = $"{id}",
        })];
        configKey = nameof(GameConfigKey.PortraitFrame);
    }
}
