using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.TrialFarm;

/// <summary>Opens the land of a trial section.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class UnlockTrialFarm : ReplayAction
{
    [ActionParameter("section_id")]
    public string? section_id;
}

/// <summary>Notes that the player has seen a land.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class ViewTrialFarm : ReplayAction
{
    [ActionParameter("section_id")]
    public string? section_id;
}

/// <summary>Has sharks explore the next level of a land; they farm there from then on.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class UnlockTrialFarmLevel : ReplayAction
{
    [ActionParameter("section_id")]
    public string? sectionID;

    /// <summary>A shark for each slot of the next level.</summary>
    [ActionParameter("fishes")]
    public List<string> fishes = [];
}

/// <summary>Tells which shark stands at a slot. It changes nothing: farmers come with their level.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class AssignFarmer : ReplayAction
{
    [ActionParameter("section_id")]
    public string? sectionId;

    [ActionParameter("slot")]
    public int slot;

    [ActionParameter("fish")]
    public string? fish;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class HarvestTrialFarm : ReplayAction
{
    [ActionParameter("section_id")]
    public string? sectionId;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class HarvestTrialFarms : ReplayAction
{
    [ActionParameter("section_ids")]
    public List<string> sectionIds = [];
}

/// <summary>Keeps on the land what it made while the player was away.</summary>
[Action(ActionChannel.OrderPlayer)]
public sealed class StoreOfflineProduct : ReplayAction
{
    [ActionParameter("section_id")]
    public string? sectionId;
}

[Action(ActionChannel.OrderPlayer)]
public sealed class ClaimTrialFarmFoodRush : ReplayAction
{
    [ActionParameter("section_id")]
    public string? sectionId;

    [ActionParameter("watch_ads")]
    public bool watchAds;
}
