/*
 * Keeps the player's stored creatures and answers questions about them, with a species index
 * beside the record that is derived from the shark list. PostLoad has to run first: it creates the
 * state checker, binds the sharks to the tables, settles their levels and builds the index. A new
 * shark is made by SpawnNewShark and enters through CollectNewShark, which stores it with Add and
 * then updates the collections, the hints and the farm. Code that changes which species are in the
 * list must call UpdateBreeds, as Add and Remove do.
 */
using Dorvane.BaseGame.Core.Config;
using Dorvane.BaseGame.Core.Random;
using Dorvane.BaseGame.Core.Utils;
using Dorvane.BaseGame.Core.World;
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>The player's sharks and sea animals.</summary>
public sealed class FishDatasProxy : RecordProxy<FishDatas>
{
    private const int LevelsPerOldLevel = 10;

    /// <summary>
    /// Holds one entry for each species in breedIds. GetAllFishBreed hands out this very list, and
    /// UpdateBreeds refills it in place, so a caller that keeps it sees later changes.
    /// </summary>
    private readonly List<Breed> breeds = [];
    private readonly HashSet<string> breedIds = [];
    private FishStateChecker? fishStateChecker;

    public FishStateChecker FishStateChecker =>
        fishStateChecker ?? throw new InvalidOperationException("The player's sharks are not loaded");

    public override void PostLoad(GameConfigCollection gameConfigCollection)
    {
        base.PostLoad(gameConfigCollection);
        fishStateChecker = new FishStateChecker(gameConfigCollection, DataOwner!);
        // Binding comes before the loop below because Breed throws on an unbound shark. Init
        // itself throws for a species that the tables lack, so one such shark ends the load.
        Record.fishes.ForEach(fish => fish.Init(gameConfigCollection));
        foreach (FishData fish in Record.fishes)
        {
            // The level is lifted before any experience is spent, since the level decides how much
            // experience a rise costs. With a BirthAge of 10, a stored level 3 becomes 10 and a
            // stored 12 stays.
            fish.Level = Math.Max(fish.Level, fish.Breed.BirthAge);
            SpendOverflow(fish);
        }

        UpdateBreeds();
    }

    /// <summary>
    /// This is the record's own list. Adding or removing through it bypasses the species index and
    /// the follow-up calls in Add and Remove.
    /// </summary>
    public List<FishData> GetAll() => Record.fishes;

    public List<SeaAnimalData> GetAllSeaAnimals() => Record.seaAnimals;

    public FishData? Get(string? uid)
    {
        foreach (FishData fish in Record.fishes)
        {
            if (fish.Id == uid)
            {
                return fish;
            }
        }

        return null;
    }

    /// <summary>The player has a shark of the species.</summary>
    public bool OwnsBreed(string breedId) => breedIds.Contains(breedId);

    /// <summary>The first shark of a species.</summary>
    public FishData? GetWithBreedId(string breedId)
    {
        foreach (FishData fish in Record.fishes)
        {
            if (fish.BreedId == breedId)
            {
                return fish;
            }
        }

        return null;
    }

    public List<FishData> GetAllWithBreedId(string breedId) => Record.fishes.FindAll(fish => fish.IsSameBreed(breedId));

    public FishData? GetWithCondition(Predicate<FishData> condition) => Record.fishes.Find(condition);

    public List<FishData> GetAllWithCondition(Predicate<FishData> condition) => Record.fishes.FindAll(condition);

    public List<FishData> GetAdults() => GetAllWithCondition(static shark => shark.IsAdult);

    /// <summary>A shark of the species that can be a parent beside another: an adult, or else a baby.</summary>
    public FishData? GetRecipeFish(string breedId, FishData? fishData) =>
        GetWithCondition(fish => fish.IsSameBreed(breedId) && fish.IsAdult && fish.Id != fishData?.Id)
        ?? GetWithCondition(fish => fish.IsSameBreed(breedId) && !fish.IsAdult);

    /// <summary>The species that the player owns, in the order of their first sharks.</summary>
    public List<Breed> GetAllFishBreed() => breeds;

