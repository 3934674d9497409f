using Vantor;

namespace ZOLT;

/// <summary>Notes when each step of loading began and how long it took. In a player's game it notes nothing.</summary>
public sealed class ProfilerLoading(GameEngine engine)
{
    public const string SwitchScene = "loading...SwitchScene";

    private readonly OrderedDictionary<string, Loadingsample> records = [];

    public bool IsRecording { get; set; }

    /// <summary>Notes a moment; its period is the time since the program began.</summary>
    public void LogCurrentTime(string label)
    {
        if (Begin(label) is { } sample)
        {
            sample.end = sample.start;
            sample.period = sample.start;
            sample.frameEnd = sample.frameStart;
        }
    }

    /// <summary>A label that is begun again counts from the later beginning.</summary>
    public void BeginSample(string label) => Begin(label)?.count += 1;

    /// <summary>A sample that ends with a block.</summary>
    public IDisposable Measure(string label)
    {
        BeginSample(label);
        return new OpenSample(this, label);
    }

    /// <summary>Marks a moment in the log.</summary>
    public void SetFlag(string flag)
    {
        if (IsRecording)
        {
            engine.Log.Warning("SetFlag:" + flag);
        }
    }

    public void EndSample(string label)
    {
        if (IsRecording && records.Count == 0)
        {
            engine.Log.Error("impossible");
        }

        if (records.GetValueOrDefault(label) is { count: > 0 } sample)
        {
            sample.count--;
            (sample.end, sample.frameEnd) = (engine.Time.RealNow, engine.Time.FrameCount);
            sample.period = sample.end - sample.start;
        }
    }

    /// <summary>Period, first and last frame, beginning and end of one label; null when it was never noted.</summary>
    public string? Loadingtime(string label) => records.GetValueOrDefault(label) is { } s
        ? $"T:{s.period:0.00},FS:{s.frameStart},FE:{s.frameEnd},S:{s.start:0.00},E:{s.end:0.00}"
        : null;

    /// <summary>A line for each label: first and last frame, beginning and period.</summary>
    public string Loadingtime() => string.Concat(records.Select(static r =>
        $"{r.Key}:{r.Value.frameStart:0000}:{r.Value.frameEnd:0000}:{r.Value.start:0.00}:{r.Value.period:0.00}\n"));

    public void LogAll()
    {
        if (IsRecording)
        {
            engine.Log.Debug(Loadingtime());
        }
    }

    private Loadingsample? Begin(string label)
    {
        if (!IsRecording)
        {
            return null;
        }

        records.TryAdd(label, new Loadingsample());
        Loadingsample sample = records[label];
        (sample.start, sample.frameStart) = (engine.Time.RealNow, engine.Time.FrameCount);
        return sample;
    }

    private sealed class OpenSample(ProfilerLoading profiler, string label) : IDisposable
    {
        public void Dispose() => profiler.EndSample(label);
    }

    private sealed class Loadingsample
    {
        public double start;
        public double end;
        public double period;

        /// <summary>Begun and not yet ended.</summary>
        public int count;

        public int frameStart;
        public int frameEnd;
    }
}
