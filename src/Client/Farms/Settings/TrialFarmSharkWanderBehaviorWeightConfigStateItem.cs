/*
 * Pairs one wander state with a whole-number weight, without logic.
 */
namespace ZOLT;

[Authored]
public sealed class TrialFarmSharkWanderBehaviorWeightConfigStateItem
{
    public TrialFarmSharkWanderView.eState BehaivorType;
    public int Weight;
}
