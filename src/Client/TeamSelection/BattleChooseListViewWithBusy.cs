namespace ZOLT;

/// <summary>The same list with the busy sharks below. A tap on one of them offers to call it back.</summary>
public class BattleChooseListViewWithBusy : BattleChooseListView
{
    private const int BusyGroup = 1;

    /// <summary>Parts sharks into those that are free and those that are not; both keep their order.</summary>
    public static List<List<FishData>> Split(List<FishData> sharks) =>
        [sharks.FindAll(static fish => !fish.IsBusy()), sharks.FindAll(static fish => fish.IsBusy())];

    /// <summary>Both groups are named, also when nobody is in them.</summary>
    protected override SharkListData CreateGroup(int groupId, List<FishData> group) => new()
    {
        header = new(
            LumentaLocalization.TryGet(groupId == BusyGroup ? "SHARK_SELECT_BUSY" : "SHARK_SELECT_AVAILABLE"), Amount: Amounts.Write(group.Count)),
        rows = base.CreateGroup(groupId, group).rows,
    };

    protected override BattleChooseSharkItemData StateOf(int groupId, FishData fish) => groupId == BusyGroup
        ? base.StateOf(groupId, fish) with { busy = true, shaking = false }
        : base.StateOf(groupId, fish);

    protected override void OnSharkSelected(int groupId, FishData fish)
    {
        if (groupId == BusyGroup)
        {
            FishActivityManager.SkipActivityWithAlert(fish.Id, () => Free(fish));
        }
        else
        {
            base.OnSharkSelected(groupId, fish);
        }
    }

    /// <summary>A shark that was called back joins the free ones as the last, and the team if there is room.</summary>
    private void Free(FishData fish)
    {
        List<List<FishData>> groups = Split([.. fishes.SelectMany(static group => group)]);
        if (groups[0].Remove(fish))
        {
            groups[0].Add(fish);
        }

        (fishes[0], fishes[BusyGroup]) = (groups[0], groups[BusyGroup]);
        RefreshList();
        OnSharkSelected(0, fish);
    }
}
