using Dorvane.BaseGame.Core.World;

namespace ZOLT;

/// <summary>Which once-in-a-lifetime events have been reported.</summary>
public sealed class TrackerDataProxy : RecordProxy<TrackerData>
{
    /// <returns>False when the event was reported before.</returns>
    public bool TrySet(TrackerData.Flag flag)
    {
        if ((Record.flags & (int)flag) != 0)
        {
            return false;
        }

        Record.flags |= (int)flag;
        return true;
    }
}
