using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>When an action, a buff or a bubble ends. Each running thing has a copy of the authored one.</summary>
[Authored]
public sealed class BattleLifeTime
{
    public List<eLifeTime> Conditions = [];

    public float LifeLength;

    /// <summary>Stacks that a bite adds to the buff, or takes away when negative.</summary>
    public int AttackHitOperationStep;

    private eLifeTime lastInput;

    public BattleLifeTime()
    {
    }

    public BattleLifeTime(IEnumerable<eLifeTime> conditions, float lifeLength)
    {
        Conditions = [.. conditions];
        LifeLength = lifeLength;
    }

    /// <summary>What ends a life, or what it counts.</summary>
    public enum eLifeTime
    {
        ONE_SHOT = 0,
        FIGHT_TIME_PASSED = 1,
        FIGHT_END = 2,
        LEAVE_BATTLE = 3,
        TRIGGER_DIE = 4,
        SUB_TIME_PASSED = 5,
        NULL = 6,
        ROUND_END = 7,
        ATTACK_HIT_TRIGGER = 8,
        ATTACK_HIT_TARGET = 9,
    }

    public float ExistTime { get; private set; }

    public bool Exist => ExistCheckWithCallBack(null);

    /// <summary>A new life of the same kind.</summary>
    public BattleLifeTime Clone() => new(Conditions, LifeLength) { AttackHitOperationStep = AttackHitOperationStep };

    /// <summary>Lets time pass and tells what happened. False when this ends the life.</summary>
    public bool Pass(float deltaTime, eLifeTime cmd, BattleLifeTimeCallBack? callBack = null)
    {
        lastInput = cmd;
        ExistTime = BattleTime.Add(ExistTime, deltaTime);
        return ExistCheckWithCallBack(callBack);
    }

    public bool ExistCheckWithCallBack(BattleLifeTimeCallBack? callBack) =>
        Conditions.TrueForAll(condition => MatchCondition(condition, callBack));

    public bool IsTypeInConditions(eLifeTime type) => Conditions.Contains(type);

    /// <summary>Adds a whole length to what is left.</summary>
    public void RenewExistTime() => ExistTime = BattleTime.Subtract(ExistTime, LifeLength);

    public void RefreshExistTime() => ExistTime = 0;

    /// <summary>Begins anew, whatever had ended it.</summary>
    public void Revive()
    {
        lastInput = eLifeTime.NULL;
        RefreshExistTime();
    }

    private bool MatchCondition(eLifeTime condition, BattleLifeTimeCallBack? callBack)
    {
        switch (condition)
        {
            case eLifeTime.ONE_SHOT:
                return false;
            case eLifeTime.FIGHT_TIME_PASSED or eLifeTime.SUB_TIME_PASSED:
                return ExistTime < LifeLength;
            case eLifeTime.FIGHT_END or eLifeTime.LEAVE_BATTLE or eLifeTime.TRIGGER_DIE or eLifeTime.ROUND_END:
                return lastInput != condition;
            case eLifeTime.ATTACK_HIT_TRIGGER or eLifeTime.ATTACK_HIT_TARGET:
                if (lastInput == condition && callBack is not null)
                {
                    callBack.OperationStep += AttackHitOperationStep;
                }

                return true;
            default:
                return true;
        }
    }
}

/// <summary>Collects the stacks that a buff gains or loses in one update.</summary>
public sealed class BattleLifeTimeCallBack
{
    public int OperationStep { get; set; }
}
