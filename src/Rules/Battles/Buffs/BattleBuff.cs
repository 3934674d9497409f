/*
 * Keeps the running state of one buff on a shark: its remaining life, its stacks and the time
 * since its actions last ran, while SO holds the settings. BattleBuffSequence attaches the buff,
 * passes time and events to Update and removes the buff when that returns false; the buff does not
 * take itself off the list. Periodic runs and passive events both end in RunActions, which hands
 * the actions to CachedCommandSender with the owner.
 */
namespace ZOLT;

/// <summary>A running buff, as views see it.</summary>
public interface IBattleBuffInfo
{
    BattleBuffData SO { get; }

    BattleLifeTime LifeTimeInfo { get; }

    int Stack { get; }

    string InstanceId { get; }

    string Icon { get; }

    bool IsDestroyed { get; }
}

/// <summary>A buff on one shark.</summary>
public sealed class BattleBuff : IBattleBuffInfo
{
    private readonly BattleLifeTime lifeTime;

    private BattleBuff(
        BattleSharkData owner, BattleBuffData so, string instanceId, IBattleServiceCachedCommandSender sender, BattleUnit? trigger)
    {
        Owner = owner;
        SO = so;
        InstanceId = instanceId;
        CachedCommandSender = sender;
        Trigger = trigger;
        // A clone, so that time passing for this buff does not use up the lifetime in the data,
        // from which later buffs start.
        lifeTime = so.LifeTime.Clone();
    }

    public BattleBuffData SO { get; }

    public BattleSharkData Owner { get; }

    /// <summary>Whose action attached the buff.</summary>
    public BattleUnit? Trigger { get; }

    public string InstanceId { get; }

    public int Stack { get; private set; } = 1;

    /// <summary>Seconds since the actions ran last.</summary>
    public float FrequencyCount { get; private set; }

    public BattleLifeTime LifeTimeInfo => lifeTime;

    public bool IsDestroyed { get; private set; }

    /// <summary>
    /// FindLast gives an empty entry when no range holds the stack count; its null icon then leads
    /// to the plain one.
    /// </summary>
    public string Icon =>
        SO.StackBuffIcons.FindLast(icon => icon.MinStack <= Stack && Stack <= icon.MaxStack).BuffIcon ?? SO.BuffIcon;

    public IBattleServiceCachedCommandSender CachedCommandSender { get; }

    /// <summary>Makes a buff that is in no sequence yet.</summary>
    public static BattleBuff GenerateBattleBuff(
        BattleSharkData owner,
        BattleBuffData so,
        BattleBuffSequence sequence,
        IBattleServiceCachedCommandSender sender,
        BattleUnit? trigger) =>
        new(owner, so, $"{so.Name}_{owner.Group}_{owner.Index}_{sequence.NextNumber()}", sender, trigger);

    /// <summary>Lets time pass or an event reach the buff. False when that ends it.</summary>
    public bool Update(float deltaTime, BattleLifeTime.eLifeTime type, BattleLifeTimeCallBack? callBack = null)
    {
        // Time of a kind that the lifetime does not count is ignored altogether: it does not bring
        // the next run of the actions nearer either.
        if (type is BattleLifeTime.eLifeTime.SUB_TIME_PASSED or BattleLifeTime.eLifeTime.FIGHT_TIME_PASSED
            && !lifeTime.IsTypeInConditions(type))
        {
            return true;
        }

        float frequency = SO.Frequency;
        if (frequency > 0 && deltaTime > frequency)
        {
            deltaTime -= frequency;
            if (!Update(deltaTime, type, callBack))
            {
                return false;
            }
        }

        // A trigger that no longer exists is reported on each update, with no time passing; a buff
        // without a trigger skips this. Ending here comes before the periodic run below.
        if (!lifeTime.Pass(deltaTime, type, callBack)
            || (Trigger is { Exist: false } && !lifeTime.Pass(0, BattleLifeTime.eLifeTime.TRIGGER_DIE, callBack)))
        {
            return false;
        }

        if (frequency > 0)
        {
            FrequencyCount = BattleTime.Add(FrequencyCount, deltaTime);
            // The rest is carried over: at a frequency of 1, a count of 0.9 and a step of 0.3 run
            // the actions and leave 0.2.
            if (FrequencyCount >= frequency)
            {
                RunActions();
                FrequencyCount = BattleTime.Subtract(FrequencyCount, frequency);
            }
        }

        return true;
    }

    /// <summary>Runs the actions when the event is one that the buff waits for.</summary>
    public bool UpdatePassiveEvent(BattleSharkSkillPTCData triggerSO, BattleAction dispatchAction)
    {
        // One matching condition is enough, and several still run the actions once. FrequencyCount
        // is not touched.
        if (!SO.PassiveTriggerConditions.Exists(condition => condition.Match(triggerSO, Owner, dispatchAction)))
        {
            return false;
        }

        RunActions();
        return true;
    }

    public bool StackBuff()
    {
        if (Stack >= SO.StackData.stackLimit)
        {
            return false;
        }

        Stack++;
        return true;
    }

    public bool UnStackBuff()
    {
        // The count never falls below 1; on false, the sequence removes the buff instead.
        if (Stack < 2)
        {
            return false;
        }

        Stack--;
        return true;
    }

    public void ExtendLifeTime()
    {
        // NULL has no case, so a further stack leaves the remaining time as it is.
        switch (SO.StackData.lifetimeModel)
        {
            case BattleBuffStackData.eLifeTimeModel.RENEW:
                lifeTime.RenewExistTime();
                break;
            case BattleBuffStackData.eLifeTimeModel.REFRESH:
                lifeTime.RefreshExistTime();
                break;
        }
    }

    public void Destroy() => IsDestroyed = true;

    private void RunActions()
    {
        foreach (BattleActionData action in SO.Actions)
        {
            CachedCommandSender.AddAction(Owner, action);
        }
    }
}
