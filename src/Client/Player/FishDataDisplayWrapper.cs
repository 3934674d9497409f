/*
 * Presents one FishData to the pages: the plain properties read the record anew at each access,
 * while Fightable holds a battle wrapper that is built with the object and replaced only by Sync.
 */
namespace ZOLT.Client;

/// <summary>One of the player's sharks, to be shown.</summary>
public sealed class FishDataDisplayWrapper : IUnitDisplayable
{
    private readonly FishData fishData;

    public FishDataDisplayWrapper(FishData fishData)
    {
        this.fishData = fishData;
        Fightable = new FishDataBattleWrapper(fishData);
    }

    /// <exception cref="KeyNotFoundException">The player has no such shark.</exception>
    public FishDataDisplayWrapper(string uid)
        : this(DataManager.Fishes?.Get(uid) ?? throw new KeyNotFoundException($"The player has no shark {uid}"))
    {
    }

    public FishData Fish => fishData;

    public string Id => fishData.Id;

    public string VisualId => fishData.VisualId;

    public string Name => fishData.Name;

    public int Level => fishData.Level;

    public string BreedId => fishData.BreedId;

    public int MaxLevel => fishData.Breed.MaxLevel;

    public long Exp => fishData.Exp;

    public long MaxExp => fishData.Breed.GetMaxExpOflevel(fishData.Level);

    public float Scale =>
        VillageSettings.Instance.SharkScale.GetSharkScale(GlobalSharkScaleConfig.eFeature.UI_SHARKPEDIA, fishData.LastBreakLevel);

    public bool IsNew => fishData.IsNew;

    public IUnitFightable Fightable { get; private set; }

    public bool IsAdult() => fishData.IsAdult;

    /// <summary>
    /// Call this after the shark has changed. It puts a new object in Fightable, so a reference
    /// taken earlier still points to the old one.
    /// </summary>
    public void Sync() => Fightable = new FishDataBattleWrapper(fishData);

    /// <summary>
    /// A null other gives false as long as this shark's own Id is not null.
    /// </summary>
    public bool EqualTo(IUnitIdentifiable? other) => Id == other?.Id;

    public bool EqualTo(string otherId) => Id == otherId;
}
