using ZOLT.Client;

namespace ZOLT;

/// <summary>Remembers whom the player has chosen for the next level of each land, so that he may choose while the divers are still busy.</summary>
public sealed class ChosenFarmers
{
    private readonly Dictionary<string, (int Level, List<Farmer> Places)> lands = [];

    /// <summary>One for each place of a land's next level. Sharks that have left or work elsewhere by now have lost theirs.</summary>
    public List<Farmer> OfNextLevel(string section)
    {
        TrialFarmProxy farm = DataManager.TrialFarm!;
        int level = farm.GetLandLevel(section);
        if (!lands.TryGetValue(section, out (int Level, List<Farmer> Places) land) || land.Level != level)
        {
            land = lands[section] = (level, [.. farm.GetSlotsOfNextLevel(section).Select((slot, place) => new Farmer(section, place, slot))]);
        }

        foreach (Farmer farmer in land.Places.Where(farmer =>
            !FarmerAssigner.GetSharks(section, farmer.Slot).Exists(shark => shark.Id == farmer.AssignedFishID)))
        {
            farmer.Assign(null);
        }

        return land.Places;
    }

    /// <summary>Another run of the game begins, perhaps with another player and other tables.</summary>
    public void Clear() => lands.Clear();
}
