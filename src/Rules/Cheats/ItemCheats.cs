/*
 * Registers commands that book items in and out through ItemCommandService, using the command's
 * own item context so that the bookings carry the reason of a cheat. A missing or malformed amount
 * throws before the booking it belongs to. The food commands work on the player's storage instead.
 */
namespace ZOLT.GameAction;

/// <summary>Commands that give and take items.</summary>
internal static class ItemCheats
{
    public static void Register(Dictionary<string, Action<CheatCommand>> commands)
    {
        foreach ((string name, string itemId) in new[]
        {
            ("coins", ItemTypeConfig.Coin),
            ("diamonds", ItemTypeConfig.Diamond),
            ("exp", ItemTypeConfig.Exp),
            ("sps", ItemTypeConfig.SocialPoint),
            ("eps", ItemTypeConfig.EventPoint),
        })
        {
            // The loop variables are new in each turn, so each entry keeps its own item: coins.add
            // with 500 produces 500 coins.
            commands[name + ".add"] = command => ItemCommandService.Produce(command.Items, itemId, command.Number(1));
        }

        commands["coins.sub"] = command => ItemCommandService.Consume(command.Items, ItemTypeConfig.Coin, command.Number(1));
        commands["diamonds.sub"] = command => ItemCommandService.Consume(command.Items, ItemTypeConfig.Diamond, command.Number(1));
        commands["item.add"] = command => ItemCommandService.Produce(command.Items, command.Text(1), command.Number(2));
        commands["food.add"] = AddFood;
        commands["food.clear"] = command => command.Player.GetStorage().ClearAll();
    }

    /// <summary>Gives every food, whatever fits into the storage.</summary>
    private static void AddFood(CheatCommand command)
    {
        ItemFactory factory = command.Context.GameConfigCollection.GetItemFactory();
        // The amount holds for each food: with 5, every food in the table is spawned as an item of
        // 5.
        List<Item> foods = command.Context.GameConfigCollection.GetFoodConfig().GetAll()
            .ConvertAll(food => factory.SpawnItem(food.id, command.Number(1)));
        // Producing must happen inside the callback, for only there does GiveBeyondCapacity apply
        // to it.
        command.Player.GetStorage()
            .GiveBeyondCapacity(() => RewardsProduceHelper.ProduceAndReturnSuccessItems(command.Items, foods));
    }
}
