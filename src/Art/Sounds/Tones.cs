namespace ZOLT.Art.Sounds;

/// <summary>Where sounds begin: plain tones, noise, plucked strings and things that are struck.</summary>
public static class Tones
{
    /// <param name="to">The pitch at the end; 0 keeps the first one.</param>
    public static Sound Sine(float seconds, float from, float to = 0) => Wave(seconds, from, to, static (turn, _) => MathF.Sin(MathF.Tau * turn));

    /// <summary>Bright and reedy: horns and strings.</summary>
    public static Sound Saw(float seconds, float from, float to = 0) =>
        Wave(seconds, from, to, static (turn, step) => (2 * turn) - 1 - Corner(turn, step));

    /// <summary>Hollow: reeds and shells.</summary>
    public static Sound Square(float seconds, float from, float to = 0) => Wave(seconds, from, to, static (turn, step) =>
        (turn < 0.5f ? 1 : -1) + Corner(turn, step) - Corner((turn + 0.5f) % 1, step));

    public static Sound Noise(float seconds, int seed = 1)
    {
        float[] samples = new float[(int)(seconds * Sound.Rate)];
        var chance = new Chance(seed);
        foreach (ref float sample in samples.AsSpan())
        {
            sample = chance.Between(-1, 1);
        }

        return new Sound(samples);
    }

    /// <summary>A string that is plucked.</summary>
    /// <param name="soft">0 to 1: nylon rather than wire.</param>
    public static Sound Pluck(float pitch, float seconds, float soft = 0.5f)
    {
        float[] samples = new float[(int)(seconds * Sound.Rate)];
        float period = Sound.Rate / pitch;
        int length = (int)(period - 0.6f);
        float[] wire = [.. Noise((length + 0.5f) / Sound.Rate, (int)pitch).Low(8000 - (soft * 6500)).Samples];

        // The wire is a whole number of samples long; the rest of its pitch comes from a delay that is none.
        float rest = period - length - 0.5f;
        float bend = (1 - rest) / (1 + rest);
        float loss = MathF.Pow(0.001f, period / (Sound.Rate * (1.2f + (220 / pitch))));
        float last = 0;
        float before = 0;
        float after = 0;
        for (int i = 0, place = 0; i < samples.Length; i++, place = place + 1 == length ? 0 : place + 1)
        {
            float heard = samples[i] = wire[place];
            float worn = (heard + last) * 0.5f * loss;
            after = (bend * (worn - after)) + before;
            last = heard;
            before = worn;
            wire[place] = after;
        }

        return new Sound(samples).High(pitch * 0.5f).Fade(0.001f, seconds * 0.4f);
    }

    /// <summary>Something hard that is struck and rings.</summary>
    /// <param name="parts">For each tone in it: how many times the pitch, how loud, and seconds until a third is left.</param>
    public static Sound Struck(float pitch, params ReadOnlySpan<(float Times, float Volume, float Decay)> parts)
    {
        float longest = 0;
        foreach ((_, _, float decay) in parts)
        {
            longest = Math.Max(longest, decay);
        }

        float[] samples = new float[(int)(longest * 6 * Sound.Rate)];
        foreach ((float times, float volume, float decay) in parts)
        {
            float turn = MathF.Tau * pitch * times / Sound.Rate;
            if (turn > 2.8f)
            {
                continue;
            }

            // A point that turns and shrinks draws a fading tone.
            double shrink = Math.Exp(-1 / (decay * Sound.Rate));
            double cos = Math.Cos(turn) * shrink;
            double sin = Math.Sin(turn) * shrink;
            (double x, double y) = (volume, 0);
            for (int i = 0; i < samples.Length; i++)
            {
                samples[i] += (float)y;
                (x, y) = ((x * cos) - (y * sin), (x * sin) + (y * cos));
            }
        }

        return new Sound(samples);
    }

    /// <summary>One after another, each changed by its number.</summary>
    /// <param name="gap">Seconds from one beginning to the next.</param>
    public static Sound Row(int count, float gap, Func<int, Sound> make)
    {
        Sound[] parts = [.. Enumerable.Range(0, count).Select(make)];
        int Start(int part) => (int)(part * gap * Sound.Rate);
        float[] samples = new float[parts.Select((part, i) => Start(i) + part.Samples.Length).DefaultIfEmpty().Max()];
        for (int i = 0; i < count; i++)
        {
            Span<float> place = samples.AsSpan(Start(i));
            ReadOnlySpan<float> part = parts[i].Samples;
            for (int k = 0; k < part.Length; k++)
            {
                place[k] += part[k];
            }
        }

        return new Sound(samples);
    }

    private static Sound Wave(float seconds, float from, float to, Func<float, float, float> shape)
    {
        float[] samples = new float[(int)(seconds * Sound.Rate)];
        double step = from / Sound.Rate;
        double glide = to <= 0 ? 1 : Math.Pow(to / from, 1.0 / samples.Length);
        double turn = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            samples[i] = shape((float)turn, (float)step);
            turn = (turn + step) % 1;
            step *= glide;
        }

        return new Sound(samples);
    }

    /// <summary>Rounds the jump of a wave: hard corners whistle.</summary>
    private static float Corner(float turn, float step)
    {
        if (turn < step)
        {
            float way = turn / step;
            return (2 * way) - (way * way) - 1;
        }

        if (turn > 1 - step)
        {
            float way = (turn - 1) / step;
            return (way * way) + (2 * way) + 1;
        }

        return 0;
    }
}
