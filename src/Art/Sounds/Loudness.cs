namespace ZOLT.Art.Sounds;

/// <summary>Brings all sounds to one loudness, so that an event's volume alone says how much it stands out.</summary>
public static class Loudness
{
    /// <summary>Mean level of the loudest moment of a finished sound.</summary>
    public const float Target = 0.16f;

    /// <summary>Mean level of a whole piece of music.</summary>
    public const float MusicTarget = 0.1f;

    private const float Ceiling = 0.92f;

    /// <summary>The loudest moment, as an ear weighs it: little bass, more of the voice's range.</summary>
    /// <param name="moment">Its seconds; within the usual ones the ear adds up what it hears.</param>
    public static float Measure(ReadOnlySpan<float> samples, float moment = 0.2f)
    {
        int window = (int)(moment * Sound.Rate);
        float slow = 0;
        float mellow = 0;
        double sum = 0;
        double loudest = 0;
        float[] weighed = new float[samples.Length];
        for (int i = 0; i < samples.Length; i++)
        {
            slow += (samples[i] - slow) * 0.025f;
            mellow += (samples[i] - mellow) * 0.25f;
            float heard = samples[i] - slow + (0.5f * (samples[i] - mellow));
            weighed[i] = heard * heard;
            sum += weighed[i] - (i >= window ? weighed[i - window] : 0);
            loudest = Math.Max(loudest, sum);
        }

        return (float)Math.Sqrt(loudest / window);
    }

    /// <summary>Changes the samples in place. Peaks that would be cut off are bent.</summary>
    public static void Match(Span<float> samples, float measured, float target = Target)
    {
        float volume = measured > 0 ? target / measured : 0;
        foreach (ref float sample in samples)
        {
            float loud = MathF.Abs(sample * volume);
            float bent = loud <= 0.6f ? loud : 0.6f + ((Ceiling - 0.6f) * MathF.Tanh((loud - 0.6f) / (Ceiling - 0.6f)));
            sample = MathF.CopySign(bent, sample);
        }
    }
}
