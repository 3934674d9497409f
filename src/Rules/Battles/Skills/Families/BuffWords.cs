namespace ZOLT;

/// <summary>A word whose effect lasts.</summary>
public abstract class BuffWord : BattleSkillWord
{
    private const float Endless = 100000;

    /// <summary>0 is the rest of the battle.</summary>
    public float Seconds;

    /// <summary>Each time counts; otherwise the time only begins anew.</summary>
    public bool AddsUp;

    /// <remarks>The time runs on the bench as well. What has to happen in the last moment still does.</remarks>
    protected BattleLifeTime Lasting(float seconds) => new(
        [BattleLifeTime.eLifeTime.FIGHT_TIME_PASSED, BattleLifeTime.eLifeTime.SUB_TIME_PASSED],
        seconds > 0 ? seconds + 0.05f : Endless);
}

/// <summary>A state in which a shark can do less.</summary>
public sealed class StateWord : BuffWord
{
    public Weakness State;

    public StateWord() => Who = BattleSharkTarget.eTarget.OPPONENT;

    public enum Weakness
    {
        /// <summary>Bites do nothing.</summary>
        Harmless = 0,

        /// <summary>Doesn't bite.</summary>
        Frozen = 1,

        /// <summary>Cannot use skills.</summary>
        Silent = 2,

        /// <summary>Bites half as hard and never critically.</summary>
        Blind = 3,
    }

    internal override IEnumerable<BattleActionData> Build(BattleSkillMaker maker)
    {
        BattleLifeTime life = Lasting(Say(maker, "SECONDS", Seconds * (State == Weakness.Blind ? 1 : maker.Strength)));
        return [maker.Attach(AddsUp, State switch
        {
            Weakness.Harmless => [Shown(new BattleStunBuffData(), life, BattleBuffTag.eTag.LOST_CTRL)],
            Weakness.Frozen => [Shown(new BattleAttackSpeedBuffData { MultiplyFactor = 0 }, life, BattleBuffTag.eTag.FROZEN_NOMOVE)],
            Weakness.Silent => [Shown(new BattleStunBuffData(), life, BattleBuffTag.eTag.BLOCK_TRIGGER_SKILL)],
            _ =>
            [
                Shown(
                    new BattleStatusBuffData
                    {
                        Status = BattleWrapper.eStatus.Attack,
                        Model = BattleStatusBuffData.eEffectModel.MULTIPLY,
                        Value = -0.5f,
                    },
                    life,
                    BattleBuffTag.eTag.BLIND),
                new BattleStatusBuffData
                {
                    Tags = [BattleBuffTag.eTag.DEBUFF, BattleBuffTag.eTag.STATUS],
                    LifeTime = life,
                    Status = BattleWrapper.eStatus.CriticalRate,
                    Model = BattleStatusBuffData.eEffectModel.BONUS,
                    Value = -1000,
                },
            ],
        })];
    }

    private BattleBuffData Shown(BattleBuffData buff, BattleLifeTime life, BattleBuffTag.eTag tag)
    {
        buff.Tags = [BattleBuffTag.eTag.DEBUFF, tag];
        buff.LifeTime = life;
        buff.BuffIcon = State.ToString();
        return buff;
    }
}

/// <summary>Takes a share of the maximum life every second. Small bosses lose a tenth of it.</summary>
public sealed class PoisonWord : BuffWord
{
    private const float BossShare = 0.1f;

    public float Share;

    /// <summary>Burns: healing does half as long as it lasts.</summary>
    public bool IsFire;

    public PoisonWord() => Who = BattleSharkTarget.eTarget.OPPONENT;

    internal override IEnumerable<BattleActionData> Build(BattleSkillMaker maker)
    {
        maker.Say("SECONDS", Seconds);
        float share = Say(maker, "LOSS", Share * maker.Strength * 100) / 100;
        BattleLifeTime life = Lasting(Seconds);
        var buff = new BattleBaseBuffData
        {
            Tags =
            [
                BattleBuffTag.eTag.DEBUFF,
                BattleBuffTag.eTag.DOT,
                IsFire ? BattleBuffTag.eTag.SEAR : BattleBuffTag.eTag.POISON,
                .. Seconds > 0 ? Array.Empty<BattleBuffTag.eTag>() : [BattleBuffTag.eTag.POISON_ALLTIME],
            ],
            LifeTime = life,
            Frequency = 1,
            BuffIcon = IsFire ? "Burning" : "Poisoned",
            Actions =
            [
                Loss(share, BattleSharkTarget.eSharkClassFilterModel.EXCLUDE),
                Loss(share * BossShare, BattleSharkTarget.eSharkClassFilterModel.INCLUDE),
            ],
        };
        return [IsFire
            ? maker.Attach(AddsUp, buff, new BattleLifeActionTransBuffData
            {
                Tags = [BattleBuffTag.eTag.DEBUFF],
                LifeTime = life,
                Model = BattleLifeActionTransBuffData.eTransModel.HEAL,
                MultiplyFactor = 0.5f,
            })
            : maker.Attach(AddsUp, buff)];
    }

