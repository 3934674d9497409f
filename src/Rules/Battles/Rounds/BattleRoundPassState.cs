/*
 * Carries a round from the end of a duel to its close, through pass, summary and end, each state
 * returning its successor from Update. A raid has its own pass state and joins at the summary.
 * Leaving the end state makes the inherited Exit send the state-exit command, by which the round
 * service learns that the round can be closed. The base state that follows only idles.
 */
namespace ZOLT;

/// <summary>A breath after the fight: the winner's skills may work, and the players see the score.</summary>
public sealed class BattleRoundPassState : BattleRoundState
{
    private float cooldown;
    private bool isRoundResultHintSend;

    public override eState StateEnum => eState.PASS;

    protected override float Progress => cooldown / Settings.BattleCountdown;

    public override BattleRoundState? Update(float deltaTime)
    {
        cooldown = RoundTime.Add(cooldown, deltaTime);
        RoundMembers members = Round.Members;
        // The flag lets this run in one frame only, the first past the slow motion. Once the
        // battle has ended the score hint is left out, but the trigger still goes.
        if (!isRoundResultHintSend && cooldown > Settings.BattleFightEndSlowMotionDuration)
        {
            isRoundResultHintSend = true;
            if (!Round.Data.IsBattleEnd)
            {
                ShowResult(members);
            }

            Dispatch(Settings.BattleSkillPassiveTriggerMapper.ROUND_WIN, members.Player);
        }

        // With both sharks dead the state ends in its first frame, however little time has passed.
        return cooldown > Settings.BattleCountdown || (members.Player.IsDead && members.Opponent.IsDead)
            ? new BattleRoundSummaryState()
            : null;
    }

    private void ShowResult(RoundMembers members)
    {
        bool isLost = members.Player.IsDead;
        IReadOnlyDictionary<Battle.BattleGroup, int> wins = Round.Data.WinnerCount;
        BattleHintConfigData hints = Settings.BattleHintConfigData;
        // The action belongs to the opponent after a lost round, yet the words are told from the
        // player's side: 1 win against 2 gives 1, :, 2 and Lose.
        Service.AddAction(
            isLost ? members.Opponent : members.Player,
            isLost ? hints.RoundResult_LOSE : hints.RoundResult_WIN,
            new BattleActionHintContext
            {
                InputStringList =
                [
                    wins[Battle.BattleGroup.PLAYER].ToString(),
                    ":",
                    wins[Battle.BattleGroup.OPPONENT].ToString(),
                    isLost ? "Lose" : "Win",
                ],
            });
    }
}

/// <summary>The rounds won so far are told.</summary>
public sealed class BattleRoundSummaryState : BattleRoundState
{
    public override eState StateEnum => eState.SUMMARY;

    public override void Enter(BattleRound round, IBattleService battleService)
    {
        base.Enter(round, battleService);
        IReadOnlyDictionary<Battle.BattleGroup, int> wins = round.Data.WinnerCount;
        Service.SendMVCCommand(new BattleFightSummaryCommand(wins[Battle.BattleGroup.PLAYER], wins[Battle.BattleGroup.OPPONENT]));
    }

    /// <summary>
    /// Nothing is waited for: the score went out in Enter, so the first update already moves on.
    /// </summary>
    public override BattleRoundState Update(float deltaTime) => new BattleRoundEndState();
}

/// <summary>The round is over.</summary>
public sealed class BattleRoundEndState : BattleRoundState
{
    public override eState StateEnum => eState.END;

    public override BattleRoundState Update(float deltaTime)
    {
        Service.SendServiceCommand(new BattleServiceCommand_ON_ROUND_END(Round));
        return new BattleRoundBaseState();
    }
}
