namespace Vantor;

/// <summary>Recorded or computed sound. It keeps 16 bits of a sample, as a CD does: nobody hears more, and a game holds hundreds of sounds.</summary>
/// <param name="length">Of all channels together.</param>
public sealed class SoundData(int length, int rate, int channels)
{
    /// <param name="samples">From -1 to 1, channels interleaved.</param>
    public SoundData(ReadOnlySpan<float> samples, int rate = 44100, int channels = 1)
        : this(samples.Length, rate, channels) => Write(samples);

    /// <summary>From -<see cref="short.MaxValue"/> to <see cref="short.MaxValue"/>, channels interleaved.</summary>
    public short[] Samples { get; } = new short[length];

    public int Rate => rate;

    public int Channels => channels;

    public double Seconds => Samples.Length / (double)(Rate * Channels);

    /// <param name="samples">From -1 to 1, channels interleaved.</param>
    public void Write(ReadOnlySpan<float> samples)
    {
        for (int i = 0; i < samples.Length; i++)
        {
            Samples[i] = (short)MathF.Round(Math.Clamp(samples[i], -1, 1) * short.MaxValue);
        }
    }
}
