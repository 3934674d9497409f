using ZOLT.Client;

namespace ZOLT;

/// <summary>One tab of a page about a shark or a species.</summary>
public abstract class SharkInfoTabView : Base
{
    /// <summary>The key of its word in the bar.</summary>
    public string Title { get; set; } = "";

    /// <summary>Whether it has anything to say of a shark or a species.</summary>
    public virtual bool IsFor(IUnitDisplayable unit) => true;

    public abstract void Init(IUnitDisplayable unit);

    protected static Breed BreedOf(IUnitDisplayable unit) => DataManager.Breeds.Get<Breed>(unit.BreedId);
}
