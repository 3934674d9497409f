namespace ZOLT;

/// <summary>The four parts of the day, and the ways into them.</summary>
public enum DaySlot
{
    MORNING,
    DAY,
    NIGHTFALL,
    NIGHT,
    TOMORNING,
    TODAY,
    TONIGHTFALL,
    TONIGHT,
}
