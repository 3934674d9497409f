/*
 * Describes what single sharks do in a battle, as flat records for the game's telemetry: their
 * state going in and coming out, the damage between pairs, and each use of a skill. The classes
 * hold values only and compute nothing, so the code that creates a record must set its members.
 * What is left unset stays 0 or null, and a 0 may therefore also mean that nobody filled it in.
 * Each record carries battle_start_id, by which the records of one battle can be brought together,
 * and inherits player_level, which is filled in at sending.
 */
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>A shark as it goes into a battle.</summary>
[SerializableTracker]
public sealed class ClientTracker_START_BATTLE_SHARK : BaseClientTrackerContent
{
    /// <summary>
    /// The event goes out under this text, not under the class name, so renaming the class leaves
    /// the event as it is.
    /// </summary>
    public override string TrackerName => "battle_start_shark";

    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    /// <summary>
    /// Three separate numbers describe whose shark this is. Nothing here keeps them consistent with
    /// one another, so the creator must set them together.
    /// </summary>
    [SerializableTrackerField("is_opponent")]
    public int is_opponent { get; set; }

    [SerializableTrackerField("is_player")]
    public int is_player { get; set; }

    [SerializableTrackerField("is_system")]
    public int is_system { get; set; }

    [SerializableTrackerField("breed")]
    public string? breed { get; set; }

    [SerializableTrackerField("shark_tag")]
    public string? shark_tag { get; set; }

    /// <summary>
    /// Also present in the finish and damage records, where it links a shark to the values it
    /// started with.
    /// </summary>
    [SerializableTrackerField("shark_uid")]
    public string? shark_uid { get; set; }

    [SerializableTrackerField("shark_level")]
    public int shark_level { get; set; }

    [SerializableTrackerField("shark_power")]
    public int shark_power { get; set; }

    /// <summary>
    /// A whole number, as are power and health: a computed fraction has to be rounded or cut before
    /// it is set.
    /// </summary>
    [SerializableTrackerField("shark_dps")]
    public int shark_dps { get; set; }

    [SerializableTrackerField("shark_hp_max")]
    public int shark_hp_max { get; set; }

    /// <summary>
    /// Float, unlike the stats above, so a fractional rate is kept.
    /// </summary>
    [SerializableTrackerField("shark_criticalrate")]
    public float shark_criticalrate { get; set; }

    [SerializableTrackerField("shark_blockrate")]
    public float shark_blockrate { get; set; }

    /// <summary>
    /// Skills have fixed places 1 to 3 instead of a list. Power and level with the same number
    /// belong together, and a further skill would need new keys.
    /// </summary>
    [SerializableTrackerField("shark_skill_1_power")]
    public int shark_skill_1_power { get; set; }

    [SerializableTrackerField("shark_skill_2_power")]
    public int shark_skill_2_power { get; set; }

    [SerializableTrackerField("shark_skill_3_power")]
    public int shark_skill_3_power { get; set; }

    [SerializableTrackerField("shark_skill_1_level")]
    public int shark_skill_1_level { get; set; }

    [SerializableTrackerField("shark_skill_2_level")]
    public int shark_skill_2_level { get; set; }

    [SerializableTrackerField("shark_skill_3_level")]
    public int shark_skill_3_level { get; set; }

    [SerializableTrackerField("skill_id")]
    public string? skill_id { get; set; }

    [SerializableTrackerField("shark_order")]
    public int shark_order { get; set; }

    [SerializableTrackerField("patch_id")]
    public string? patch_id { get; set; }
}

/// <summary>A shark as it comes out of a battle.</summary>
[SerializableTracker]
public sealed class ClientTracker_END_BATTLE_SHARK : BaseClientTrackerContent
{
    /// <summary>
    /// Says "finish" where the class says END, so the name cannot be worked out from the class.
    /// </summary>
    public override string TrackerName => "battle_finish_shark";

    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    [SerializableTrackerField("shark_uid")]
    public string? shark_uid { get; set; }

    [SerializableTrackerField("breed")]
    public string? breed { get; set; }

    [SerializableTrackerField("is_opponent")]
    public int is_opponent { get; set; }

    [SerializableTrackerField("shark_die_order")]
    public int shark_die_order { get; set; }

    /// <summary>
    /// Seconds of the battle as a float, not a server time such as the shop's timestamps: 12.5 is
    /// twelve and a half seconds in.
    /// </summary>
    [SerializableTrackerField("shark_die_timestamp")]
    public float shark_die_timestamp { get; set; }

    /// <summary>
    /// The maximum is not repeated here. A share needs shark_hp_max from the start record with the
    /// same battle_start_id and shark_uid: 300 of 1200 is a quarter.
    /// </summary>
    [SerializableTrackerField("shark_hp")]
    public int shark_hp { get; set; }

    [SerializableTrackerField("shark_order")]
    public int shark_order { get; set; }
}

