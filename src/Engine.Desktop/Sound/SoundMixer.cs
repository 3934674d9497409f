namespace Vantor.Desktop;

/// <summary>
/// Mixes all voices into one stream of stereo samples. The game's thread starts and changes voices while the sound
/// device's thread takes samples.
/// </summary>
public sealed class SoundMixer(int rate = SoundMixer.UsualRate) : ISoundDevice
{
    public const int UsualRate = 44100;

    private readonly Lock gate = new();
    private readonly Dictionary<int, MixedVoice> voices = [];
    private readonly List<int> finished = [];
    private int lastVoice;
    private bool paused;

    public int Start(SoundData sound, in VoiceSettings settings)
    {
        lock (gate)
        {
            voices.Add(++lastVoice, new MixedVoice(sound, settings, rate));
            return lastVoice;
        }
    }

    public void Change(int voice, in VoiceSettings settings)
    {
        lock (gate)
        {
            if (voices.TryGetValue(voice, out MixedVoice? known))
            {
                known.Settings = settings;
            }
        }
    }

    /// <summary>Fades the voice out within a few milliseconds: a hard cut would click.</summary>
    public void Stop(int voice)
    {
        lock (gate)
        {
            if (voices.TryGetValue(voice, out MixedVoice? known))
            {
                known.IsEnding = true;
            }
        }
    }

    public bool IsPlaying(int voice)
    {
        lock (gate)
        {
            return voices.TryGetValue(voice, out MixedVoice? known) && !known.IsEnding;
        }
    }

    public void Pause(bool pause)
    {
        lock (gate)
        {
            paused = pause;
        }
    }

    /// <summary>Fills a stretch of left and right samples in turn and moves all voices on by it.</summary>
    public void Mix(Span<float> stereo)
    {
        stereo.Clear();
        lock (gate)
        {
            if (paused)
            {
                return;
            }

            foreach ((int number, MixedVoice voice) in voices)
            {
                if (!voice.AddTo(stereo))
                {
                    finished.Add(number);
                }
            }

            finished.ForEach(number => voices.Remove(number));
            finished.Clear();
        }

        foreach (ref float sample in stereo)
        {
            // Loud moments bend instead of being cut off.
            sample = MathF.Abs(sample) <= 0.8f ? sample : MathF.CopySign(0.8f + (0.2f * MathF.Tanh((MathF.Abs(sample) - 0.8f) / 0.2f)), sample);
        }
    }
}
