using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.LandMarkExploration;

namespace ZOLT;

/// <summary>The sharks that could explore. The chosen stay in the list, where a second tap takes them out of the team.</summary>
public sealed class LMExploreChooseListView : BattleChooseListViewWithBusy
{
    /// <summary>Shakes the list when the team has no room.</summary>
    public Animator anim { get; set; } = null!;

    private int ChosenCount => status.SelectedTeam.Count(static fish => fish is not null);

    /// <summary>Sharks that work on a farm are as busy as any others.</summary>
    public static bool IsFree(FishData fish) => !fish.IsBusy() && !IsOnFarm(fish);

    protected override void OnSharkSelected(int groupId, FishData fish)
    {
        if (status.Contains(fish.Id))
        {
            status.EndModify();
            status.RemoveFish(fish);
        }
        else if (IsOnFarm(fish))
        {
            facade.ShowHint("SELL_SHARK_IS_HUNTING");
        }
        else if (TeamCountFull())
        {
            anim.SetTrigger("shake");
            facade.ShowHint("EXPLORATION_TEAM_FULL");
        }
        else if (!RemainSharkEnough())
        {
            facade.ShowHint("EXPLORATION_NUM_SHARK_HINT");
        }
        else
        {
            base.OnSharkSelected(groupId, fish);
        }
    }

    protected override bool IsCardActive(string fishId) => true;

    protected override BattleChooseSharkItemData StateOf(int groupId, FishData fish)
    {
        BattleChooseSharkItemData state = base.StateOf(groupId, fish);
        bool isOn = status.Contains(fish.Id);
        bool masked = !isOn && (TeamCountFull() || !RemainSharkEnough());
        return state with { selected = isOn, shaking = false, busy = state.busy || masked };
    }

    private static bool IsOnFarm(FishData fish) => SellSharkHelper.IsSharkInHunting(fish.Id, DataManager.PlayerData!);

    private bool TeamCountFull() => ChosenCount >= status.SelectedTeam.Count;

    /// <summary>One more could go, and a team would still be left at home.</summary>
    private bool RemainSharkEnough() => StartExploreHelper.RemainSharkCountEnough(DataManager.PlayerData!, ChosenCount + 1);
}
