/*
 * Defines analytics records for a failed purchase, an offer that was shown and a player's rating,
 * as keyed data classes without logic. Two of them also hold an enum of possible values, but the
 * matching properties are strings, so the sender has to turn a member into text itself.
 */
using Dorvane.BaseGame.Tessel;

namespace ZOLT;

/// <summary>A purchase that came to nothing.</summary>
[SerializableTracker]
public sealed class IapFailTracker : BaseClientTrackerContent
{
    /// <summary>
    /// The numbers are written out, so reordering the members does not change them. Nothing ties
    /// fail_status to this enum: the compiler accepts any string there.
    /// </summary>
    public enum eFailStatus
    {
        ERROR_INIT = 0,
        ERROR_PAYMENT = 1,
        ERROR_PRODUCT_NOT_FOUND = 2,
    }

    public override string TrackerName => "iap_fail";

    [SerializableTrackerField("transction_id")]
    public string? transction_id { get; set; }

    [SerializableTrackerField("fail_status")]
    public string? fail_status { get; set; }

    [SerializableTrackerField("bundle_id")]
    public string? bundle_id { get; set; }
}

/// <summary>An offer as the player saw it, with what they owned.</summary>
[SerializableTracker]
public sealed class IapSegmentShowTracker : BaseClientTrackerContent
{
    public override string TrackerName => "iap_segment_show";

    [SerializableTrackerField("bundle_id")]
    public string? bundle_id { get; set; }

    [SerializableTrackerField("offer_id")]
    public string? offer_id { get; set; }

    [SerializableTrackerField("item_id")]
    public int item_id { get; set; }

    [SerializableTrackerField("coin_holding")]
    public int coin_holding { get; set; }

    [SerializableTrackerField("diamond_holding")]
    public int diamond_holding { get; set; }

    [SerializableTrackerField("session_id")]
    public string? session_id { get; set; }

    [SerializableTrackerField("tier_level")]
    public int tier_level { get; set; }

    /// <summary>
    /// A long, unlike the coin and diamond amounts, which as int end at 2,147,483,647.
    /// </summary>
    [SerializableTrackerField("food_holding")]
    public long food_holding { get; set; }
}

/// <summary>What the player thinks of the game.</summary>
[SerializableTracker]
public sealed class RatingFeedback : BaseClientTrackerContent
{
    /// <summary>
    /// As with eFailStatus, the action property takes text, so renaming a member changes what is
    /// sent if the sender uses ToString.
    /// </summary>
    public enum RatingAction
    {
        Rate = 0,
        NotNow = 1,
        Never = 2,
    }

    public override string TrackerName => "player_rating";

    [SerializableTrackerField("action")]
    public string? action { get; set; }

    [SerializableTrackerField("score")]
    public int score { get; set; }

    [SerializableTrackerField("comments")]
    public string? comments { get; set; }

    [SerializableTrackerField("reason")]
    public string? reason { get; set; }
}
