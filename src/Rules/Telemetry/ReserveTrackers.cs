/*
 * Defines analytics records for the end of a battle, its rewards and its rounds, for the end of a
 * tutorial, and for two clicks that open shark pages. They are data classes with a fixed
 * TrackerName and keyed properties, and they run no logic. The battle records stand alone as
 * objects and are tied together only by the ids that the sender copies into them: battle_start_id
 * for the battle and round_id for the round. A missing id stays null without an error, and the
 * record can then no longer be joined to the others.
 */
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

// Records that the server understands, though no page sends them at present.

/// <summary>How a battle has ended.</summary>
[SerializableTracker]
public sealed class ClientTracker_FINISH_BATTLE : BaseClientTrackerContent
{
    /// <summary>
    /// The event name puts "battle" first, while the class name puts it last; the reward record
    /// below says "end" where its class says FINISH.
    /// </summary>
    public override string TrackerName => "battle_finish";

    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    [SerializableTrackerField("tier_level")]
    public int tier_level { get; set; }

    [SerializableTrackerField("owner_profile_id")]
    public string? owner_profile_id { get; set; }

    [SerializableTrackerField("battle_type")]
    public string? battle_type { get; set; }

    /// <summary>
    /// A number, whereas is_win in the round record is text, so the two cannot be compared without
    /// a conversion.
    /// </summary>
    [SerializableTrackerField("battle_result")]
    public int battle_result { get; set; }

    [SerializableTrackerField("win_round_nb")]
    public int win_round_nb { get; set; }

    [SerializableTrackerField("finish_duration")]
    public long finish_duration { get; set; }
}

/// <summary>One thing that a battle has brought.</summary>
[SerializableTracker]
public sealed class ClientTracker_FINISH_BATTLE_REWARD : BaseClientTrackerContent
{
    public override string TrackerName => "battle_end_reward";

    /// <summary>
    /// Each record holds one item, so a battle that brings three things needs three records with
    /// the same battle_start_id.
    /// </summary>
    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    [SerializableTrackerField("item_type")]
    public string? item_type { get; set; }

    [SerializableTrackerField("item_name")]
    public string? item_name { get; set; }

    [SerializableTrackerField("amount_change")]
    public int amount_change { get; set; }

    [SerializableTrackerField("amount_current")]
    public int amount_current { get; set; }
}

/// <summary>A shark as it enters a round.</summary>
[SerializableTracker]
public sealed class ClientTracker_START_BATTLE_ROUND : BaseClientTrackerContent
{
    public override string TrackerName => "battle_round_start";

    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    /// <summary>
    /// Has to be equal in the start and finish records of a round, or the two cannot be paired.
    /// </summary>
    [SerializableTrackerField("round_id")]
    public string? round_id { get; set; }

    [SerializableTrackerField("shark_breed")]
    public string? shark_breed { get; set; }

    [SerializableTrackerField("shark_id")]
    public string? shark_id { get; set; }

    [SerializableTrackerField("shark_level")]
    public int shark_level { get; set; }

    [SerializableTrackerField("battle_type")]
    public string? battle_type { get; set; }

    /// <summary>
    /// Single precision keeps about seven digits: 16,777,217 is stored as 16,777,216.
    /// </summary>
    [SerializableTrackerField("shark_dps")]
    public float shark_dps { get; set; }

    [SerializableTrackerField("shark_effective_life")]
    public float shark_effective_life { get; set; }
}

/// <summary>A shark as it leaves a round.</summary>
[SerializableTracker]
public sealed class ClientTracker_FINISH_BATTLE_ROUND : BaseClientTrackerContent
{
    public override string TrackerName => "battle_round_finish";

    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    [SerializableTrackerField("round_id")]
    public string? round_id { get; set; }

    [SerializableTrackerField("shark_breed")]
    public string? shark_breed { get; set; }

    [SerializableTrackerField("shark_id")]
    public string? shark_id { get; set; }

    [SerializableTrackerField("shark_level")]
    public int shark_level { get; set; }

    [SerializableTrackerField("battle_type")]
    public string? battle_type { get; set; }

    [SerializableTrackerField("is_win")]
    public string? is_win { get; set; }

    /// <summary>
    /// A whole number, while round_attack_duration below is a float; neither type says which unit
    /// is used.
    /// </summary>
    [SerializableTrackerField("round_length")]
    public long round_length { get; set; }

    [SerializableTrackerField("round_attack_duration")]
    public float round_attack_duration { get; set; }

    [SerializableTrackerField("restrain")]
    public string? restrain { get; set; }

    /// <summary>
    /// Uses the same key and type as in the start record, so the values at both ends of a round can
    /// be compared directly.
    /// </summary>
    [SerializableTrackerField("shark_dps")]
    public float shark_dps { get; set; }

    [SerializableTrackerField("shark_effective_life")]
    public float shark_effective_life { get; set; }
}

/// <summary>A lesson that is over.</summary>
[SerializableTracker]
public sealed class ClientTracker_TUTORIAL_SCRIPT_END : BaseClientTrackerContent
{
    /// <summary>
    /// Carries the same three keys as the start record of a tutorial, so only the event name tells
    /// start from end.
    /// </summary>
    public override string TrackerName => "tutorial_script_end";

    [SerializableTrackerField("tutorial_script")]
    public string? tutorial_script { get; set; }

    [SerializableTrackerField("tutorial_version")]
    public string? tutorial_version { get; set; }

    [SerializableTrackerField("script_version")]
    public string? script_version { get; set; }
}

/// <summary>The player goes to their sharks.</summary>
[SerializableTracker]
public sealed class MySharksClickTracker : BaseClientTrackerContent
{
    public override string TrackerName => "click_shark_list";

    /// <summary>
    /// The click records for sharks, species, clan and shop share this single field; TrackerName is
    /// what tells them apart.
    /// </summary>
    [SerializableTrackerField("has_tips")]
    public bool has_tips { get; set; }
}

/// <summary>The player goes to the book of species.</summary>
[SerializableTracker]
public sealed class SharkPediaClickTracker : BaseClientTrackerContent
{
    public override string TrackerName => "click_shark_pedia";

    [SerializableTrackerField("has_tips")]
    public bool has_tips { get; set; }
}
