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
