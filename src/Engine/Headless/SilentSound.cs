/*
 * Records started voices under rising numbers and works out from the clock when each one ends. An
 * ended voice stays in the table until IsPlaying asks about it or Stop removes it.
 */
namespace Vantor;

/// <summary>Keeps what would be heard, for tests to look at.</summary>
public sealed class SilentSound(TimeProvider clock) : ISoundDevice
{
    private readonly Dictionary<int, Voice> voices = [];
    private int last;

    public bool IsPaused { get; private set; }

    public IReadOnlyDictionary<int, Voice> Voices => voices;

    public int Start(SoundData sound, in VoiceSettings settings)
    {
        voices.Add(++last, new Voice(sound, settings, clock.GetTimestamp()));
        return last;
    }

    public void Change(int voice, in VoiceSettings settings)
    {
        if (voices.TryGetValue(voice, out Voice? known))
        {
            // The start time is kept, so new settings do not begin the sound again.
            voices[voice] = known with { Settings = settings };
        }
    }

    public void Stop(int voice) => voices.Remove(voice);

    public bool IsPlaying(int voice)
    {
        if (!voices.TryGetValue(voice, out Voice? known))
        {
            return false;
        }

        // Elapsed seconds times pitch give the length played: 2 seconds at pitch 1.5 make 3, which
        // ends a 3-second sound unless it loops.
        bool plays = known.Settings.Loop
            || clock.GetElapsedTime(known.Start).TotalSeconds * known.Settings.Pitch < known.Sound.Seconds;
        if (!plays)
        {
            voices.Remove(voice);
        }

        return plays;
    }

    public void Pause(bool paused) => IsPaused = paused;

    public sealed record Voice(SoundData Sound, VoiceSettings Settings, long Start);
}
