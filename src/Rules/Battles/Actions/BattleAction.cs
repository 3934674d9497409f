using Dorvane.BaseGame.Core.Log;

namespace ZOLT;

/// <summary>One running action: its data, who triggered it, its clock and its life.</summary>
public sealed class BattleAction
{
    private readonly BattleLifeTime lifeTime;
    private float deltaTime;
    private IBattleService? service;

    private BattleAction(BattleUnit? trigger, BattleActionData so, BattleActionContext? context)
    {
        Trigger = trigger;
        SO = so;
        Context = context;
        lifeTime = so.LifeTime.Clone();
    }

    public BattleActionData SO { get; }

    /// <summary>Missing for lines of the diary only; their life ends as they begin.</summary>
    public BattleUnit? Trigger { get; }

    public BattleActionContext? Context { get; }

    public BattleActionPriority GetPriority { get; private set; }

    /// <summary>Seconds passed in the current period.</summary>
    public float FrequencyCount { get; private set; }

    public int UpdateCount { get; private set; }

    public bool IsInitialized { get; private set; }

    public bool IsDestroyed { get; private set; }

    public bool IsUpdateLocked { get; private set; }

    /// <summary>The battle that the action is part of.</summary>
    public IBattleService Service => service ?? throw new InvalidOperationException($"{SO} has not begun.");

    public Battle BattleData => Service.Data;

    public IBattleServiceCachedCommandSender CachedCommandSender => Service;

    /// <summary>Seconds of a period; some kinds take them anew from the trigger each time.</summary>
    public float Frequency
    {
        get
        {
            SO.UpdateFrequency(this);
            return SO.Frequency;
        }
    }

    /// <summary>How much of the current period has passed, 0 to 1.</summary>
    public float ActionUpdateProgression =>
        Frequency is var period and > 0 ? Math.Clamp(FrequencyCount / period, 0, 1) : 0;

    /// <summary>The sharks that the action works on now.</summary>
    public List<BattleSharkData> TargetSharks => SO.TargetSharksConfig?.GetSharks(Trigger as BattleSharkData, BattleData) ?? [];

    private bool IsRunning => IsInitialized && !IsDestroyed;

    public static BattleAction GenerateBattleAction(BattleUnit? trigger, BattleActionData so, BattleActionContext? context = null) =>
        new(trigger, so, context);

    /// <summary>Begins, inside the call that adds the action. False when its life is over already.</summary>
    public bool Init(IBattleService battleService)
    {
        service = battleService;
        GetPriority = new BattleActionPriority(SO.TypePriority, 0, service.Frame);
        SO.InitSO(this);
        IsInitialized = true;
        if (IsDestroyed)
        {
            ShareLog.Instance.Error("try to init a destoried action");
            return false;
        }

        return lifeTime.Pass(0, BattleLifeTime.eLifeTime.ONE_SHOT);
    }

    /// <summary>Takes the time of the coming frame, and warns the data when a period will end in it.</summary>
    public void Prepare(float time)
    {
        if (!IsRunning)
        {
            return;
        }

        deltaTime = time;
        if (BattleTime.Seconds(BattleTime.Truncate(FrequencyCount) + BattleTime.Truncate(time)) > Frequency)
        {
            SO.PrepareSO(this);
        }
    }

    /// <summary>One frame. False when the action's life is over.</summary>
    public bool Update()
    {
        float passed = FrequencyCount;
        if (!IsUpdateLocked)
        {
            FrequencyCount = BattleTime.Add(FrequencyCount, deltaTime);
        }

        BoardcastActionProgress();
        while (Frequency is var period && FrequencyCount >= period)
        {
            // A period of nothing comes round once a frame, not for ever.
            float rest = period > 0 ? BattleTime.Subtract(period, passed) : FrequencyCount;
            FrequencyCount = period > 0 ? BattleTime.Subtract(FrequencyCount, period) : 0;
            passed = 0;
            SO.EnterFrameSO(this, rest);
            if (!UpdateAliveCheck(rest))
            {
                return false;
            }

            SO.UpdateSO(this);
            if (!UpdateAliveCheck(0))
            {
                return false;
            }

            if (period <= 0)
            {
                break;
            }
        }

        float left = IsUpdateLocked ? 0 : BattleTime.Subtract(FrequencyCount, passed);
        if (!IsUpdateLocked)
        {
            SO.EnterFrameSO(this, left);
        }

        // The rest of a period that is still running counts for the life too.
        return UpdateAliveCheck(left);
    }

    public void Destroy()
    {
        if (!IsDestroyed)
        {
            IsDestroyed = true;
            SO.DestroySO(this);
        }
    }

    /// <summary>False when the fight's end is the action's end.</summary>
    public bool OnFightEnd() => IsRunning && lifeTime.Pass(0, BattleLifeTime.eLifeTime.FIGHT_END);

    /// <summary>False when the round's end is the action's end.</summary>
    public bool OnRoundEnd() => IsRunning && lifeTime.Pass(0, BattleLifeTime.eLifeTime.ROUND_END);

    /// <summary>Stops the clock of an action that bears the tag.</summary>
    public bool LockUpdate(BattleActionData.eActionTag tag)
    {
        if (!IsRunning || !SO.ActionTags.Contains(tag))
        {
            return false;
        }

        IsUpdateLocked = true;
        return true;
    }

    public bool UnlockUpdate(BattleActionData.eActionTag tag)
    {
        if (!IsRunning || !IsUpdateLocked || !SO.ActionTags.Contains(tag))
        {
            return false;
        }

        IsUpdateLocked = false;
        return true;
    }

    public void SeekFrequency(float time) => FrequencyCount = time;

    public void CountUpdate() => UpdateCount++;

    /// <summary>Whether a skill may be fired when so much of the period has passed.</summary>
    public bool CheckSkillTriggerProgress(float progress) => progress >= SO.SkillTriggerTimeProgress;

    public void SendServiceCommand(BattleServiceCommand command) => Service.SendServiceCommand(command);

    public void SendMVCCommand(BattleCommand command) => Service.SendMVCCommand(command);

    /// <summary>One draw of the battle's generator: at least <paramref name="min"/>, below <paramref name="max"/>, in thousandths.</summary>
    public float Random(float min, float max) => Service.Random(min, max);

    private void BoardcastActionProgress()
    {
        if (SO.PostUpdateProgression)
        {
            SendMVCCommand(new BattleActionUpdatedCommand(this));
        }
    }

    private bool UpdateAliveCheck(float time)
    {
        if (IsDestroyed)
        {
            return false;
        }

        bool alive = time == 0 || lifeTime.Pass(time, BattleLifeTime.eLifeTime.FIGHT_TIME_PASSED);
        return Trigger is null or { Exist: true }
            ? alive
            : lifeTime.Pass(0, BattleLifeTime.eLifeTime.TRIGGER_DIE) && alive;
    }
}
