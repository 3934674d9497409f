namespace ZOLT;

/// <summary>Puts a battle action into play.</summary>
public sealed class BattleServiceCommand_ACTION_ADD() : BattleServiceCommand(eType.ACTION_ADD)
{
    public BattleAction? Action { get; private set; }

    /// <summary>Answer: whether the action's conditions let it in.</summary>
    public bool IsAdded { get; set; }

    public void Init(BattleAction action)
    {
        Action = action;
        IsAdded = false;
    }

    public override void Recycle() => Action = null;
}

/// <summary>Ends a battle action.</summary>
public sealed class BattleServiceCommand_ACTION_REMOVE(BattleAction action) : BattleServiceCommand(eType.ACTION_REMOVE)
{
    public BattleAction Action => action;
}

/// <summary>Asks whether actions of a tag stand still.</summary>
public sealed class BattleServiceCommand_ACTION_TAG_CHECK() : BattleServiceCommand(eType.ACTION_TAG_CHECK)
{
    public BattleActionData.eActionTag Tag { get; private set; }

    /// <summary>Answer.</summary>
    public bool IsTagInAction { get; set; }

    public void Init(BattleActionData.eActionTag tag)
    {
        Tag = ActionTags.Required(tag);
        IsTagInAction = false;
    }
}

/// <summary>Stops all actions of a tag.</summary>
public sealed class BattleServiceCommand_ACTION_LOCK_UPDATE(BattleActionData.eActionTag tag)
    : BattleServiceCommand(eType.ACTION_LOCK_UPDATE)
{
    public BattleActionData.eActionTag Tag { get; } = ActionTags.Required(tag);
}

/// <summary>Lets the actions of a tag go on.</summary>
public sealed class BattleServiceCommand_ACTION_UNLOCK_UPDATE(BattleActionData.eActionTag tag)
    : BattleServiceCommand(eType.ACTION_UNLOCK_UPDATE)
{
    public BattleActionData.eActionTag Tag => tag;
}

/// <summary>Wakes the passive skills and buffs that wait for an event.</summary>
public sealed class BattleServiceCommand_PASSIVE_TRIGGER_SKILL() : BattleServiceCommand(eType.PASSIVE_TRIGGER_SKILL)
{
    public BattleAction? DispatchAction { get; private set; }

    public BattleSharkSkillPTCData? PassiveTriggerConditionData { get; private set; }

    public void Init(BattleSharkSkillPTCData? condition, BattleAction action)
    {
        PassiveTriggerConditionData = condition;
        DispatchAction = action;
    }

    public override void Recycle()
    {
        PassiveTriggerConditionData = null;
        DispatchAction = null;
    }
}

/// <summary>Asks for a random number of the battle's generator.</summary>
public sealed class BattleServiceCommand_RANDOM() : BattleServiceCommand(eType.RANDOM)
{
    public float Min { get; private set; }

    public float Max { get; private set; } = 1;

    /// <summary>Answer: at least <see cref="Min"/>, below <see cref="Max"/>, in thousandths.</summary>
    public float Value { get; set; }

    public void Init(float min, float max)
    {
        Min = min;
        Max = max;
        Value = 0;
    }
}

internal static class ActionTags
{
    public static BattleActionData.eActionTag Required(BattleActionData.eActionTag tag) =>
        tag != BattleActionData.eActionTag.Null ? tag : throw new ArgumentException("The command didn't set eActionTag!");
}
