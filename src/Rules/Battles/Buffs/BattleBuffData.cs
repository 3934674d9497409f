using System.Numerics;
using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>A kind of buff. Its name is its identity: buffs of one name stack.</summary>
public abstract class BattleBuffData : DataAsset
{
    private readonly BattleBuffTag.eTag? ownTag;
    private List<BattleBuffTag.eTag> tags = [];

    protected BattleBuffData(BattleBuffTag.eTag? ownTag = null)
    {
        this.ownTag = ownTag;
        Tags = [];
    }

    public List<BattleBuffTag.eTag> Tags
    {
        get => tags;
        set => tags = ownTag is { } own && !value.Contains(own) ? [.. value, own] : value;
    }

    public BattleBuffGroup? Group { get; set; }

    /// <summary>The lowest of a full group gives way.</summary>
    public int Priority { get; set; } = 1;

    public BattleLifeTime LifeTime { get; set; } = new();

    public BattleBuffStackData StackData { get; set; } = new();

    /// <summary>Seconds between two runs of the actions; 0 is never.</summary>
    public float Frequency { get; set; }

    public List<BattleActionData> Actions { get; set; } = [];

    /// <summary>Events that run the actions besides.</summary>
    public List<BattleSharkSkillPTCData> PassiveTriggerConditions { get; set; } = [];

    /// <summary>The picture's name; views make it.</summary>
    public string BuffIcon { get; set; } = "";

    /// <summary>Other pictures for a buff that has grown; the last one that fits counts.</summary>
    public List<BattleBuffStackIconConfig> StackBuffIcons { get; set; } = [];

    /// <summary>The path of its look on the shark; empty takes the look that goes with its picture.</summary>
    public string VFX { get; set; } = "";

    /// <summary>The key of the name. What has no picture is not told either.</summary>
    public string ShortDesLoc => BuffIcon.Length > 0 ? $"BUFF_{BuffIcon.ToUpperInvariant()}" : "";

    /// <summary>The colour of that name: red, green, blue and opacity. Without one, what ails is red and all else green.</summary>
    public Vector4 Color
    {
        get => field != default ? field : Tags.Contains(BattleBuffTag.eTag.DEBUFF) ? new(1, 0.45f, 0.4f, 1) : new(0.65f, 0.93f, 0.35f, 1);
        set;
    }

    /// <summary>The key of a sentence about it.</summary>
    public string FullDesLoc => BuffIcon.Length > 0 ? $"{ShortDesLoc}_DESC" : "";
}

[Authored]
public struct BattleBuffStackIconConfig
{
    public int MinStack;
    public int MaxStack;
    public string BuffIcon;
}

/// <summary>Runs its actions and shows itself.</summary>
public sealed class BattleBaseBuffData : BattleBuffData;

/// <summary>Acts through its tags, such as the loss of control.</summary>
public sealed class BattleStunBuffData : BattleBuffData;

/// <summary>A look only.</summary>
public sealed class BattleVisualBuffData : BattleBuffData;

/// <summary>Changes one stat.</summary>
public sealed class BattleStatusBuffData : BattleBuffData
{
    public BattleWrapper.eStatus Status { get; set; }

    public eEffectModel Model { get; set; }

    public float Value { get; set; }

    /// <summary>Several stacks count as one.</summary>
    public bool IgnoreStackCaculate { get; set; }

    public enum eEffectModel
    {
        MULTIPLY = 0,

        /// <summary>A share of the base value, added to other shares.</summary>
        ADDITION = 1,

        /// <summary>Plain points.</summary>
        BONUS = 2,

        /// <summary>Scales everything last; only the newest counts.</summary>
        STAND_ALON_MULTIPLY = 3,
    }

    public bool CompareStatus(BattleWrapper.eStatus status) => Status == status;
}

/// <summary>Makes bites come faster or slower; 0 stops the shark.</summary>
public sealed class BattleAttackSpeedBuffData() : BattleBuffData(BattleBuffTag.eTag.ATTACK_SPEED)
{
    public float MultiplyFactor { get; set; } = 1;
}

/// <summary>Gives a part of each bite back to the biter.</summary>
public sealed class BattleReflectBuffData() : BattleBuffData(BattleBuffTag.eTag.REFLECT)
{
    public eReflectModel Model { get; set; }

    public float MultiplyFactor { get; set; } = 1;

    public float AddOffset { get; set; }

    public enum eReflectModel
    {
        RTS_ATTACK = 0,
    }

    /// <param name="lifeChange">Negative for damage, and so is the result.</param>
    public int CaculateReflect(eReflectModel source, int lifeChange) =>
        source == Model ? (int)((MultiplyFactor * lifeChange) + AddOffset) : 0;
}

/// <summary>Changes what heals or hurts the shark, bites aside.</summary>
public sealed class BattleLifeActionTransBuffData() : BattleBuffData(BattleBuffTag.eTag.LIFE_ACTION_TRANS)
{
    public eTransModel Model { get; set; }

    public float MultiplyFactor { get; set; } = 1;

    public float AddOffset { get; set; }

    public enum eTransModel
    {
        DAMAGE = 0,
        HEAL = 1,
    }

    public float CaculateDeltaLife(float deltaLife) =>
        (deltaLife < 0 && Model == eTransModel.DAMAGE) || (deltaLife > 0 && Model == eTransModel.HEAL)
            ? (MultiplyFactor * deltaLife) + AddOffset
            : deltaLife;
}
