namespace ZOLT;

/// <summary>The manager that ties the player to an account of the platform.</summary>
public interface IAccountBinding
{
    /// <param name="finishCallback">Runs when nothing has to be asked any more.</param>
    /// <param name="forceAuthenticate">Asks for the account even if that has been done in this run.</param>
    void StartBindFlow(Action? finishCallback, bool forceAuthenticate);
}
