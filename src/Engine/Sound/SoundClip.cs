namespace Vantor;

/// <summary>A sound that sources can play.</summary>
public sealed class SoundClip(SoundData data) : Asset
{
    public SoundData Data { get; } = data;

    public double Seconds => Data.Seconds;
}
