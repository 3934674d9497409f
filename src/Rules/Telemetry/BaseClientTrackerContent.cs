using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>Something that happened in a player's game, told to the game's makers.</summary>
/// <remarks>
/// Members bear the keys under which they travel, odd spellings included. Yes and no are 1 and 0, times are seconds of the
/// battle.
/// </remarks>
[SerializableTracker]
public abstract class BaseClientTrackerContent : SerializableTrackerContent
{
    /// <summary>The event's name; it travels beside the record.</summary>
    public abstract string TrackerName { get; }

    /// <summary>Filled in when the record is sent.</summary>
    [SerializableTrackerField("player_level")]
    public int player_level { get; set; }
}
