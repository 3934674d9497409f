using Dorvane.BaseGame.Core.Utils;
using ZOLT.Client;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT;

/// <summary>Finds the player's sharks that can explore the next level of a section's land.</summary>
public static class FarmerAssigner
{
    /// <summary>Begins the id of a placeholder for a shark that is being bred; the breeding room's id follows.</summary>
    public const string FARMER_ASSIGNER_UNBORN_SHARK_ID = "TrialFarmerAssigner_Unborn";

    /// <summary>Begins the id of a placeholder for a shark that could be bred; its species follows.</summary>
    public const string FARMER_ASSIGNER_RECIPE_SHARK_ID = "TrialFarmerAssigner_Recipe";

    /// <summary>The id of the placeholder that stands for no suggestion at all.</summary>
    public const string FARMER_ASSIGNER_NULL_DISPLAY_DUMMY = "FarmerAssignerNullDisplayDummy";

    private const int StarWeight = 1000;
    private const int QualityWeight = 100;

    private static UnlockTrialFarmSlotBreedSpecification BreedRule => new(DataManager.GameConfigCollection);

    /// <summary>The species that fit a slot.</summary>
    public static List<Breed> GetBreeds(TrialFarmConfigElementSlot slot)
    {
        UnlockTrialFarmSlotBreedSpecification rule = BreedRule;
        return DataManager.Breeds.GetBreedsWithConditon<Breed>(breed => rule.IsSatisfiedBy(slot, breed.Id));
    }

    /// <summary>The sharks of fitting species that no other land needs, whatever their level.</summary>
    /// <param name="selectedFishes">Those already chosen for other slots.</param>
    public static List<FishData> GetSharks(
        string section, TrialFarmConfigElementSlot slot, IReadOnlyCollection<string>? selectedFishes = null)
    {
        List<string> busy = DataManager.TrialFarm!.GetFarmersElsewhere(section);
        UnlockTrialFarmSlotBreedSpecification rule = BreedRule;
        return DataManager.Fishes!.GetAllWithCondition(shark =>
            selectedFishes?.Contains(shark.Id) != true
            && !busy.Contains(shark.Id)
            && rule.IsSatisfiedBy(slot, shark.BreedId));
    }

    /// <summary>The strongest of those sharks.</summary>
    public static FishData? GetShark(
        string section, TrialFarmConfigElementSlot slot, IReadOnlyCollection<string>? selectedFishes = null) =>
        GetSharks(section, slot, selectedFishes).MaxBy(shark => shark.Level);

    /// <summary>Sharks that would fit but farm on another land.</summary>
    public static List<FishData> GetOccupiedSharks(string section, TrialFarmConfigElementSlot slot)
    {
        List<string> busy = DataManager.TrialFarm!.GetFarmersElsewhere(section);
        UnlockTrialFarmSlotBreedSpecification rule = BreedRule;
        return DataManager.Fishes!.GetAllWithCondition(shark => busy.Contains(shark.Id) && rule.IsSatisfiedBy(slot, shark.BreedId));
    }

    /// <summary>A placeholder for each fitting shark that is being bred, the longest wait first.</summary>
    public static List<FishData> GetUnbornSharks(TrialFarmConfigElementSlot slot)
    {
        UnlockTrialFarmSlotBreedSpecification rule = BreedRule;
        return
        [
            .. from room in BreedingHelper.GetBusyBreedingRooms()
               let child = DataManager.BreedingStatuses!.Find(room)?.child_breed ?? ""
               where rule.IsSatisfiedBy(slot, child)
               select Placeholder($"{FARMER_ASSIGNER_UNBORN_SHARK_ID}_{room}", "Coming Soon", child),
        ];
    }

    /// <summary>A placeholder for the first suggested child that fits and whose way of unlocking can be told; null when there is none.</summary>
    public static FishData? GetSuggestRecipe(TrialFarmConfigElementSlot slot)
    {
        UnlockTrialFarmSlotBreedSpecification rule = BreedRule;
        return RecommendRecipeService.GetChildren().FirstOrDefault(child => rule.IsSatisfiedBy(slot, child)) is { } suggested
            ? Placeholder($"{FARMER_ASSIGNER_RECIPE_SHARK_ID}_{suggested}", "Recipe", suggested)
            : null;
    }

    /// <summary>The candidates for a place in three groups, each of which begins a row: free sharks, a suggestion, sharks of other lands.</summary>
    /// <param name="selectedFishes">Those in all places of the land.</param>
    public static List<List<FishData>> FindFishes(Farmer farmer, List<string> selectedFishes)
    {
        int level = farmer.GetLevel();
        List<FishData> fitting = GetSharks(farmer.SectionID, farmer.Slot, selectedFishes.FindAll(id => id != farmer.AssignedFishID));
        List<FishData> free =
        [
            .. fitting.Where(fish => fish.Level >= level).OrderBy(ComputeAvailableSortWeight),
            .. fitting.Where(fish => fish.Level < level && fish.Breed.MaxLevel >= level).OrderByDescending(static fish => fish.Level),
        ];
        return
        [
            free,
            free.Count == 0 && Suggest(farmer.Slot) is { } suggestion ? [suggestion] : [],
            GetOccupiedSharks(farmer.SectionID, farmer.Slot).FindAll(fish => fish.Level >= level),
        ];
    }

    /// <summary>The least shark that will do, so that better ones stay free.</summary>
    public static string? RecommendFish(
        string section, TrialFarmConfigElementSlot slot, IReadOnlyCollection<string>? selectedFishes = null)
    {
        UnlockTrialFarmSlotSharkSpecification rule = new(DataManager.GameConfigCollection, DataManager.PlayerData!);
        return GetSharks(section, slot, selectedFishes)
            .Where(shark => rule.IsSatisfiedBy(section, slot, shark.Id))
            .MinBy(ComputeAvailableSortWeight)?.Id;
    }

    /// <summary>A shark for each slot of the section's next level; null where there is none.</summary>
    public static string?[] RecommendFishes(string section)
    {
        List<string> chosen = [];
        TrialFarmProxy farm = DataManager.TrialFarm!;
        if (farm.GetLandLevel(section) >= farm.GetLevelAmount(section))
        {
            return [];
        }

        return
        [
            .. farm.GetSlotsOfNextLevel(section).Select(slot =>
            {
                string? shark = RecommendFish(section, slot, chosen);
                if (shark is not null)
                {
                    chosen.Add(shark);
                }

                return shark;
            }),
        ];
    }

    /// <summary>Every slot of the section's next level can be filled.</summary>
    public static bool CanAssignSharks(string section) => Array.TrueForAll(RecommendFishes(section), static shark => shark is not null);

    public static int ComputeAvailableSortWeight(FishData shark) =>
        (shark.Breed.Star * StarWeight) + (shark.Breed.StarQuality * QualityWeight) + shark.Level;

    private static FishData? Suggest(TrialFarmConfigElementSlot slot) =>
        GetUnbornSharks(slot).FirstOrDefault()
        ?? GetSuggestRecipe(slot)
        ?? (DataManager.Breeds.GetBreedIDsWithConditon<Breed>(static _ => true) is [var any, ..]
            ? Placeholder(FARMER_ASSIGNER_NULL_DISPLAY_DUMMY, "Dummy", any)
            : null);

    /// <summary>A shark that stands in a list of candidates and in no record.</summary>
    private static FishData Placeholder(string uid, string name, string breedId)
    {
        Breed breed = DataManager.Breeds.Get<Breed>(breedId);
        return new FishData(uid, Base64Util.Encode(name), breed, breed.MaxLevel, null, isNew: false, skin: 0);
    }
}
