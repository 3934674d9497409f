namespace ZOLT;

/// <summary>An action that does one thing to each of its sharks: as it begins, and whenever a period ends.</summary>
/// <remarks>Either its target names the sharks, or its conditions pick them.</remarks>
public abstract class BattleTargetedActionData : BattleActionData
{
    protected abstract void Work(BattleAction context, BattleSharkData target);

    protected sealed override void OnInitSO(BattleAction context) => context.TargetSharks.ForEach(target => Work(context, target));

    protected sealed override void OnUpdateSO(BattleAction context) => context.TargetSharks.ForEach(target => Work(context, target));

    protected sealed override void OnInitSO_TARGET(BattleAction context, BattleSharkData target) => Work(context, target);

    protected sealed override void OnUpdateSO_TARGET(BattleAction context, BattleSharkData target) => Work(context, target);
}

/// <summary>Charges every skill of its targets.</summary>
public sealed class BattleSkillProgressActionData : BattleTargetedActionData
{
    /// <summary>Share of the whole charge.</summary>
    public float ChargeProgress;

    /// <summary>Seconds of charging besides.</summary>
    public float ChargeTime;

    public override string Type => "SKILL_PROGRESS";

    protected override void Work(BattleAction context, BattleSharkData target)
    {
        if (!target.IsDead)
        {
            foreach (BattleSharkSkill skill in target.Skills)
            {
                skill.Charge(ChargeProgress, ChargeTime);
            }
        }
    }
}

/// <summary>Puts buffs on its targets.</summary>
public sealed class BattleAttachBuffActionData : BattleTargetedActionData
{
    public List<BattleBuffData> BuffList = [];

    /// <summary>How often each buff comes.</summary>
    public int Times = 1;

    public override string Type => "ATTACH_BUFF";

    public override string ToServiceLog() => string.Concat(BuffList.Select(buff => buff.Name + "/"));

    protected override void Work(BattleAction context, BattleSharkData target)
    {
        foreach (BattleBuffData buff in BuffList)
        {
            for (int i = 0; i < Times; i++)
            {
                target.AttachBuff(buff, context.CachedCommandSender, context.Trigger);
            }
        }
    }
}

/// <summary>Takes buffs from its targets, by kind and by tag.</summary>
public sealed class BattleRemoveBuffActionData : BattleTargetedActionData
{
    public List<BattleBuffData> BuffList = [];
    public List<BattleBuffTag.eTag> TagList = [];

    public override string Type => "REMOVE_BUFF";

    protected override void Work(BattleAction context, BattleSharkData target)
    {
        BuffList.ForEach(buff => target.Buffs.GetBuffsBySOName(buff.Name).ForEach(target.Buffs.Remove));
        TagList.ForEach(tag => target.Buffs.GetBuffsByTag(tag).ForEach(target.Buffs.Remove));
    }
}
