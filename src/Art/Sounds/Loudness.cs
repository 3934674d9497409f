namespace ZOLT.Art.Sounds;

/// <summary>Brings all sounds to one loudness, so that an event's volume alone says how much it stands out.</summary>
public static class Loudness
{
    /// <summary>Mean level of the loudest moment of a finished sound.</summary>
    public const float Target = 0.16f;

    /// <summary>Mean level of a whole piece of music.</summary>
    public const float MusicTarget = 0.1f;

    private const float Ceiling = 0.92f;

    /// <summary>Seconds within which the ear adds up what it hears.</summary>
    private const float Moment = 0.2f;

    /// <summary>The loudest moment.</summary>
    public static float Measure(ReadOnlySpan<float> samples)
    {
        const int Window = (int)(Moment * Sound.Rate);
        Ear ear = default;
        double sum = 0;
        double loudest = 0;
        float[] heard = new float[samples.Length];
        for (int i = 0; i < samples.Length; i++)
        {
            heard[i] = ear.Hear(samples[i]);
            sum += heard[i] - (i >= Window ? heard[i - Window] : 0);
            loudest = Math.Max(loudest, sum);
        }

        return (float)Math.Sqrt(loudest / Window);
    }

    /// <summary>The mean of a whole piece.</summary>
    public static float MeasureMusic(ReadOnlySpan<float> samples)
    {
        Ear ear = default;
        double sum = 0;
        foreach (float sample in samples)
        {
            sum += ear.Hear(sample);
        }

        return (float)Math.Sqrt(sum / samples.Length);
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

    /// <summary>Weighs as an ear does: little bass, more of the voice's range.</summary>
    private struct Ear
    {
        private float slow;
        private float mellow;

        public float Hear(float sample)
        {
            slow += (sample - slow) * 0.025f;
            mellow += (sample - mellow) * 0.25f;
            float heard = sample - slow + (0.5f * (sample - mellow));
            return heard * heard;
        }
    }
}
