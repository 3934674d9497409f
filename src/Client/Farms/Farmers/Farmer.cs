using ZOLT.Client;

namespace ZOLT;

/// <summary>One place of a land's next level, while the player chooses who will farm there.</summary>
public sealed class Farmer(string sectionID, int slotIndex, TrialFarmConfigElementSlot slot) : IGoDeeperRequirement
{
    public enum Status
    {
        NoShark = 0,

        /// <summary>The player has no fitting shark but can breed one.</summary>
        Breedable = 1,

        /// <summary>The fitting sharks are too young.</summary>
        LowLevel = 2,

        Assignable = 3,
        Assigned = 4,
    }

    public string SectionID => sectionID;

    public int SlotIndex => slotIndex;

    /// <summary>What the place asks for.</summary>
    public TrialFarmConfigElementSlot Slot => slot;

    /// <summary>The uid of the chosen shark.</summary>
    public string? AssignedFishID { get; private set; }

    public int GetLevel() => slot.breed_level;

    public int GetStar() => slot.breed_star;

    public int GetQuality() => slot.breed_quality;

    public string GetClass() => slot.breed_type ?? "";

    /// <param name="fishId">Null frees the place.</param>
    public void Assign(string? fishId) => AssignedFishID = fishId;

    /// <summary>The best shark for the place.</summary>
    public FishData? GetShark() => FarmerAssigner.GetShark(sectionID, slot);

    public Status ComputeStatus()
    {
        if (!string.IsNullOrEmpty(AssignedFishID))
        {
            return Status.Assigned;
        }

        if (GetShark() is { } shark)
        {
            return shark.Level >= slot.breed_level ? Status.Assignable : Status.LowLevel;
        }

        return FarmerAssigner.GetBreeds(slot).OfType<IBreedGettable>().Any(static breed =>
            breed.IsUnlocked(DataManager.PlayerData!) && breed.CanBeBred(DataManager.GameConfigCollection, DataManager.PlayerData!, null))
            ? Status.Breedable
            : Status.NoShark;
    }
}
