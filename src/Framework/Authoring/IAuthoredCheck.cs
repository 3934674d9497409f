namespace Dorvane.BaseGame;

/// <summary>Authored data that knows what a file can get wrong beyond names and types.</summary>
public interface IAuthoredCheck
{
    /// <summary>Reports every fault in one sentence each; called after all members are set.</summary>
    void Check(Action<string> report);
}
