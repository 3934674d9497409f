namespace Vantor;

/// <summary>A sound on its way; it outlives its source.</summary>
internal sealed class PlayingVoice(SoundSource source, SoundClip clip, float volume, bool loop)
{
    public SoundSource Source { get; } = source;

    public SoundClip Clip { get; } = clip;

    public float Volume { get; } = volume;

    public bool Loop { get; } = loop;

    /// <summary>The device's number; 0 while the clip isn't ready.</summary>
    public int Number { get; set; }

    /// <summary>Seconds that it has waited for its clip.</summary>
    public float Waited { get; set; }

    public VoiceSettings Settings { get; set; }
}
