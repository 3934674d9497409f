/*
 * Holds a shark's state for one battle, built from its raw unit, an optional patch and the
 * battle's settings. The constructor freezes the patched base stats, and the stat properties work
 * out their values from base and current buffs at each read, so nothing has to be refreshed when a
 * buff comes or goes. JoinBattle puts the shark in the field with a foe; Win, Lose and LeaveBattle
 * clear buffs and drop that foe. A shark on the bench can only be given a foe through
 * MarkOpponent.
 */
using Dorvane.BaseGame.Core.Log;

namespace ZOLT;

/// <summary>One shark in one battle: its side, life, buffs and skills. Stats follow the buffs at once.</summary>
public sealed class BattleSharkData : BattleUnit, IBattleSharkDataInfo
{
    /// <summary>
    /// Stats after the patch and before buffs. Filled once with a key for each eStatus value, which
    /// lets BuffStatus index it without a check.
    /// </summary>
    private readonly Dictionary<BattleWrapper.eStatus, int> baseStatus;
    private int life;

    /// <param name="life">−1 is full life.</param>
    /// <param name="additionalSkillIds">Skills that come to those of the species.</param>
    /// <exception cref="ArgumentException">The unit's class is unknown.</exception>
    public BattleSharkData(
        Battle.BattleGroup group,
        int index,
        IUnitFightable fightableUnit,
        BattleGlobalConfigData settings,
        IBattleAssets assets,
        int life = -1,
        IReadOnlyList<string>? additionalSkillIds = null,
        BattleSharkPatchData? patch = null)
    {
        // The order of these steps matters: MaxLife needs baseStatus, and BattleSkillSet.Of reads
        // RawData, Settings and Patch from this half-built shark, so all of them must be set
        // before life and skills.
        Group = group;
        Index = index;
        RawData = fightableUnit;
        Settings = settings;
        Patch = patch;
        FightData = assets.GetFightData(fightableUnit.VisualId);
        SharkClass = ClassOf(fightableUnit.BattleTag);
        baseStatus = Enum.GetValues<BattleWrapper.eStatus>().ToDictionary(
            status => status,
            status => patch?.PatchStatus(status, BaseOf(fightableUnit, status)) ?? BaseOf(fightableUnit, status));
        // With a maximum of 300, -1 starts at 300, 500 is cut to 300, and 0 or any other negative
        // number starts at 0.
        Life = life == -1 ? MaxLife : Math.Clamp(life, 0, MaxLife);
        // A unit that can't use skills gets none at all; additional and patch skills are left out
        // as well.
        Skills = fightableUnit.CanUseSkill() ? BattleSkillSet.Of(this, assets, additionalSkillIds ?? []) : [];
    }

    /// <summary>
    /// ClassOf parses battle tags into these names without regard to case, so renaming a member
    /// breaks the tags that spell it.
    /// </summary>
    public enum eSharkClass
    {
        Null = 0,
        Tank = 1,
        Fighter = 2,
        Assassin = 3,
        SmallBoss = 4,
    }

    public Battle.BattleGroup Group { get; }

    public int Index { get; }

    public IUnitFightable RawData { get; }

    public IUnitFightable StaticData => RawData;

    public string Id => RawData.Id;

    public string BattleTag => RawData.BattleTag;

    public BattleGlobalConfigData Settings { get; }

    public eSharkClass SharkClass { get; }

    public BattleSharkPatchData? Patch { get; }

    public string PatchId => Patch?.Name ?? "";

    public bool InBattleField { get; private set; }

    public bool IsInBattleField => InBattleField;

    /// <summary>The foe in the field; on the bench, the foe that a skill has marked.</summary>
    public BattleSharkData? Opponent { get; private set; }

    public IBattleSharkDataInfo? OpponentInfo => Opponent;

    public BattleBuffSequence Buffs { get; } = new();

    public IReadOnlyList<IBattleBuffInfo> BuffsInfo => Buffs.Info;

    public BattleSharkFightData FightData { get; }

    public BattleSharkBehaviourFight Fight { get; } = new();

    public IReadOnlyList<BattleSharkSkill> Skills { get; }

    public IReadOnlyList<IBattleSharkSkillInfo> SkillsInfo => Skills;

    /// <summary>
    /// Depends on the order in which BattleSkillSet adds skills: the first one in the list counts
    /// as the fired skill.
    /// </summary>
    public BattleSharkSkill? PositiveSkill => Skills.Count > 0 ? Skills[0] : null;

    public BattleSharkSkill? LeaderSkill => Skills.FirstOrDefault(skill => skill.SO.IsLeaderSkill(checkCondition: true));

    /// <remarks>A buff that ends lowers the ceiling and leaves the life until it changes again.</remarks>
    public int Life
    {
        get => life;
        set
        {
            // Caps at MaxLife but sets no lower bound; Damage brings its own. Setting the same
            // value does nothing, so life above a lowered ceiling stays: at 300 with the maximum
            // down to 200, a bite of 10 asks for 290 and stores 200.
            if (value != life)
            {
                life = Math.Min(value, MaxLife);
                _exist = life > 0;
            }
        }
    }

