/*
 * Fills the item type table from the built-in rows named ItemType.
 */
namespace ZOLT;

public sealed class StaticItemTypeConfig : ItemTypeConfig, IBuiltInTable
{
    public StaticItemTypeConfig()
    {
        elements = BuiltInRows.Read<ItemTypeConfigItem>("ItemType");
        configKey = nameof(GameConfigKey.ItemType);
    }
}
