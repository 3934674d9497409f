/*
 * Answers single questions about a species from its id, sparing callers the repository and the
 * type tests. Most methods fetch the species through Get and test what kind it is; a kind that
 * lacks the asked trait gives 0 or false instead of an error.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Questions about a species by its id. An unknown id raises <see cref="BreedNotExistException"/>.</summary>
public static class BreedFacade
{
    /// <summary>Whether the id names a species of a kind.</summary>
    public static bool IsType<TKind>(GameConfigCollection gameConfigCollection, string breedID)
        where TKind : class => Get(gameConfigCollection, breedID) is TKind;

    /// <summary>
    /// Owning a shark of the species is enough, even if the collection has no entry for it. Only
    /// the player's data is asked.
    /// </summary>
    public static bool IsUnlocked(GameConfigCollection gameConfigCollection, PlayerData playerData, string breedID) =>
        playerData.GetFishes().GetWithBreedId(breedID) is not null || playerData.GetBreedCollections().IsUnlocked(breedID);

    public static int GetUnlockPlayerLevel(GameConfigCollection gameConfigCollection, string breedID) =>
        gameConfigCollection.GetBreedRepository().Get<IBreedGettable>(breedID).UnlockPlayerLevel;

    /// <summary>
    /// A boss is not a Breed and so gives 0, as it does for star quality and maximum level.
    /// </summary>
    public static int GetStar(GameConfigCollection gameConfigCollection, string breedID) =>
        (Get(gameConfigCollection, breedID) as Breed)?.Star ?? 0;

    public static int GetStarQuality(GameConfigCollection gameConfigCollection, string breedID) =>
        (Get(gameConfigCollection, breedID) as Breed)?.StarQuality ?? 0;

    public static int GetMaxLevel(GameConfigCollection gameConfigCollection, string breedID) =>
        (Get(gameConfigCollection, breedID) as Breed)?.MaxLevel ?? 0;

    /// <summary>
    /// False for a kind that does not declare IBreedClassifiable.
    /// </summary>
    public static bool IsHidenType(GameConfigCollection gameConfigCollection, string breedID) =>
        Get(gameConfigCollection, breedID) is IBreedClassifiable { IsHidenType: true };

    /// <summary>The power of a fully grown shark.</summary>
    public static int ComputePower(GameConfigCollection gameConfigCollection, string breedID) =>
        Get(gameConfigCollection, breedID) is IBreedFightable fightable and IBreedGrowable growable
            ? fightable.ComputePower(growable.MaxLevel)
            : 0;

    private static IBreedIdentifiable Get(GameConfigCollection gameConfigCollection, string breedID) =>
        gameConfigCollection.GetBreedRepository().GetBreedIdentifiable(breedID);
}
