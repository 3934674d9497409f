using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Which once-in-a-lifetime events have been reported.</summary>
public sealed class TrackerDataProxy : RecordProxy<TrackerData>
{
    /// <returns>False when the event was reported before.</returns>
    public bool TrySet(TrackerData.Flag flag)
    {
        int before = Record.flags;
        Record.flags |= (int)flag;
        return Record.flags != before;
    }
}