    public bool IsDead => Life < 1;

    /// <summary>
    /// The cast drops the fraction, as in the other whole-number stats: 258.5 becomes 258.
    /// </summary>
    public int Attack => (int)BuffStatus(BattleWrapper.eStatus.Attack);

    public int MaxLife => (int)BuffStatus(BattleWrapper.eStatus.Life);

    /// <summary>
    /// Read straight from the base, so buffs on Speed don't show here or in GetValueByStatus.
    /// </summary>
    public float Speed => baseStatus[BattleWrapper.eStatus.Speed];

    /// <summary>Milliseconds of one hit; no buff brings it below one.</summary>
    public int HitSpeed => Math.Max(1, (int)BuffStatus(BattleWrapper.eStatus.HitSpeed));

    public int DodgeRate => (int)BuffStatus(BattleWrapper.eStatus.DodgeRate);

    public int BlockRate => (int)BuffStatus(BattleWrapper.eStatus.BlockRate);

    public int BlockDamage => (int)BuffStatus(BattleWrapper.eStatus.BlockDamage);

    public int CriticalRate => (int)BuffStatus(BattleWrapper.eStatus.CriticalRate);

    public int CriticalDamage => (int)BuffStatus(BattleWrapper.eStatus.CriticalDamage);

    /// <summary>
    /// Average damage per second with critical hits spread evenly. Attack 100, rate 20, critical
    /// damage 50 and a hit of 500 ms give 1.1 * 100 / 0.5 = 220. The floor of 1 in HitSpeed keeps
    /// the divisor above zero.
    /// </summary>
    public float DPS => ((CriticalRate / 100f * CriticalDamage / 100f) + 1) * Attack / GetHitDuration();

    /// <summary>
    /// Stretches life by the average block: rate 50, block damage 40 and 1000 life give 1200. It
    /// uses the current life, not the maximum.
    /// </summary>
    public float EffectiveLife => ((BlockRate / 100f * BlockDamage / 100f) + 1) * Life;

    /// <summary>The part of the power that the skills add. A leader's skill counts for the team, not for the shark.</summary>
    public float SkillPower => RawData.ComputeSkillPower(
        [.. Skills.Select(skill => skill.SO.IsLeaderSkill(checkCondition: true) ? 0 : skill.Level)]);

    /// <summary>
    /// Falls as the shark is bitten, since EffectiveLife follows the current life. A DPS of 220 and
    /// an effective life of 1200 add about 2640 to the skill power.
    /// </summary>
    public float Power => SkillPower + (int)(DPS * EffectiveLife / 100);

    /// <summary>
    /// Factors multiply, starting from 1, so without such buffs the base speed stands. Buffs tagged
    /// ATTACK_SPEED must carry BattleAttackSpeedBuffData, or the cast throws.
    /// </summary>
    public float FightAnimationSpeed =>
        FightData.FightAnimationSpeed * GetBuffsByTag(BattleBuffTag.eTag.ATTACK_SPEED).Aggregate(
            1f, (speed, buff) => speed * ((BattleAttackSpeedBuffData)buff.SO).MultiplyFactor);

    /// <summary>The class that tables name in their own spelling.</summary>
    public static eSharkClass ClassOf(string battleTag) => Enum.Parse<eSharkClass>(battleTag, ignoreCase: true);

    public float GetHitDuration() => HitSpeed / 1000f;

    /// <summary>
    /// Speed and HitSpeed go through their properties to keep their special rules, no buffs for the
    /// one and a floor of 1 for the other.
    /// </summary>
    public float GetValueByStatus(BattleWrapper.eStatus status) => status switch
    {
        BattleWrapper.eStatus.Speed => Speed,
        BattleWrapper.eStatus.HitSpeed => HitSpeed,
        _ => (int)BuffStatus(status),
    };

    /// <summary>A stat with the buffs of now. Shares of the base add up, factors multiply, plain points come last.</summary>
    public float BuffStatus(BattleWrapper.eStatus status)
    {
        // Base 100 with shares 0.2 and 0.3, a factor of 0.5, 10 points and a lone multiplier of
        // 0.1 gives 1.5 * 150 = 225, then 235 with the points, then 258.5. The lone multiplier
        // thus raises the points too.
        float factor = 1, share = 0, points = 0, alone = 0;
        for (int i = 0; i < Buffs.GetBuffCount(); i++)
        {
            BattleBuff buff = Buffs.GetBuff(i);
            if (buff.SO is not BattleStatusBuffData data || !data.CompareStatus(status))
            {
                continue;
            }

            // Stacks scale the value before it is applied: 0.1 with three stacks multiplies by
            // 1.3, not by 1.1 three times.
            float value = data.Value * (data.IgnoreStackCaculate ? 1 : buff.Stack);
            switch (data.Model)
            {
                case BattleStatusBuffData.eEffectModel.MULTIPLY:
                    factor *= value + 1;
                    break;
                case BattleStatusBuffData.eEffectModel.ADDITION:
                    share += value;
                    break;
                case BattleStatusBuffData.eEffectModel.BONUS:
                    points += value;
                    break;
                // Assigned, not added: of several such buffs the last in the sequence counts.
                case BattleStatusBuffData.eEffectModel.STAND_ALON_MULTIPLY:
                    alone = value;
                    break;
            }
        }

        return (alone + 1) * (points + (factor * ((share + 1) * baseStatus[status])));
    }

