/*
 * Makes the noises of water, wood, metal, stone and crowds by mixing struck partials, gliding
 * sines and filtered noise from Tones. Small sounds are built into larger ones: Bubble into
 * Bubbles and those into Splash, Shell into Coin and that into Coins, Wood and Thud into Bite.
 * Methods with a seed draw their noise or chances from it, so callers pass different seeds to get
 * variations.
 */
namespace ZOLT.Art.Sounds;

/// <summary>What things and water sound like when something happens to them.</summary>
public static class Matter
{
    /// <summary>One bubble: the smaller, the higher, and it rises while it rings.</summary>
    public static Sound Bubble(float pitch, float decay = 0.045f) =>
        Tones.Sine(decay * 5, pitch, pitch * 1.8f).Fade(0.003f, decay);

    /// <summary>Many bubbles, close together at first.</summary>
    public static Sound Bubbles(int count, float seconds, float low = 350, float high = 1600, int seed = 1)
    {
        // One source of chance serves the whole row, so the order of the draws matters: place,
        // pitch, decay, loudness. A draw added or moved changes the bubbles of every seed.
        var chance = new Chance(seed);
        return Tones.Row(count, 0, _ =>
        {
            // Row adds no gap here, so At alone spreads the bubbles. Squaring crowds them towards
            // the start: a draw of 0.5 lands at a quarter of the time.
            float place = chance.Between(0, 1);
            return Bubble(chance.Between(low, high), chance.Between(0.015f, 0.05f)).At(place * place * seconds) * chance.Between(0.3f, 1);
        });
    }

    /// <summary>Water that is moved: a fin, a body, a current.</summary>
    /// <param name="from">How bright it begins.</param>
    public static Sound Rush(float seconds, float from, float to, float summit = 0.4f, int seed = 1) =>
        Tones.Noise(seconds, seed).Band(from, to, 1.1f).Swell(summit);

    /// <summary>
    /// A bigger splash is longer, deeper and has more bubbles: size 2 doubles the lengths, halves
    /// the sine to 95 to 35 hertz and gives 28 bubbles. The count is cut to a whole number, 7 for
    /// 0.55. Size must be above 0, since the pitches are divided by it.
    /// </summary>
    public static Sound Splash(float size = 1, int seed = 1) =>
        (Tones.Noise(0.7f * size, seed).Band(2600, 500, 0.8f).Fade(0.004f, 0.13f * size) * 1.4f)
        + (Tones.Sine(0.3f * size, 190 / size, 70 / size).Fade(0.004f, 0.07f * size) * 0.7f)
        + (Bubbles((int)(14 * size), 0.5f * size, 400, 1900, seed).At(0.06f) * 0.35f);

    public static Sound Wood(float pitch, float decay = 0.035f) =>
        Tones.Struck(pitch, (1, 0.7f, decay), (2.57f, 0.4f, decay * 0.6f), (4.6f, 0.2f, decay * 0.35f))
        + (Tones.Noise(0.02f).Low(3500).Fade(0.001f, 0.004f) * 0.4f);

    public static Sound Shell(float pitch = 2400) =>
        Tones.Struck(pitch, (1, 0.6f, 0.012f), (1.71f, 0.5f, 0.01f), (2.9f, 0.3f, 0.006f)) + (Tones.Noise(0.01f).High(3000).Fade(0.0005f, 0.002f) * 0.4f);

    /// <summary>
    /// The factors are not whole numbers, so the partials do not blend into one clear note, and it
    /// sounds like a plate rather than a string.
    /// </summary>
    public static Sound Metal(float pitch, float decay = 0.2f) => Tones.Struck(
        pitch, (1, 0.4f, decay), (1.48f, 0.4f, decay * 0.8f), (2.31f, 0.35f, decay * 0.6f), (3.87f, 0.25f, decay * 0.4f), (5.21f, 0.15f, decay * 0.25f));

    public static Sound Coin(int seed = 1)
    {
        // The seed fixes the pitch: equal seeds give the same coin.
        float pitch = new Chance(seed).Between(2300, 3100);
        return Tones.Struck(pitch, (1, 0.5f, 0.07f), (1.52f, 0.4f, 0.06f), (2.43f, 0.25f, 0.035f)) + (Shell(pitch * 1.3f) * 0.4f);
    }

    public static Sound Coins(int count, float seconds, int seed = 1)
    {
        var chance = new Chance(seed);
        // Each coin falls at a chance moment within its own slot, so they stay in order yet
        // uneven: 9 coins in 0.5 seconds have slots of 0.056. Seeds count up from seed to vary
        // their pitches.
        return Tones.Row(count, seconds / count, i => Coin(seed + i).At(chance.Between(0, seconds / count)) * chance.Between(0.4f, 1));
    }

    public static Sound Stone(float seconds, int seed = 1) =>
        (Tones.Noise(seconds, seed).Low(240, 120).Tremble(23, 0.8f) * 2.5f) + (Tones.Noise(seconds, seed + 1).Band(900, 500, 1).Tremble(31, 1) * 0.5f);

    /// <summary>
    /// Drive comes before Fade, so it works on the sine at full level and not on a tail that is
    /// dying away. The noise keeps its 0.2 seconds whatever the decay.
    /// </summary>
    public static Sound Thud(float pitch = 75, float decay = 0.12f) =>
        Tones.Sine(decay * 5, pitch * 1.8f, pitch * 0.7f).Drive(1.6f).Fade(0.002f, decay) + (Tones.Noise(0.2f).Low(500).Fade(0.002f, 0.04f) * 0.8f);

    /// <summary>Teeth that close on something.</summary>
    public static Sound Bite(int seed = 1) =>
        Tones.Row(3, 0.018f, i => Wood(850 - (i * 130) + (seed * 40), 0.014f) * (1 - (i * 0.2f)))
        + (Tones.Noise(0.16f, seed).Band(1700, 500, 1.2f).Fade(0.002f, 0.035f) * 1.2f) + (Thud(110, 0.05f) * 0.6f);

    /// <summary>A crowd that breathes out one vowel: the higher it ends, the happier.</summary>
    public static Sound Crowd(float seconds, float from, float to, int seed = 1)
    {
        var chance = new Chance(seed);
        Sound voices = Tones.Row(9, 0, _ =>
        {
            // One factor scales both ends of the glide, so the voices differ in height but rise by
            // the same interval.
            float pitch = chance.Between(0.75f, 1.5f);
            return Tones.Saw(seconds, from * pitch, to * pitch).Tremble(chance.Between(4, 7), 0.5f).At(chance.Between(0, 0.12f));
        });
        // The bands around 700 to 900 and at 1500 hertz shape the vowel and stay put whatever the
        // voices' pitch; the noise adds breath.
        return ((voices.Band(700, 900, 1.5f) * 0.4f) + (voices.Band(1500, 0, 3) * 0.2f) + (Tones.Noise(seconds, seed).Band(1100, 1500, 0.8f) * 0.45f))
            .Swell(0.3f);
    }
}
