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

    /// <summary>Seconds in which music rises; 0 begins at its full volume.</summary>
    public float fadeInDuration { get; set; }

    /// <summary>Seconds after which music begins to fade.</summary>
    public float fadeOutAt { get; set; }

    /// <summary>Seconds in which it fades and ends; with 0 it plays until it is stopped.</summary>
    public float fadeOutDuration { get; set; }

    /// <summary>Music goes on behind the loading page and ends when the next scene is there.</summary>
    public bool EndsWithNextScene { get; set; }

    void IAuthoredCheck.Check(Action<string> report)
    {
        if (Clips.Count == 0)
        {
            report("there is no clip to play");
        }
    }
}
