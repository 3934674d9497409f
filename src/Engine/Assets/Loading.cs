namespace Vantor;

/// <summary>Something that is being loaded while the game goes on. Routines can wait for it.</summary>
public sealed class Loading<T> : WaitCondition
    where T : class
{
    internal Loading()
    {
    }

    /// <summary>Comes once, on the main thread, with null when there is nothing to be had.</summary>
    public event Action<T?>? Finished;

    public bool IsDone { get; private set; }

    public T? Result { get; private set; }

    public override bool KeepWaiting => !IsDone;

    internal void Finish(T? result)
    {
        Result = result;
        IsDone = true;
        Finished?.Invoke(result);
    }
}
