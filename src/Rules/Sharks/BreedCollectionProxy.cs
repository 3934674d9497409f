/*
 * Tracks for each species whether the player has found, unlocked and collected it. PostLoad must
 * run before lookups by id: it indexes the stored list, adds entries for species that the record
 * lacks and reveals hidden species that are due. List and index share the same entry objects, so a
 * change through one shows in the other. Unlock marks a species as new and notifies the player
 * data, while CollectFish unlocks without either.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>The player's shark encyclopedia: which species are known, unlocked and collected.</summary>
public sealed class BreedCollectionProxy : RecordProxy<BreedCollections>
{
    /// <summary>
    /// Built from the record in PostLoad and not stored itself. An entry added to the record has to
    /// be added here too, or lookups will miss it.
    /// </summary>
    private readonly Dictionary<string, BreedCollection> byBreed = [];

    public int UnlockedAmount => Record.breedCollections.Count(entry => entry.isUnlocked);

    private BreedRepository Breeds => GameConfigCollection.GetBreedRepository();

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        byBreed.Clear();
        foreach (BreedCollection entry in Record.breedCollections)
        {
            // If an id occurs twice, the first entry is the one that lookups find and change;
            // later ones still count in the totals taken from the record.
            byBreed.TryAdd(entry.breedId, entry);
            if (entry.isUnlocked && (string.IsNullOrEmpty(entry.unlockReason) || IsKeptFromFormerEvent(entry)))
            {
                // Replacing the event reason also keeps IsLent from reporting the species as lent
                // once the player has no shark of it left.
                entry.unlockReason = BreedUnlockReason.OldVersion;
            }
        }

        // The repository lists ordinary species before those of events. Those of events are never hidden.
        foreach (Breed breed in Breeds.GetBreedsWithConditon<Breed>(breed => !byBreed.ContainsKey(breed.BreedId)))
        {
            // A hidden species that is not an event's starts as not found and waits for
            // ComputeFound.
            BreedCollection entry = new() { breedId = breed.BreedId, isFound = breed is EventBreed || !breed.IsHidenType };
            Record.breedCollections.Add(entry);
            byBreed.Add(breed.BreedId, entry);
        }

        // Runs after the missing entries are added, because ComputeFound passes over a species
        // without one. Distinct limits the work to one pass for each family.
        foreach (int familyId in DataOwner!.GetFishes().GetAllFishBreed().Select(breed => breed.FamilyID).Distinct())
        {
            ComputeFound(familyId);
        }
    }

    /// <summary>
    /// An unknown id gives null here and false in the yes-or-no queries, whereas the methods that
    /// change an entry by id go through Require and throw.
    /// </summary>
    public BreedCollection? Get(string breedId) => byBreed.GetValueOrDefault(breedId);

    public bool IsFound(string breedId) => Get(breedId) is { isFound: true };

    public bool IsUnlocked(string breedId) => Get(breedId) is { isUnlocked: true };

    public bool IsNew(string breedId) => Get(breedId) is { isNew: true };

    public bool IsFishCollected(string breedId) => Get(breedId) is { isFishCollected: true };

    public string? GetUnlockedReason(string breedId) => Get(breedId)?.unlockReason;

    public int GetCollectionWithFishCollected() => Record.breedCollections.Count(entry => entry.isFishCollected);

    public List<string> GetNewBreedIDs() =>
        [.. Record.breedCollections.Where(entry => entry.isNew).Select(entry => entry.breedId)];

    public void SetViewed(string breedId) => Require(breedId).isNew = false;

    /// <exception cref="KeyNotFoundException">There is no such species.</exception>
    public void Unlock(string breedId, TesselClient? tesselClient, string reason, string? reasonDetail)
    {
        Unlock(breedId, reason);
        // An event's unlock changes the entry like any other but sends no tracking.
        if (reason != BreedUnlockReason.Event)
        {
            TrackUnlock(tesselClient, breedId, reason, reasonDetail);
        }
    }

    /// <exception cref="KeyNotFoundException">There is no such species.</exception>
    public void Unlock(string breedId, string reason)
    {
        // There is no test for an earlier unlock: calling this again marks the species as new,
        // replaces the reason and sends the notification once more.
        BreedCollection entry = Require(breedId);
        entry.isUnlocked = true;
        entry.isNew = true;
        entry.unlockReason = reason;
        PlayerData player = DataOwner!;
        player.GetNewHint().Set(NewHintType.SHARK_BREED_UNLOCK, true);
        player.OnPlayerDataUpdatedWithString(PlayerDataUpdateEventConst.FISH_UNLOCK, breedId);
    }

    /// <exception cref="KeyNotFoundException">There is no such species.</exception>
    public void Lock(string breedId)
    {
        // Only these two flags are reset. The unlock reason, the found flag and the collected flag
        // stay, so a reason alone does not show that a species is unlocked.
        BreedCollection entry = Require(breedId);
        entry.isUnlocked = false;
        entry.isNew = false;
    }

    /// <summary>Notes that the player has held a shark of the species, which also unlocks it, quietly.</summary>
    public void CollectFish(string breedId, TesselClient? tesselClient, string? reason, string? reasonDetail)
    {
        BreedCollection entry = Require(breedId);
        entry.isFishCollected = true;
        if (!entry.isUnlocked)
        {
            entry.isUnlocked = true;
            // The reason goes to tracking only; the entry's own unlockReason is left as it was.
            TrackUnlock(tesselClient, breedId, reason, reasonDetail);
        }

        // Runs even for a species that was already unlocked. It counts the sharks the player
        // holds, so a new one must be among them before CollectFish is called for it to matter
        // here.
        ComputeFound(Breeds.Get<Breed>(breedId).FamilyID);
    }

    /// <summary>Unlocks what the player's level and explorations have earned.</summary>
    public void CheckUnlock(TesselClient? tesselClient)
    {
        int playerLevel = DataOwner!.GetPlayerStatus().Level;
        ArenaProxy arena = DataOwner!.GetArena();
        // LockedBreeds returns a finished list, so unlocking inside the loop does not disturb the
        // iteration. The level is tested first: a species earned both ways is recorded as
        // PlayerLevelUp.
        foreach (NormalBreed breed in LockedBreeds())
        {
            if (breed.ShouldUnlockWithPlayerLevel(playerLevel))
            {
                Unlock(breed.BreedId, tesselClient, BreedUnlockReason.PlayerLevelUp, null);
            }
            else if (arena.HasUnlockByExploration(breed))
            {
                Unlock(breed.BreedId, tesselClient, BreedUnlockReason.TierLevelUp, null);
            }
        }
    }

    /// <summary>
    /// Judges by the level passed in, not the stored one, leaves explorations aside and sends no
    /// tracking.
    /// </summary>
    public void CheckUnlockWithPlayerLevel(int playerLevel)
    {
        foreach (NormalBreed breed in LockedBreeds().Where(breed => breed.ShouldUnlockWithPlayerLevel(playerLevel)))
        {
            Unlock(breed.BreedId, BreedUnlockReason.PlayerLevelUp);
        }
    }

    private static void TrackUnlock(TesselClient? tesselClient, string breedId, string? reason, string? reasonDetail) =>
        tesselClient?.NewSigmaGroupWaveBuilder()
            .AddName("shark_unlock")
            .AddString("breed", breedId)
            .AddString("reason", reason)
            .AddString("reason_detail", reasonDetail)
            .Build();

    /// <summary>
    /// Restricted to NormalBreed, so the level and exploration checks do not unlock event species.
    /// </summary>
    private List<NormalBreed> LockedBreeds() =>
        Breeds.GetBreedsWithConditon<NormalBreed>(breed => !IsUnlocked(breed.BreedId));

    /// <summary>Events used to lend ordinary species, and whoever had a shark of one kept it.</summary>
    private bool IsKeptFromFormerEvent(BreedCollection entry) =>
        entry is { unlockReason: BreedUnlockReason.Event, isFishCollected: true } && Breeds.Find<NormalBreed>(entry.breedId) is not null;

    /// <summary>Shows a family's hidden species once the player owns as many of the family as are not hidden.</summary>
    private void ComputeFound(int familyId)
    {
        List<Breed> family =
            [.. GameConfigCollection.GetFishFamilyRepository().GetFamilyBreeds(familyId).Select(Breeds.Get<Breed>)];
        int owned = DataOwner!.GetFishes().GetAllFishBreed().Count(breed => breed.FamilyID == familyId);
        // In a family of four open species and one hidden, a count of 3 stops here and 4 reveals
        // the hidden one. The count goes by family alone, so a hidden species the player owns adds
        // to it as well.
        if (owned < family.Count(breed => !breed.IsHidenType))
        {
            return;
        }

        foreach (Breed hidden in family.Where(breed => breed.IsHidenType))
        {
            // Entries already found or unlocked are left alone; otherwise each load would mark
            // species as new again after SetViewed had cleared them.
            if (Get(hidden.BreedId) is { isFound: false, isUnlocked: false } entry)
            {
                entry.isFound = true;
                entry.isNew = true;
            }
        }
    }

    private BreedCollection Require(string breedId) => Get(breedId) ?? throw new KeyNotFoundException("No breed:" + breedId);
}
