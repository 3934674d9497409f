using Dorvane.BaseGame.Core.World;
using Vantor;
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells the status of every species, and remembers what was new when the book was opened.</summary>
/// <remarks>
/// Opening the book marks all species as seen in the player's record, but their cards go on saying "New!" until each is chosen.
/// All else is read from the records when it is asked for, so a status is never missing and never out of date.
/// </remarks>
public sealed class SharkPediaDataCache(GameEngine engine)
{
    private readonly HashSet<string> unseen = [];
    private readonly HashSet<string> justUnlocked = [];
    private bool isComputed;

    public static SharkPediaDataCache Instance => GameEngine.Current.Part<SharkPediaDataCache>();

    /// <summary>The book opens.</summary>
    public void Compute()
    {
        Clear();
        isComputed = true;
        foreach (string breedId in DataManager.BreedCollections!.GetNewBreedIDs())
        {
            if (DataManager.Breeds.HasBreed(breedId))
            {
                unseen.Add(breedId);
            }
            else
            {
                engine.Log.Error("No breed:" + breedId);
            }
        }
    }

    /// <exception cref="BreedNotExistException">There is no such species.</exception>
    public BreedStatus Get(string breedId)
    {
        if (DataManager.Breeds.GetBreedIdentifiable(breedId) is not IBreedGettable breed)
        {
            return new(IsComingSoon: true, false, false, false, false, IsFound: true, false);
        }

        PlayerData player = DataManager.PlayerData!;
        bool isUnlocked = breed.IsUnlocked(player);
        return new(
            IsComingSoon: false,
            breed.IsOwned(player),
            isUnlocked,
            IsBreedable(breed),
            unseen.Contains(breedId) || player.GetBreedCollections().IsNew(breedId),
            !breed.IsHidenType || player.GetBreedCollections().IsFound(breedId),
            breed.IsHidenType && !isUnlocked);
    }

    /// <summary>The player has just unlocked a species.</summary>
    public void Unlock(string breedId)
    {
        if (isComputed)
        {
            unseen.Add(breedId);
            justUnlocked.Add(breedId);
        }
    }

    public void View(string breedId) => unseen.Remove(breedId);

    /// <summary>The book closes.</summary>
    public void Clear()
    {
        isComputed = false;
        unseen.Clear();
        justUnlocked.Clear();
    }

    /// <summary>The book counts ordinary recipes and lets one shark be both parents; of a species just unlocked it asks the nest's own rule.</summary>
    private bool IsBreedable(IBreedGettable breed) => justUnlocked.Contains(breed.Id)
        ? breed.CanBeBred(DataManager.GameConfigCollection, DataManager.PlayerData!, BreedingHelper.GetBreedingEvent(breed.Id))
        : DataManager.BreedRecipes.GetRecipes(breed.Id).Exists(static recipe => recipe.Parents.All(DataManager.Fishes!.OwnsBreed));
}
