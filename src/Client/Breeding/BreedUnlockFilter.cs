/*
 * Searches the game's configuration for the sources of a species and turns each one found into a
 * localized line. The private hints return null when their source does not give the species, and
 * the selections drop those nulls, so callers get only lines that apply. Sources that list rewards
 * are matched by looking for a BreedItem with the species' id.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>Tells how a locked species can be unlocked.</summary>
public static class BreedUnlockFilter
{
    /// <summary>What breeding pages say: which trial and which player level give the species. Empty when none does.</summary>
    public static List<string> SelectBreeding(string breedId) => [.. new[] { TrialHint(breedId), ProsperityHint(breedId) }.OfType<string>()];

    /// <summary>Every way to the species, for the shark book.</summary>
    public static List<string> SelectPedia(string breedId)
    {
        IBreedGettable breed = DataManager.Breeds.Get<IBreedGettable>(breedId);
        // The order here is the order of the lines. SHARK_UNLOCK_LEVEL can appear twice, once from
        // the breed's own level and once from ProsperityHint.
        string?[] hints =
        [
            breed.CanUnlockWithPlayerLevelUp() ? Text("SHARK_UNLOCK_LEVEL", ("PLAYERLEVEL", breed.UnlockPlayerLevel)) : null,
            breed.FastUnlockRequiredPlayerLevel > 0 ? Text("SHARK_SP_UNLOCK_CONDITION", ("PLAYERLEVEL", breed.FastUnlockRequiredPlayerLevel)) : null,
            breed.CanUnlockByExploration() ? ExplorationHint(breed.UnlockExplorationId) : null,
            breed.IsHidenType ? Text("SHARK_UNLOCK_FAMILY") : null,
            breed.CanUnlockFromChest() ? Text("SHARK_UNLOCK_CHEST") : null,
            breed.CanUnlockInEvent() ? Text("SHARK_UNLOCK_BREEDING_EVENT") : null,
            DataManager.ConfigLoginReward.IsBreedUnlockedByLoginReward(breedId, DataManager.GameConfigCollection) ? Text("SHARK_UNLOCK_LOGIN") : null,
            TrialHint(breedId),
            DataManager.ConfigObjectiveQuest.GetAllObjectives().Exists(quest => Gives(quest.rewards, breedId)) ? Text("SHARK_UNLOCK_QUEST") : null,
            ProsperityHint(breedId),
        ];
        return [.. hints.OfType<string>()];
    }

    /// <summary>The league whose entry gives the species, or null. Neither selection names it.</summary>
    public static string? ArenaHint(string breedId)
    {
        ArenaConfig arena = DataManager.ConfigArena;
        // Tiers count from zero but are shown from one: tier 0 reads as 1.
        return arena.GetAll().Find(row => Gives(arena.GetEnterRewards(row.tier), breedId)) is { } league
            ? Text("SHARK_UNLOCK_ARENA", ("ARENA", league.tier + 1))
            : null;
    }

    /// <summary>
    /// Names only the first level that gives the species, in the order of the sections and of their
    /// levels.
    /// </summary>
    private static string? TrialHint(string breedId)
    {
        foreach (TrialConfigSection section in DataManager.GameConfigCollection.GetTrialConfig().GetAll())
        {
            if (section.levels.Find(level => Gives(level.breed_rewards, breedId)) is { } level)
            {
                // Text keys are built from ids: section "reef" with level 3 gives REEF_3_TITLE and
                // REEF_TITLE.
                string key = section.section_id.ToUpperInvariant();
                return Text("SHARK_UNLOCK_WORLD", ("LEVEL", Text($"{key}_{level.section_level}_TITLE")), ("SECTION", Text($"{key}_TITLE")));
            }
        }

        return null;
    }

    /// <summary>
    /// Takes the first matching level step, and looks at its items directly, without unpacking
    /// packs as Gives does.
    /// </summary>
    private static string? ProsperityHint(string breedId) =>
        DataManager.ProsperityProgress!.GetProsperities().OfType<LevelProsperity>()
            .FirstOrDefault(step => step.GetItemReward().Items.Exists(item => item is BreedItem breed && breed.BreedId == breedId)) is { } reached
            ? Text("SHARK_UNLOCK_LEVEL", ("PLAYERLEVEL", reached.GetLevel()))
            : null;

    /// <summary>
    /// Null when no exploration has this id.
    /// </summary>
    private static string? ExplorationHint(int id) =>
        DataManager.ConfigExploration.Get(id) is { } place ? Text("SHARK_UNLOCK_MAP", ("WORLDMAPNAME", Text(place.loc_name))) : null;

    private static string Text(string key, params ReadOnlySpan<(string Name, object? Value)> parameters) =>
        LumentaLocalization.TryGet(key, parameters);

    /// <summary>
    /// Rewards may be packs, so they are spawned and unpacked first; a species inside a pack counts
    /// too. An empty list gives false.
    /// </summary>
    private static bool Gives(List<ItemDesc> rewards, string breedId) =>
        ItemPackService.UnpackItems(rewards.Select(DataManager.ItemGenerator.SpawnItem)).Any(item => item is BreedItem breed && breed.BreedId == breedId);
}
