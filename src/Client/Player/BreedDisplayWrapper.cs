namespace ZOLT.Client;

/// <summary>A species, shown as if it were a fully grown shark.</summary>
public sealed class BreedDisplayWrapper(Breed breed) : IUnitDisplayable
{
    public BreedDisplayWrapper(string breedId)
        : this(DataManager.Breeds.Get<Breed>(breedId))
    {
    }

    public string Id => breed.Id;

    public string VisualId => breed.VisualId;

    public string Name => breed.Name;

    public int Level => breed.MaxLevel;

    public string BreedId => breed.BreedId;

    public int MaxLevel => breed.MaxLevel;

    public long Exp => 0;

    public long MaxExp => 0;

    public float Scale =>
        VillageSettings.Instance.SharkScale.GetSharkScale(GlobalSharkScaleConfig.eFeature.UI_SHARKPEDIA, breed.MaxLevel);

    /// <summary>The encyclopedia marks it new, and the player owns no shark of it yet.</summary>
    public bool IsNew =>
        DataManager.Fishes?.GetWithBreedId(BreedId) is null && DataManager.BreedCollections?.IsNew(BreedId) == true;

    public IUnitFightable Fightable { get; private set; } = new BreedBattleWrapper(breed);

    public bool IsAdult() => true;

    public void Sync() => Fightable = new BreedBattleWrapper(breed);

    public bool EqualTo(IUnitIdentifiable? other) => Id == other?.Id;

    public bool EqualTo(string otherId) => Id == otherId;
}
