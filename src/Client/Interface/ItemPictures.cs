using System.Globalization;
using ZOLT.Client;

namespace ZOLT;

/// <summary>The icons that stand for items.</summary>
public static class ItemPictures
{
    private static readonly Dictionary<string, string> ById = new(StringComparer.Ordinal)
    {
        [ItemTypeConfig.Diamond] = "diamond",
        [ItemTypeConfig.Coin] = "coin",
        [ItemTypeConfig.CurrencyFood] = "food",
        [ItemTypeConfig.Exp] = "star",
        [ItemTypeConfig.SocialPoint] = "heart",
    };

    /// <summary>The icon of an item, by its id.</summary>
    public static string Of(string itemId) => ById.GetValueOrDefault(itemId) ?? ItemIcons.Of(itemId);

    /// <summary>An amount with its icon, as buttons and signs show prices.</summary>
    public static string Price(Item item) => $"[{Of(item.ItemId)}]{Amount(item)}";

    public static string Amount(Item item) => item.ItemId == ItemTypeConfig.CurrencyFood
        ? ItemService.FormatFoodAmount(item.Amount)
        : item.Amount.ToString(CultureInfo.InvariantCulture);
}
