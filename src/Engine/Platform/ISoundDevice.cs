namespace Vantor;

/// <summary>Plays samples. Which sounds play, how loud and how long they live is decided by the engine.</summary>
public interface ISoundDevice
{
    /// <summary>Starts a sound and returns its voice, a number that is not used again.</summary>
    int Start(SoundData sound, in VoiceSettings settings);

    void Change(int voice, in VoiceSettings settings);

    void Stop(int voice);

    /// <summary>False once the sound has played out or was stopped.</summary>
    bool IsPlaying(int voice);

    /// <summary>Holds or continues all voices, while the window is minimised.</summary>
    void Pause(bool paused);
}

/// <param name="Volume">0 to 1, linear.</param>
/// <param name="Pitch">1 is the recorded pitch and speed.</param>
/// <param name="Loop">Start again at the end.</param>
/// <param name="Muffle">0 open to 1 as if heard through a wall of water.</param>
public readonly record struct VoiceSettings(float Volume, float Pitch = 1, bool Loop = false, float Muffle = 0);

/// <summary>Recorded or computed sound: samples from -1 to 1, channels interleaved.</summary>
public sealed record SoundData(float[] Samples, int Rate = 44100, int Channels = 1)
{
    public double Seconds => Samples.Length / (double)(Rate * Channels);
}
