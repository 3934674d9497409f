/*
 * Shows the node only while the sharks' state is none of the blocked ones and no deeper dive is
 * ordered, checked anew in each update.
 */
using Vantor;
using static ZOLT.TrialFarmSharkWanderView.eState;

namespace ZOLT;

/// <summary>Hides the offer of a rush while the sharks have no time for one.</summary>
public sealed class TrialFarmFoodRushButtonVisible : Base
{
    private static readonly TrialFarmSharkWanderView.eState[] BlockSates = [DIVING, BOOST, INITIALIZING, LOADING_SHARK_RES];

    public TrialFarmSharkWanderSceneConfig SO { get; set; } = null!;

    public SceneObject VisibleControlNode { get; set; } = null!;

    public override void ManageUpdate() => VisibleControlNode.Active = !BlockSates.Contains(SO.CurrentWanderData.State) && !SO.IsDiveDeeperOrdered;

    protected override void OnStart() => RegisterUpdateScript();

    /// <summary>
    /// Hidden until the first update has read the state, or the offer could flash up during a dive.
    /// </summary>
    protected override void OnEnabled() => VisibleControlNode.Active = false;
}
