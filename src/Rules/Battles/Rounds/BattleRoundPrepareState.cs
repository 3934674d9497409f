/*
 * Counts up to a duration and wakes the first-round passives once on the way; a subclass can
 * change the two times and the successor while the flow stays here.
 */
namespace ZOLT;

/// <summary>The teams show themselves; leaders' skills begin to work.</summary>
public class BattleRoundPrepareState : BattleRoundState
{
    private float timePassed;
    private bool isPassiveSkillTriggered;

    public override eState StateEnum => eState.PREPARE;

    protected override float Progress => timePassed / Duration;

    protected virtual float Duration => Settings.PrepareTime;

    protected virtual float PassiveSkillTriggerTimestamp => Settings.PreparePassiveSkillTriggerTimeStamp;

    public override BattleRoundState? Update(float deltaTime)
    {
        timePassed = BattleTime.Add(timePassed, deltaTime);
        bool isOver = Duration <= timePassed;
        // A trigger time at or beyond the duration, or one frame that jumps past both, means that
        // the passives are not dispatched at all.
        if (!isOver && !isPassiveSkillTriggered && PassiveSkillTriggerTimestamp <= timePassed)
        {
            Dispatch(Settings.BattleSkillPassiveTriggerMapper.FIRST_ROUND_PREPARE, Round.Members.Player);
            isPassiveSkillTriggered = true;
        }

        // Also sent in the last frame, where the progress is clamped to 1.
        BoardcastProgress();
        return isOver ? GetNextState() : null;
    }

    protected virtual BattleRoundState GetNextState() => new BattleRoundFindState();
}
