/*
 * Shows an idle event by its state, which the base page's tick passes in each second: join before
 * the start, countdown and skip price while the sharks are out, claim once they are back. Skip and
 * claim share EventComplete, which frees the sharks where needed and then continues the story.
 */
using Vantor;
using ZOLT.GameAction;

namespace ZOLT;

/// <summary>Sharks go out for a while and come home with something.</summary>
public sealed class MapEventControlPanelIdleEvent : MapEventControlPanelBase
{
    public PressWidget joinBtn { get; set; } = null!;

    public PressWidget claimBtn { get; set; } = null!;

    /// <summary>Calls the sharks back at once.</summary>
    public CostButtonController skipBtn { get; set; } = null!;

    public CooldownTimeBar cooldown { get; set; } = null!;

    /// <summary>Shows until the sharks are back.</summary>
    public SceneObject commonPanel { get; set; } = null!;

    public SceneObject claimPanel { get; set; } = null!;

    protected override void OnStart()
    {
        base.OnStart();
        joinBtn.AddButtonClickEvent(() => ChooseSharks(PageEnum.MAPEVENT_IDLE_EVENT_CHOOSE_SHARK, PageAnimationType.SHOW_FROM_BOTTOM));
        claimBtn.AddButtonClickEvent(EventComplete);
        skipBtn.OnButtonClick = EventComplete;
    }

    protected override void TickState(MapEventInstance e, MapEventInstance.eState state)
    {
        // Expects an idle event; the cast throws for any other kind.
        var idle = (MapEventInstanceIdleEvent)e;
        joinBtn.SceneObject.Active = state == MapEventInstance.eState.BEFORE_JOIN;
        claimBtn.SceneObject.Active = claimPanel.Active = state == MapEventInstance.eState.CAN_CLAIM;
        commonPanel.Active = !claimPanel.Active;
        skipBtn.SceneObject.Active = cooldown.SceneObject.Active = state == MapEventInstance.eState.ON_GOING;
        // Remaining time and price are worked out anew each tick, so the button follows the
        // countdown.
        if (state == MapEventInstance.eState.ON_GOING)
        {
            cooldown.UpdateCooldownView(idle.LeftTime(Now), idle.Duration());
            skipBtn.SetData(idle.SkipCost(Now));
        }
    }

    /// <summary>Sharks that are still out come back first, for diamonds if need be.</summary>
    private void EventComplete()
    {
        // Sharks already freed skip the finish action. If that action is refused, for instance by
        // its rules, the story does not continue and the event stays as it is.
        if (IsValid && Event is MapEventInstanceIdleEvent idle && idle.IsJoined()
            && (idle.IsFishFreed() || MapEventActionHelper.RunFinishIdleEventAction(eventInstanceId)))
        {
            MapEventActionHelper.RunContinueStoryLine(eventInstanceId);
        }
    }
}
