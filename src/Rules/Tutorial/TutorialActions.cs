using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.Tutorial;

/// <summary>Gives the gifts of a coupon, once.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ExchangeTutorialCoupon : ReplayAction
{
    [ActionParameter("coupon_id")]
    public string? couponID;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class FinishTutorial : ReplayAction
{
    [ActionParameter("script_id")]
    public string? scriptId;

    /// <summary>The script collection's id, followed by its version.</summary>
    [ActionParameter("collection_id")]
    public string? collectionId;

    [ActionParameter("script_ver")]
    public string? scriptVersion;
}

/// <summary>Marks the player as one who knew the game before the tutorial did.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class OldPlayer : ReplayAction;

/// <summary>Notes that a stage of the download has been reached.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SetPlayerOTAStageAction : ReplayAction
{
    [ActionParameter("stage")]
    public int stage;
}

/// <summary>Puts a hint on a kind of building or takes it away.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class TutorialBuildingHint : ReplayAction
{
    public enum eMode
    {
        ADD = 0,
        REMOVE = 1,
    }

    [ActionParameter("mode")]
    public eMode mode;

    [ActionParameter("building_type")]
    public BuildingType buildingType;

    [ActionParameter("building_config_id")]
    public string? buildingConfigId;
}

/// <summary>Sets or clears a mark by which tutorials remember a situation.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class TutorialGameplayMark : ReplayAction
{
    public enum eMode
    {
        ADD = 0,
        REMOVE = 1,
    }

    [ActionParameter("mode")]
    public eMode mode;

    [ActionParameter("id")]
    public string? id;
}

/// <summary>Puts a hint on an element of a page or takes it away.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class TutorialUIHint : ReplayAction
{
    public enum eMode
    {
        ADD = 0,
        REMOVE = 1,
    }

    [ActionParameter("mode")]
    public eMode mode;

    [ActionParameter("ui")]
    public string? ui;
}
