namespace Vantor;

/// <summary>Movements of a tree's objects over time, changes of its scripts' fields, and calls at certain moments.</summary>
public sealed class AnimationClip : DataAsset, IAuthoredCheck
{
    private BakedTrack[]? baked;
    private float lastKey = -1;

    /// <summary>Seconds; when not set, the time of the last key. Ask for it when all tracks are there.</summary>
    public float Length
    {
        get => field > 0 ? field : lastKey >= 0 ? lastKey : lastKey = FindLastKey();
        set;
    }

    public bool Loops { get; set; }

    public List<PoseTrack> Poses { get; } = [];

    public List<ValueTrack> Values { get; } = [];

    /// <summary>In order of time.</summary>
    public List<ClipEvent> Events { get; } = [];

    /// <summary>The poses as they are played: change no track after the first use.</summary>
    internal BakedTrack[] Baked => baked ??= [.. Poses.Select(track => new BakedTrack(track, Length, Loops))];

    private float FindLastKey() => Poses.SelectMany(static p => p.Move.Concat(p.Turn).Concat(p.Size)).Select(static k => k.X)
        .Concat(Values.Select(static v => v.Curve.Length)).Concat(Events.Select(static e => e.Time)).DefaultIfEmpty().Max();

    void IAuthoredCheck.Check(Action<string> report)
    {
        if (!Events.Select(static e => e.Time).SequenceEqual(Events.Select(static e => e.Time).Order()))
        {
            report("events stand in order of time");
        }
    }
}
