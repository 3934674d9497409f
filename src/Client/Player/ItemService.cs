using Dorvane.BaseGame.Core.World;

namespace ZOLT.Client;

/// <summary>Items as pages show them, and what the player holds of them.</summary>
public static class ItemService
{
    /// <summary>Serves questions only: nothing can be drawn with it.</summary>
    public static ItemActionContext CreateItemActionContext()
    {
        PlayerData player = DataManager.PlayerData ?? throw new InvalidOperationException("No player is logged in");
        return new ItemActionContext
        {
            ProfileId = DataManager.ProfileId ?? "",
            Reason = "Client",
            PlayerData = player,
            GameConfigCollection = player.GameConfigCollection,
        };
    }

    public static bool Enough(string itemId, long amount) =>
        ItemQueryService.Enough(CreateItemActionContext(), itemId, amount);

    public static bool Overload(string itemId, long amount) =>
        ItemQueryService.Overload(CreateItemActionContext(), itemId, amount);

    public static Item? Own(string itemId) => ItemQueryService.Own(CreateItemActionContext(), itemId);

    /// <inheritdoc cref="ItemQueryService.Holding"/>
    public static long Holding(string itemId) => ItemQueryService.Holding(CreateItemActionContext(), itemId);

    public static Item? Missing(string itemId, long amount) =>
        ItemQueryService.Missing(CreateItemActionContext(), itemId, amount);

    public static bool Valid(string itemId) => ItemQueryService.Valid(CreateItemActionContext(), itemId);

    /// <summary>The family of icons that the item's picture belongs to.</summary>
    public static string GetIconMainType(Item item) => item is SeaAnimalItem ? "SeaAnimal" : item.MainTypeName;

    public static string AmountString(Item item) => GetItemAmountString(item.ItemId, item.Amount);

    public static string GetItemAmountString(string itemId, long amount) =>
        itemId == ItemTypeConfig.CurrencyFood ? FormatFoodAmount(amount) : Amounts.Write(amount);

    /// <summary>Food comes by the million, so it is shown in short.</summary>
    public static string FormatFoodAmount(long amount) => Amounts.Short(amount);
}
