/*
 * Looks an item id up in the type and item tables of a GameConfigCollection and holds no state. A
 * missing row comes back as null rather than as an exception; IsShark builds on GetItemType, and
 * GetBreedID on both.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>What the tables say of an item id.</summary>
public static class ItemConfigService
{
    public static ItemTypeConfigItem? GetItemTypeConfigItem(GameConfigCollection collection, string itemId) =>
        collection.GetItemTypeConfig().Get(itemId);

    /// <summary>
    /// The row in the type table wins; only for an id without one does ItemTypeConfig.TypeOf work
    /// the type out from the id itself.
    /// </summary>
    public static int GetItemType(GameConfigCollection collection, string itemId) =>
        GetItemTypeConfigItem(collection, itemId)?.type_id ?? (int)ItemTypeConfig.TypeOf(itemId);

    public static ItemConfigItem? GetItemConfigItem(GameConfigCollection collection, string itemId) =>
        collection.GetItemConfig().Get(itemId);

    public static bool IsShark(GameConfigCollection collection, string itemId) =>
        GetItemType(collection, itemId) == (int)ItemTypeConfig.Type.SHARK;

    /// <summary>The breed of a shark item; null for every other item.</summary>
    public static string? GetBreedID(GameConfigCollection collection, string itemId) =>
        IsShark(collection, itemId) ? GetItemConfigItem(collection, itemId)?.type_obj : null;
}
