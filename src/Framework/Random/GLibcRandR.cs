namespace Dorvane.BaseGame.Core.Random;

/// <summary>
/// Linear congruential generator with 32 bits of state. Each draw takes exactly one step, so the number of draws is
/// all that two sides must agree on.
/// </summary>
public sealed class GLibcRandR : IRandom
{
    private uint seed;
    private uint state;

    /// <param name="seed">0 takes the device's clock instead.</param>
    public GLibcRandR(long seed) => SetSeed(seed == 0 ? ClockSeed() : seed);

    public void SetSeed(long seed) => state = this.seed = unchecked((uint)seed);

    /// <summary>Starts the sequence of the last seed again.</summary>
    public void Reset() => state = seed;

    public int Next()
    {
        uint result = Step() % 2048;
        result = (result << 10) | (Step() % 1024);
        result = (result << 10) | (Step() % 1024);
        return (int)result;
    }

    /// <remarks>0 gives the whole draw, a negative limit counts as its opposite.</remarks>
    public int Next(int max)
    {
        int drawn = Next();
        return max == 0 ? drawn : drawn % max;
    }

    public int Next(int min, int max)
    {
        if (max <= min)
        {
            throw new ArgumentException($"parameter max: {max} must bigger than min: {min}");
        }

        int span = unchecked(max - min);
        int drawn = Next();
        return unchecked((drawn % span) + min);
    }

    public void Rescue(long state) => this.state = unchecked((uint)state);

    public long GetState() => state;

#pragma warning disable RS0030 // Only for generators that nobody has to repeat.
    private static long ClockSeed() => DateTime.Now.Ticks / TimeSpan.TicksPerMillisecond;
#pragma warning restore RS0030

    private uint Step()
    {
        state = unchecked((state * 1103515245u) + 12345u);
        return state >> 16;
    }
}
