using ZOLT.Client;

namespace ZOLT;

/// <summary>What the page of a shark or a species shows, and what it offers. Calls chain; <c>Display</c> comes before <c>In</c>.</summary>
public sealed class SharkInfoPanelCustomizer
{
    private readonly List<IUnitDisplayable> units = [];
    private IUnitDisplayable? unit;
    private bool breedable;
    private bool choosable;
    private int oldLevel;
    private int targetLevel;
    private Action? closeAction;

    /// <summary>Shows a shark first. It need not be the player's.</summary>
    public SharkInfoPanelCustomizer Display(FishData fish) => With(() => AddUnit(unit = new FishDataDisplayWrapper(fish)));

    /// <summary>Shows a species first.</summary>
    public SharkInfoPanelCustomizer Display(string breedID) => With(() => AddUnit(unit = new BreedDisplayWrapper(breedID)));

    /// <summary>The sharks through which the player leafs.</summary>
    public SharkInfoPanelCustomizer In(IEnumerable<FishData> fishes) => In(fishes.Select(static fish => new FishDataDisplayWrapper(fish)));

    /// <summary>The species through which the player leafs.</summary>
    public SharkInfoPanelCustomizer In(IEnumerable<string> breedIDs) => In(breedIDs.Select(static id => new BreedDisplayWrapper(id)));

    /// <summary>The shark has just grown: the page opens with the celebration.</summary>
    public SharkInfoPanelCustomizer LevelUpFrom(int level) => With(() => oldLevel = level);

    /// <summary>The level that the caller needs of the shark.</summary>
    public SharkInfoPanelCustomizer TargetLevel(int level) => With(() => targetLevel = level);

    /// <summary>Runs once the page is gone.</summary>
    public SharkInfoPanelCustomizer OnClose(Action? action) => With(() => closeAction = action);

    /// <summary>A species' page leads to the nest.</summary>
    public SharkInfoPanelCustomizer Breedable() => With(() => breedable = true);

    /// <summary>The page offers to take the shark; the list behind it hears <see cref="NotiConst.SHARK_LIST_ON_OK_BUTTON_CLICKED"/>.</summary>
    public SharkInfoPanelCustomizer Choosable() => With(() => choosable = true);

    public bool HasShark() => unit is FishDataDisplayWrapper;

    public List<IUnitDisplayable> GetDisplayableList() => units;

    public IUnitDisplayable GetDisplayableUnit() => unit ?? throw new InvalidOperationException("The page has nothing to display");

    public bool IsBreedable() => breedable;

    public bool IsChoosable() => choosable;

    public bool IsLeveledUp() => oldLevel > 0;

    public int GetOldLevel() => oldLevel;

    public int GetTargetLevel() => targetLevel;

    public Action? GetCloseAction() => closeAction;

    private SharkInfoPanelCustomizer In(IEnumerable<IUnitDisplayable> list)
    {
        units.Clear();
        foreach (IUnitDisplayable other in list)
        {
            AddUnit(other);
        }

        return this;
    }

    private void AddUnit(IUnitDisplayable other)
    {
        if (!units.Exists(other.EqualTo))
        {
            units.Add(other);
        }
    }

    private SharkInfoPanelCustomizer With(Action change)
    {
        change();
        return this;
    }
}
