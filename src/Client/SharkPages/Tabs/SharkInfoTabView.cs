using ZOLT.Client;

namespace ZOLT;

/// <summary>One tab of a page about a shark or a species.</summary>
public abstract class SharkInfoTabView : Base
{
    /// <summary>The key of its word in the bar.</summary>
    public string Title { get; set; } = "";

    /// <summary>False has it filled anew with every level that its shark gains.</summary>
    public virtual bool ShowsGrowthItself => false;

    /// <summary>Whether it has anything to say of a shark or a species.</summary>
    public virtual bool IsFor(IUnitDisplayable unit) => true;

    /// <summary>A locked tab stays in the bar, but cannot be chosen.</summary>
    public virtual bool ShouldLock(IUnitDisplayable unit) => false;

    public abstract void Init(IUnitDisplayable unit);

    protected static Breed BreedOf(IUnitDisplayable unit) => DataManager.Breeds.Get<Breed>(unit.BreedId);
}
