using Vantor;

namespace ZOLT;

/// <summary>Lets the sound of its place swell, a step a frame.</summary>
public sealed class SNDSoundFadeIn : Base
{
    public float volumeChangeSpeed { get; set; } = 0.01f;

    public float maxVolume { get; set; } = 0.3f;

    public float initVolume { get; set; }

    public SoundSource sound { get; set; } = null!;

    /// <summary>The sound, with its object, stays out of boss fights.</summary>
    public bool TriggerOnlyInRaidMode { get; set; }

    protected override void OnStart()
    {
        if (TriggerOnlyInRaidMode && SceneSwitchManager.GetCurrentScene() == SceneType.RAID)
        {
            SceneObject.Destroy();
            return;
        }

        StartRoutine(Rise());
    }

    private IEnumerator<Wait?> Rise()
    {
        sound.Volume = initVolume;
        while (sound.Volume <= maxVolume)
        {
            sound.Volume += volumeChangeSpeed;
            yield return null;
        }
    }
}
