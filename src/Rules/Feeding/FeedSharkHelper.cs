/*
 * Turns a shark id into the food its breed eats, and builds on that the food items, stock checks
 * and experience of a feed. Each lookup starts at GetShark, which throws for an unknown id, takes
 * the breed's Food id to the food table, and hands the row's id to the item factory or
 * ItemQueryService. The class keeps no state, so its methods can be called in any order. A missing
 * giant form gives null or false in the methods that ask, and a ValidationException in those that
 * must build something from it.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>What a shark eats, and what a feed is worth.</summary>
public static class FeedSharkHelper
{
    /// <exception cref="ValidationException">The player has no such shark.</exception>
    public static FishData GetShark(PlayerData playerData, string? sharkId) =>
        playerData.GetFishes().Get(sharkId) ?? throw new ValidationException($"FeedShark Error : cannot find shark {sharkId}");

    /// <exception cref="ValidationException">The player has no such shark.</exception>
    public static FoodConfigItem GetFoodConfig(GameConfigCollection gameConfigCollection, PlayerData playerData, string? sharkId)
    {
        string food = GetShark(playerData, sharkId).Breed.Food;
        // The same exception type also covers a breed whose food id has no row, so callers never
        // receive null.
        return gameConfigCollection.GetFoodConfig().Get(food) ?? throw new ValidationException($"FeedShark Error : {food} is no food");
    }

    /// <summary>The giant form of what the shark eats; null for the foods that have none.</summary>
    /// <exception cref="ValidationException">The player has no such shark.</exception>
    public static FoodConfigItem? FindGiantFoodConfig(GameConfigCollection gameConfigCollection, PlayerData playerData, string? sharkId) =>
        gameConfigCollection.GetFoodConfig().GetGiantFoodByNormalFoodId(GetShark(playerData, sharkId).Breed.Food);

    public static Item GetFood(GameConfigCollection gameConfigCollection, PlayerData playerData, string? sharkId, long foodAmount) =>
        gameConfigCollection.GetItemFactory().SpawnItem(GetFoodConfig(gameConfigCollection, playerData, sharkId).id, foodAmount);

    /// <exception cref="ValidationException">The shark's food has no giant form.</exception>
    public static Item GetGiantFood(GameConfigCollection gameConfigCollection, PlayerData playerData, string? sharkId, long foodAmount) =>
        gameConfigCollection.GetItemFactory().SpawnItem(GetGiantFoodConfig(gameConfigCollection, playerData, sharkId).id, foodAmount);

    /// <summary>
    /// An unknown shark throws here too; false only means that the stock is too small.
    /// </summary>
    public static bool IsFoodEnough(
        GameConfigCollection gameConfigCollection,
        PlayerData playerData,
        ItemActionContext itemActionContext,
        string? sharkId,
        long foodAmount) =>
        ItemQueryService.Enough(itemActionContext, GetFoodConfig(gameConfigCollection, playerData, sharkId).id, foodAmount);

    /// <summary>
    /// False covers both too little stock and a food without a giant form, since the null pattern
    /// stops before the stock is asked.
    /// </summary>
    public static bool IsGiantFoodEnough(
        GameConfigCollection gameConfigCollection,
        PlayerData playerData,
        ItemActionContext itemActionContext,
        string? sharkId,
        long foodAmount) =>
        FindGiantFoodConfig(gameConfigCollection, playerData, sharkId) is { } food
        && ItemQueryService.Enough(itemActionContext, food.id, foodAmount);

    public static bool IsSharkMaxLevel(PlayerData playerData, string? sharkId)
    {
        // Reaching the limit already counts: with a MaxLevel of 30, level 29 gives false, while 30
        // and above give true.
        FishData shark = GetShark(playerData, sharkId);
        return shark.Level >= shark.Breed.MaxLevel;
    }

    /// <summary>The experience that a feed gives, without any bonus.</summary>
    public static Item GetSharkExp(FeedShark source, GameConfigCollection gameConfigCollection, PlayerData playerData)
    {
        // Asking for giant food where none exists throws instead of falling back to the normal
        // food.
        FoodConfigItem food = source.feedWithGiantFood
            ? GetGiantFoodConfig(gameConfigCollection, playerData, source.sharkId)
            : GetFoodConfig(gameConfigCollection, playerData, source.sharkId);
        // An exp of 20 and a foodAmount of 50 give 1000. A product too large for the type throws
        // an OverflowException instead of wrapping round, and Data ties the experience to the
        // shark that was fed.
        return gameConfigCollection.GetItemFactory().SpawnItem(
            ItemTypeConfig.SharkExp, checked(food.exp * source.foodAmount), new ItemFactory.ItemParam { Data = source.sharkId });
    }

    private static FoodConfigItem GetGiantFoodConfig(GameConfigCollection gameConfigCollection, PlayerData playerData, string? sharkId) =>
        FindGiantFoodConfig(gameConfigCollection, playerData, sharkId)
        ?? throw new ValidationException("FeedShark Error : there is no giant food for the shark");
}
