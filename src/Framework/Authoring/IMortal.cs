namespace Dorvane.BaseGame;

/// <summary>Something that can end while others still refer to it.</summary>
public interface IMortal
{
    /// <summary>True for good once the thing has been destroyed or unloaded.</summary>
    bool IsDead { get; }
}
