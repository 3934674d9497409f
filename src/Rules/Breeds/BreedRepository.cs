/*
 * Builds one lookup of species from four config tables and answers queries on it by id, by kind
 * and by condition. ResolveFromGameConfig fills it and has to run before a query can find
 * anything; each species is bound to its row before it is added. A kind is a class or interface
 * that the species implements, so a species of another kind counts as absent.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>Every species by its id, in the order of the tables: normal, coming soon, event, boss.</summary>
[GameConfigDerivative("BreedRepository")]
public sealed class BreedRepository : GameConfigDerivative
{
    private readonly OrderedDictionary<string, IBreedIdentifiable> breeds = [];

    public override void ResolveFromGameConfig()
    {
        // Lets the tables be resolved again: Add throws on an id that is still there from the last
        // run.
        breeds.Clear();
        BreedConfig config = GameConfigCollection.GetBreedConfig();
        // Only the normal table must have rows; the loops below accept empty ones. The clear has
        // already run, so a failure here leaves no species.
        if (config.FindAll().Count == 0)
        {
            throw new BreedRepositoryEmptyException();
        }

        foreach (BreedConfigItem row in config.FindAll())
        {
            AddBreed(new NormalBreed(), row.breed_id);
        }

        foreach (BreedComingSoonConfigItem row in config.FindAllComingSoon())
        {
            // Bound by hand because AddBreed takes only a Breed, which this is not. An id that the
            // normal table also has makes Add throw.
            ComingSoonBreed breed = new();
            breed.ResolveGameConfig(GameConfigCollection, row.breed_id);
            breeds.Add(row.breed_id, breed);
        }

        foreach (EventBreedConfigItem row in config.FindAllEvent())
        {
            AddBreed(new EventBreed(), row.breed_id);
        }

        foreach (BossBreedConfigItem row in GameConfigCollection.GetBossBreedConfig().FindAll())
        {
            BossBreed breed = new();
            breed.ResolveGameConfig(GameConfigCollection, row.breed_id);
            breeds.Add(row.breed_id, breed);
        }
    }

    public bool HasBreed(string breedId) => breeds.ContainsKey(breedId);

    /// <exception cref="BreedNotExistException">There is no such species.</exception>
    public IBreedIdentifiable GetBreedIdentifiable(string breedId) => Get<IBreedIdentifiable>(breedId);

    /// <summary>The species as one of a kind, such as those that fight.</summary>
    /// <exception cref="BreedNotExistException">There is no such species of the kind.</exception>
    public TKind Get<TKind>(string breedId)
        where TKind : class => Find<TKind>(breedId) ?? throw new BreedNotExistException(breedId);

    /// <summary>The species as one of a kind, or null.</summary>
    public TKind? Find<TKind>(string? breedId)
        where TKind : class => breedId is null ? null : breeds.GetValueOrDefault(breedId) as TKind;

    /// <summary>
    /// Keeps the table order and asks the condition only about species of the kind: with
    /// IBreedFightable it never sees a ComingSoonBreed.
    /// </summary>
    public List<TKind> GetBreedsWithConditon<TKind>(Predicate<TKind> condition)
        where TKind : class => [.. breeds.Values.OfType<TKind>().Where(breed => condition(breed))];

    public List<string> GetBreedIDsWithConditon<TKind>(Predicate<TKind> condition)
        where TKind : class =>
        [.. breeds.Where(entry => entry.Value is TKind breed && condition(breed)).Select(entry => entry.Key)];

    private void AddBreed(Breed breed, string breedId)
    {
        breed.ResolveGameConfig(GameConfigCollection, breedId);
        breeds.Add(breedId, breed);
    }
}

public static class BreedRepositoryExtension
{
    /// <summary>
    /// The name must stay equal to the one in the class's GameConfigDerivative attribute.
    /// </summary>
    public static BreedRepository GetBreedRepository(this GameConfigCollection collection) =>
        (BreedRepository)collection.GetDerivative("BreedRepository");
}