    /// <summary>A bite's damage before dodging, critical hits and blocks.</summary>
    public int ComputeAttack(BattleSharkData victim) =>
        (int)(Settings.DamageFactor * Settings.FilterDamage(this, victim, Attack));

    /// <summary>
    /// Stops at 0. A negative attack raises life, up to the ceiling in the Life setter.
    /// </summary>
    public void Damage(int attack) => Life = Math.Max(0, Life - attack);

    /// <param name="random">From 0 to 100.</param>
    public bool CanDodge(float random) => random <= DodgeRate;

    /// <inheritdoc cref="CanDodge"/>
    public bool CanBlock(float random) => random <= BlockRate;

    /// <inheritdoc cref="CanDodge"/>
    public bool CanCritical(float random) => random <= CriticalRate;

    /// <returns>False when the buff's group has no room for it.</returns>
    public bool AttachBuff(BattleBuffData data, IBattleServiceCachedCommandSender sender, BattleUnit? trigger) =>
        Buffs.Add(BattleBuff.GenerateBattleBuff(this, data, Buffs, sender, trigger));

    public void UpdateBuffs(float deltaTime, BattleLifeTime.eLifeTime type) => Buffs.UpdateBuffs(deltaTime, type);

    public List<BattleBuff> GetBuffsByTag(BattleBuffTag.eTag tag) => Buffs.GetBuffsByTag(tag);

    public void ClearAllBuff(BattleBuffSequence.eClearType type) => Buffs.Clear(type, this);

    /// <summary>
    /// Replaces a foe that was marked from the bench.
    /// </summary>
    public void JoinBattle(BattleSharkData? opponent)
    {
        Opponent = opponent;
        InBattleField = true;
    }

    public void LeaveBattle()
    {
        InBattleField = false;
        Reset(BattleBuffSequence.eClearType.LEAVE_BATTLE);
    }

    /// <summary>
    /// The winner stays in the field but loses its foe, so JoinBattle has to name the next one;
    /// MarkOpponent refuses while InBattleField is true.
    /// </summary>
    public void Win() => Reset(BattleBuffSequence.eClearType.ROUND_END);

    /// <summary>
    /// Clears twice: first what ends with death, then, through LeaveBattle, what ends on leaving
    /// the field.
    /// </summary>
    public void Lose()
    {
        Reset(BattleBuffSequence.eClearType.DIE);
        LeaveBattle();
    }

    /// <summary>Lets a shark on the bench aim a skill at a foe.</summary>
    public void MarkOpponent(BattleSharkData? target) =>
        AimFromBench(target, "Mark Opponent only works when the shark is not in the battle field!");

    public void ClearOpponent() => AimFromBench(null, "Clear Opponent only works when the shark is not in the battle field!");

    /// <summary>
    /// A status with no raw stat has base 0. Factors and shares then change nothing, and only
    /// points can lift it.
    /// </summary>
    private static int BaseOf(IUnitFightable unit, BattleWrapper.eStatus status) => status switch
    {
        BattleWrapper.eStatus.Attack => unit.Attack,
        BattleWrapper.eStatus.Speed => unit.Speed,
        BattleWrapper.eStatus.Life => unit.Life,
        BattleWrapper.eStatus.HitSpeed => unit.HitSpeed,
        BattleWrapper.eStatus.DodgeRate => unit.DodgeRate,
        BattleWrapper.eStatus.BlockRate => unit.BlockRate,
        BattleWrapper.eStatus.BlockDamage => unit.BlockDamage,
        BattleWrapper.eStatus.CriticalRate => unit.CriticalRate,
        BattleWrapper.eStatus.CriticalDamage => unit.CriticalDamage,
        _ => 0,
    };

    /// <summary>
    /// In the field the call only logs an error and keeps the current foe; nothing is thrown.
    /// </summary>
    private void AimFromBench(BattleSharkData? target, string refusal)
    {
        if (InBattleField)
        {
            ShareLog.Instance.Error(refusal);
        }
        else
        {
            Opponent = target;
        }
    }

    /// <summary>
    /// Buffs are cleared first, while Opponent is still set, because Clear receives this shark and
    /// can reach the foe through it.
    /// </summary>
    private void Reset(BattleBuffSequence.eClearType type)
    {
        ClearAllBuff(type);
        Opponent = null;
    }
}
