using Vantor;

namespace ZOLT;

/// <summary>Remembers by which way the player came to a shark, for the record of its meals.</summary>
public sealed class UserPath
{
    public static UserPath Instance => GameEngine.Current.Part<UserPath>();

    /// <summary>The shark was tapped where it swims, and not chosen from the list.</summary>
    public bool IsPediaAccessFromVillage { get; set; }
}
