using ZOLT.Client;

namespace ZOLT;

/// <summary>Remembers whom the player has chosen for the next level of each land, so that he may choose while the divers are still busy.</summary>
public sealed class ChosenFarmers
{
    private readonly Dictionary<(string Section, int Level), List<Farmer>> farmers = [];

    /// <summary>One for each place of a land's next level. Sharks that have left or work elsewhere by now have lost theirs.</summary>
    public List<Farmer> OfNextLevel(string section)
    {
        TrialFarmProxy farm = DataManager.TrialFarm!;
        (string, int) level = (section, farm.GetLandLevel(section));
        if (!farmers.TryGetValue(level, out List<Farmer>? places))
        {
            places = farmers[level] = [.. farm.GetSlotsOfNextLevel(section).Select((slot, place) => new Farmer(section, place, slot))];
        }

        foreach (Farmer farmer in places.Where(farmer => !FarmerAssigner.GetSharks(section, farmer.Slot).Exists(shark => shark.Id == farmer.AssignedFishID)))
        {
            farmer.Assign(null);
        }

        return places;
    }
}
