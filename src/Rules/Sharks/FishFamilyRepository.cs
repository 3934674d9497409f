/*
 * Groups the available species by family once, so that lookups need not scan the breed table.
 * ResolveFromGameConfig fills the groups and has to run before the queries, which otherwise find
 * nothing.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>The species of each family, in the order of the breed table.</summary>
[GameConfigDerivative("FishFamilyRepository")]
public sealed class FishFamilyRepository : GameConfigDerivative
{
    private readonly OrderedDictionary<int, List<string>> families = [];

    public override void ResolveFromGameConfig()
    {
        // Without this, resolving again would list each species twice.
        families.Clear();
        List<BreedConfigItemAvailable> rows = GameConfigCollection.GetBreedConfig().FindAllAvailable();
        if (rows.Count == 0)
        {
            throw new BreedRepositoryEmptyException();
        }

        foreach (BreedConfigItemAvailable row in rows)
        {
            if (!families.TryGetValue(row.family_id, out List<string>? breeds))
            {
                families.Add(row.family_id, breeds = []);
            }

            breeds.Add(row.breed_id);
        }
    }

    /// <summary>
    /// The outer list is new, but the inner ones are the repository's own and must not be changed.
    /// </summary>
    public List<List<string>> GetAll() => [.. families.Values];

    /// <summary>Empty for a family that has no species.</summary>
    public IReadOnlyList<string> GetFamilyBreeds(int familyId) => families.TryGetValue(familyId, out List<string>? breeds) ? breeds : [];
}

public static class FishFamilyRepositoryExtension
{
    /// <summary>
    /// The name must match the one in the GameConfigDerivative attribute above.
    /// </summary>
    public static FishFamilyRepository GetFishFamilyRepository(this GameConfigCollection collection) =>
        (FishFamilyRepository)collection.GetDerivative("FishFamilyRepository");
}