    /// <summary>Makes a shark that nobody owns yet.</summary>
    /// <exception cref="BreedNotExistException">There is no such species.</exception>
    public FishData SpawnNewShark(string profileId, string name, string breedId, int level, List<int>? skillLevel)
    {
        string uid = DataOwner!.GetUidCounter().GenerateNewUid(profileId, GameDataType.Fish);
        Breed breed = GameConfigCollection.GetBreedRepository().Get<Breed>(breedId);
        // The shark is bound through the breed passed here, so it can be used without Init. A null
        // skillLevel becomes level 1 for three skills.
        return new FishData(uid, Base64Util.Encode(name), breed, level, skillLevel, isNew: true, skin: 0);
    }

    /// <summary>Makes a sea animal that nobody owns yet.</summary>
    public SeaAnimalData SpawnNewSeaAnimal(string profileId, string breedId) =>
        new(DataOwner!.GetUidCounter().GenerateNewUid(profileId, GameDataType.Fish), breedId);

    /// <summary>Every shark that a player gains comes in here, and everything that follows from it follows here.</summary>
    public void CollectNewShark(
        FishData newShark, ItemActionContext itemActionContext, TesselClient? tesselClient, string? reason, string? reasonDetail)
    {
        PlayerData player = DataOwner!;
        // The shark must be in the record before MarkNews runs, because that method counts the
        // sharks of the species to tell whether this is the first.
        Add(newShark, itemActionContext, reason, reasonDetail);
        player.GetBreedCollections().CollectFish(newShark.BreedId, tesselClient, reason, reasonDetail);
        MarkNews(newShark);

        FamilyFarmProxy farm = player.GetFamilyFarm();
        farm.ChangeOutput(
            () => farm.UpdateOrderConfigWithBreed(newShark.BreedId, itemActionContext.ActionTime), tesselClient, "New Shark", newShark.BreedName);
    }

    public void CollectNewSeaAnimal(SeaAnimalData seaAnimalData) => Record.seaAnimals.Add(seaAnimalData);

    /// <summary>Adds a shark, unless the player has it already.</summary>
    public void Add(FishData data, ItemActionContext itemActionContext, string? reason, string? reasonDetail)
    {
        // Sharks are compared by uid, not by species, so a second shark of a species is added,
        // while the same one is neither stored nor counted twice.
        if (Get(data.Id) is not null)
        {
            return;
        }

        // Stored before the report is built, so that shark_holding includes it: the fifth shark
        // reports 5.
        Record.fishes.Add(data);
        PlayerData player = DataOwner!;
        itemActionContext.Tessel?.NewSigmaGroupWaveBuilder()
            .AddName("shark_collection")
            .AddString("shark_uid", data.Id)
            .AddString("breed", data.BreedName)
            .AddNumber("shark_level", data.Level)
            .AddString("reason", reason)
            .AddString("reason_detail", reasonDetail)
            .AddNumber("shark_holding", Record.fishes.Count)
            .AddNumber("tier_level", player.GetArena().Tier)
            .Build();

        player.GetFoodFactoryCollection().OnFishAdded(data, itemActionContext);
        player.GetStatisticsProxy().OnNewShark();
        // Counts a shark that arrives adult. One that grows up later is counted by FishExpAction
        // when it crosses the adult age.
        if (data.IsAdult)
        {
            player.GetStatisticsProxy().OnNewAdultShark(itemActionContext.ActionTime);
        }

        // OwnsBreed and GetAllFishBreed learn of a new species only here, so the calls above still
        // see the index as it was before.
        UpdateBreeds();
    }

    public void Remove(string fishId)
    {
        // An unknown id removes nothing, yet the reef requests are still told. The index is
        // rebuilt because the last shark of its species may have gone.
        Record.fishes.RemoveAll(fish => fish.Id == fishId);
        DataOwner!.GetReefRequestProxy().OnFishDeleted(fishId);
        UpdateBreeds();
    }

    public void UpdateBreeds()
    {
        breeds.Clear();
        breedIds.Clear();
        foreach (FishData fish in Record.fishes)
        {
            // HashSet.Add returns false for a species already seen, so sharks of species A, B, A
            // give the list A, B.
            if (breedIds.Add(fish.BreedId))
            {
                breeds.Add(fish.Breed);
            }
        }
    }

