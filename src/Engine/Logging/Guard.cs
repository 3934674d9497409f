namespace Vantor;

/// <summary>Calls game code so that a failure is logged with its place and stops nothing else.</summary>
public sealed class Guard(GameLog log)
{
    /// <summary>Runs one call on a script, listener or other receiver; false when it threw.</summary>
    public bool Run<T>(T receiver, Action<T> call)
        where T : notnull
    {
        try
        {
            call(receiver);
            return true;
        }
        catch (Exception failure)
        {
            log.Failure(failure, receiver.ToString() ?? typeof(T).Name);
            return false;
        }
    }

    public bool Run(object owner, Action call)
    {
        try
        {
            call();
            return true;
        }
        catch (Exception failure)
        {
            log.Failure(failure, owner.ToString() ?? "");
            return false;
        }
    }
}
