/*
 * Defines analytics records for battle entry and arena play, tutorials, the clan, the shop,
 * invitations and video ads, as data classes without logic. Each one derives from
 * BaseClientTrackerContent, returns a fixed event name from TrackerName and marks its properties
 * with the key used to serialize them. A sender creates an instance and fills in the properties;
 * nothing here checks them or shares state. No property is required or has an initial value, so
 * one that is left unset stays null, 0 or false and looks the same as a value set to that.
 */
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>The way that the player took to the battles.</summary>
[SerializableTracker]
public sealed class ClientTracker_BATTLE_ENTRANCE_CLICK : BaseClientTrackerContent
{
    public override string TrackerName => "battle_entrance_click";

    [SerializableTrackerField("entrance_ui")]
    public string? entrance_ui { get; set; }
}

/// <summary>What the player chose on the arena's map.</summary>
[SerializableTracker]
public sealed class ClientTracker_BATTLE_MATCHMAKING_CLICK : BaseClientTrackerContent
{
    /// <summary>
    /// The event name starts with "click" while the class name ends with it, so a search for one
    /// does not find the other.
    /// </summary>
    public override string TrackerName => "click_battle_matchmaking";

    /// <summary>
    /// Free text: no enum limits the values, so senders have to agree on the spelling.
    /// </summary>
    [SerializableTrackerField("outcome")]
    public string? outcome { get; set; }

    [SerializableTrackerField("arena_level")]
    public int arena_level { get; set; }

    [SerializableTrackerField("battle_score")]
    public int battle_score { get; set; }

    [SerializableTrackerField("trophy_amount")]
    public int trophy_amount { get; set; }

    /// <summary>
    /// A plain int that carries no unit, and 0 can also mean that nobody set it.
    /// </summary>
    [SerializableTrackerField("cooldown_time")]
    public int cooldown_time { get; set; }
}

/// <summary>A new area of the arena.</summary>
[SerializableTracker]
public sealed class ClientTracker_BATTLE_AREA_CONQUERED : BaseClientTrackerContent
{
    public override string TrackerName => "battle_area_conquered";

    [SerializableTrackerField("battle_score")]
    public int battle_score { get; set; }
}

/// <summary>A new tier of the arena; level and score are those before it.</summary>
[SerializableTracker]
public sealed class ArenaLevelUpTracker : BaseClientTrackerContent
{
    public override string TrackerName => "arena_level_up";

    /// <summary>
    /// Has to be read before the tier is raised: a rise from 4 to 5 is recorded as 4.
    /// </summary>
    [SerializableTrackerField("arena_level")]
    public int arena_level { get; set; }

    [SerializableTrackerField("battle_score")]
    public int battle_score { get; set; }
}

/// <summary>A lesson that begins.</summary>
[SerializableTracker]
public sealed class ClientTracker_TUTORIAL_SCRIPT_START : BaseClientTrackerContent
{
    public override string TrackerName => "tutorial_script_start";

    [SerializableTrackerField("tutorial_script")]
    public string? tutorial_script { get; set; }

    [SerializableTrackerField("tutorial_version")]
    public string? tutorial_version { get; set; }

    /// <summary>
    /// Versions are text and sort as text, so "10" comes before "9".
    /// </summary>
    [SerializableTrackerField("script_version")]
    public string? script_version { get; set; }
}

/// <summary>A step of a lesson that is done.</summary>
[SerializableTracker]
public sealed class ClientTracker_TUTORIAL_ACTION : BaseClientTrackerContent
{
    public override string TrackerName => "tutorial_action";

    [SerializableTrackerField("tutorial_script")]
    public string? tutorial_script { get; set; }

    /// <summary>
    /// The same word is this record's event name and one of its keys: the first names the kind of
    /// event, the second holds the step.
    /// </summary>
    [SerializableTrackerField("tutorial_action")]
    public string? tutorial_action { get; set; }

    [SerializableTrackerField("tutorial_version")]
    public string? tutorial_version { get; set; }

    [SerializableTrackerField("script_version")]
    public string? script_version { get; set; }

    [SerializableTrackerField("action_version")]
    public string? action_version { get; set; }
}

/// <summary>The player goes to the clan.</summary>
[SerializableTracker]
public sealed class ClubClickTracker : BaseClientTrackerContent
{
    public override string TrackerName => "click_club";

    [SerializableTrackerField("has_tips")]
    public bool has_tips { get; set; }
}

/// <summary>The player goes to the shop.</summary>
[SerializableTracker]
public sealed class ShopEntranceClickTracker : BaseClientTrackerContent
{
    public override string TrackerName => "click_shop_entrance";

    [SerializableTrackerField("has_tips")]
    public bool has_tips { get; set; }
}

/// <summary>An invitation that the player sends.</summary>
[SerializableTracker]
public sealed class FriendInviteStartTracker : BaseClientTrackerContent
{
    public override string TrackerName => "friend_invite_start";

    [SerializableTrackerField("social_network_type")]
    public string? social_network_type { get; set; }

    /// <summary>
    /// Text here and in FriendInviteAcceptTracker, so both have to keep one format if the two
    /// records are to be compared.
    /// </summary>
    [SerializableTrackerField("invite_time")]
    public string? invite_time { get; set; }
}

/// <summary>An invitation that brought the player here.</summary>
[SerializableTracker]
public sealed class FriendInviteAcceptTracker : BaseClientTrackerContent
{
    public override string TrackerName => "friend_invite_accept";

    [SerializableTrackerField("profile_uid_send")]
    public string? profile_uid_send { get; set; }

    /// <summary>
    /// An int, unlike the bool has_tips of the click records; changing the type would change the
    /// serialized value, for example from 1 to true.
    /// </summary>
    [SerializableTrackerField("is_first_install")]
    public int is_first_install { get; set; }

    [SerializableTrackerField("is_reinstall")]
    public int is_reinstall { get; set; }

    [SerializableTrackerField("invite_time")]
    public string? invite_time { get; set; }
}

/// <summary>A video that was watched to its end.</summary>
[SerializableTracker]
public sealed class ClientTracker_ADS_WATCH_SUCCESS : BaseClientTrackerContent
{
    public override string TrackerName => "ads_watch_success";

    [SerializableTrackerField("entrance_ui")]
    public string? entrance_ui { get; set; }
}

/// <summary>A video that did not play.</summary>
[SerializableTracker]
public sealed class ClientTracker_ADS_WATCH_FAIL : BaseClientTrackerContent
{
    public override string TrackerName => "ads_watch_fail";

    [SerializableTrackerField("entrance_ui")]
    public string? entrance_ui { get; set; }

    /// <summary>
    /// Free text here too; the failure is told apart from a success by the event name, not by this
    /// value.
    /// </summary>
    [SerializableTrackerField("fail_status")]
    public string? fail_status { get; set; }
}
