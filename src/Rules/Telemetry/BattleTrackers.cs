/*
 * Describes the course of a battle as flat telemetry records: its start, the sharks that meet,
 * collected bubbles, and the player's pauses, retreat and settings. The classes only hold values;
 * the code that creates a record fills them, and unset members stay 0 or null. battle_start_id
 * stands in each one and ties later events to the start record. The later events also carry
 * trigger_time, which puts them in order within the battle.
 */
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>A trial battle that begins.</summary>
[SerializableTracker]
public sealed class ClientTracker_START_BATTLE : BaseClientTrackerContent
{
    public override string TrackerName => "battle_start";

    /// <summary>
    /// Has to be the same text in the later records of this battle, including those about single
    /// sharks, or they cannot be matched to this start.
    /// </summary>
    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    [SerializableTrackerField("tier_level")]
    public int tier_level { get; set; }

    [SerializableTrackerField("sea_area_id")]
    public int sea_area_id { get; set; }

    [SerializableTrackerField("shark_power_dynamic")]
    public int shark_power_dynamic { get; set; }

    [SerializableTrackerField("shark_power")]
    public int shark_power { get; set; }

    [SerializableTrackerField("battle_score")]
    public int battle_score { get; set; }

    [SerializableTrackerField("weighting_score")]
    public int weighting_score { get; set; }

    [SerializableTrackerField("is_player")]
    public int is_player { get; set; }

    /// <summary>
    /// The spelling is part of the key under which the value travels; correcting it would send the
    /// value under a different key.
    /// </summary>
    [SerializableTrackerField("profile_uid_oppenent")]
    public string? profile_uid_oppenent { get; set; }

    [SerializableTrackerField("battle_score_opponent")]
    public int battle_score_opponent { get; set; }

    [SerializableTrackerField("weighting_score_opponent")]
    public int weighting_score_opponent { get; set; }

    /// <summary>
    /// Text, while the player's own shark_power is an int, so the two cannot be compared without
    /// converting one.
    /// </summary>
    [SerializableTrackerField("shark_power_opponent")]
    public string? shark_power_opponent { get; set; }

    [SerializableTrackerField("mapevent_id")]
    public int mapevent_id { get; set; }

    /// <summary>
    /// Text and separate from mapevent_id, which is a number; setting one does not set the other.
    /// </summary>
    [SerializableTrackerField("event_id")]
    public string? event_id { get; set; }
}

/// <summary>The sharks that meet in a round.</summary>
[SerializableTracker]
public sealed class ClientTracker_BATTLE_ROUND_SHARK_SWITCH : BaseClientTrackerContent
{
    public override string TrackerName => "battle_round_shark_switch";

    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    [SerializableTrackerField("breed")]
    public string? breed { get; set; }

    /// <summary>
    /// Given for the player's side only; the opposing shark is described by its breed alone.
    /// </summary>
    [SerializableTrackerField("shark_order")]
    public int shark_order { get; set; }

    /// <summary>
    /// The record has no round number, so the rounds of a battle are put in order by this time.
    /// </summary>
    [SerializableTrackerField("trigger_time")]
    public float trigger_time { get; set; }

    [SerializableTrackerField("breed_restrain")]
    public int breed_restrain { get; set; }

    [SerializableTrackerField("breed_opponent")]
    public string? breed_opponent { get; set; }
}

/// <summary>An energy bubble that a shark has collected.</summary>
[SerializableTracker]
public sealed class ClientTracker_BATTLE_BUBBLE_EFFECT : BaseClientTrackerContent
{
    /// <summary>
    /// The class name says EFFECT, but the event is sent as a collection; search the telemetry for
    /// this text.
    /// </summary>
    public override string TrackerName => "battle_bubble_collect";

    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    [SerializableTrackerField("bubble_id")]
    public string? bubble_id { get; set; }

    [SerializableTrackerField("trigger_time")]
    public float trigger_time { get; set; }

    /// <summary>
    /// The only mark of the collecting shark: neither its uid nor its order is recorded.
    /// </summary>
    [SerializableTrackerField("breed")]
    public string? breed { get; set; }
}

/// <summary>The player has paused a battle.</summary>
[SerializableTracker]
public sealed class ClientTracker_BATTLE_PAUSE : BaseClientTrackerContent
{
    public override string TrackerName => "battle_pause";

    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    /// <summary>
    /// The moment the pause begins, in seconds of the battle. How long it lasts is not part of the
    /// record.
    /// </summary>
    [SerializableTrackerField("trigger_time")]
    public float trigger_time { get; set; }
}

/// <summary>The player has given a battle up.</summary>
[SerializableTracker]
public sealed class ClientTracker_BATTLE_RETREAT : BaseClientTrackerContent
{
    /// <summary>
    /// Pause and retreat have the same members, so this name alone tells the two events apart once
    /// they are sent.
    /// </summary>
    public override string TrackerName => "battle_retreat";

    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    [SerializableTrackerField("trigger_time")]
    public float trigger_time { get; set; }
}

/// <summary>Skills are used by themselves from now on, or no more.</summary>
[SerializableTracker]
public sealed class ClientTracker_BATTLE_AUTO_BATTLE_SET : BaseClientTrackerContent
{
    /// <summary>
    /// Lacks the "battle_" at the front that the other names here have, so a filter on that prefix
    /// misses this event.
    /// </summary>
    public override string TrackerName => "auto_battle_set";

    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    [SerializableTrackerField("trigger_time")]
    public float trigger_time { get; set; }

    /// <summary>
    /// The state after the change: 1 when skills are used by themselves from now on, 0 when no
    /// more. In the skill record the same key describes a single use.
    /// </summary>
    [SerializableTrackerField("is_auto")]
    public int is_auto { get; set; }
}

/// <summary>The player has chosen another pace.</summary>
[SerializableTracker]
public sealed class ClientTracker_BATTLE_SPEED_SET : BaseClientTrackerContent
{
    public override string TrackerName => "battle_speed_set";

    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    [SerializableTrackerField("trigger_time")]
    public float trigger_time { get; set; }

    /// <summary>
    /// The new pace, not the one before. As an int it cannot hold a pace such as 1.5, which would
    /// be cut to 1 by a plain cast.
    /// </summary>
    [SerializableTrackerField("speed_factor")]
    public int speed_factor { get; set; }
}
