using System.Globalization;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>The classes of items; the first three digits of an item's id name its class.</summary>
[GameConfig("ItemType")]
public class ItemTypeConfig : GameConfigWithElement<ItemTypeConfigItem>
{
    public const string Diamond = "101001";
    public const string Coin = "102001";
    public const string Exp = "103001";
    public const string SocialPoint = "104001";
    public const string EventPoint = "106001";
    public const string ForceBreedingTargetPrivilege = "211001";
    public const string FreeBreedingPrivilege = "212001";
    public const string FreeIncreasePossibilityPrivilege = "213001";
    public const string FaskLendSharkPrivilege = "215001";
    public const string SharkExp = "302001";
    public const string CurrencyFood = "501061";
    public const string MainNameShark = "Shark";

    private readonly RowIndex<int, ItemTypeConfigItem> byType = new(row => row.type_id);

    public enum Type
    {
        HC = 101,
        SC = 102,
        EXP = 103,
        SP = 104,
        EP = 106,
        NORMAL_PACK = 202,
        WEIGHT_PACK = 203,
        POSSIBILITY_PACK = 204,
        PRODUCE_BOOST = 207,
        SELECTABLE_PACK = 208,
        AVATAR_FRAME = 209,
        AVATAR_PORTRAIT = 210,
        FORCE_BREEDING_TARGET_PRIVILEGE = 211,
        FREE_BREEDING_PRIVILEGE = 212,
        FREE_INCREASE_POSSIBILITY_PRIVILEGE = 213,
        FAST_LEND_SHARK_PRIVILEGE = 215,
        LOGIN_GIFT_PACK = 216,
        SHARK = 301,
        SHARK_EXP = 302,
        BREED = 303,
        SEA_ANIMAL = 304,
        FOOD = 501,
        SEA_MATERIAL = 601,
    }

    /// <summary>The type of an item, whether or not the table has a row for it.</summary>
    public static Type TypeOf(string itemId) => itemId is null
        ? throw new ItemIdNullException()
        : (Type)int.Parse(itemId.AsSpan(0, 3), NumberStyles.None);

    /// <summary>The class of the item with this id, or null when the table lacks it.</summary>
    public ItemTypeConfigItem? Get(string itemId) => byType.Find(elements, (int)TypeOf(itemId));
}

[SerializableDataClass("ItemTypeConfigItem")]
public sealed class ItemTypeConfigItem : SerializableDataBase
{
    [SerializableDataField("type_id")]
    public int type_id { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("main_type")]
    public int main_type { get; init; }

    [SerializableDataField("main_name")]
    public string main_name { get; init; } = "";

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("sub_type")]
    public int sub_type { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("sub_name")]
    public string sub_name { get; init; } = "";
}
