using Dorvane.BaseGame.Core.Log;

namespace ZOLT;

/// <summary>Brings its trigger into the field, or one of its targets by chance.</summary>
public sealed class BattleSwitchActionData : BattleActionData
{
    public override string Type => "SWITCH_SHARK";

    protected override void OnInitSO(BattleAction context)
    {
        BattleSharkData? joining = (BattleSharkData?)context.Trigger;
        if (TargetSharksConfig is not null)
        {
            List<BattleSharkData> candidates = context.TargetSharks;
            joining = candidates.Count == 0 ? null : candidates[(int)context.Random(0, candidates.Count)];
        }

        if (joining is not null)
        {
            context.SendServiceCommand(new BattleServiceCommand_ROUND_SWITCH_SHARK(joining));
        }
    }
}

/// <summary>Stops all actions of a tag for one period.</summary>
public sealed class BattleLockUpdateActionData : BattleActionData
{
    public BattleLockUpdateActionData() => LifeTime = new BattleLifeTime();

    public eActionTag LockTag { get; set; } = eActionTag.BattleTimeLine;

    public override string Type => "LOCK_TIMELINE";

    protected override void OnInitSO(BattleAction context) =>
        context.SendServiceCommand(new BattleServiceCommand_ACTION_LOCK_UPDATE(LockTag));

    protected override void OnUpdateSO(BattleAction context)
    {
        context.SendServiceCommand(new BattleServiceCommand_ACTION_UNLOCK_UPDATE(LockTag));
        context.SendServiceCommand(new BattleServiceCommand_ACTION_REMOVE(context));
    }
}

/// <summary>Begins several actions, one after the other: as it begins, and whenever a period ends.</summary>
public sealed class BattleMultiActionData : BattleActionData
{
    public List<BattleActionData> ActionList = [];

    public override string Type => "MULTI_ACTION";

    protected override void OnInitSO(BattleAction context) =>
        ActionList.ForEach(action => context.CachedCommandSender.AddAction(context.Trigger, action));

    protected override void OnUpdateSO(BattleAction context) => OnInitSO(context);
}

/// <summary>Makes one bubble appear.</summary>
public sealed class BattleGenerateEnergyPackActionData : BattleActionData
{
    public string BubbleId = "";

    public override string Type => "GENERATE_ENERGY_PACK";

    protected override void OnInitSO(BattleAction context) =>
        context.SendServiceCommand(new BattleServiceCommand_ENERGY_PACK_GENERATE(BubbleId));
}

/// <summary>Gives the player an item, in the bubbles that bring it.</summary>
/// <remarks>So it is paid with the battle's result, within the day's limits, and never for a replay.</remarks>
public sealed class BattleCollectResourceActionData : BattleActionData
{
    /// <summary>The item.</summary>
    public string ResourceId = "";
    public int ResourceAmount;

    public override string Type => "COLLECT_RESOURCE";

    protected override void OnInitSO(BattleAction context)
    {
        int left = ResourceAmount;
        foreach (BattleAreaBubbleConfigItem bubble in context.Service.Configs.GetBattleAreaConfig().Bubbles.Values
            .Where(bubble => bubble.reward_id == ResourceId && bubble.reward_amount > 0)
            .OrderBy(static bubble => bubble.limit_per_day > 0)
            .ThenByDescending(static bubble => bubble.reward_amount))
        {
            for (; left >= bubble.reward_amount; left -= bubble.reward_amount)
            {
                context.SendServiceCommand(new BattleServiceCommand_ENERGY_PACK_GENERATE($"{bubble.bubble_id}", isCollected: true));
            }
        }

        if (left > 0)
        {
            ShareLog.Instance.Error($"No bubble brings {left} of the item {ResourceId}");
        }
    }
}

/// <summary>Tells passive skills and buffs of an event.</summary>
public sealed class BattleDispatchSkillPassiveTriggerActionData : BattleActionData
{
    public BattleSharkSkillPTCData? PassiveSkillTriggerSO;

    public override string Type => "DISPATCH_SKILL_PASSIVE_TRIGGER";

    public override string ToServiceLog() => PassiveSkillTriggerSO?.Event ?? "";

    protected override void OnInitSO(BattleAction context) =>
        context.CachedCommandSender.SendServiceCommand<BattleServiceCommand_PASSIVE_TRIGGER_SKILL>(
            command => command.Init(PassiveSkillTriggerSO, context));
}

/// <summary>Shows an effect on each of its targets.</summary>
public sealed class BattleSharkVFXActionData : BattleActionData
{
    /// <summary>The effect's path; views make it.</summary>
    public string VFX = "";
    public eJoint SharkJoint;
    public float VFXLifeTime;
    public bool ApplyRotate;
    public bool InWorld;
    public bool IsFaceToOpponent;
    public float Delay;
    public string SFXEvent = "";

    public override string Type => "SHARK_VFX";

    protected override void OnInitSO(BattleAction context) =>
        context.TargetSharks.ForEach(target => context.SendMVCCommand(new BattleSharkVFXCommand(target.Id, this)));
}
