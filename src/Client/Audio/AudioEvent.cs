using Vantor;

namespace ZOLT;

/// <summary>A sound or a piece of music, by the name that the game calls it.</summary>
public sealed class AudioEvent : DataAsset, IAuthoredCheck
{
    /// <summary>One of them is heard at each play.</summary>
    public List<SoundClip> Clips { get; } = [];

    public float Volume { get; set; } = 1;

    /// <summary>A group of the mixer.</summary>
    public string Group { get; set; } = "";

    /// <summary>How many may begin within <see cref="RestrictDuration"/> seconds; 0 for any number.</summary>
    public int MaxCount { get; set; }

    public float RestrictDuration { get; set; }

    void IAuthoredCheck.Check(Action<string> report)
    {
        if (Clips.Count == 0)
        {
            report("there is no clip to play");
        }
    }
}
