namespace Vantor;

/// <summary>All voices that sound, and the mixes they are heard through. Sound knows no game speed.</summary>
public sealed class SoundStage
{
    /// <summary>A single sound that comes later than this would belong to nothing that one sees.</summary>
    private const float LongestDelay = 0.4f;

    private readonly GameEngine engine;
    private readonly List<PlayingVoice> voices = [];
    private readonly Dictionary<string, MixState> mixes = [];

    public SoundStage(GameEngine engine)
    {
        this.engine = engine;
        engine.Phases.Add(FramePhase.Visibility, Update, order: 10);
    }

    /// <summary>How loud the player wants groups to be, by name; those that are missing sound in full.</summary>
    public Dictionary<string, float> Levels { get; } = [];

    /// <summary>Moves a mixer to a snapshot, in real time. False, with nothing changed, when it has none of that name.</summary>
    public bool MoveTo(MixingDesk mixer, string snapshot, float seconds) => MoveTo(mixer, [(snapshot, 1)], seconds);

    /// <summary>Moves a mixer to a weighted mean of snapshots.</summary>
    public bool MoveTo(MixingDesk mixer, IReadOnlyList<(string Snapshot, float Weight)> parts, float seconds)
    {
        if (parts.Any(p => !mixer.Has(p.Snapshot)) || parts.Sum(static p => p.Weight) <= 0)
        {
            return false;
        }

        MixOf(mixer).Blend(parts, seconds);
        return true;
    }

    /// <summary>What a mixer does to a group at this moment.</summary>
    public GroupMix Heard(MixingDesk? mixer, string group) => mixer is null ? new GroupMix() : MixOf(mixer)[group];

    internal PlayingVoice Start(SoundSource source, SoundClip clip, float volume, bool loop)
    {
        var voice = new PlayingVoice(source, clip, volume, loop);
        Begin(voice);
        voices.Add(voice);
        return voice;
    }

    internal void Stop(PlayingVoice voice)
    {
        if (voice.Number > 0)
        {
            engine.Platform.Sound.Stop(voice.Number);
        }

        voices.Remove(voice);
    }

    internal bool IsPlaying(PlayingVoice voice) =>
        voice.Number > 0 ? engine.Platform.Sound.IsPlaying(voice.Number) : voices.Contains(voice);

    private void Begin(PlayingVoice voice)
    {
        if (voice.Clip.Data is { } data)
        {
            voice.Settings = SettingsOf(voice);
            voice.Number = engine.Platform.Sound.Start(data, voice.Settings);
        }
    }

    /// <returns>False when the sound will not come, or comes too late.</returns>
    private bool Await(PlayingVoice voice)
    {
        if (voice.Clip.Making.Exception is { } failure)
        {
            engine.Log.Failure(failure, $"Sound {voice.Clip.Name}");
            return false;
        }

        voice.Waited += engine.Time.RealFrameTime;
        if (!voice.Loop && voice.Waited > LongestDelay)
        {
            return false;
        }

        Begin(voice);
        return true;
    }

    /// <summary>By name, so that the mix outlives the file's copy from which it was set.</summary>
    private MixState MixOf(MixingDesk mixer)
    {
        if (!mixes.TryGetValue(mixer.Name, out MixState? mix))
        {
            mix = new MixState(mixer);
            mixes.Add(mixer.Name, mix);
        }
        else if (mixer.Alive())
        {
            mix.Desk = mixer;
        }

        return mix;
    }

    private void Update()
    {
        foreach (MixState mix in mixes.Values)
        {
            mix.Advance(engine.Time.RealFrameTime);
        }

        for (int i = voices.Count - 1; i >= 0; i--)
        {
            PlayingVoice voice = voices[i];
            if (voice.Number == 0 ? !Await(voice) : !IsPlaying(voice))
            {
                voices.RemoveAt(i);
                continue;
            }

            if (voice.Number == 0)
            {
                continue;
            }

            VoiceSettings settings = SettingsOf(voice);
            if (settings != voice.Settings)
            {
                voice.Settings = settings;
                engine.Platform.Sound.Change(voice.Number, settings);
            }
        }
    }

    private VoiceSettings SettingsOf(PlayingVoice voice)
    {
        SoundSource source = voice.Source;
        GroupMix mix = Heard(source.Mixer, source.Group);
        return new VoiceSettings(voice.Volume * source.Volume * mix.Volume * Levels.GetValueOrDefault(source.Group, 1), source.Pitch, voice.Loop, mix.Muffle);
    }
}
