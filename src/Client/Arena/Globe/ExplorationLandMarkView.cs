using ZOLT.Client;
using ZOLT.GameAction;
using static ZOLT.LandMarkExplorationProxy;

namespace ZOLT;

/// <summary>The sign of an area that the player has left behind: how its explorers are doing. It beats when they wait for the player.</summary>
public sealed class ExplorationLandMarkView : Base
{
    private const float Calling = 0.15f;

    public GlobeSign Sign { get; set; } = null!;

    public void Refresh(ExplorationView area)
    {
        SceneObject.Active = area.State == ArenaProxy.AreaState.Unlocked;
        eLandMarkExploreState state = area.IsLandMarkOpen && LMExploreControlPanel.IsFeatureUnlocked()
            ? DataManager.LandMarkExploration!.GetState(area.AreaId)
            : eLandMarkExploreState.LOCKED;
        (Sign.Icon, Sign.Beat) = state switch
        {
            eLandMarkExploreState.FREE => ("map", 0),
            eLandMarkExploreState.CHEST_CD => ("hourglass", 0),
            eLandMarkExploreState.CAN_CLAIM => (LMExploreChestPossibility.IconOf(LMExploreActionHelper.GetChestType(area.AreaId)), Calling),
            eLandMarkExploreState.EXPIRED => ("diamond", Calling),
            _ => ("tick", 0),
        };
    }
}
