/*
 * Keeps three separate lists of species, each with its own index by breed_id, so a lookup in one
 * does not see the others. Normal and event species share a base type and can be joined into one
 * list; announced ones have a type of their own and stay out of it.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>The species: those that can be bred, those that only live events give, and those announced.</summary>
[GameConfig("Breed")]
public class BreedConfig : GameConfigWithElement<BreedConfigItem>
{
    [GameConfigItem("coming_soon")]
    protected List<BreedComingSoonConfigItem> coming_soon = [];

    [GameConfigItem("event_breading")]
    protected List<EventBreedConfigItem> event_breeds = [];

    private readonly RowIndex<string, BreedConfigItem> byId = new(row => row.breed_id);
    private readonly RowIndex<string, BreedComingSoonConfigItem> comingSoonById = new(row => row.breed_id);
    private readonly RowIndex<string, EventBreedConfigItem> eventById = new(row => row.breed_id);

    /// <summary>
    /// Normal species only: the id of an event species has to go to GetEvent.
    /// </summary>
    public BreedConfigItem? Get(string? breedId) => byId.Find(elements, breedId);

    public EventBreedConfigItem? GetEvent(string? breedId) => eventById.Find(event_breeds, breedId);

    public BreedComingSoonConfigItem? GetComingSoon(string? breedId) => comingSoonById.Find(coming_soon, breedId);

    /// <summary>
    /// The loaded list itself, unlike FindAllAvailable, which builds a new one.
    /// </summary>
    public List<BreedConfigItem> FindAll() => elements;

    public List<EventBreedConfigItem> FindAllEvent() => event_breeds;

    public List<BreedComingSoonConfigItem> FindAllComingSoon() => coming_soon;

    /// <summary>A new list of the normal species, then the event species.</summary>
    public List<BreedConfigItemAvailable> FindAllAvailable() => [.. elements, .. event_breeds];

    public List<BreedConfigItem> FindConfigWithExplorationId(int explorationId) =>
        elements.FindAll(row => row.unlock_exploration_id == explorationId);

    /// <summary>
    /// Matches the exact level, not those below it; 0 returns the species that no level unlocks.
    /// </summary>
    public List<BreedConfigItem> FindConfigWithPlayerLevel(int level) =>
        elements.FindAll(row => row.unlock_player_level == level);

    /// <summary>
    /// Covers event species too. A null tag matches the species that have no tag.
    /// </summary>
    public List<BreedConfigItemAvailable> FindConfigWithBreedingTag(string? tag) =>
        FindAllAvailable().FindAll(row => row.breeding_tag == tag);
}
