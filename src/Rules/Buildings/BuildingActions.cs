/*
 * Declares the orders that change a player's village, as bare parameters without rules. Prices and
 * checks for buying, upgrading, skipping and selling are in the static helpers such as
 * BuyBuildingHelper, which take the action as their source.
 */
using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction;

[Action(ActionChannel.OrderPlayer)]
public sealed class BuyBuilding : ReplayAction
{
    /// <summary>
    /// A row id of the building table, not the id of an owned building; BuyBuildingHelper.GetCosts
    /// throws when no row has it.
    /// </summary>
    [ActionParameter("building_config_id")]
    public string? buildingConfigId;

    /// <summary>
    /// Starts as cell 0, 0 rather than null, unlike the position in MoveBuilding.
    /// </summary>
    [ActionParameter("position")]
    public BuildingPosition? position = new();
}

/// <summary>Takes a construction or an upgrade whose time is over into use.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class FinishBuilding : ReplayAction
{
    [ActionParameter("building_id")]
    public string? buildingId;
}

/// <summary>
/// UpgradeBuildingHelper.CanUpgrade asks for a building in state WORKING, below its highest level,
/// and a price the player can pay.
/// </summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class UpgradeBuilding : ReplayAction
{
    [ActionParameter("building_id")]
    public string? buildingId;
}

/// <summary>Pays for the rest of a construction.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SkipBuildingTime : ReplayAction
{
    [ActionParameter("building_id")]
    public string? buildingId;
}

/// <summary>
/// SellBuildingHelper gives the price and tells whether a breeding or training still occupies the
/// building.
/// </summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SellBuilding : ReplayAction
{
    [ActionParameter("building_id")]
    public string? buildingId;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class MoveBuilding : ReplayAction
{
    [ActionParameter("building_id")]
    public string? buildingId;

    [ActionParameter("position")]
    public BuildingPosition? position;
}

/// <summary>The game gives a building, ready for use.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class SendRewardBuilding : ReplayAction
{
    [ActionParameter("building_config_id")]
    public string? buildingConfigId;

    [ActionParameter("position")]
    public BuildingPosition? position = new();
}

/// <summary>Opens the next area of the reef.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class UnlockArea : ReplayAction
{
    [ActionParameter("area_id")]
    public int areaId;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class UnlockLandMark : ReplayAction
{
    [ActionParameter("landmark_id")]
    public int landmarkId;
}
