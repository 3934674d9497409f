using ZOLT.Client;

namespace ZOLT;

/// <summary>Says what the player can do about a place that none of his free sharks can take. All pages of the farms use its words.</summary>
public static class FarmerAdvice
{
    /// <summary>About the first such place of a land's next level; null while there is a shark for each.</summary>
    public static string? ForLand(string section)
    {
        string?[] team = FarmerAssigner.RecommendFishes(section);
        int open = Array.IndexOf(team, null);
        return open < 0 ? null : ForPlace(
            new Farmer(section, open, DataManager.TrialFarm!.GetSlotsOfNextLevel(section)[open]), [.. team.OfType<string>()]);
    }

    /// <summary>Where a shark would come from that the player could breed, or buy while he lacks its parents.</summary>
    public static string Explain(FishData suggestion) =>
        GoBreedingHelper.DescribeObstacle(suggestion.BreedId) is { } obstacle
            ? ShopOffers.DescribeSale(suggestion.BreedId) ?? obstacle
            : LumentaLocalization.TryGet(
                GoBreedingHelper.GetBreedingRoomID(suggestion.BreedId) is not { } room ? "GENERAL_FARM_ASSIGN_SUGGEST_RECIPE"
                : BreedingHelper.GetLeftTime(room) > 0 ? "HUNT_RECOMMEND_IN_BREEDING"
                : "HUNT_RECOMMEND_READY");

    /// <param name="place">Nobody is ready for it.</param>
    /// <param name="others">Who takes the other places.</param>
    private static string ForPlace(Farmer place, List<string> others)
    {
        List<List<FishData>> candidates = FarmerAssigner.FindFishes(place, others);
        if (candidates is [[var young, ..], ..])
        {
            return LumentaLocalization.TryGet("FARM_TOO_YOUNG", ("SHARK", SharkNames.Of(young)), ("NUM", place.GetLevel()));
        }

        FishData? suggestion = candidates[1].Find(static shark => shark.Id != FarmerAssigner.FARMER_ASSIGNER_NULL_DISPLAY_DUMMY);
        if ((suggestion is null || GoBreedingHelper.DescribeObstacle(suggestion.BreedId) is not null) && FindBusy(candidates[2]) is { } busy)
        {
            return LumentaLocalization.TryGet("FARM_WORKS_UNTIL", ("SHARK", SharkNames.Of(busy.Shark)), ("FARM", FarmLand.NameOf(busy.Land)));
        }

        return suggestion is null
            ? LumentaLocalization.TryGet("GENERAL_FARM_ASSIGN_SUGGEST_NULL")
            : LumentaLocalization.TryGet("FARM_SUGGESTED", ("BREED", SharkNames.Of(suggestion.Breed)), ("WORDS", Explain(suggestion)));
    }

    /// <summary>The first of them whose land has a next dive, which sets its divers free; the deepest one keeps them.</summary>
    private static (FishData Shark, string Land)? FindBusy(List<FishData> sharks)
    {
        TrialFarmProxy farm = DataManager.TrialFarm!;
        foreach (FishData shark in sharks)
        {
            string land = farm.Lands.Find(land => land.slots.Exists(slot => slot.fish_id == shark.Id))!.id;
            if (farm.GetLandLevel(land) < farm.GetLevelAmount(land))
            {
                return (shark, land);
            }
        }

        return null;
    }
}
