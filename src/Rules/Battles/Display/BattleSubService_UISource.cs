/*
 * Turns two streams of battle messages into state that a display can read from SOMapper. Service
 * commands drive the current round's state, progress and tag locks, and the attackers' bites; view
 * commands drive the skill-triggering state of the sharks. Commands of other types change nothing
 * here.
 */
namespace ZOLT;

/// <summary>Keeps what a heads-up display needs beyond the sharks themselves: how far skills, bites and the round have come.</summary>
public sealed class BattleSubService_UISource(IBattleService service) : BattleSubServiceBase(service, eServiceName.UISource)
{
    public UISourceMapper SOMapper { get; } = new(service.Data.Members);

    public override void OnBattleServiceCommandTriggered(BattleServiceCommand command)
    {
        BattleUIData_ROUND round = SOMapper.RoundSO_Current;
        switch (command)
        {
            case BattleServiceCommand_ROUND_STATE_ENTER enter:
                // Needs a current round: the ! only quiets the compiler, and the query's answer is
                // null before the first round.
                round.Enter(Service.CurrentRound()!, enter.State);
                break;
            case BattleServiceCommand_ACTION_LOCK_UPDATE locked:
                round.LockActionTag(locked.Tag);
                break;
            case BattleServiceCommand_ACTION_UNLOCK_UPDATE unlocked:
                round.UnlockActionTag(unlocked.Tag);
                break;
            case BattleServiceCommand_ON_BATTLE_END:
                // Releases tags whose unlock command has not come by the battle's end.
                round.UnlockAll();
                break;
            case BattleServiceCommand_ROUND_STATE_UPDATE update:
                round.CurrentStateProgress = update.Progress;
                break;
            case BattleServiceCommand_ON_FIGHT_ATTACK_UPDATE attack:
                // Only the attacker's entry moves; an id without an entry is skipped.
                SOMapper.GetUISOBySharkId(attack.Attacker)?.Bite(attack.RhythmData, attack.RhythmTime);
                break;
        }
    }

    public override void OnBattleMVCCommandTriggered(BattleCommand command)
    {
        switch (command)
        {
            case BattleSkillTriggeringCommand triggering:
                // Each entry derives its state from its own shark and the same command, so sharks
                // other than the skill's owner are refreshed too.
                foreach (BattleUIData_SHARK entry in SOMapper.All)
                {
                    entry.SkillTriggeringState = BattleUIData_SHARK_SKILL_TRIGGERING.Of(entry.Shark, triggering);
                }

                break;
            case BattleSkillTriggeredCommand:
                foreach (BattleUIData_SHARK entry in SOMapper.All)
                {
                    // Without this reset the last triggering state would stay after the skill has
                    // worked.
                    entry.SkillTriggeringState = default;
                }

                break;
        }
    }
}