    /// <remarks>The shark that suffers runs the buff's actions, so it is the one they call "self".</remarks>
    private static BattleLifeActionData Loss(float share, BattleSharkTarget.eSharkClassFilterModel bosses) => new()
    {
        FactorValue = -(int)MathF.Round(share * 10000),
        TargetSharksConfig = new BattleSharkTarget
        {
            SharkClassFilterModel = bosses,
            SharkClassForFilter = BattleSharkData.eSharkClass.SmallBoss,
        },
    };
}

/// <summary>Changes a stat: by a share of it, or by points where it may begin at 0.</summary>
public sealed class StatusWord : BuffWord
{
    public BattleWrapper.eStatus Status;
    public float Share;
    public float Points;

    /// <summary>Grows with the skill's strength.</summary>
    public bool Grows;

    internal override IEnumerable<BattleActionData> Build(BattleSkillMaker maker)
    {
        float strength = Grows ? maker.Strength : 1;
        return [maker.Attach(AddsUp, new BattleStatusBuffData
        {
            Tags = [BattleBuffTag.eTag.BUFF, BattleBuffTag.eTag.STATUS],
            LifeTime = Lasting(Seconds),
            BuffIcon = Status.ToString(),
            Status = Status,
            Model = Points != 0 ? BattleStatusBuffData.eEffectModel.BONUS : BattleStatusBuffData.eEffectModel.ADDITION,
            Value = Points != 0 ? Say(maker, "POINTS", Points * strength) : maker.Say("SHARE", Share * strength * 100) / 100,
        })];
    }
}

/// <summary>Makes bites come faster.</summary>
public sealed class SpeedWord : BuffWord
{
    public float Factor;

    internal override IEnumerable<BattleActionData> Build(BattleSkillMaker maker)
    {
        maker.Say("SPEED", (Factor - 1) * 100);
        return [maker.Attach(AddsUp, new BattleAttackSpeedBuffData
        {
            Tags = [BattleBuffTag.eTag.BUFF],
            LifeTime = Lasting(maker.Say("SECONDS", Seconds)),
            BuffIcon = "Faster",
            MultiplyFactor = Factor,
        })];
    }
}

/// <summary>Makes skills charge faster.</summary>
public sealed class HasteWord : BuffWord
{
    public float Share;

    internal override IEnumerable<BattleActionData> Build(BattleSkillMaker maker) => [maker.Attach(AddsUp, new BattleBaseBuffData
    {
        Tags = [BattleBuffTag.eTag.BUFF],
        LifeTime = Lasting(Seconds),
        BuffIcon = "Haste",
        Frequency = 1,
        Actions =
        [
            new BattleSkillProgressActionData
            {
                TargetSharksConfig = new BattleSharkTarget(),
                ChargeTime = maker.Say("CHARGE", Share * maker.Strength * 100) / 100,
            },
        ],
    })];
}

/// <summary>Gives back a part of each bite.</summary>
public sealed class ReflectWord : BuffWord
{
    public float Share;
    public float MostSeconds = float.MaxValue;

    internal override IEnumerable<BattleActionData> Build(BattleSkillMaker maker)
    {
        maker.Say("SHARE", Share * 100);
        return [maker.Attach(AddsUp, new BattleReflectBuffData
        {
            Tags = [BattleBuffTag.eTag.BUFF],
            LifeTime = Lasting(maker.Say("SECONDS", Math.Min(Seconds * maker.Strength, MostSeconds))),
            BuffIcon = "Reflecting",
            MultiplyFactor = Share,
        })];
    }
}

/// <summary>Words that come true with every round that the shark then wins, until it leaves the field.</summary>
public sealed class AfterWinWord : BuffWord
{
    public List<BattleSkillWord> Words = [];

    internal override IEnumerable<BattleActionData> Build(BattleSkillMaker maker) => [maker.Attach(AddsUp, new BattleBaseBuffData
    {
        Tags = [BattleBuffTag.eTag.BUFF],
        LifeTime = new BattleLifeTime([BattleLifeTime.eLifeTime.LEAVE_BATTLE], 0),
        BuffIcon = "AfterWin",
        PassiveTriggerConditions = [BattleSkillFamily.EventOf(BattleSkillFamily.Wake.RoundWin)],
        Actions = maker.Build(Words),
    })];
}
