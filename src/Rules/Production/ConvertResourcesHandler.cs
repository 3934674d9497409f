/*
 * Lets a player buy missing items with diamonds. The helper turns the requested descriptions into
 * items and adds up their prices; the handler's Check and PreHandle both go through CanPay, which
 * validates the request before it compares the total with what the player holds. An invalid
 * request throws in either method, while a mere lack of diamonds throws in Check and makes
 * PreHandle return without effect. Payment is then taken item by item.
 */
using Dorvane.BaseGame.Core.Actions;
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT.GameAction;

/// <summary>What missing things cost in diamonds.</summary>
public static class ConvertResourcesHelper
{
    /// <exception cref="ValidationException">One of the items is not for sale.</exception>
    public static Item ComputePrice(GameConfigCollection gameConfigCollection, PlayerData playerData, List<Item> items) =>
        gameConfigCollection.GetItemFactory().SpawnItem(
            ItemTypeConfig.Diamond,
            items.Sum(item => ItemExchangeService.ComputeHCCost(item, gameConfigCollection, playerData).Amount));

    /// <inheritdoc cref="ComputePrice" path="/exception"/>
    public static List<Item> GetCosts(ConvertResources source, GameConfigCollection gameConfigCollection, PlayerData playerData) =>
        [ComputePrice(gameConfigCollection, playerData, ItemsOf(source, gameConfigCollection))];

    /// <inheritdoc cref="ComputePrice" path="/exception"/>
    public static bool CanConvert(
        ConvertResources source,
        GameConfigCollection gameConfigCollection,
        PlayerData playerData,
        ItemActionContext itemActionContext) =>
        ItemQueryService.Enough(itemActionContext, GetCosts(source, gameConfigCollection, playerData));

    /// <summary>
    /// A request without a list counts as an empty one, which gives a price of 0 diamonds and no
    /// purchases.
    /// </summary>
    internal static List<Item> ItemsOf(ConvertResources source, GameConfigCollection gameConfigCollection) =>
        (source.Items ?? []).ConvertAll(gameConfigCollection.GetItemFactory().SpawnItem);
}

[ActorActionHandleClass(typeof(ConvertResources))]
public static class ConvertResourcesActionHandler
{
    [ReplayActionCheck]
    public static void Check(HandlerContext context, ConvertResources action)
    {
        if (!CanPay(context, action))
        {
            throw new InsufficientResourcesException();
        }
    }

    /// <remarks>What was bought arrives even when the storage is full. Too few diamonds change nothing and end no session.</remarks>
    [ReplayActionPreHandle(IsAlwaysAllowed = true)]
    public static void PreHandle(HandlerContext context, ConvertResources action)
    {
        // Tests again instead of relying on Check, since everything below assumes that the total
        // can be paid.
        if (!CanPay(context, action))
        {
            return;
        }

        PlayerData player = context.PlayerData;
        ItemActionContext items = context.CreateItemActionContext(nameof(ConvertResources));

        // All prices are fixed first: what is bought may change what the rest is worth.
        List<(Item Item, Item Cost)> purchases = ConvertResourcesHelper.ItemsOf(action, context.GameConfigCollection)
            .ConvertAll(item => (item, ItemExchangeService.ComputeHCCost(item, context.GameConfigCollection, player)));
        // The total was checked as one sum but is paid in parts: costs of 30 and 20 were tested as
        // 50 and are taken as 30, then 20.
        foreach ((Item item, Item cost) in purchases)
        {
            player.GetStorage().GiveBeyondCapacity(() => RewardsProduceHelper.ProduceAndReturnSuccessItems(items, [item]));
            ItemCommandService.Consume(items, cost);
            // Built after the item is given and the cost is taken, so holding and diamonds are the
            // balances after this purchase and before the next one.
            context.Tessel.NewSigmaGroupWaveBuilder()
                .AddName("resource_currency_exchange")
                .AddString("reason", action.reason)
                .AddString("reason_detail", action.reason_detail)
                .AddNumber("item_id_exchange", item.ItemId)
                .AddNumber("item_amount_exchange", item.Amount)
                .AddNumber("item_holding_exchange", ItemQueryService.Holding(items, item.ItemId))
                .AddPrice(cost, player.GetWallet().GetDiamonds())
                .Build();
        }
    }

    /// <exception cref="ValidationException">Something is not for sale.</exception>
    private static bool CanPay(HandlerContext context, ConvertResources action)
    {
        GameConfigCollection configs = context.GameConfigCollection;
        // The list pattern asks for a price of at least two entries; an unknown item, a null price
        // and a price with one entry all fail it. This has to come before the prices are computed
        // below.
        if (action.Items?.Exists(item => item.amount <= 0 || configs.GetItemConfig().Get(item.id)?.price is not [_, _, ..]) == true)
        {
            throw new ValidationException("ConvertResources Error : no amount, or an item that is not for sale");
        }

        // ComputePrice adds up bare amounts and calls the sum diamonds, so a cost in another
        // currency has to be turned away before it gets there.
        if (ConvertResourcesHelper.ItemsOf(action, configs).Exists(item =>
            ItemExchangeService.ComputeHCCost(item, configs, context.PlayerData).ItemId != ItemTypeConfig.Diamond))
        {
            throw new ConvertResourcesInvalidException();
        }

        // The context has no reason because this is only a query and moves no items.
        return ConvertResourcesHelper.CanConvert(action, configs, context.PlayerData, context.CreateItemActionContext(null));
    }
}
