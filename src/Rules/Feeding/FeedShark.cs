using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

/// <summary>Turns food into a shark's experience.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class FeedShark : ReplayAction
{
    [ActionParameter("shark_id")]
    public string? sharkId;

    /// <summary>The page on which the feeding began, for tracking.</summary>
    [ActionParameter("entrance_ui")]
    public string? entranceUI;

    [ActionParameter("food_amount")]
    public long foodAmount;

    /// <summary>A video pays for the food.</summary>
    [ActionParameter("feed_with_ads")]
    public bool feedWithAds;

    /// <summary>Diamonds have just paid for the food; such a feed takes part in no event.</summary>
    [ActionParameter("feed_with_diamond")]
    public bool feedWithDiamond;

    [ActionParameter("feed_with_giantfood")]
    public bool feedWithGiantFood;

    /// <summary>Type of the live event that may double the experience.</summary>
    [ActionParameter("event_id")]
    public string? eventID;

    [ActionParameter("reason")]
    public string? reason;
}
