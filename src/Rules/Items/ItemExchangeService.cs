using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>What items are worth in diamonds.</summary>
/// <remarks>Client and server reckon in single precision and in this order, or their prices part.</remarks>
public static class ItemExchangeService
{
    private const int HardCurrencyPrice = 1;
    private const float SecondsPerHour = TimeSpan.SecondsPerHour;

    /// <remarks>What sharks eat and has a price of nothing costs as much as the food that makes them grow as far.</remarks>
    /// <exception cref="ValidationException">The item is not for sale.</exception>
    public static float ComputeHCPrice(Item item, GameConfigCollection gameConfigCollection, PlayerData playerData)
    {
        ItemDesc price = PriceOf(item);
        return item.ItemId == ItemTypeConfig.CurrencyFood
            ? ComputeHCPriceOfFood(gameConfigCollection, playerData, item.Amount)
            : price.amount == 0 && gameConfigCollection.GetFoodConfig().Get(item.ItemId) is { } food
            ? ComputeHCPriceOfFood(gameConfigCollection, playerData, item.Amount * food.exp)
            : (float)Math.BigMul(price.amount, item.Amount) / Item.PriceRatio;
    }

    /// <summary>The whole price, at least one.</summary>
    /// <inheritdoc cref="ComputeHCPrice" path="/exception"/>
    public static Item ComputeHCCost(Item item, GameConfigCollection gameConfigCollection, PlayerData playerData)
    {
        float price = Math.Max(1f, ComputeHCPrice(item, gameConfigCollection, playerData));
        int amount = price >= int.MaxValue ? int.MaxValue : (int)MathF.Round(price);
        return gameConfigCollection.GetItemFactory().SpawnItem(PriceOf(item).id, amount);
    }

    /// <summary>Food is worth the time in which the player's islands would make it.</summary>
    /// <remarks>While no island produces, no diamonds can buy it.</remarks>
    public static float ComputeHCPriceOfFood(GameConfigCollection gameConfigCollection, PlayerData playerData, long amount)
    {
        TrialFarmProxy farm = playerData.GetTrialFarm();
        long speed = 0;
        foreach (LandData land in farm.Lands)
        {
            if (farm.IslandProducing(land.id))
            {
                speed += farm.GetProduceSpeed(land.id, land.level);
            }
        }

        if (speed <= 0)
        {
            return float.MaxValue;
        }

        long seconds = (long)(amount * SecondsPerHour / speed);
        return gameConfigCollection.ComputeSkipCostValue(seconds);
    }

    /// <remarks>The first price is in coins, the second in diamonds. Many items have but one.</remarks>
    private static ItemDesc PriceOf(Item item) =>
        item.ItemRow?.price.ElementAtOrDefault(HardCurrencyPrice)
        ?? throw new ValidationException($"item {item.ItemId} is not for sale");
}
