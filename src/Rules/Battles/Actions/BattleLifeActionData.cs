/*
 * Changes the life of one target at a time. Work turns a share of a stat plus a fixed amount into
 * a change, lets the target's buffs alter it, and keeps the new life within its limits. It then
 * reports the change that really took place, with a hint if there was any. Dead targets are passed
 * over, so this cannot revive.
 */
namespace ZOLT;

/// <summary>Heals or hurts its targets by an amount and a share of a stat.</summary>
public sealed class BattleLifeActionData : BattleTargetedActionData
{
    /// <summary>
    /// Points added after the share; negative values hurt.
    /// </summary>
    public int Amount;

    /// <summary>Ten-thousandths of the stat.</summary>
    public int FactorValue;
    public BattleWrapper.eStatus FactorStatus = BattleWrapper.eStatus.Life;
    public eFactorShark FactorShark;

    /// <summary>Leaves at least one point of life.</summary>
    public bool ForceSurvive;
    /// <summary>
    /// Replaces both the healing and the damage default when set.
    /// </summary>
    public BattleTextHintActionData? HintSO;

    /// <summary>Whose stat counts.</summary>
    /// <remarks>The names are the wrong way round; stored data relies on them.</remarks>
    public enum eFactorShark
    {
        /// <summary>The target's own.</summary>
        Trigger = 0,

        /// <summary>That of the shark that acts.</summary>
        Target = 1,
    }

    public override string Type => "LIFE";

    protected override void Work(BattleAction context, BattleSharkData target)
    {
        if (target.IsDead)
        {
            return;
        }

        var trigger = (BattleSharkData)context.Trigger!;
        float value = (FactorShark == eFactorShark.Trigger ? target : trigger).GetValueByStatus(FactorStatus);
        // A stat of 2500 with FactorValue -1000 and Amount -50 gives -250 - 50 = -300.
        float delta = MathF.Round(value * FactorValue / 10000) + Amount;
        // Each buff works on the rounded result of the one before, so their order can matter.
        foreach (BattleBuff buff in target.GetBuffsByTag(BattleBuffTag.eTag.LIFE_ACTION_TRANS))
        {
            delta = MathF.Round(((BattleLifeActionTransBuffData)buff.SO).CaculateDeltaLife(delta));
        }

        int before = target.Life;
        // At life 200 a delta of -300 leaves 0, or 1 with ForceSurvive. The reported change is
        // then -200 or -199, not -300.
        target.Life = Math.Min((int)Math.Max(before + delta, ForceSurvive ? 1 : 0), target.MaxLife);
        int change = target.Life - before;
        // Both commands go out even when the life stayed the same.
        context.SendMVCCommand(new BattleSkillHitCommand(trigger.Id, target.Id, change));
        context.SendServiceCommand(new BattleServiceCommand_ON_FIGHT_LIFE_UPDATE());
        if (change != 0)
        {
            SendHint(context, trigger, target, change);
        }
    }

    private void SendHint(BattleAction context, BattleSharkData trigger, BattleSharkData target, int change)
    {
        BattleHintConfigData hints = target.Settings.BattleHintConfigData;
        context.CachedCommandSender.AddAction(trigger, HintSO ?? (change > 0 ? hints.Heal_DEFAULT : hints.Damage_DEFAULT), new BattleActionHintContext
        {
            InputStringList = [change.ToString("+ 0;-0")],
            InputSharkList = [trigger, target],
            SpecialHintType = change > 0 ? BattleActionHintContext.eSpecialHintType.HEAL : BattleActionHintContext.eSpecialHintType.DAMAGE,
            LogSource = "Life Update Action",
            LogContent = $"{trigger.Group}_{trigger.Index} => {target.Group}_{target.Index} : {change}",
        });
    }
}
