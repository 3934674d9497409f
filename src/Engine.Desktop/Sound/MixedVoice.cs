/*
 * Plays one sound into a shared stereo buffer. Each call of AddTo continues where the last one
 * stopped, reading between samples at a pace set by pitch and rates, smoothing volume and
 * muffling, and adding to what other voices left there. It returns false once the voice can be
 * dropped.
 */
namespace Vantor.Desktop;

/// <summary>One sound on its way through the mixer.</summary>
internal sealed class MixedVoice(SoundData sound, VoiceSettings settings, int rate)
{
    /// <summary>Volume moves to a new value within about five milliseconds.</summary>
    private readonly float glide = 1 - MathF.Exp(-1 / (0.005f * rate));
    private readonly int frames = sound.Samples.Length / sound.Channels;
    private double position;
    private float volume = settings.Volume;
    private float leftBehindWall;
    private float rightBehindWall;

    public VoiceSettings Settings { get; set; } = settings;

    public bool IsEnding { get; set; }

    /// <returns>False when the sound is over.</returns>
    public bool AddTo(Span<float> stereo)
    {
        // A sound of 22050 played at 44100 with pitch 1 moves half a frame each time. Negative
        // pitch counts as 0.
        double step = sound.Rate / (double)rate * Math.Max(0, Settings.Pitch);
        float target = IsEnding ? 0 : Settings.Volume;

        // A wall of water leaves little but the low tones.
        float openness = MathF.Pow(1 - (Math.Clamp(Settings.Muffle, 0, 1) * 0.97f), 1.5f);
        for (int i = 0; i < stereo.Length; i += 2)
        {
            if (position >= frames)
            {
                if (!Settings.Loop || frames == 0)
                {
                    return false;
                }

                // The remainder keeps the overshoot, so a loop does not drift.
                position %= frames;
            }

            volume += (target - volume) * glide;
            // Unmuffled, openness is 1 and the sample passes unchanged; fully muffled it is about
            // 0.005.
            leftBehindWall += (Sample(0) - leftBehindWall) * openness;
            // For mono this is channel 0 again.
            rightBehindWall += (Sample(sound.Channels - 1) - rightBehindWall) * openness;
            stereo[i] += leftBehindWall * volume;
            stereo[i + 1] += rightBehindWall * volume;
            position += step;
        }

        return !IsEnding || volume > 0.0005f;
    }

    private float Sample(int channel)
    {
        int frame = (int)position;
        // The last frame blends into the first when looping, otherwise into itself.
        int next = frame + 1 < frames ? frame + 1 : Settings.Loop ? 0 : frame;
        float here = sound.Samples[(frame * sound.Channels) + channel];
        return (here + ((sound.Samples[(next * sound.Channels) + channel] - here) * (float)(position - frame))) / short.MaxValue;
    }
}
