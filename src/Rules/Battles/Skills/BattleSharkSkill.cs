namespace ZOLT;

/// <summary>A skill, as views see it.</summary>
public interface IBattleSharkSkillInfo
{
    int Level { get; }

    BattleSharkSkillData SO { get; }

    BattleSharkSkill.eSkillState State { get; }

    /// <summary>0 to 1; only exactly 1 is ready.</summary>
    float CoolDownProgress { get; }

    int Index { get; }

    IBattleSharkDataInfo SharkDataInfo { get; }
}

/// <summary>A skill of one shark in one battle: it charges, is fired, is shown, and then works.</summary>
public sealed class BattleSharkSkill(BattleSharkSkillData so, BattleSharkData sharkData, int level, int index) : IBattleSharkSkillInfo
{
    private const float MostChargeFromOutside = 0.99f;

    private IBattleService? service;
    private BattleSkillShow? show;
    private float charge;

    public enum eSkillState
    {
        Deactive = 0,

        /// <summary>Ready to be fired.</summary>
        Active = 1,
        InCD = 2,
        Triggering = 3,
    }

    /// <summary>What a fired skill is doing.</summary>
    public enum eSkillTriggeringState
    {
        Null = 0,
        SWITCHING = 1,
        Prepare = 2,
        InDisplay = 3,
    }

    public BattleSharkSkillData SO => so;

    public BattleSharkData SharkData => sharkData;

    public IBattleSharkDataInfo SharkDataInfo => sharkData;

    /// <summary>From 1.</summary>
    public int Level => level;

    /// <summary>The place among the shark's skills.</summary>
    public int Index => index;

    public eSkillState State { get; private set; }

    public float CoolDownProgress => charge / so.CoolDown;

    /// <summary>Something stops the shark from using skills.</summary>
    public bool IsInSilence => sharkData.GetBuffsByTag(BattleBuffTag.eTag.BLOCK_TRIGGER_SKILL).Count > 0;

    private IBattleService Service => service ?? throw new InvalidOperationException($"{so} is in no battle.");

    /// <summary>Makes the skill part of a battle.</summary>
    public void Join(IBattleService battleService) => service = battleService;

    /// <summary>Starts anew with a share of the charge.</summary>
    public void ResetRound(float chargeProgress)
    {
        State = eSkillState.Deactive;
        charge = Math.Clamp(chargeProgress, 0, 1) * so.CoolDown;
    }

    /// <summary>A fight begins.</summary>
    public BattleSkillCommandContent.eSkillCmdType Enable()
    {
        if (State != eSkillState.Deactive)
        {
            return BattleSkillCommandContent.eSkillCmdType.Default;
        }

        bool isFull = charge == so.CoolDown;
        State = isFull ? eSkillState.Active : eSkillState.InCD;
        return isFull ? BattleSkillCommandContent.eSkillCmdType.Enable : BattleSkillCommandContent.eSkillCmdType.TurnCD;
    }

    /// <summary>One logic frame.</summary>
    public BattleSkillCommandContent.eSkillCmdType Update(float deltaTime, IBattleRound? currentRound, float chargeFactor)
    {
        switch (State)
        {
            case eSkillState.InCD when IsFight(currentRound) && !Service.IsLocked(BattleActionData.eActionTag.BattleSkill):
                return TurnCD(deltaTime, chargeFactor);
            case eSkillState.Triggering when show!.Update(deltaTime):
                show = null;
                State = eSkillState.InCD;
                return BattleSkillCommandContent.eSkillCmdType.TurnCD;
            default:
                return BattleSkillCommandContent.eSkillCmdType.Default;
        }
    }

