namespace ZOLT;

/// <summary>A part of the day and the hour at which it begins.</summary>
[Authored]
public sealed record DaySlotInfo
{
    public int TimePointHour { get; init; }

    public DaySlotData m_DaySlotData { get; init; } = new();
}
