namespace ZOLT;

/// <summary>The village's day, from the morning on.</summary>
public sealed class DayCycle : DataAsset, IAuthoredCheck
{
    /// <summary>Morning, noon, nightfall and night, each later than the one before.</summary>
    public List<DaySlotInfo> m_DaySlotMap { get; } = [];

    /// <summary>The light of the party's picture.</summary>
    public DaySlotData m_PartyTimeSlot { get; set; } = new();

    /// <summary>Seconds that one light takes to become the next.</summary>
    public float m_transationLength { get; set; } = 10;

    /// <summary>Whoever enters so soon after the beginning of a part sees it come. Counted as clocks write it: 120 is an hour and twenty minutes.</summary>
    public int m_TransitionRange { get; set; } = 120;

    /// <summary>Halos while the village is rearranged.</summary>
    public float EditModeBloom { get; set; } = 0.3f;

    void IAuthoredCheck.Check(Action<string> report)
    {
        if (m_DaySlotMap.Count != 4 || m_DaySlotMap.Zip(m_DaySlotMap.Skip(1), static (a, b) => a.TimePointHour < b.TimePointHour).Contains(false))
        {
            report("a day has four parts, each later than the one before");
        }
    }
}
