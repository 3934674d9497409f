/*
 * Fills the shared banner for a shark in a breeding room, whose id it cuts from the placeholder's
 * id, and switches words and time bar once the countdown ends.
 */
using ZOLT.Client;

namespace ZOLT;

/// <summary>Counts down until a fitting shark hatches.</summary>
public sealed class SharkFarmAssignCandidateSuggestBanner_UNBORN : SharkFarmAssignCandidateSuggestBannerBase
{
    public CooldownTimeBar TimeBar { get; set; } = null!;

    public override void Init(FishData suggested, Action go, bool isGrey)
    {
        base.Init(suggested, go, isGrey);
        // The placeholder's id is the constant, an underscore and the room: the constant has 26
        // characters, so the room starts at index 27.
        string room = suggested.Id[(FarmerAssigner.FARMER_ASSIGNER_UNBORN_SHARK_ID.Length + 1)..];
        TimeBar.OnCooldownFinished = () => ShowWaiting(false);
        TimeBar.Init(
            () => BreedingHelper.GetLeftTime(room),
            BreedingActionHelper.GetBreedingNeedTime(DataManager.GameConfigCollection, DataManager.PlayerData!, room));
        // A shark that is already due shows as ready at once.
        ShowWaiting(BreedingHelper.GetLeftTime(room) > 0);
    }

    private void ShowWaiting(bool isWaiting)
    {
        TextDescription.SetLocalization(isWaiting ? "HUNT_RECOMMEND_IN_BREEDING" : "HUNT_RECOMMEND_READY");
        GoButton.SetLocalization(isWaiting ? "SHARKPEDIA_GO_BUTTON" : "HUNT_RECOMMEND_BREEDING_COMPLETE");
        TimeBar.SetVisiable(isWaiting);
    }
}