    /// <summary>Keeps the strongest shark of each species and takes its level to the present scale.</summary>
    public void RemoveDuplicatedSharks()
    {
        // The spread builds the whole list before Clear empties its source. On equal levels MaxBy
        // keeps the earlier shark. Groups come in the order of their first sharks, so species and
        // order stay the same and the index needs no rebuild.
        List<FishData> kept = [.. Record.fishes.GroupBy(fish => fish.BreedId).Select(same => same.MaxBy(fish => fish.Level)!)];
        Record.fishes.Clear();
        Record.fishes.AddRange(kept);
        foreach (FishData fish in kept)
        {
            // With a MaxLevel of 40, an old level 3 becomes 30 and an old level 5 stops at 40
            // instead of 50. Each call multiplies again, so a record may go through this only
            // once.
            fish.Level = Math.Min(fish.Level * LevelsPerOldLevel, fish.Breed.MaxLevel);
        }
    }

    /// <summary>Gives old saves the food factories that their sharks open. It is done once, even when it fails.</summary>
    public void ResyncFoodFactoryOnMigration(string profileId, IRandom random, TesselClient? tesselClient)
    {
        if (Record.ConfigMigrationVersion != FishDatas.ConfigMigrationVersionResyncFoodFactoryCollectionUnlock)
        {
            return;
        }

        ItemActionContext context = new()
        {
            ProfileId = profileId,
            Reason = "OnMigration",
            PlayerData = DataOwner!,
            GameConfigCollection = GameConfigCollection,
            Random = random,
            Tessel = tesselClient,
        };
        try
        {
            foreach (FishData fish in Record.fishes)
            {
                // Calls the food factories directly, because Add would return at once for sharks
                // that the player already owns.
                DataOwner!.GetFoodFactoryCollection().OnFishAdded(fish, context);
            }
        }
        finally
        {
            // Raising the version from 0 closes the check at the top for good. An exception still
            // reaches the caller, but the sharks after the failing one are not tried again.
            Record.ConfigMigrationVersion++;
        }
    }

    /// <summary>Raises a shark that holds more experience than its level needs.</summary>
    private static void SpendOverflow(FishData fish)
    {
        // If levels 4 and 5 cost 100 and 120, a shark at level 4 with 250 experience ends at level
        // 6 with 30. Unlike IncreaseExp, this leaves the experience of a shark at the highest
        // level untouched.
        while (fish.Level < fish.Breed.MaxLevel && fish.Exp >= fish.Breed.GetMaxExpOflevel(fish.Level))
        {
            fish.Exp -= fish.Breed.GetMaxExpOflevel(fish.Level);
            fish.Level++;
        }
    }

    private void MarkNews(FishData newShark)
    {
        PlayerData player = DataOwner!;
        NewHintDataProxy hints = player.GetNewHint();
        if (player.GetFishFamilyDatas().Get(newShark.Breed.FamilyID) is { } family)
        {
            // A family whose reward was taken must not fall back to REWARD, or the reward would be
            // offered again.
            if (family.rewardState != FishFamilyData.eState.FINISHED
                && SharkFamilyHelper.IsCompleteCollected(family, player, GameConfigCollection))
            {
                family.rewardState = FishFamilyData.eState.REWARD;
                hints.Set(NewHintType.SHARK_FAMILY_COLLECTION_REWARD, true);
            }

            if (SharkFamilyHelper.HasBreedToReveal(family, player, GameConfigCollection))
            {
                hints.Set(NewHintType.SHARK_SHARK_READY_TO_REVEALED, true);
            }
        }

        hints.Set(NewHintType.SHARK_GAIN_NEW_SHARK, true);
        // The new shark is already stored, so a count of 1 means that no other of its species is
        // held now. The events below are skipped for further ones.
        if (GetAllWithBreedId(newShark.BreedId).Count != 1)
        {
            return;
        }

        // The star check stands first so that TrySet is not called, and the flag not touched, for
        // other sharks.
        if (newShark.Breed.Star == 3 && player.GetTrackerData().TrySet(TrackerData.Flag.First3StarShark))
        {
            player.OnPlayerDataUpdatedWithString(PlayerDataUpdateEventConst.FIRST_3_STAR_SHARK, "");
        }

        player.OnPlayerDataUpdatedWithString(PlayerDataUpdateEventConst.FIRST_SHARK, newShark.BreedId);
        if (player.GetBreedCollections().IsNew(newShark.BreedId))
        {
            hints.Set(NewHintType.SHARK_FIRST_SHARK_FOR_BREED, true);
        }
    }
}
