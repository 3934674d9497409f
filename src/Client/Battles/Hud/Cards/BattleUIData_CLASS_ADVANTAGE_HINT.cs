namespace ZOLT;

/// <summary>Decides when the hint about classes comes and goes.</summary>
public sealed class BattleUIData_CLASS_ADVANTAGE_HINT
{
    public enum eState
    {
        /// <summary>The first fight has not begun.</summary>
        ROUND_STATE_MUTE = 0,
        SKILL_MUTE = 1,
        DIE_MUTE = 2,
        DISPLAY = 3,
    }

    public enum eUIEvent
    {
        NULL = 0,
        SLIDE_IN = 1,
        SLIDE_OUT = 2,
    }

    public eState State { get; private set; }

    public eUIEvent Update(BattleUIData_ROUND round, BattleUIData_SHARK allyShark) => UpdateState(
        round is { Index: 0, State: BattleRoundState.eState.PREPARE or BattleRoundState.eState.FIND or BattleRoundState.eState.PICKUP_ENERGY }
            ? eState.ROUND_STATE_MUTE
            : allyShark.ActiveSkillState == BattleSharkSkill.eSkillState.Triggering ? eState.SKILL_MUTE
            : allyShark.Life != 0 ? eState.DISPLAY
            : eState.DIE_MUTE);

    /// <summary>One reason to be away does not replace another.</summary>
    public eUIEvent UpdateState(eState input)
    {
        if ((input == eState.DISPLAY) == (State == eState.DISPLAY))
        {
            return eUIEvent.NULL;
        }

        State = input;
        return input == eState.DISPLAY ? eUIEvent.SLIDE_IN : eUIEvent.SLIDE_OUT;
    }
}
