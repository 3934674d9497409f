/*
 * Gives the battle's engine the types it compiles against: sharks, actions with their contexts,
 * buffs, skills and global settings. A shark is a BattleUnit, so it can be passed as the trigger
 * when an action is generated from its data. Hints, effects and passive triggers all derive from
 * BattleActionData and so fit that same call.
 */
#pragma warning disable CS0649, CS0169
using Dorvane.BaseGame;

namespace ZOLT;

// Stand-ins that let the battle's engine build until units, buffs, actions and skills arrive. That change deletes this file.

public class BattleUnit;

public interface IBattleSharkDataInfo
{
    Battle.BattleGroup Group { get; }

    IUnitFightable StaticData { get; }
}

public sealed class BattleSharkData : BattleUnit, IBattleSharkDataInfo
{
    public enum eSharkClass
    {
        Null = 0,
        Tank = 1,
        Fighter = 2,
        Assassin = 3,
        SmallBoss = 4,
    }

    public Battle.BattleGroup Group { get; init; }

    /// <summary>
    /// Required, so an initializer that omits it does not compile; Group and IsDead may be omitted
    /// and then hold their zero value and false.
    /// </summary>
    public required IUnitFightable StaticData { get; init; }

    public bool IsDead { get; init; }

    public void JoinBattle(BattleSharkData opponent)
    {
    }

    public void LeaveBattle()
    {
    }
}

public sealed class BattleAction
{
    /// <summary>
    /// Each call returns a new instance, so two calls with the same data never share an action.
    /// </summary>
    public static BattleAction GenerateBattleAction(BattleUnit? trigger, BattleActionData so, BattleActionContext? context) => new();
}

public abstract class BattleActionData : DataAsset
{
    public enum eActionTag
    {
        Null = 0,
        BattleTimeLine = 1,
        BattleSkill = 2,
    }
}

public abstract class BattleActionContext;

public sealed class BattleActionHintContext : BattleActionContext
{
    public enum eSpecialHintType
    {
        NULL = 0,
    }
}

public class BattleUIHintActionData : BattleActionData;

public sealed class BattleTextHintActionData : BattleUIHintActionData;

public sealed class BattleSharkVFXActionData : BattleActionData;

public sealed class BattleDispatchSkillPassiveTriggerActionData : BattleActionData
{
    /// <summary>
    /// Null until assigned, so readers must check it first.
    /// </summary>
    public BattleSharkSkillPTCData? PassiveSkillTriggerSO;
}

public abstract class BattleSharkSkillPTCData : DataAsset;

[Authored]
public struct BattleSharkTargetData
{
    /// <summary>
    /// False in a default value; as a struct field, setting it on a copy leaves the source
    /// unchanged.
    /// </summary>
    public bool Available;
}

public sealed class BattleBuff;

public sealed class BattleSharkSkillData : DataAsset;

public sealed class BattleSharkSkill
{
    public enum eSkillTriggeringState
    {
        Null = 0,
    }
}

public sealed class BattleEnergyPack;

public sealed class BattleGlobalConfigData : DataAsset
{
    public float BattleSharkSlideSpeedDownDuration = 2;
    public float BattleSharkSplashDuration = 4;
    public float BattleSharkCrashSpeedUpDuration = 2;
}
