using Vantor;

namespace ZOLT;

/// <summary>Plays one of several clips, each time a little different; animations call it.</summary>
public sealed class audioRandomContainer : Script
{
    public float SNDminPitch { get; set; } = 1;

    public float SNDmaxPitch { get; set; } = 1;

    public float SNDminVol { get; set; } = 1;

    public float SNDmaxVol { get; set; } = 1;

    public string output { get; set; } = "";

    public SoundSource source { get; set; } = null!;

    /// <summary>Also plays once when its object comes into the scene.</summary>
    public bool PlaysAtStart { get; set; }

    public List<SoundClip> clips { get; } = [];

    public void PlayRandomSound()
    {
        source.Group = output;
        source.Pitch = Engine.Random.Range(SNDminPitch, SNDmaxPitch);
        source.Volume = Engine.Random.Range(SNDminVol, SNDmaxVol);
        source.PlayOnce(Engine.Random.Pick(clips));
    }

    protected override void OnStart()
    {
        if (PlaysAtStart)
        {
            PlayRandomSound();
        }
    }
}
