namespace Dorvane.BaseGame;

/// <summary>
/// A record that designers write in a content file. One live copy stands for each file, so that a change shows everywhere,
/// until it is unloaded.
/// </summary>
[Authored]
public abstract class DataAsset : IMortal
{
    /// <summary>The file's name without its ending, or what the code that made it says.</summary>
    [NotAuthored]
    public string Name { get; set; } = "";

    public bool IsDead { get; private set; }

    /// <summary>Ends the record: whoever still holds it sees it as absent.</summary>
    public void MarkUnloaded() => IsDead = true;

    public override string ToString() => $"{GetType().Name} {Name}";
}
