/*
 * Answers questions about what a player has by creating a queryable action for the item id and
 * passing the question on to it. The action decides what can be asked: PackAction and
 * ProduceBoostAction, for instance, throw NotSupportedException for Enough.
 */
namespace ZOLT;

/// <summary>Asks about a player's holdings.</summary>
public static class ItemQueryService
{
    public static IQueryable CreateQueryableAction(ItemActionContext context, string itemId, long amount) =>
        context.GameConfigCollection.GetItemActionFactory().CreateQueryableAction(context, itemId, amount);

    public static bool Enough(ItemActionContext context, string itemId, long amount) =>
        CreateQueryableAction(context, itemId, amount).Enough();

    /// <summary>Whether the player can pay a whole price, in which an item may stand several times.</summary>
    public static bool Enough(ItemActionContext context, IEnumerable<Item> price)
    {
        OrderedDictionary<string, long> sums = [];
        foreach (Item item in price)
        {
            // Amounts of the same id are summed before asking. With 10 held, entries of 5 and 7
            // would each pass alone, but 12 does not. A sum beyond long throws an
            // OverflowException.
            sums[item.ItemId] = checked(sums.GetValueOrDefault(item.ItemId) + item.Amount);
        }

        // An empty price counts as payable, and the first shortage ends the search.
        return sums.All(sum => Enough(context, sum.Key, sum.Value));
    }

    public static bool Overload(ItemActionContext context, string itemId, long amount) =>
        CreateQueryableAction(context, itemId, amount).Overload();

    public static Item? Missing(ItemActionContext context, string itemId, long amount) =>
        CreateQueryableAction(context, itemId, amount).Missing();

    /// <summary>
    /// The amount is 0 because only the holding is asked for, not a comparison.
    /// </summary>
    public static Item? Own(ItemActionContext context, string itemId) => CreateQueryableAction(context, itemId, 0).Own();

    /// <summary>How much of an item the player has.</summary>
    public static long Holding(ItemActionContext context, string itemId) => Own(context, itemId)?.Amount ?? 0;

    public static bool Valid(ItemActionContext context, string itemId) =>
        CreateQueryableAction(context, itemId, 0).Valid();
}
