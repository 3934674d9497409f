using Dorvane.BaseGame.Core.World;

namespace ZOLT.Feed;

/// <summary>How the feeding pages reckon: what a shark eats, what one press feeds, what finishes a level.</summary>
/// <remarks>Nothing here changes a player. Amounts are 64-bit, as the highest levels need billions.</remarks>
public static class SharkFeedingService
{
    /// <summary>From this many feeds without a pause on, one feed finishes the level or empties the store.</summary>
    private const int PatientFeeds = 5;

    public static FoodConfigItem GetFoodConfig(PlayerData player, string fishID) =>
        FeedSharkHelper.GetFoodConfig(player.GameConfigCollection, player, fishID);

    /// <summary>Null for a food that has no giant form.</summary>
    public static FoodConfigItem? GetGiantFoodConfig(PlayerData player, string fishID) =>
        FeedSharkHelper.FindGiantFoodConfig(player.GameConfigCollection, player, fishID);

    public static Food? GetFoodItem(PlayerData player, string fishID, long amount) =>
        FeedSharkHelper.GetFood(player.GameConfigCollection, player, fishID, amount) as Food;

    public static Food? GetGiantFoodItem(PlayerData player, string fishID) =>
        GetGiantFoodConfig(player, fishID) is { } food ? player.GameConfigCollection.GetItemFactory().SpawnItem(food.id, 0) as Food : null;

    public static long ComputeStorageLeft(PlayerData player, string fishID) =>
        player.GetStorage().GetItemAmount(GetFoodConfig(player, fishID).id);

    public static long ComputeStorageGiantLeft(PlayerData player, string fishID) =>
        GetGiantFoodConfig(player, fishID) is { } food ? player.GetStorage().GetItemAmount(food.id) : 0;

    /// <summary>The food that the present level has taken so far.</summary>
    public static long ComputeEatenFoodAmount(PlayerData player, string fishID) =>
        FeedSharkHelper.GetShark(player, fishID).Exp / GetFoodConfig(player, fishID).exp;

    /// <summary>The food that the present level takes in all.</summary>
    public static long ComputeLevelCostFoodAmount(PlayerData player, string fishID) =>
        GetLevelExp(player, fishID) / GetFoodConfig(player, fishID).exp;

    /// <summary>The food that finishes the present level.</summary>
    public static long ComputeLevelupNeedFoodAmount(PlayerData player, string fishID) =>
        DivideUp(GetExpLeft(player, fishID), GetFoodConfig(player, fishID).exp);

    /// <summary>The experience at which one feed aims: a fifth of the level, and after some feeds all that is left of it.</summary>
    /// <param name="player">The shark's owner.</param>
    /// <param name="fishID">The shark.</param>
    /// <param name="feedCount">Feeds since the button went down.</param>
    public static long ComputeCurrentFeedingStepExp(PlayerData player, string fishID, int feedCount)
    {
        long left = GetExpLeft(player, fishID);
        if (feedCount >= PatientFeeds)
        {
            FoodConfigItem food = GetFoodConfig(player, fishID);
            long held = ComputeStorageLeft(player, fishID);
            if (held >= DivideUp(left, food.exp))
            {
                return left;
            }

            if (held >= 1)
            {
                return held * food.exp;
            }
        }

        return Math.Min(DivideUp(GetLevelExp(player, fishID), PatientFeeds), left);
    }

    /// <summary>The food of one feed.</summary>
    public static long ComputeCurrentFeedingStepFoodAmount(PlayerData player, string fishID, int feedCount) =>
        DivideUp(ComputeCurrentFeedingStepExp(player, fishID, feedCount), GetFoodConfig(player, fishID).exp);

    public static Food? GetCurrentFeedingStepFood(PlayerData player, string fishID, int feedCount) =>
        GetFoodItem(player, fishID, ComputeCurrentFeedingStepFoodAmount(player, fishID, feedCount));

    public static bool IsCurrentFeedingStepFoodEnough(PlayerData player, string fishID, int feedCount) =>
        ComputeStorageLeft(player, fishID) >= ComputeCurrentFeedingStepFoodAmount(player, fishID, feedCount);

    /// <summary>The shark as it would be after eating giant food.</summary>
    public static FishData GetSharkCloneWithGiantFoodFeeding(PlayerData player, string fishID, long giantfoodAmount)
    {
        FishData clone = FeedSharkHelper.GetShark(player, fishID).Clone();
        clone.IncreaseExp(checked(giantfoodAmount * (GetGiantFoodConfig(player, fishID)?.exp ?? 0)));
        return clone;
    }

    private static long GetLevelExp(PlayerData player, string fishID)
    {
        FishData fish = FeedSharkHelper.GetShark(player, fishID);
        return fish.Breed.GetMaxExpOflevel(fish.Level);
    }

    private static long GetExpLeft(PlayerData player, string fishID) => GetLevelExp(player, fishID) - FeedSharkHelper.GetShark(player, fishID).Exp;

    private static long DivideUp(long amount, long divisor) => (amount + divisor - 1) / divisor;
}
