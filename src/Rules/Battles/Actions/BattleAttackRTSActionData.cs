/*
 * Runs a shark's attack as a looping rhythm of time stamps. When the action begins, OnInitSO fixes
 * the biter, its foe and the stamps. From then on BattleAction hands each slice of time to
 * OnEnterFrameSO, which checks the foe, adds to the attack's duration and moves the rhythm on.
 * Stamps that have been passed become bites, computed and dealt by BattleBite, and the last stamp
 * starts the loop again.
 */
using Dorvane.BaseGame.Core.Log;

namespace ZOLT;

/// <summary>One shark bites its foe in the rhythm of its animation until the fight ends.</summary>
/// <remarks>It keeps the attack's state, so every attack needs an object of its own.</remarks>
public sealed class BattleAttackRTSActionData : BattleActionData
{
    private static readonly eActionTag[] Tags = [eActionTag.BattleTimeLine, eActionTag.BattleSkill];

    /// <summary>
    /// Read in order, so times must ascend. The last entry gives the loop's length and deals no
    /// bite.
    /// </summary>
    private IReadOnlyList<BattleFightAnimationDamageReleaseConfig> stamps = [];
    private BattleSharkData source = null!;
    private BattleSharkData? target;
    private float rhythmTime;
    private int rhythmLoop;
    /// <summary>
    /// Index of the first stamp not yet passed in this loop.
    /// </summary>
    private int nextStamp;

    public BattleAttackRTSActionData()
    {
        LifeTime = new BattleLifeTime([BattleLifeTime.eLifeTime.FIGHT_END], 0);
        PostUpdateProgression = true;
    }

    public override string Type => "ATTACK";

    public override IReadOnlyList<eActionTag> ActionTags => Tags;

    /// <summary>Scales every bite of this attack.</summary>
    public float DamageFactor { get; private set; } = 1;

    /// <summary>Seconds that the attack has lasted.</summary>
    public float AttackActionDuration { get; private set; }

    public BattleSharkFightAnimationData? RhythmData { get; private set; }

    public void InitSubServiceSetting(float dmgFactor) => DamageFactor = dmgFactor;

    /// <summary>Gives the rhythm; without it, the battle's rhythm for the two classes is taken.</summary>
    public void SetRhythmData(BattleSharkFightAnimationData? rhythmData) => RhythmData = rhythmData;

    /// <remarks>The period only drives the progress that views show. Bites follow the rhythm.</remarks>
    public override void UpdateFrequency(BattleAction context) => Frequency = ((BattleSharkData)context.Trigger!).GetHitDuration();

    protected override void OnInitSO(BattleAction context)
    {
        source = context.Trigger as BattleSharkData ?? throw new InvalidOperationException("Only sharks bite.");
        target = source.Opponent;
        // Starts with a full period, so the first update closes it with a rest of 0 and then
        // passes the whole frame on. With a period of 2 and a frame of 0.1, the rhythm gets 0,
        // then 0.1.
        context.SeekFrequency(context.Frequency);
        source.Fight.Attack();
        // A rhythm set before the action begins wins. The lookup needs both classes, so it is
        // skipped when there is no foe.
        RhythmData ??= target is null
            ? null
            : context.Service.Rhythms.GetAnimationData(source.SharkClass, target.SharkClass, source.Group);
        stamps = RhythmData?.DamageReleaseTimestampConfigs ?? [];
        if (stamps.Count == 0)
        {
            ShareLog.Instance.Error("BattleAttackRTSActionData : DamageReleaseTimestamps is empty");
        }
        else if (stamps[^1].timeStamp <= 0)
        {
            ShareLog.Instance.Error("BattleAttackRTSActionData : Animation length is 0");
        }
    }

    protected override void OnEnterFrameSO(BattleAction context, float deltaTime)
    {
        // FindTarget stands first so that a dead foe is replaced even in a slice of no length.
        if (!FindTarget() || deltaTime == 0)
        {
            return;
        }

        AttackActionDuration = BattleTime.Add(AttackActionDuration, deltaTime);
        // Sent before the rhythm moves: rhythmTime is still the old value, while the duration
        // already includes this slice.
        context.CachedCommandSender.SendServiceCommand<BattleServiceCommand_ON_FIGHT_ATTACK_UPDATE>(command => command.Init(
            AttackActionDuration, source.Id, target!.Id, deltaTime, RhythmData, rhythmTime));
        // Speeds scale the rhythm but not the duration: at speeds 2 and 1.5, a slice of 0.1 moves
        // the rhythm by 0.3.
        DealDamageByRhythmConfig(deltaTime * (source.Settings.BattleAnimationSpeed * source.FightAnimationSpeed), context);
    }

    /// <summary>
    /// The source is still null if the action is destroyed before it has begun.
    /// </summary>
    protected override void OnDestroySO(BattleAction context) => source?.Fight.Revoke();

    /// <summary>A dead foe makes room for the next one. False when nobody can bite or be bitten.</summary>
    private bool FindTarget()
    {
        if (target is null or { IsDead: true })
        {
            target = source.Opponent;
        }

        return !source.IsDead && target is { IsDead: false };
    }

    private void DealDamageByRhythmConfig(float passedTime, BattleAction context)
    {
        rhythmTime = BattleTime.Add(rhythmTime, passedTime);
        // With stamps at 0.5, 1.2 and 2, moving from 1 to 1.3 bites once, for 1.2. A stamp equal
        // to rhythmTime waits for the next call.
        for (int i = nextStamp; i < stamps.Count && stamps[i].timeStamp < rhythmTime; i++)
        {
            if (i < stamps.Count - 1)
            {
                Bite(context, i);
                nextStamp++;
                continue;
            }

            rhythmLoop++;
            nextStamp = 0;
            // Time beyond the loop's end is carried over: 2.1 in a loop of 2 leaves 0.1. The for
            // loop ends here too, so stamps of the new loop are looked at in the next call.
            rhythmTime = BattleTime.Subtract(rhythmTime, stamps[i].timeStamp);
            context.CachedCommandSender.SendServiceCommand<BattleServiceCommand_ON_FIGHT_ATTACK_LOOP>(command => command.Init(
                rhythmLoop, source.Id, target!.Id, RhythmData, rhythmTime));
        }
    }

    private void Bite(BattleAction context, int index)
    {
        BattleFightAnimationDamageReleaseConfig stamp = stamps[index];
        // A stamp may choose its own victim. The first shark found stays the target for later
        // bites; if none is found, the current one is kept.
        if (stamp.attackTarget is { Available: true, TargetData: { } choice }
            && choice.GetSharks(source, context.BattleData) is [var chosen, ..])
        {
            target = chosen;
        }

        // An earlier bite in the same call may have killed the target. The stamp still counts as
        // passed.
        if (!target!.IsDead)
        {
            BattleBite.Compute(context, source, target, stamp, DamageFactor).Deal(context, RhythmData!, index, rhythmTime);
        }
    }
}
