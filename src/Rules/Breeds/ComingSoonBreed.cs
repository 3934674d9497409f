/*
 * Presents an announced species from its row in the coming-soon table, with neutral values for the
 * rest: empty name and class, star 0, no production. ResolveGameConfig has to run first, since
 * VisualId, FamilyID and PediaTag read the row.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>A species that is announced and cannot be had yet.</summary>
public sealed class ComingSoonBreed : IBreedIdentifiable, IBreedClassifiable, IBreedWorkable
{
    private BreedComingSoonConfigItem row = null!;

    public string Id { get; private set; } = "";

    public string VisualId => row.mesh_id;

    public string Name => "";

    public bool IsHidenType => false;

    public string SharkClass => "";

    public int FamilyID => row.family_id;

    public string PediaTag => row.pedia_tag;

    public int StarQuality => 0;

    public int Star => 0;

    public void ResolveGameConfig(GameConfigCollection gameConfigCollection, string breedId)
    {
        Id = breedId;
        row = gameConfigCollection.GetBreedConfig().GetComingSoon(breedId) ?? throw new BreedNotExistException(breedId);
    }

    /// <summary>
    /// Compares ids alone, so two species of different classes with the same id are equal.
    /// </summary>
    public bool EqualTo(IBreedIdentifiable other) => Id == other.Id;

    public bool EqualTo(string otherId) => Id == otherId;

    public long ComputeProduceSpeed(int level) => 0;
}
