using Vantor;

namespace ZOLT;

/// <summary>The icon that stands for an item on cards, buttons and in texts.</summary>
public static class ItemIcons
{
    private const int IdOfType = 3;

    /// <summary>What the player has counters for looks everywhere as it does beside them.</summary>
    private static readonly Dictionary<string, string> OfCounters = new(StringComparer.Ordinal)
    {
        [ItemTypeConfig.Diamond] = "diamond",
        [ItemTypeConfig.Coin] = "coin",
        [ItemTypeConfig.CurrencyFood] = "food",
        [ItemTypeConfig.Exp] = "star",
        [ItemTypeConfig.SocialPoint] = "heart",
    };

    /// <summary>By the first digits of item ids, which are their type.</summary>
    private static readonly Dictionary<string, string> ByType = new(StringComparer.Ordinal)
    {
        ["101"] = "diamond", ["102"] = "coin", ["103"] = "star", ["104"] = "heart", ["106"] = "ticket", ["201"] = "star",
        ["202"] = "chest", ["203"] = "chest", ["204"] = "chest", ["206"] = "chest", ["208"] = "chest", ["214"] = "chest", ["216"] = "gift",
        ["205"] = "potion", ["207"] = "potion", ["209"] = "crown", ["210"] = "crown",
        ["211"] = "ticket", ["212"] = "ticket", ["213"] = "ticket", ["215"] = "ticket",
        ["301"] = "egg", ["302"] = "star", ["303"] = "book", ["304"] = "pearl", ["305"] = "egg", ["306"] = "book",
        ["401"] = "hammer", ["402"] = "reef", ["403"] = "hammer", ["404"] = "hammer",
        ["501"] = "food", ["502"] = "food", ["601"] = "pearl", ["901"] = "crown", ["902"] = "calendar",
    };

    /// <summary>The sign of the item's counter, else the picture that its row names, else the one of its type.</summary>
    public static string Of(string itemId) => OfCounters.GetValueOrDefault(itemId) ?? (
        Client.DataManager.GameConfigCollection?.GetItemConfig().Get(itemId)?.icon is { } icon && IconLibrary.Has("item-" + icon)
            ? "item-" + icon
            : OfType(itemId));

    /// <summary>The item's own picture if it has one: sharks show their faces.</summary>
    public static string Of(Item item) => item switch
    {
        FishItem fish => OfShark(BreedOf(fish.BreedId)),
        BreedItem recipe => "shark-" + recipe.VisualId,
        _ => Of(item.ItemId),
    };

    /// <summary>An amount with its icon, as buttons and signs show prices.</summary>
    public static string Price(Item item) => $"[{Of(item.ItemId)}]{Client.ItemService.AmountString(item)}";

    /// <summary>The price on a button: red when the player can't pay it.</summary>
    /// <param name="amount">Where the price is not written as usual.</param>
    public static string Price(Item item, bool canPay, string? amount = null)
    {
        Color32 red = FlexibleUIHelper.UIConfig.missingResouceColor.Straight();
        amount ??= Client.ItemService.AmountString(item);
        return $"[{Of(item.ItemId)}]{(canPay ? amount : $"<color=#{red.R:X2}{red.G:X2}{red.B:X2}>{amount}</color>")}";
    }

    public static string OfShark(Breed breed) => "shark-" + breed.VisualId;

    private static string OfType(string itemId) =>
        itemId.Length > IdOfType && ByType.GetValueOrDefault(itemId[..IdOfType]) is { } icon ? icon : "gift";

    private static Breed BreedOf(string breedId) => Client.DataManager.Breeds.Get<Breed>(breedId);
}
