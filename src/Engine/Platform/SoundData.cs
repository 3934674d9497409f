namespace Vantor;

/// <summary>Recorded or computed sound. It keeps 16 bits of a sample, as a CD does: nobody hears more, and a game holds hundreds of sounds.</summary>
/// <param name="samples">From -1 to 1, channels interleaved.</param>
public sealed class SoundData(ReadOnlySpan<float> samples, int rate = 44100, int channels = 1)
{
    /// <summary>From -<see cref="short.MaxValue"/> to <see cref="short.MaxValue"/>, channels interleaved.</summary>
    public short[] Samples { get; } = Round(samples);

    public int Rate => rate;

    public int Channels => channels;

    public double Seconds => Samples.Length / (double)(Rate * Channels);

    private static short[] Round(ReadOnlySpan<float> samples)
    {
        short[] rounded = new short[samples.Length];
        for (int i = 0; i < rounded.Length; i++)
        {
            rounded[i] = (short)MathF.Round(Math.Clamp(samples[i], -1, 1) * short.MaxValue);
        }

        return rounded;
    }
}
