using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Which sharks can be sold, and for what.</summary>
public static class SellSharkHelper
{
    private const int SharksToKeep = 3;

    public static bool IsSharkStateAvailable(string sharkId, PlayerData playerData, long time) =>
        !playerData.GetFishes().FishStateChecker.IsBusy(sharkId, time);

    public static bool RemainSharkCountEnough(PlayerData playerData) => playerData.GetFishes().GetAll().Count > SharksToKeep;

    /// <summary>The same for a newborn shark that is not yet among the player's.</summary>
    public static bool RemainSharkCountEnoughForNewShark(PlayerData playerData) =>
        playerData.GetFishes().GetAll().Count >= SharksToKeep;

    /// <summary>The shark works on the trial farm.</summary>
    public static bool IsSharkInHunting(string sharkId, PlayerData playerData) =>
        playerData.GetTrialFarm().GetAssignedFishes().Contains(sharkId);

    /// <exception cref="ValidationException">The tables name no price for the species.</exception>
    public static Item SellPrice(FishData fish) =>
        fish.Breed.GetUnlockReplaceRewards().FirstOrDefault()
        ?? throw new ValidationException($"SellShark Error : {fish.BreedName} has no price");
}
