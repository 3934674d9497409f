namespace Vantor;

/// <summary>A sound on its way; it outlives its source.</summary>
internal sealed class PlayingVoice(SoundSource source, float volume, bool loop)
{
    public SoundSource Source { get; } = source;

    public float Volume { get; } = volume;

    public bool Loop { get; } = loop;

    public int Number { get; set; }

    public VoiceSettings Settings { get; set; }
}
