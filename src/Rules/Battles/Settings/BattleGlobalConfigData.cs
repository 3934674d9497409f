using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>The numbers that hold for all battles. Each battle has a copy, so what a lesson or a tool changes ends with it.</summary>
public sealed class BattleGlobalConfigData : DataAsset, IAuthoredCheck
{
    /// <summary>A shark that is more than this many levels above the foe kills it with one bite.</summary>
    public int RollingDamageApplyLevelOffset = 10;

    public float PrepareTime = 3.5f;
    public float RaidPrepareTime = 6;

    /// <summary>When the leaders' skills work, in seconds of the preparation.</summary>
    public float PreparePassiveSkillTriggerTimeStamp = 1.5f;
    public float RaidPreparePassiveSkillTriggerTimeStamp = 3;
    public float BattleRaidTeaserBossShowDuration = 5;
    public int MoveRateFactor = 100;
    public int HitRateFactor = 100;

    /// <summary>Scales every bite.</summary>
    public float DamageFactor = 1;

    public List<BattleClassDamageFactorDataItem> BattleClassDmgFactorMapper = [];
    public float BattleFightEndSlowMotionDuration = 0.5f;
    public float BattleCountdown = 0.5f;
    public float BattleRaidEndBossDefeatedInvokeDuration = 2;
    public float BattleRaidEndBossDefeatedDuration = 5;

    /// <summary>Skills begin empty, for teams that charge together.</summary>
    public bool TeamShareSkillCharge;

    /// <summary>Skills that every shark has.</summary>
    public List<BattleSharkSkillData> BattlePublicSkills = [];

    public BattleSkillPassiveTriggerMapper BattleSkillPassiveTriggerMapper = new();

    /// <summary>A skill fired from the bench brings its shark into the field.</summary>
    public bool IsSkillSwitchActive = true;

    /// <summary>Fighting sharks charge their skills too.</summary>
    public bool BattleSkillChargeWhenBitting = true;

    /// <summary>Battles of invented sharks, to look at from the developers' start.</summary>
    public List<BattleVirtualData> BattleVirtualConfig = [];

    public bool BattleDebug;

    /// <summary>Rhythm seconds in a second of fight.</summary>
    public float BattleAnimationSpeed = 3;

    public BattleHintConfigData BattleHintConfigData = new();

    /// <summary>Takes the place of the usual hints against a boss, where numbers have places of their own.</summary>
    public BattleHintConfigData? RaidHintConfigData;

    /// <summary>Both teams slide in with their power before a duel.</summary>
    public bool DisplayBattleEnterView;

    /// <summary>Numbers also tell what the foes' skills do to the player's sharks.</summary>
    public bool DisplayPlayerStatusUIHint;

    public BattleEnergyPackFactoryConfig BattleEnergyPackFactoryData = new();

    /// <summary>Phases of the bubble time: the sharks slow down, swim among the bubbles and dash at each other.</summary>
    public float BattleSharkSlideSpeedDownDuration = 2;
    public float BattleSharkSplashDuration = 4;
    public float BattleSharkCrashSpeedUpDuration = 2;

    public BattleGlobalConfigData ForOneBattle() => (BattleGlobalConfigData)MemberwiseClone();

    public void Check(Action<string> report)
    {
        BattleSharkData.eSharkClass[] classes = Enum.GetValues<BattleSharkData.eSharkClass>()[1..];
        foreach (BattleSharkData.eSharkClass attacker in classes)
        {
            foreach (BattleSharkData.eSharkClass victim in classes)
            {
                if (!BattleClassDmgFactorMapper.Exists(row => row.Attacker == attacker && row.Victim == victim && row.Factor > 0))
                {
                    report($"a {attacker} could not hurt a {victim}: a factor is missing");
                }
            }
        }
    }
}

[Authored]
public struct BattleClassDamageFactorDataItem
{
    public BattleSharkData.eSharkClass Attacker;
    public BattleSharkData.eSharkClass Victim;
    public float Factor;
}

/// <summary>What wakes passive skills and buffs, by event.</summary>
[Authored]
public sealed class BattleSkillPassiveTriggerMapper
{
    public BattleSharkSkillPTCData FIRST_ROUND_PREPARE = new BattleSharkSkillPTCData_DEFAULT("FIRST_ROUND_PREPARE");
    public BattleSharkSkillPTCData ROUND_WIN = new BattleSharkSkillPTCData_ROUND_WIN();
    public BattleSharkSkillPTCData ALLY_DIE = new BattleSharkSkillPTCData_ALLY_DIE();
    public BattleSharkSkillPTCData SWITCH_OFF = new BattleSharkSkillPTCData_SWITCH_OFF();

    public BattleSharkSkillPTCData ATTACK_HIT_TRIGGER =
        new BattleSharkSkillPTCData_ATTACK_HIT { Mode = BattleSharkSkillPTCData_ATTACK_HIT.eMode.ATTACK_TRIGGER };

    public BattleSharkSkillPTCData ATTACK_HIT_TARGET =
        new BattleSharkSkillPTCData_ATTACK_HIT { Mode = BattleSharkSkillPTCData_ATTACK_HIT.eMode.ATTACK_TARGET };
}
