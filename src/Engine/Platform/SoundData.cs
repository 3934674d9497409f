namespace Vantor;

/// <summary>Recorded or computed sound: samples from -1 to 1, channels interleaved.</summary>
public sealed record SoundData(float[] Samples, int Rate = 44100, int Channels = 1)
{
    public double Seconds => Samples.Length / (double)(Rate * Channels);
}
