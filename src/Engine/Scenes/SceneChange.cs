namespace Vantor;

/// <summary>A scene change that was asked for. Routines can wait for it.</summary>
public sealed class SceneChange : WaitCondition
{
    internal SceneChange(string path, bool isAdded)
    {
        Path = path;
        IsAdded = isAdded;
    }

    public string Path { get; }

    /// <summary>The scene joins what is there instead of replacing it.</summary>
    public bool IsAdded { get; }

    /// <summary>True once the scene lives.</summary>
    public bool IsDone { get; internal set; }

    /// <summary>Cancelled, or the file could not be loaded: nothing has changed.</summary>
    public bool HasFailed { get; internal set; }

    public override bool KeepWaiting => !IsDone && !HasFailed;

    /// <summary>Takes the change back; too late once it is done.</summary>
    public void Cancel() => HasFailed |= !IsDone;
}
