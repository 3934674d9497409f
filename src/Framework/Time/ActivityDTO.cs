using Dorvane.BaseGame.SerializableData;

namespace Dorvane.BaseGame.Core.Activity;

/// <summary>One recurring or fixed window of an event.</summary>
[SerializableDataClass("LiveEventItemActivityDTO")]
public sealed class ActivityDTO : SerializableDataBase
{
    public const byte Always = 0;
    public const byte Daily = 1;
    public const byte Weekly = 2;
    public const byte Monthly = 3;
    public const byte Custom = 4;

    [SerializableDataField("activity_type")]
    public byte ActivityType { get; set; }

    /// <summary>Carried for the server's editor; no rule reads it.</summary>
    [SerializableDataField("week_day")]
    public byte WeekDay { get; set; }

    /// <summary>A time of day, or a date with a time for a fixed window.</summary>
    [SerializableDataField("start_time")]
    public string? StartTime { get; set; }

    [SerializableDataField("end_time")]
    public string? EndTime { get; set; }

    /// <summary>Weekday from Monday = 1, or day of the month.</summary>
    [SerializableDataField("start_day")]
    public int StartDay { get; set; }

    [SerializableDataField("end_day")]
    public int EndDay { get; set; }

    public override string ToString() =>
        $"Type:{ActivityType} W:{WeekDay} S:{StartDay} E:{EndDay} T:{StartTime}-{EndTime}";
}
