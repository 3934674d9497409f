/*
 * Reads the area rows from Area.tsv, in the file's order.
 */
namespace ZOLT;

public sealed class StaticAreaConfig : AreaConfig, IBuiltInTable
{
    public StaticAreaConfig()
    {
        elements = BuiltInRows.Read<AreaConfigItem>("Area");
        configKey = nameof(GameConfigKey.Area);
    }
}
