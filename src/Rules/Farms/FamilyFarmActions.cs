using Dorvane.BaseGame.Core.Actions;

namespace ZOLT.GameAction.FamilyFarm;

/// <summary>Takes what the areas have made while the player looked on.</summary>
[Action(ActionChannel.PlayerAsyncReplay)]
public sealed class HarvestFamilyFarm : ReplayAction
{
    [ActionParameter("area_ids")]
    public List<string>? areaIds;
}

/// <summary>Puts what the areas have made while the player was away into their stock, and starts them again.</summary>
[Action(ActionChannel.PlayerAsyncReplay)]
public sealed class StoreOfflineFamilyProduct : ReplayAction
{
    [ActionParameter("area_ids")]
    public List<string>? areaIds;
}

/// <summary>Takes everything that areas and lands keep.</summary>
[Action(ActionChannel.PlayerAsyncReplay)]
public sealed class CollectStoredProduct : ReplayAction
{
    /// <summary>A video has doubled it.</summary>
    [ActionParameter("is_ads_double")]
    public bool isAdsDouble;
}

/// <summary>The player has looked at an area.</summary>
[Action(ActionChannel.PlayerAsyncReplay)]
public sealed class ViewFamilyFarmAction : ReplayAction
{
    [ActionParameter("area_id")]
    public string? area_id;
}
