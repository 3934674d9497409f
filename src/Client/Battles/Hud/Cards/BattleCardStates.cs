/*
 * Works out the answers afresh at each call and stores nothing. Of goes by the round's phase and
 * leaves the outcome to EndOf, while IsNext puts its question to the battle service.
 */
using static ZOLT.BattleHUDSharkInstance;

namespace ZOLT;

/// <summary>Derives what a living shark's card shows from the round that is played.</summary>
internal static class BattleCardStates
{
    /// <returns>Null when the round leaves the card as it is.</returns>
    public static eState? Of(IBattleSharkDataInfo shark, BattleUIData_ROUND current, IBattleRound round)
    {
        switch (current.State)
        {
            case BattleRoundState.eState.FIND or BattleRoundState.eState.PICKUP_ENERGY:
                return shark.IsInBattleField ? eState.DASH : eState.DASH_OB;
            case BattleRoundState.eState.FIGHT or BattleRoundState.eState.RAID_FIGHT:
                // A skill goes before the plain fight: first the shark whose own skill is
                // triggering, then another in the field as its target, then those outside.
                if (current.LockedActionTags.Contains(BattleActionData.eActionTag.BattleSkill))
                {
                    return shark.PositiveSkill?.State == BattleSharkSkill.eSkillState.Triggering ? eState.SKILL_TRIGGERING
                        : shark.IsInBattleField ? eState.SKILL_TRIGGERING_TARGET
                        : eState.SKILL_TRIGGERING_OB;
                }

                // A shark outside the field shows the outcome as soon as one side is dead; the one
                // in the field keeps FIGHT until the pass phase.
                return shark.IsInBattleField ? eState.FIGHT : EndOf(round) ?? eState.STAND_BY;
            case BattleRoundState.eState.PASS or BattleRoundState.eState.RAID_PASS:
                return EndOf(round);
            default:
                return null;
        }
    }

    /// <summary>Whether the shark takes over when the one in the field drops out.</summary>
    public static bool IsNext(IBattleSharkDataInfo shark, BattleService battle, IBattleRound round)
    {
        if (shark.IsInBattleField)
        {
            return false;
        }

        BattleServiceCommand_TRAFFIC_NEXT_ALIVE_MEMBER question = battle.GetBattleServiceCommand<BattleServiceCommand_TRAFFIC_NEXT_ALIVE_MEMBER>();
        question.Init(round.MembersInfo.GetInfo(shark.Group));
        // The answer comes back in the command itself, so it must be filled in by the time this
        // call returns.
        battle.SendServiceCommand(question);
        return question.nextShark == shark;
    }

    /// <summary>
    /// The player's side is checked first, so if both are dead the card shows ROUND_LOSE.
    /// </summary>
    private static eState? EndOf(IBattleRound round) =>
        round.MembersInfo.PlayerInfo.IsDead ? eState.ROUND_LOSE
        : round.MembersInfo.OpponentInfo.IsDead ? eState.ROUND_WIN
        : null;
}
