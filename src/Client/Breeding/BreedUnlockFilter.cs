using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells how a locked species can be unlocked.</summary>
public static class BreedUnlockFilter
{
    /// <summary>What breeding pages say: which trial and which player level give the species. Empty when none does.</summary>
    public static List<string> SelectBreeding(string breedId)
    {
        List<string> hints = [];
        foreach (TrialConfigSection section in DataManager.GameConfigCollection.GetTrialConfig().GetAll())
        {
            if (section.levels.Find(level => Gives(level.breed_rewards, breedId)) is { } level)
            {
                string key = section.section_id.ToUpperInvariant();
                hints.Add(LumentaLocalization.TryGet(
                    "SHARK_UNLOCK_WORLD",
                    ("LEVEL", LumentaLocalization.TryGet($"{key}_{level.section_level}_TITLE")),
                    ("SECTION", LumentaLocalization.TryGet($"{key}_TITLE"))));
                break;
            }
        }

        if (DataManager.ProsperityProgress!.GetProsperities().OfType<LevelProsperity>()
            .FirstOrDefault(step => step.GetItemReward().Items.Exists(item => item is BreedItem breed && breed.BreedId == breedId)) is { } reached)
        {
            hints.Add(LumentaLocalization.TryGet("SHARK_UNLOCK_LEVEL", ("PLAYERLEVEL", reached.GetLevel())));
        }

        return hints;
    }

    private static bool Gives(List<ItemDesc> rewards, string breedId) =>
        ItemPackService.UnpackItems(rewards.Select(DataManager.ItemGenerator.SpawnItem)).Any(item => item is BreedItem breed && breed.BreedId == breedId);
}
