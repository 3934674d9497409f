namespace ZOLT.OTA;

/// <summary>How fast something comes, over the last ten seconds.</summary>
internal sealed class SpeedMeter
{
    private const double Window = 10;

    private readonly Queue<(double Time, long Bytes)> samples = [];

    /// <summary>Bytes a second; −1 until it has watched long enough.</summary>
    public float Speed { get; private set; } = -1;

    public void Reset()
    {
        samples.Clear();
        Speed = -1;
    }

    /// <summary>Takes what has come so far; once a second is enough.</summary>
    public void Look(double now, long bytes)
    {
        if (samples.Count > 0 && now - samples.Last().Time < 1)
        {
            return;
        }

        samples.Enqueue((now, bytes));
        if (now - samples.Peek().Time > Window)
        {
            (double time, long before) = samples.Dequeue();
            Speed = (float)((bytes - before) / (now - time));
        }
    }
}
