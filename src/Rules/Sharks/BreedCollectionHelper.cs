using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>What a player knows of a species, has of it, and could breed.</summary>
public static class BreedCollectionHelper
{
    public static bool IsOwned(this IBreedGettable breed, PlayerData playerData) => playerData.GetFishes().OwnsBreed(breed.Id);

    public static bool IsUnlocked(this IBreedGettable breed, PlayerData playerData) =>
        breed.IsOwned(playerData) || playerData.GetBreedCollections().IsUnlocked(breed.Id);

    /// <summary>One of <see cref="BreedUnlockReason"/>; null where there was none.</summary>
    public static string? GetUnlockedReason(this IBreedGettable breed, PlayerData playerData) =>
        playerData.GetBreedCollections().GetUnlockedReason(breed.Id);

    /// <summary>Only an event has unlocked the species: the player has no shark of it, and could not unlock it in another way by now.</summary>
    public static bool IsLent(this IBreedGettable breed, PlayerData playerData) =>
        playerData.GetBreedCollections().Get(breed.Id) is { isUnlocked: true, unlockReason: BreedUnlockReason.Event }
        && !breed.IsHidenType
        && !breed.IsOwned(playerData)
        && !breed.ShouldUnlockWithPlayerLevel(playerData.GetPlayerStatus().Level)
        && !breed.ShouldUnlockWithArena(playerData.GetArena());

    public static bool ShouldUnlockWithPlayerLevel(this IBreedGettable breed, int playerLevel) =>
        breed.CanUnlockWithPlayerLevelUp() && playerLevel >= breed.UnlockPlayerLevel;

    public static bool ShouldUnlockWithArena(this IBreedGettable breed, ArenaProxy arena) => arena.HasUnlockByExploration(breed);

    /// <summary>Two adults that could be its parents are there.</summary>
    public static bool CanBeBredNow(this IBreedGettable breed, GameConfigCollection configs, PlayerData playerData, string? breedingEvent) =>
        breed.GetAvailableRecipes(configs, playerData, ignoreLevel: false, breedingEvent).Count > 0;

    /// <summary>The same, babies counted.</summary>
    public static bool CanBeBred(this IBreedGettable breed, GameConfigCollection configs, PlayerData playerData, string? breedingEvent) =>
        breed.GetAvailableRecipes(configs, playerData, ignoreLevel: true, breedingEvent).Count > 0;

    /// <summary>One adult parent is there; another player lends the second.</summary>
    public static bool CanBeSocialBred(this IBreedGettable breed, GameConfigCollection configs, PlayerData playerData, string? breedingEvent) =>
        GetAvailableSocialRecipes(configs, playerData, breed.Id, ignoreLevel: false, breedingEvent).Count > 0;

    /// <summary>The recipes for which the player has both parents. Two parents of one species are two sharks.</summary>
    public static List<BreedRecipe> GetAvailableRecipes(
        this IBreedGettable breed, GameConfigCollection configs, PlayerData playerData, bool ignoreLevel, string? breedingEvent) =>
        configs.GetBreedRecipeRepository().GetRecipes(breed.Id, breedingEvent).FindAll(recipe =>
            recipe.Parents.GroupBy(static parent => parent)
                .All(parents => Count(playerData, parents.Key, ignoreLevel) >= parents.Count()));

    /// <summary>The recipes for which the player has one parent.</summary>
    public static List<BreedRecipe> GetAvailableSocialRecipes(
        GameConfigCollection configs, PlayerData playerData, string breedId, bool ignoreLevel, string? breedingEvent) =>
        configs.GetBreedRecipeRepository().GetRecipes(breedId, breedingEvent).FindAll(recipe =>
            recipe.Parents.Any(parent => Count(playerData, parent, ignoreLevel) > 0));

    private static int Count(PlayerData playerData, string breedId, bool ignoreLevel) =>
        playerData.GetFishes().GetAll().Count(fish => fish.BreedId == breedId && (ignoreLevel || fish.IsAdult));
}
