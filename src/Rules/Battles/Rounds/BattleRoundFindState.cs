/*
 * Turns the time since entry into the progress of the approach, broadcasts it until it reaches 1,
 * then picks the next stage.
 */
namespace ZOLT;

/// <summary>Two sharks swim towards each other.</summary>
public sealed class BattleRoundFindState : BattleRoundState
{
    private float moveTime;
    private float moveProgress;

    public override eState StateEnum => eState.FIND;

    protected override float Progress => moveProgress;

    public override void Enter(BattleRound round, IBattleService battleService)
    {
        base.Enter(round, battleService);
        Service.SendMVCCommand(new BattleMoveCommand(round.Members.Player.StaticData.Id));
        Service.SendMVCCommand(new BattleMoveCommand(round.Members.Opponent.StaticData.Id));
    }

    public override BattleRoundState? Update(float deltaTime)
    {
        moveTime = RoundTime.Add(moveTime, deltaTime);
        // With a factor of 50, one second gives 0.5; two seconds give 0.5 * 2.297 = 1.149, cut to
        // 1, which ends the state.
        moveProgress = Math.Clamp(Settings.MoveRateFactor / 100f * MathF.Pow(moveTime, 1.2f), 0, 1);
        if (moveProgress < 1)
        {
            BoardcastProgress();
            return null;
        }

        // Round 0 passes through the bubbles first; later rounds go straight to the fight.
        return Round.Index == 0 ? new BattleRoundPickUpEnergyState() : new BattleRoundFightState();
    }
}