/// <summary>What one shark did to another in a whole battle.</summary>
/// <remarks>Here <c>is_opponent</c> is 1 for the player's sharks, unlike elsewhere.</remarks>
[SerializableTracker]
public sealed class ClientTracker_BATTLE_DAMAGE_DISTRIBUTION : BaseClientTrackerContent
{
    public override string TrackerName => "battle_damage_distribution";

    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    [SerializableTrackerField("breed")]
    public string? breed { get; set; }

    /// <summary>
    /// The shark that acts; shark_uid_opponent is the one it acted on. What the other did in return
    /// belongs in a record with the two swapped.
    /// </summary>
    [SerializableTrackerField("shark_uid")]
    public string? shark_uid { get; set; }

    [SerializableTrackerField("shark_order")]
    public int shark_order { get; set; }

    /// <summary>
    /// A player's shark has 1 here but 0 in the start and finish records, so matching records on
    /// this key would pair the wrong sides. Match on shark_uid instead.
    /// </summary>
    [SerializableTrackerField("is_opponent")]
    public int is_opponent { get; set; }

    /// <summary>
    /// Damage is a total for the whole battle, not for one hit, and is held as an int.
    /// </summary>
    [SerializableTrackerField("atk_dmg")]
    public int atk_dmg { get; set; }

    [SerializableTrackerField("ctr_dmg")]
    public int ctr_dmg { get; set; }

    [SerializableTrackerField("cure_number")]
    public int cure_number { get; set; }

    [SerializableTrackerField("breed_opponent")]
    public string? breed_opponent { get; set; }

    [SerializableTrackerField("shark_uid_opponent")]
    public string? shark_uid_opponent { get; set; }

    [SerializableTrackerField("breed_restrain")]
    public int breed_restrain { get; set; }

    [SerializableTrackerField("attack_duration")]
    public float attack_duration { get; set; }
}

/// <summary>A skill that a shark has used, and what it changed.</summary>
[SerializableTracker]
public sealed class ClientTracker_BATTLE_SKILL_TRIGGER : BaseClientTrackerContent
{
    public override string TrackerName => "battle_shark_skill_trigger";

    [SerializableTrackerField("battle_start_id")]
    public string? battle_start_id { get; set; }

    [SerializableTrackerField("breed")]
    public string? breed { get; set; }

    /// <summary>
    /// With breed and is_opponent this points to the shark that used the skill; the record has no
    /// uid for it.
    /// </summary>
    [SerializableTrackerField("shark_order")]
    public int shark_order { get; set; }

    /// <summary>
    /// The moment of this one use, so a skill used twice gives two records with different times.
    /// </summary>
    [SerializableTrackerField("trigger_time")]
    public float trigger_time { get; set; }

    [SerializableTrackerField("shark_skill")]
    public string? shark_skill { get; set; }

    [SerializableTrackerField("shark_skill_type")]
    public int shark_skill_type { get; set; }

    [SerializableTrackerField("shark_skill_level")]
    public int shark_skill_level { get; set; }

    [SerializableTrackerField("is_auto")]
    public int is_auto { get; set; }

    [SerializableTrackerField("is_switch")]
    public int is_switch { get; set; }

    [SerializableTrackerField("is_opponent")]
    public int is_opponent { get; set; }

    [SerializableTrackerField("breed_restrain")]
    public int breed_restrain { get; set; }

    /// <summary>
    /// Changes are kept by place, three for each side, because one skill may touch several sharks.
    /// The type is signed, so a loss and a gain can both be expressed.
    /// </summary>
    [SerializableTrackerField("shark_1_hp_diff")]
    public int shark_1_hp_diff { get; set; }

    [SerializableTrackerField("shark_2_hp_diff")]
    public int shark_2_hp_diff { get; set; }

    [SerializableTrackerField("shark_3_hp_diff")]
    public int shark_3_hp_diff { get; set; }

    /// <summary>
    /// The same three places for the other side; keep both sets in step when places are added.
    /// </summary>
    [SerializableTrackerField("opponent_shark_1_hp_diff")]
    public int opponent_shark_1_hp_diff { get; set; }

    [SerializableTrackerField("opponent_shark_2_hp_diff")]
    public int opponent_shark_2_hp_diff { get; set; }

    [SerializableTrackerField("opponent_shark_3_hp_diff")]
    public int opponent_shark_3_hp_diff { get; set; }

    [SerializableTrackerField("shark_breed_off")]
    public string? shark_breed_off { get; set; }

    /// <summary>
    /// Null unless set, while shark_hp_off then reads 0. The uid, not the health, therefore tells
    /// whether a shark is named here.
    /// </summary>
    [SerializableTrackerField("shark_uid_off")]
    public string? shark_uid_off { get; set; }

    [SerializableTrackerField("shark_hp_off")]
    public int shark_hp_off { get; set; }
}
