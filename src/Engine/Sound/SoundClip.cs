namespace Vantor;

/// <summary>A sound that sources can play.</summary>
/// <param name="making">The samples, or the work of a thread that computes them: nobody waits for it.</param>
public sealed class SoundClip(Task<SoundData> making) : Asset
{
    public SoundClip(SoundData data)
        : this(Task.FromResult(data))
    {
    }

    /// <summary>Null while the samples are still computed.</summary>
    public SoundData? Data => Making.IsCompletedSuccessfully ? Making.Result : null;

    internal Task<SoundData> Making { get; } = making;
}
