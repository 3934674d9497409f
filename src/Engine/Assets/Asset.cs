namespace Vantor;

/// <summary>Something that is loaded or made once, known by its path and shared by all who use it.</summary>
public abstract class Asset : IMortal
{
    public string Name { get; set; } = "";

    public bool IsDead { get; private set; }

    /// <summary>Ends the asset: whoever still holds it sees it as absent.</summary>
    internal void MarkUnloaded()
    {
        IsDead = true;
        OnUnloaded();
    }

    /// <summary>Lets go of what the asset alone owns.</summary>
    protected virtual void OnUnloaded()
    {
    }
}
