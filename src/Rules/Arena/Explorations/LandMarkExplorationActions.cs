using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.LandMarkExploration;

/// <summary>Sends sharks to explore an area. They do not come back.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class StartExplore : ReplayAction
{
    [ActionParameter("area_id")]
    public int areaId;

    [ActionParameter("fishes")]
    public List<string> fishes = [];
}

/// <summary>Finds the chest of the day.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class RefreshChest : ReplayAction
{
    [ActionParameter("area_id")]
    public int areaId;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimChest : ReplayAction
{
    [ActionParameter("area_id")]
    public int areaId;
}

/// <summary>Ends an exploration that finds no further chest, and pays for its sharks.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class EndExplore : ReplayAction
{
    [ActionParameter("area_id")]
    public int areaId;
}
