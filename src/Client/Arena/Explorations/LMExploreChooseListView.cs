using Dorvane.BaseGame.Core.Utils;
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction.LandMarkExploration;

namespace ZOLT;

/// <summary>The sharks that could explore. The chosen stay in the list, where a second tap takes them out of the team.</summary>
public sealed class LMExploreChooseListView : BattleChooseListViewWithBusy
{
    /// <summary>Shakes the list when the team has no room.</summary>
    public Animator anim { get; set; } = null!;

    private int Chosen => status.SelectedTeam.OfType<FishData>().Count();

    /// <summary>Whatever waits for a shark's return, be it a farm or an adventure, would wait for ever.</summary>
    public static bool IsFree(FishData fish) => FindDuty(fish) is null;

    protected override void OnSharkSelected(int groupId, FishData fish)
    {
        if (status.Contains(fish.Id))
        {
            status.EndModify();
            status.RemoveFish(fish);
        }
        else if (FindDuty(fish) is { } duty)
        {
            facade.ShowHint(duty);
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

    /// <summary>The text that says what keeps a shark here; null when nothing does.</summary>
    private static string? FindDuty(FishData fish) =>
        SellSharkHelper.IsSharkInHunting(fish.Id, DataManager.PlayerData!) ? "SELL_SHARK_IS_HUNTING"
        : DataManager.Fishes!.FishStateChecker.IsBusy(fish.Id, TimeUtil.ServerTime) ? "SELL_SHARK_IS_BUSY"
        : null;

    private bool TeamCountFull() => Chosen >= status.SelectedTeam.Count;

    /// <summary>One more could go, and a team would still be left at home.</summary>
    private bool RemainSharkEnough() => StartExploreHelper.RemainSharkCountEnough(DataManager.PlayerData!, Chosen + 1);
}
