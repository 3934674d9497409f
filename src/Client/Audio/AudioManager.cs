using Vantor;
using ZOLT.Art.Sounds;

namespace ZOLT;

/// <summary>Plays the game's sounds and music by name and moves the whole mix from one mood to another.</summary>
[ManagerKey(ManagerName.Audio)]
public sealed class AudioManager : Manager
{
    private const string PlainMix = "SS_UI_CLOSE";

    private readonly MusicPieces bgms;

    /// <summary>For each limited sound, the game times at which its plays give their places free.</summary>
    private readonly Dictionary<string, List<double>> takenPlaces = [];

    private readonly Dictionary<Type, AudioMediator> mediators = [];

    public AudioManager() =>
        bgms = new MusicPieces((source, volume, seconds) => StartRoutine(Fade(0, source, volume, seconds, null)));

    /// <summary>The pieces of music that have begun. Only the latest is heard.</summary>
    public IReadOnlyCollection<string> Music => bgms.Keys;

    internal IEnumerable<AudioMediator> Mediators => mediators.Values;

    private MixingDesk? Mixer => GlobalAssetbundleReference.GetInstance().Mixer.GetResrouce<MixingDesk>();

    public static AudioEvent? GetEventByKey(string eventKey) =>
        GlobalAssetbundleReference.GetInstance().AudioEvent.GetResource<AudioEvent>(eventKey.Trim());

    /// <summary>Plays a sound once, or music until it is stopped. A name without a file stays silent.</summary>
    /// <param name="music">Music begins anew when it plays already.</param>
    public void Play(string eventKey, bool music = false) => Play(eventKey, GetEventByKey(eventKey), music);

    /// <summary>Plays as soon as the event has been loaded, and meanwhile lets the game go on.</summary>
    public void PlayAsync(string eventKey, bool music = false) =>
        GlobalAssetbundleReference.GetInstance().AudioEvent.GetResourceAsync<AudioEvent>(eventKey.Trim(), sound => Play(eventKey, sound, music));

    /// <summary>Plays a sound beside the music for as long as an object lives. Null for a name without a file.</summary>
    public SoundSource? PlayWhile(SceneObject owner, string eventKey)
    {
        SoundSource? source = GetEventByKey(eventKey) is { Clips.Count: > 0 } sound ? Start(sound, loop: true) : null;
        source?.SceneObject.SetParent(owner, keepWorldPose: false);
        return source;
    }

    /// <summary>Ends a piece of music; the one before it is heard again.</summary>
    public void Stop(string eventKey) => bgms.Remove(eventKey);

    /// <param name="name">Exactly as the mixer has it, blanks included.</param>
    /// <param name="time">Seconds that the change takes.</param>
    public void TransitionToSnapshot(string name, float time)
    {
        if (Mixer is not { } mixer || !Engine.Part<SoundStage>().MoveTo(mixer, name, time))
        {
            Engine.Log.Error($"unknown snapshot {name}");
        }
    }

    /// <summary>Lets a source fall silent after a delay; it goes on playing.</summary>
    public Routine FadeOut(float delay, SoundSource source, float fadeTime, Action? callback = null) =>
        StartRoutine(Fade(delay, source, 0, fadeTime, callback));

    /// <summary>Starts a source and lets it rise to its volume.</summary>
    public Routine FadeIn(SoundSource source, float fadeTime, Action? callback = null)
    {
        float volume = source.Volume;
        source.Volume = 0;
        source.Play();
        return StartRoutine(Fade(0, source, volume, fadeTime, callback));
    }

    /// <summary>The one mediator of a class.</summary>
    public T Mediator<T>()
        where T : AudioMediator, new()
    {
        if (!mediators.TryGetValue(typeof(T), out AudioMediator? mediator))
        {
            mediators.Add(typeof(T), mediator = new T { Audio = this });
        }

        return (T)mediator;
    }

    public override void Restart()
    {
        foreach (string key in bgms.Keys)
        {
            Stop(key);
        }

        mediators.Clear();
        TransitionToSnapshot(PlainMix, 0);
    }

    protected override void OnCreated()
    {
        Engine.Assets.AddMaker(new SoundMaker());
        SoundLevels.Restore(Engine);

        // Pages and cameras go with their scene, without giving the music back. The next scene brings its own mix.
        SceneSwitchManager.UnloadingScene += mediators.Clear;
    }

    private void Play(string eventKey, AudioEvent? sound, bool music)
    {
        if (sound is not { Clips.Count: > 0 })
        {
            if (sound is not null)
            {
                Engine.Log.Error("no audio in " + sound.Name);
            }

            return;
        }

        if (music)
        {
            Stop(eventKey);
            SoundSource source = Start(sound, loop: true);
            bgms.Add(eventKey, source, sound.fadeInDuration);

            // What ends a piece runs on its own source, so that it never cuts a later one.
            if (sound.fadeOutDuration > 0)
            {
                source.StartRoutine(FadeAway(eventKey, sound));
            }

            if (sound.EndsWithNextScene)
            {
                source.StartRoutine(EndWithNextScene(eventKey, SceneSwitchManager));
            }
        }
        else if (HasFreePlace(sound))
        {
            // The sound outlives its source.
            SoundSource source = Start(sound, loop: false);
            double length = source.Clip?.Data?.Seconds ?? 0;
            if (sound.MaxCount > 0)
            {
                takenPlaces[sound.Name].Add(Engine.Time.Now + Math.Min(length, sound.RestrictDuration));
            }

            source.SceneObject.Destroy();
        }
    }

    private static IEnumerator<Wait?> Fade(float delay, SoundSource source, float to, float time, Action? callback)
    {
        if (delay > 0)
        {
            yield return Wait.Seconds(delay);
        }

        float from = source.Volume;
        for (float passed = 0; from != to && passed < time && source.Alive(); passed += source.Engine.Time.FrameTime)
        {
            source.Volume = float.Lerp(from, to, passed / time);
            yield return null;
        }

        if (source.Alive())
        {
            source.Volume = to;
        }

        callback?.Invoke();
    }

    private IEnumerator<Wait?> FadeAway(string eventKey, AudioEvent music)
    {
        yield return Wait.Seconds(music.fadeOutAt);
        bgms.FadeOut(eventKey, music.fadeOutDuration);
        yield return Wait.Seconds(music.fadeOutDuration);
        Stop(eventKey);
    }

    private IEnumerator<Wait?> EndWithNextScene(string eventKey, SceneSwitchManager scenes)
    {
        int changes = scenes.Changes;
        yield return Wait.Until(() => scenes.Changes > changes && !scenes.IsSwitching);
        Stop(eventKey);
    }

    private SoundSource Start(AudioEvent sound, bool loop)
    {
        SoundSource source = new SceneObject(sound.Name, SceneObject).AddScript<SoundSource>(s =>
        {
            s.Clip = Engine.Random.Pick(sound.Clips);
            s.Volume = sound.Volume;
            s.Loop = loop;
            (s.Mixer, s.Group) = (Mixer, sound.Group);
        });
        source.Play();
        return source;
    }

    /// <summary>A place is free again when its sound has ended, or after the time that the event sets.</summary>
    private bool HasFreePlace(AudioEvent sound)
    {
        if (sound.MaxCount <= 0)
        {
            return true;
        }

        if (!takenPlaces.TryGetValue(sound.Name, out List<double>? places))
        {
            takenPlaces.Add(sound.Name, places = []);
        }

        places.RemoveAll(end => end <= Engine.Time.Now);
        return places.Count < sound.MaxCount;
    }
}
