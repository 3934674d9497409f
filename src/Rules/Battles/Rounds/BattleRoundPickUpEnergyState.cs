/*
 * Splits the time since entry into three phases that follow each other, sends phase and progress
 * in each frame, and hands over to the fight once all three have run out.
 */
namespace ZOLT;

/// <summary>Before the first fight the sharks dash at each other through a cloud of bubbles.</summary>
public sealed class BattleRoundPickUpEnergyState : BattleRoundState
{
    private float timePassed;

    public enum ePhase
    {
        NULL = 0,
        SLIDE = 1,
        SPLASH = 2,
        CRASH = 3,
        END = 4,
    }

    public override eState StateEnum => eState.PICKUP_ENERGY;

    public override void Enter(BattleRound round, IBattleService battleService)
    {
        base.Enter(round, battleService);
        Service.SendMVCCommand(new BattleCollectEnergyPickUpStartCommand());
    }

    public override BattleRoundState? Update(float deltaTime)
    {
        timePassed = RoundTime.Add(timePassed, deltaTime);
        (ePhase phase, float progress) = Phase();
        Service.SendMVCCommand(new BattleCollectEnergyRoundStatePhaseCommand(phase, progress));
        return phase == ePhase.END ? new BattleRoundFightState() : null;
    }

    /// <summary>
    /// Each phase is measured from the end of those before it: with durations 1, 0.5 and 0.5, a
    /// time of 1.2 gives SPLASH at 0.2 / 0.5 = 0.4.
    /// </summary>
    private (ePhase Phase, float Progress) Phase()
    {
        float begin = 0;
        foreach ((ePhase phase, float duration) in new[]
        {
            (ePhase.SLIDE, Settings.BattleSharkSlideSpeedDownDuration),
            (ePhase.SPLASH, Settings.BattleSharkSplashDuration),
            (ePhase.CRASH, Settings.BattleSharkCrashSpeedUpDuration),
        })
        {
            // Strictly less, so a phase of zero duration is passed over and never divides by zero.
            if (timePassed < begin + duration)
            {
                return (phase, (timePassed - begin) / duration);
            }

            begin += duration;
        }

        return (ePhase.END, 0);
    }
}
