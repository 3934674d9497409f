using Dorvane.BaseGame;

namespace ZOLT;

/// <summary>What happens in a battle, as data: a heal, a bite loop, a hint. A <see cref="BattleAction"/> runs it.</summary>
/// <remarks>Kinds that keep their own state, such as the bite loop, need one object for each running action.</remarks>
public abstract class BattleActionData : DataAsset
{
    /// <summary>Marks actions that can be stopped together.</summary>
    public enum eActionTag
    {
        Null = 0,
        BattleTimeLine = 1,
        BattleSkill = 2,
    }

    /// <summary>When the conditions are asked.</summary>
    public enum eConditionMatchModel
    {
        /// <summary>Once, of the trigger, before the action begins.</summary>
        ON_ADD_TO_SEQUENCE = 0,

        /// <summary>Each time, to pick the sharks that the action works on.</summary>
        ON_TARGET_BY_TARGET = 1,
    }

    /// <summary>Higher runs first.</summary>
    public int TypePriority { get; set; }

    /// <summary>The sharks that the action works on, seen from its trigger.</summary>
    public BattleSharkTarget? TargetSharksConfig { get; set; }

    /// <summary>Seconds between two updates.</summary>
    public float Frequency { get; set; }

    /// <summary>The beginning of every running action's life: one shot, if nothing else is said.</summary>
    public BattleLifeTime LifeTime { get; set; } = new([BattleLifeTime.eLifeTime.ONE_SHOT], 0);

    public BattleActionTriggerConditionData[] Conditions { get; set; } = [];

    public float SkillTriggerTimeProgress { get; set; }

    public eConditionMatchModel ConditionMatchModel { get; set; }

    /// <summary>The views hear of the running action's progress in every frame.</summary>
    [NotAuthored]
    public bool PostUpdateProgression { get; protected set; }

    /// <summary>The kind's name in the battle's diary.</summary>
    public abstract string Type { get; }

    public virtual IReadOnlyList<eActionTag> ActionTags => [];

    public void InitSO(BattleAction context)
    {
        UpdateFrequency(context);
        if (ConditionMatchModel == eConditionMatchModel.ON_TARGET_BY_TARGET)
        {
            OnTriggerConditionTargetByTarget(context, OnInitSO_TARGET);
        }
        else
        {
            OnInitSO(context);
        }
    }

    public void PrepareSO(BattleAction context) => OnPrepareSO(context);

    public void EnterFrameSO(BattleAction context, float deltaTime) => OnEnterFrameSO(context, deltaTime);

    public void UpdateSO(BattleAction context)
    {
        if (ConditionMatchModel == eConditionMatchModel.ON_TARGET_BY_TARGET)
        {
            OnTriggerConditionTargetByTarget(context, OnUpdateSO_TARGET);
        }
        else
        {
            OnUpdateSO(context);
        }

        context.CountUpdate();
    }

    public void DestroySO(BattleAction context) => OnDestroySO(context);

    /// <summary>What the battle's diary adds to the line of this action.</summary>
    public virtual string ToServiceLog() => "";

    public override string ToString() => Type;

    /// <summary>Lets a kind take its period from whoever triggered it.</summary>
    public virtual void UpdateFrequency(BattleAction context)
    {
    }

    protected virtual void OnInitSO(BattleAction context)
    {
    }

    protected virtual void OnInitSO_TARGET(BattleAction context, BattleSharkData target)
    {
    }

    protected virtual void OnPrepareSO(BattleAction context)
    {
    }

    protected virtual void OnEnterFrameSO(BattleAction context, float deltaTime)
    {
    }

    protected virtual void OnUpdateSO(BattleAction context)
    {
    }

    protected virtual void OnUpdateSO_TARGET(BattleAction context, BattleSharkData target)
    {
    }

    protected virtual void OnDestroySO(BattleAction context)
    {
    }

    /// <summary>Works on the sharks that every condition names, in the order of the first.</summary>
    private void OnTriggerConditionTargetByTarget(BattleAction context, Action<BattleAction, BattleSharkData> work)
    {
        if (Conditions.Length == 0)
        {
            return;
        }

        var trigger = context.Trigger as BattleSharkData;
        List<List<BattleSharkData>> matched = [.. Conditions.Select(condition => condition.GetMatchedTargets(trigger, context.BattleData))];
        foreach (BattleSharkData shark in matched[0])
        {
            if (matched.TrueForAll(sharks => sharks.Contains(shark)))
            {
                work(context, shark);
            }
        }
    }
}
