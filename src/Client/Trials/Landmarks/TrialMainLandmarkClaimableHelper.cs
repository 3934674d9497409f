/*
 * Switches a set of hint objects by asking FamilyTreasure, from a timer, whether anything waits on
 * a section that is not disabled.
 */
using Vantor;

namespace ZOLT;

/// <summary>Shows hints while the reward for a complete family waits on some section's land.</summary>
public sealed class TrialMainLandmarkClaimableHelper : Base
{
    public List<SceneObject> DiveDeeperAvailableHints { get; } = [];

    public bool IsHintActive { get; private set; }

    protected override void OnStart()
    {
        // Forced because the flag already starts as false: unforced, this call would do nothing
        // and hints that begin visible would stay so.
        UpdateHintVisible(false, forced: true);
        StartTimer("Check", 0, OnCheckAnyLandmarkDiveDeeperAvailable, 1);
    }

    private void UpdateHintVisible(bool flag, bool forced = false)
    {
        if (flag != IsHintActive || forced)
        {
            IsHintActive = flag;
            DiveDeeperAvailableHints.ForEach(hint => hint.Active = flag);
        }
    }

    private void OnCheckAnyLandmarkDiveDeeperAvailable() => UpdateHintVisible(FamilyTreasure.IsAnyWaiting(
        TrialManager.TrialBattleConfiguration.Sections.Where(static section => !section.Disable).Select(static section => section.Id)));
}
