namespace Vantor;

/// <summary>Keeps what would be heard, for tests to look at.</summary>
public sealed class SilentSound : ISoundDevice
{
    private readonly Dictionary<int, Voice> voices = [];
    private int last;

    public bool IsPaused { get; private set; }

    public IReadOnlyDictionary<int, Voice> Voices => voices;

    public int Start(SoundData sound, in VoiceSettings settings)
    {
        voices.Add(++last, new Voice(sound, settings));
        return last;
    }

    public void Change(int voice, in VoiceSettings settings)
    {
        if (voices.TryGetValue(voice, out Voice? known))
        {
            voices[voice] = known with { Settings = settings };
        }
    }

    public void Stop(int voice) => voices.Remove(voice);

    public bool IsPlaying(int voice) => voices.ContainsKey(voice);

    public void Pause(bool paused) => IsPaused = paused;

    public sealed record Voice(SoundData Sound, VoiceSettings Settings);
}
