/*
 * Fills the banner as its base does, then runs a countdown on the breeding room of the unborn
 * shark. Text, button label and bar are set once at the start and again when the countdown ends.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>Counts down until a fitting shark hatches.</summary>
public sealed class SharkFarmAssignCandidateSuggestBanner_UNBORN : SharkFarmAssignCandidateSuggestBannerBase
{
    public CooldownTimeBar TimeBar { get; set; } = null!;

    public override void Init(FishData suggested, Action go)
    {
        base.Init(suggested, go);
        // The id is the unborn prefix, one separating character, then the room's id, so the cut
        // starts one past the prefix.
        string room = suggested.Id[(FarmerAssigner.FARMER_ASSIGNER_UNBORN_SHARK_ID.Length + 1)..];
        TimeBar.OnCooldownFinished = () => ShowWaiting(suggested, false);
        TimeBar.Init(
            () => BreedingHelper.GetLeftTime(room),
            BreedingActionHelper.GetBreedingNeedTime(DataManager.GameConfigCollection, DataManager.PlayerData!, room));
        ShowWaiting(suggested, BreedingHelper.GetLeftTime(room) > 0);
    }

    private void ShowWaiting(FishData suggested, bool isWaiting)
    {
        TextDescription.SetRawText(FarmerAdvice.Explain(suggested));
        GoButton.SetLocalization(isWaiting ? "SHARKPEDIA_GO_BUTTON" : "HUNT_RECOMMEND_BREEDING_COMPLETE");
        TimeBar.SetVisiable(isWaiting);
    }
}
