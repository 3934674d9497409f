using Vantor;

namespace ZOLT.Art.Sounds;

/// <summary>
/// A stretch of sound. Recipes make tones and noise, shape and filter them, and mix them with <c>+</c>; nothing changes a
/// sound that exists.
/// </summary>
public sealed class Sound(float[] samples)
{
    /// <summary>Samples a second.</summary>
    public const int Rate = 32000;

    private enum Pass
    {
        Low,
        High,
        Band,
    }

    public ReadOnlySpan<float> Samples => samples;

    public float Seconds => samples.Length / (float)Rate;

    /// <summary>Both at once, from the beginning.</summary>
    public static Sound operator +(Sound first, Sound second)
    {
        float[] sum = new float[Math.Max(first.Samples.Length, second.Samples.Length)];
        first.Samples.CopyTo(sum);
        for (int i = 0; i < second.Samples.Length; i++)
        {
            sum[i] += second.Samples[i];
        }

        return new Sound(sum);
    }

    public static Sound operator *(Sound sound, float volume) => sound.Change((sample, _) => sample * volume);

    /// <summary>The sound later, after a silence.</summary>
    public Sound At(float seconds)
    {
        int start = (int)(seconds * Rate);
        float[] later = new float[start + samples.Length];
        samples.CopyTo(later, start);
        return new Sound(later);
    }

    /// <summary>Begins within some seconds and then fades; after each further <paramref name="decay"/> a third is left.</summary>
    public Sound Fade(float attack, float decay)
    {
        float rise = Math.Max(1, attack * Rate);
        float keep = MathF.Exp(-1 / (decay * Rate));
        float level = 1;
        return Change((sample, i) => sample * (i < rise ? i / rise : level *= keep)).Round();
    }

    /// <summary>Rises to its loudest moment and falls again.</summary>
    /// <param name="summit">Where that moment lies, 0 to 1.</param>
    public Sound Swell(float summit = 0.5f)
    {
        float peak = Math.Clamp(summit, 0.001f, 0.999f) * samples.Length;
        return Change((sample, i) =>
        {
            float way = i < peak ? i / peak : (samples.Length - i) / (samples.Length - peak);
            return sample * Blend.Soft(way);
        });
    }

    /// <summary>Swings in loudness.</summary>
    public Sound Tremble(float hertz, float depth = 0.5f) =>
        Change((sample, i) => sample * (1 - (depth * (0.5f - (0.5f * MathF.Cos(MathF.Tau * hertz * i / Rate))))));

    /// <summary>Leaves what lies below a pitch, which may move.</summary>
    public Sound Low(float from, float to = 0) => Filter(Pass.Low, from, to, 0.7f);

    public Sound High(float from) => Filter(Pass.High, from, 0, 0.7f);

    /// <param name="peak">The higher, the narrower: from 4 on, noise gets a pitch.</param>
    public Sound Band(float from, float to = 0, float peak = 2) => Filter(Pass.Band, from, to, peak);

    /// <summary>Bends what is loud, which gives warmth, and a growl when there is much of it.</summary>
    public Sound Drive(float amount) => Change((sample, _) => MathF.Tanh(sample * amount) / MathF.Tanh(amount));

    /// <summary>The sound in a cave, whose echo lasts about as many seconds.</summary>
    public Sound Room(float seconds, float amount = 0.3f) => this + (Cave.Answer(samples, seconds, seconds) * amount);

    public Sound Backwards()
    {
        float[] turned = [.. samples];
        Array.Reverse(turned);
        return new Sound(turned);
    }

    /// <summary>Cuts after some seconds, without a click.</summary>
    public Sound Cut(float seconds) => new Sound(samples[..Math.Min(samples.Length, (int)(seconds * Rate))]).Round();

    /// <summary>Without the end that nobody hears.</summary>
    public Sound WithoutSilence()
    {
        int end = samples.AsSpan().LastIndexOfAnyExceptInRange(-0.0015f, 0.0015f) + 1;
        return new Sound(samples[..end]).Round();
    }

    /// <summary>Takes the click from a sound that ends before it is silent.</summary>
    private Sound Round()
    {
        int length = Math.Min(samples.Length, Rate / 80);
        return Change((sample, i) => sample * Math.Min(1, (samples.Length - i - 1) / (float)length));
    }

    private Sound Change(Func<float, int, float> change)
    {
        float[] changed = new float[samples.Length];
        for (int i = 0; i < changed.Length; i++)
        {
            changed[i] = change(samples[i], i);
        }

        return new Sound(changed);
    }

    private Sound Filter(Pass pass, float from, float to, float peak)
    {
        float[] passed = new float[samples.Length];
        float way = to <= 0 ? 1 : to / from;
        float damping = 1 / peak;
        float pitch = 0;
        float low = 0;
        float band = 0;
        for (int i = 0; i < passed.Length; i++)
        {
            if (i % 32 == 0)
            {
                float hertz = from * MathF.Pow(way, i / (float)passed.Length);
                pitch = MathF.Tan(MathF.PI * Math.Min(hertz, Rate * 0.45f) / Rate);
            }

            float high = (samples[i] - low - ((damping + pitch) * band)) / (1 + (pitch * (damping + pitch)));
            float newBand = (pitch * high) + band;
            float newLow = (pitch * newBand) + low;
            band = (pitch * high) + newBand;
            low = (pitch * newBand) + newLow;
            passed[i] = pass switch { Pass.Low => newLow, Pass.High => high, _ => newBand * damping };
        }

        return new Sound(passed);
    }
}
