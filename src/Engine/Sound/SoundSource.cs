namespace Vantor;

/// <summary>Plays sounds for its object.</summary>
/// <remarks>
/// A sound that does not loop plays to its end even when its object is hidden or destroyed: fast game time ends objects long
/// before their sounds. Only <see cref="Stop"/> cuts it off.
/// </remarks>
public sealed class SoundSource : Script
{
    private readonly List<PlayingVoice> voices = [];

    public SoundClip? Clip { get; set; }

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    public bool Loop { get; set; }

    public bool PlaysAtStart { get; set; }

    /// <summary>Whose snapshots the sounds are heard through; none leaves them as they are.</summary>
    public MixingDesk? Mixer { get; set; }

    public string Group { get; set; } = "";

    public bool IsPlaying
    {
        get
        {
            SoundStage stage = Engine.Part<SoundStage>();
            return voices.Exists(stage.IsPlaying);
        }
    }

    /// <summary>Plays the clip from its beginning, in place of what this call started before.</summary>
    public void Play()
    {
        Stop();
        Start(Clip, 1, Loop);
    }

    /// <summary>Plays a clip once, over whatever is playing.</summary>
    public void PlayOnce(SoundClip? clip, float volume = 1) => Start(clip, volume, loop: false);

    public void Stop()
    {
        voices.ForEach(Engine.Part<SoundStage>().Stop);
        voices.Clear();
    }

    protected override void OnEnabled()
    {
        if (PlaysAtStart)
        {
            Play();
        }
    }

    protected override void OnDisabled()
    {
        foreach (PlayingVoice voice in voices.Where(static v => v.Loop).ToArray())
        {
            Engine.Part<SoundStage>().Stop(voice);
            voices.Remove(voice);
        }
    }

    private void Start(SoundClip? clip, float volume, bool loop)
    {
        SoundStage stage = Engine.Part<SoundStage>();
        voices.RemoveAll(v => !stage.IsPlaying(v));
        if (clip.Alive())
        {
            voices.Add(stage.Start(this, clip, volume, loop));
        }
    }
}
