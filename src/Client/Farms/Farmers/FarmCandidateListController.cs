using ZOLT.Client;

namespace ZOLT;

/// <summary>The sharks for one place of a land. One that is too young can be pointed at, but not taken.</summary>
public sealed class FarmCandidateListController : BattleChooseListView
{
    private string? selectedFish;

    private Farmer Farmer => (Farmer)status.CustomData!;

    public override void ShowInfo(FishData fish) =>
        SharkInfo.Open(PageManager!, new SharkInfoPanelCustomizer().Display(fish).TargetLevel(Farmer.GetLevel()));

    protected override void OnSharkSelected(int groupId, FishData fish)
    {
        if (IsOccupied(fish))
        {
            return;
        }

        selectedFish = fish.Level < Farmer.GetLevel() ? fish.Id : null;
        status.EndModify();
        if (selectedFish is not null)
        {
            scroller.Refresh();
            facade.ShowHint("FARM_TOO_YOUNG", ("SHARK", SharkNames.Of(fish)), ("NUM", Farmer.GetLevel()));
            return;
        }

        // There is only one place, so nobody has to say which.
        status.OnClickSlot(0);
        base.OnSharkSelected(groupId, fish);
    }

    protected override bool IsSelected(string fishId) => selectedFish is null ? base.IsSelected(fishId) : fishId == selectedFish;

    protected override BattleChooseSharkItemData StateOf(int groupId, FishData fish) => base.StateOf(groupId, fish) with { busy = IsOccupied(fish) };

    private bool IsOccupied(FishData fish) => DataManager.TrialFarm!.GetFarmersElsewhere(Farmer.SectionID).Contains(fish.Id);
}
