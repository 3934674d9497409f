/*
 * Offers the adult sharks for an event without a battle, and lets the event itself decide whether
 * the chosen ones may go. Each team change refreshes the demanded power, the button and the team's
 * total. Confirming starts the event, and the page closes once the cutscene has carried the sharks
 * away.
 */
using Vantor;
using ZOLT.Client;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Sharks are sent away for a time. They must be strong enough together.</summary>
public sealed class BattleChooseIdleEvent : BattleChooseEventPage<MapEventInstanceIdleEvent>
{
    public ITextWidget powerConditionText { get; set; } = null!;

    public ITextWidget eventDuration { get; set; } = null!;

    /// <summary>What the chosen sharks have together.</summary>
    public NumberChangeAnimation teamPower { get; set; } = null!;

    protected override PageEnum Rules => PageEnum.NULL;

    private List<string> ChosenIds => ChosenSharks.ConvertAll(static fish => fish.Id);

    protected override void Begin()
    {
        teamPower.FormatNumber = BattlePowerHelper.FormatPower;
        eventDuration.SetRawText($"[clock]{TimeManager.GetTimeStr(e.Duration())}");
        chooseBasePanel.Init(BattleChooseListViewWithBusy.Split(SortedAdults()), [], e.SharkCountCondition());
    }

    /// <remarks>What is asked for grows with the player's sharks, which can be fed from here.</remarks>
    protected override void UpdateChooseData(IReadOnlyList<FishData?> players)
    {
        // Worked out from all the player's sharks on each change, so that feeding one here is
        // reflected both in the demand and in the team's sum.
        powerConditionText.SetRawText("/" + BattlePowerHelper.FormatPower(e.PowerCondition(DataManager.Fishes!.GetAll())));
        // The event's own check replaces the base rule that all places must be filled.
        finishChoose.Disabled = !e.IsValid(DataManager.PlayerData!, ChosenIds);
        teamPower.RunAnim(players.OfType<FishData>().Sum(FishDataHelper.ComputeMatchmakingPower));
    }

    /// <summary>
    /// The count is looked at first, so power is blamed only when there are enough sharks.
    /// </summary>
    protected override string WhyRefused() => e.SharkCountEnough(ChosenIds) ? "EVENT_IDLE_POWER_ERROR" : "EVENT_IDLE_SHARK_COUNT_ERROR";

    protected override void OnConfirm()
    {
        List<FishData> sharks = ChosenSharks;
        if (MapEventActionHelper.RunStartIdleEventAction(e.InstanceId, ChosenIds))
        {
            // Back is passed as the callback and runs after the sharks have left; if the action
            // fails, the page stays open.
            SceneObject.GetScript<BattleChooseEventCutsceneController>()!.LaunchCutscene(sharks, Back);
        }
    }
}
