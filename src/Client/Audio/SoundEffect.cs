namespace ZOLT;

/// <summary>Sounds when its object comes into the scene. Effects, pages and ambience carry it with the names of their events.</summary>
/// <remarks>Music and sounds that come again fall silent with a hidden object, and go on when it is shown again.</remarks>
public sealed class SoundEffect : Base
{
    private bool hasStarted;

    /// <summary>What is played, in this order.</summary>
    public List<string> Events { get; } = [];

    /// <summary>The events are music, which goes on as long as the object is there, unless it waits for the next scene.</summary>
    public bool Music { get; set; }

    /// <summary>Plays before any script of the object starts, rather than just before its first frame.</summary>
    public bool AtCreation { get; set; }

    /// <summary>Seconds until the first play.</summary>
    public float Delay { get; set; }

    /// <summary>Seconds between further plays; 0 plays once.</summary>
    public float Period { get; set; }

    /// <summary>A mix that comes with the object.</summary>
    public string Snapshot { get; set; } = "";

    public float SnapshotTime { get; set; }

    protected override void OnCreated()
    {
        if (AtCreation)
        {
            Play();
        }
    }

    protected override void OnEnabled()
    {
        if (hasStarted && (Music || Period > 0))
        {
            Begin(Music ? 0 : Delay);
        }
    }

    protected override void OnStart()
    {
        hasStarted = true;
        if (!AtCreation || Delay > 0 || Period > 0)
        {
            Begin(Delay);
        }
    }

    protected override void OnDisabled()
    {
        StopTimer(nameof(Play));
        if (Music)
        {
            foreach (string piece in Events.Where(static e => AudioManager.GetEventByKey(e) is not { EndsWithNextScene: true }))
            {
                AudioManager.Stop(piece);
            }
        }
    }

    private void Begin(float delay)
    {
        if (delay > 0 || Period > 0)
        {
            StartTimer(nameof(Play), delay, Play, Period > 0 ? Period : null);
        }
        else
        {
            Play();
        }
    }

    private void Play()
    {
        Events.ForEach(e => AudioManager.Play(e, Music));
        if (Snapshot.Length > 0)
        {
            AudioManager.TransitionToSnapshot(Snapshot, SnapshotTime);
        }
    }
}
