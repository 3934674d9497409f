using Vantor;

namespace ZOLT;

/// <summary>Lets the sound of its place swell, a step a frame.</summary>
public sealed class SNDSoundFadeIn : Base
{
    public float volumeChangeSpeed = 0.01f;
    public float maxVolume = 0.3f;
    public float initVolume;
    public SoundSource sound = null!;

    /// <summary>The sound, with its object, stays out of boss fights.</summary>
    public bool TriggerOnlyInRaidMode;

    protected override void OnStart()
    {
        if (TriggerOnlyInRaidMode && SceneSwitchManager?.GetCurrentScene() == SceneType.RAID)
        {
            SceneObject.Destroy();
        }

        StartRoutine(Rise());
    }

    private IEnumerator<Wait?> Rise()
    {
        for (sound.Volume = initVolume; sound.Volume <= maxVolume; sound.Volume += volumeChangeSpeed)
        {
            yield return null;
        }
    }
}
