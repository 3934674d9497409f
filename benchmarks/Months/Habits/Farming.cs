/*
 * Collects what farms and fisheries have produced, then spends sharks on unlocking further trial
 * levels. Follow views new family lands, harvests both kinds of farm, collects building orders and
 * finally calls Dive for each section. Dive climbs level by level with teams found by FindDivers,
 * and lastBatches paces the orders of each building separately.
 */
using ZOLT.GameAction;
using ZOLT.GameAction.FamilyFarm;
using ZOLT.GameAction.TrialFarm;

namespace ZOLT.Benchmarks;

/// <summary>Harvests the farms and the fisheries, and sends sharks to explore deeper lands.</summary>
internal sealed class Farming(PlayedGame game) : Habit(game)
{
    private const int BatchPause = 1200;

    /// <summary>
    /// A building without an entry reads as 0 and is tried at once; only a successful collection
    /// starts its pause.
    /// </summary>
    private readonly Dictionary<string, long> lastBatches = [];

    public override void Follow()
    {
        FamilyFarmProxy family = Player.GetFamilyFarm();
        LookAtNewLands(family);
        Game.Try(new HarvestFamilyFarm { areaIds = [.. family.Areas.Select(static area => area.id).Where(family.IsAreaProducing)] });
        TrialFarmProxy trials = Player.GetTrialFarm();
        Game.Try(new HarvestTrialFarms { sectionIds = [.. trials.Lands.Select(static land => land.id).Where(trials.IslandProducing)] });
        Game.Try(new ClaimTrialFarmFoodRush());
        CollectBatches();
        trials.Lands.ConvertAll(static land => land.id).ForEach(Dive);
    }

    /// <summary>Whoever opens the page of a new land is congratulated once.</summary>
    private void LookAtNewLands(FamilyFarmProxy family)
    {
        foreach (string id in family.Areas.FindAll(static area => area is { unlocked: true, viewed: false }).ConvertAll(static area => area.id))
        {
            Game.Try(new ViewFamilyFarmAction { area_id = id }, 5);
        }
    }

    private void CollectBatches()
    {
        foreach (string id in WorkingBuildings.Select(static building => building.Id!).Where(id => Player.GetProduceOrders().Get(id) is not null).ToArray())
        {
            if (Game.Now - lastBatches.GetValueOrDefault(id) > BatchPause
                && Game.Try(new CollectProduceOrder { instanceId = id, autoOrder = true, eventID = "EarlyShark" }))
            {
                lastBatches[id] = Game.Now;
            }
        }
    }

    private void Dive(string section)
    {
        TrialFarmProxy farm = Player.GetTrialFarm();
        if (!farm.IsLandUnlocked(section))
        {
            return;
        }

        // Each success raises the level, so slots and divers are worked out afresh. The climb ends
        // at the top level, without a full team, or on a refusal.
        while (farm.GetLandLevel(section) < farm.GetLevelAmount(section)
            && FindDivers(section, farm.GetSlotsOfNextLevel(section), []) is { } divers
            && Game.Try(new UnlockTrialFarmLevel { sectionID = section, fishes = divers }, seconds: 15))
        {
        }
    }

    /// <summary>A shark for each place, or null when some place stays empty.</summary>
    private List<string>? FindDivers(string section, List<TrialFarmConfigElementSlot> slots, List<string> chosen)
    {
        // A section level without slots ends here at once, with an empty team rather than null.
        if (chosen.Count == slots.Count)
        {
            return chosen;
        }

        UnlockTrialFarmSlotSharkSpecification rule = new(Tables, Player);
        // Fills the place numbered chosen.Count and goes back when a later one cannot be filled.
        // If shark 1 fits both places and shark 2 only the first, [1] leads nowhere and [2, 1] is
        // found. Each branch gets its own copy of the list, so a failed one leaves no trace.
        return Player.GetFishes().GetAll().Select(static shark => shark.Id)
            .Where(shark => !chosen.Contains(shark) && rule.IsSatisfiedBy(section, slots[chosen.Count], shark))
            .Select(shark => FindDivers(section, slots, [.. chosen, shark])).FirstOrDefault(static found => found is not null);
    }
}
