using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>A computer player's look at the life of sharks.</summary>
public sealed class BattleSharkSkillATCData_LIFE : BattleActionTriggerConditionData
{
    /// <summary>Share of the maximum life.</summary>
    public float Factor;
    public eCompareType CompareType = eCompareType.LESS;

    public enum eCompareType
    {
        MORE = 0,
        LESS = 1,
    }

    public override bool MatchShark(BattleSharkData target_shark, IBattle data, BattleSharkData? trigger_shark)
    {
        float share = (float)target_shark.Life / target_shark.MaxLife;
        return CompareType switch
        {
            eCompareType.LESS => share < Factor,
            eCompareType.MORE => share > Factor,
            _ => false,
        };
    }
}

/// <summary>A computer player's look at the classes.</summary>
public sealed class BattleSharkSkillATCData_ADVANTAGE : BattleActionTriggerConditionData
{
    /// <summary>A bite to compare by.</summary>
    private const int Damage = 100;

    public eCompareType CompareType;

    public enum eCompareType
    {
        NULL = 0,
        ADVANTAGE = 1,
        RESISTANCE = 2,
    }

    public override bool MatchShark(BattleSharkData target_shark, IBattle data, BattleSharkData? trigger_shark)
    {
        int filtered = trigger_shark?.Settings.FilterDamage(trigger_shark, target_shark, Damage) ?? Damage;
        return CompareType switch
        {
            eCompareType.NULL => filtered == Damage,
            eCompareType.ADVANTAGE => filtered > Damage,
            eCompareType.RESISTANCE => filtered < Damage,
            _ => false,
        };
    }
}

/// <summary>A computer player's look at who fights and who waits.</summary>
public sealed class BattleSharkSkillATCData_IN_BATTLE : BattleActionTriggerConditionData
{
    public eState State;

    public enum eState
    {
        IN_BATTLE = 0,
        IN_SUB = 1,
    }

    public override bool MatchShark(BattleSharkData target_shark, IBattle data, BattleSharkData? trigger_shark) =>
        !target_shark.IsDead && target_shark.InBattleField == (State == eState.IN_BATTLE);
}

/// <summary>Several conditions, of which enough must hold.</summary>
public sealed class BattleSharkSkillATCJoint : DataAsset
{
    /// <summary>The weights of what holds must reach this.</summary>
    public int passWeight = 1;

    public BattleSharkSkillATCSubJoint[] SubJoints = [];

    public bool Match(BattleSharkData shark, IBattle data) =>
        SubJoints.Sum(part => part.Match(shark, data) ? part.Weight : 0) >= passWeight;
}

[Authored]
public sealed class BattleSharkSkillATCSubJoint
{
    public int Weight = 1;

    /// <summary>Goes before the condition.</summary>
    public BattleSharkSkillATCJoint? Joint;
    public BattleActionTriggerConditionData? Condition;

    public bool Match(BattleSharkData shark, IBattle data) =>
        Joint?.Match(shark, data) ?? Condition?.Match(shark, data) ?? false;
}
