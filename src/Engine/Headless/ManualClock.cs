namespace Vantor;

/// <summary>A clock that moves only when told to.</summary>
public sealed class ManualClock(DateTimeOffset start) : TimeProvider
{
    private long ticks;
    private long jumped;

    public ManualClock()
        : this(new DateTimeOffset(2024, 6, 1, 12, 0, 0, TimeSpan.Zero))
    {
    }

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => Interlocked.Read(ref ticks);

    public override DateTimeOffset GetUtcNow() => start.AddTicks(GetTimestamp() + Interlocked.Read(ref jumped));

    public void Advance(double seconds) => Interlocked.Add(ref ticks, (long)Math.Round(seconds * TimeSpan.TicksPerSecond));

    /// <summary>Moves the date and time alone, as a computer's sleep does, or its owner.</summary>
    public void Jump(TimeSpan span) => Interlocked.Add(ref jumped, span.Ticks);
}