    /// <summary>Fires the skill. From the bench it brings its shark into the field.</summary>
    /// <param name="inOrder">The player had ordered it before it was ready.</param>
    public bool Trigger(IBattleRound? currentRound, bool inOrder)
    {
        if ((so.BlockTriggerInBattlefield && sharkData.InBattleField)
            || State != eSkillState.Active
            || !IsFight(currentRound)
            || !sharkData.Exist
            || IsInSilence
            || !IsFoeAlive(currentRound)
            || Service.IsLocked(BattleActionData.eActionTag.BattleSkill))
        {
            return false;
        }

        charge = 0;
        State = eSkillState.Triggering;
        show = new BattleSkillShow(this, Service);
        show.Begin(currentRound, BattleSkillTracking.Before(this, Service, currentRound), inOrder);
        return true;
    }

    /// <summary>Lets a passive skill work when it waits for the event. It keeps its charge.</summary>
    public bool PassiveTrigger(BattleSharkSkillPTCData triggerSO, BattleAction dispatchAction, IBattleRound? currentRound)
    {
        if (!so.PassiveTriggerConditions.Exists(condition => condition.Match(triggerSO, sharkData, dispatchAction)))
        {
            return false;
        }

        BattleSkillTrackerContent tracking = BattleSkillTracking.Before(this, Service, currentRound);
        Work();
        tracking.UpdateDeltaLife(Service.Data);
        Service.SendMVCCommand(
            new BattlePassiveSkillCommand(BattleSkillCommandContent.eSkillCmdType.Trigger, sharkData, this, tracking));
        Service.SendMVCCommand(new BattleSkillTrackerCommand(tracking));
        return true;
    }

    /// <summary>Whether a computer player would fire the skill now.</summary>
    /// <param name="aiJointCompass">0 to 99: the way this battle's computer players think.</param>
    public bool AutoTriggerAvailable(IBattle data, IBattleRound? currentRound, bool skipConditionSetting, int aiJointCompass)
    {
        BattleSharkSkillATCJoint[] ways = so.AutoTriggerConditionJointGroup;
        if (State != eSkillState.Active
            || (so.AutoTriggerConditions.Count == 0 && so.AutoTriggerConditionJoint is null && ways.Length == 0)
            || sharkData.IsDead
            || !IsFoeAlive(currentRound)
            || IsInSilence)
        {
            return false;
        }

        if (skipConditionSetting)
        {
            return true;
        }

        BattleSharkSkillATCJoint? joint = ways.Length > 0
            ? ways[(int)(aiJointCompass / 100f * ways.Length)]
            : so.AutoTriggerConditionJoint;
        return joint?.Match(sharkData, data) ?? so.AutoTriggerConditions.TrueForAll(condition => condition.Match(sharkData, data));
    }

    /// <summary>Charges from outside. The last step is always the shark's own.</summary>
    public void Charge(float progress, float time)
    {
        if (charge != so.CoolDown)
        {
            long parts = BattleTime.Round(charge / so.CoolDown) + BattleTime.Round(time / so.CoolDown) + BattleTime.Round(progress);
            charge = Math.Clamp(BattleTime.Seconds(parts), 0, MostChargeFromOutside) * so.CoolDown;
        }
    }

    public bool IsFoeAlive(IBattleRound? currentRound) =>
        currentRound?.MembersInfo.GetInfo(sharkData.Group.Other()) is { IsDead: false };

    /// <summary>Runs what the skill does.</summary>
    internal void Work()
    {
        foreach (BattleActionData action in so.ActionDataList)
        {
            Service.AddAction(sharkData, action);
        }
    }

    private static bool IsFight(IBattleRound? round) =>
        round?.State is BattleRoundState.eState.FIGHT or BattleRoundState.eState.RAID_FIGHT;

    private BattleSkillCommandContent.eSkillCmdType TurnCD(float deltaTime, float chargeFactor)
    {
        if (sharkData.InBattleField && !sharkData.Settings.BattleSkillChargeWhenBitting)
        {
            chargeFactor = 0;
        }

        charge = BattleTime.Add(charge, deltaTime * chargeFactor);
        if (charge < so.CoolDown)
        {
            return BattleSkillCommandContent.eSkillCmdType.TurnCD;
        }

        charge = so.CoolDown;
        State = eSkillState.Active;
        return BattleSkillCommandContent.eSkillCmdType.Enable;
    }
}
