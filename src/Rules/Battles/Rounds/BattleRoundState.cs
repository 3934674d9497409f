namespace ZOLT;

/// <summary>One stage of a round. It is used once; its successor says what comes next.</summary>
public abstract class BattleRoundState
{
    private BattleRound? battleRound;
    private IBattleService? service;

    public enum eState
    {
        BASE = 0,
        PREPARE = 1,
        FIND = 2,
        PICKUP_ENERGY = 3,
        FIGHT = 4,
        PASS = 5,
        SUMMARY = 6,
        END = 7,
        RAID_PREPARE = 8,
        RAID_FIGHT = 9,
        RAID_PASS = 10,
        RAID_END = 11,
        RAID_TEASER = 12,
    }

    public abstract eState StateEnum { get; }

    /// <summary>Usually 0 to 1.</summary>
    protected virtual float Progress => 0;

    protected BattleRound Round => battleRound ?? throw new InvalidOperationException($"{StateEnum} has not begun.");

    protected IBattleService Service => service ?? throw new InvalidOperationException($"{StateEnum} has not begun.");

    protected BattleGlobalConfigData Settings => Service.Settings;

    public virtual void Enter(BattleRound round, IBattleService battleService)
    {
        battleRound = round;
        service = battleService;
        Service.SendServiceCommand(new BattleServiceCommand_ROUND_STATE_ENTER(StateEnum));
    }

    /// <summary>One logic frame.</summary>
    /// <returns>The next state, or null to go on.</returns>
    public abstract BattleRoundState? Update(float deltaTime);

    public virtual void Exit() => Service.SendServiceCommand(new BattleServiceCommand_ROUND_STATE_EXIT(StateEnum));

    public virtual void OnSharkSwitch(BattleSharkData joinShark, BattleSharkData leaveShark)
    {
    }

    public virtual void OnSharkAttackRTSLoop(string attacker, float time)
    {
    }

    protected void BoardcastProgress()
    {
        float progress = Math.Clamp(Progress, 0, 1);
        Service.SendServiceCommand<BattleServiceCommand_ROUND_STATE_UPDATE>(command => command.Init(StateEnum, progress));
    }

    /// <summary>A whole number of the battle's generator, at least <paramref name="min"/> and below <paramref name="max"/>.</summary>
    protected int Random(int min, int max) => (int)Service.Random(min, max);

    /// <summary>Wakes the passive skills and buffs that wait for an event.</summary>
    protected void Dispatch(BattleSharkSkillPTCData? passiveTrigger, BattleSharkData trigger) => Service.AddAction(
        trigger, new BattleDispatchSkillPassiveTriggerActionData { PassiveSkillTriggerSO = passiveTrigger });
}

/// <summary>Before a round begins and after it has ended.</summary>
public sealed class BattleRoundBaseState : BattleRoundState
{
    public override eState StateEnum => eState.BASE;

    public override BattleRoundState? Update(float deltaTime) => null;
}
