using Vantor;

namespace ZOLT;

/// <summary>Lets the sound of its place swell, a step a frame.</summary>
public sealed class SNDSoundFadeIn : Script
{
    public float volumeChangeSpeed = 0.01f;
    public float maxVolume = 0.3f;
    public float initVolume;
    public SoundSource sound = null!;

    protected override void OnStart() => StartRoutine(Rise());

    private IEnumerator<Wait?> Rise()
    {
        for (sound.Volume = initVolume; sound.Volume <= maxVolume; sound.Volume += volumeChangeSpeed)
        {
            yield return null;
        }
    }
}
