/*
 * Works out one bite and carries out its effects. Compute settles the numbers, either as an
 * overwhelming hit without any draw or through CheckDamage. Deal then applies them in a fixed
 * order: damage, the biter's buffs and passive skills, the victim's, the hit command, hints,
 * reflected damage, and last the life update. Compute must come first, since it makes the object
 * that Deal works on.
 */
namespace ZOLT;

/// <summary>One bite: what chance makes of it, and all that follows from it.</summary>
internal sealed class BattleBite
{
    private readonly BattleSharkData source;
    private readonly BattleSharkData target;
    private int damage;
    private int blocked;
    private int critical;
    /// <summary>
    /// Above zero marks an overwhelming bite, which gets a second hint and is not reflected.
    /// </summary>
    private int rolling;

    private BattleBite(BattleSharkData source, BattleSharkData target)
    {
        this.source = source;
        this.target = target;
    }

    /// <summary>Draws for dodging, a critical hit and a block, in this order; after a dodge nothing more.</summary>
    public static BattleBite Compute(
        BattleAction context, BattleSharkData source, BattleSharkData target, BattleFightAnimationDamageReleaseConfig stamp, float factor)
    {
        var bite = new BattleBite(source, target);
        // The level gap must exceed the offset: with an offset of 10, a gap of 11 overwhelms and
        // 10 does not. The product is a long because ten times a large MaxLife can exceed an int.
        if (IsOverwhelming(source, target))
        {
            bite.rolling = bite.damage = (int)Math.Min(10L * target.MaxLife, int.MaxValue);
        }
        else
        {
            // Rounds after the attack's factor, then cuts off after the stamp's: 101 at 1.5 gives
            // 152, and a stamp of 0.3 makes that 45.
            float whole = MathF.Round(factor * bite.CheckDamage(context));
            bite.damage = (int)(stamp.attackFactor * whole);
        }

        return bite;
    }

    /// <param name="stamp">The bite's place in the rhythm.</param>
    public void Deal(BattleAction context, BattleSharkFightAnimationData rhythm, int stamp, float rhythmTime)
    {
        // A biter out of control still goes through the steps below, but with zeros. The draws
        // were made in Compute, so the battle's generator has moved on as usual.
        if (source.GetBuffsByTag(BattleBuffTag.eTag.LOST_CTRL).Count > 0)
        {
            damage = blocked = critical = rolling = 0;
        }

        IBattleServiceCachedCommandSender sender = context.CachedCommandSender;
        BattleSkillPassiveTriggerMapper events = source.Settings.BattleSkillPassiveTriggerMapper;
        target.Damage(damage);
        source.UpdateBuffs(0, BattleLifeTime.eLifeTime.ATTACK_HIT_TRIGGER);
        sender.SendServiceCommand<BattleServiceCommand_PASSIVE_TRIGGER_SKILL>(command => command.Init(events.ATTACK_HIT_TRIGGER, context));
        target.UpdateBuffs(0, BattleLifeTime.eLifeTime.ATTACK_HIT_TARGET);
        sender.SendServiceCommand<BattleServiceCommand_PASSIVE_TRIGGER_SKILL>(command => command.Init(events.ATTACK_HIT_TARGET, context));
        sender.SendMVCCommand<BattleHitCommand>(command => command.Init(
            source.Id, target.Id, damage, blocked, critical, source.Settings.DescribeTagEffect(source, target)));

        BattleHintConfigData hints = source.Settings.BattleHintConfigData;
        Hint(sender, FindHint(rhythm, stamp, hints), damage, target,
            $"Trigger {source.Group}_{source.Index} => Target {target.Group}_{target.Index} : {-damage} ({rhythmTime})");
        if (rolling > 0)
        {
            Hint(sender, hints.Damage_ROLLING, damage, target);
        }
        else
        {
            Reflect(sender, hints);
        }

        // Sent last, because Reflect may have changed the biter's life as well.
        context.SendServiceCommand(new BattleServiceCommand_ON_FIGHT_LIFE_UPDATE());
    }

    /// <remarks>Bosses begin at level 1 and have to last for many fights.</remarks>
    private static bool IsOverwhelming(BattleSharkData source, BattleSharkData target) =>
        target.SharkClass != BattleSharkData.eSharkClass.SmallBoss
        && source.RawData.Level - target.RawData.Level > source.Settings.RollingDamageApplyLevelOffset;

    /// <summary>
    /// Uses up one draw whatever the chance is, so changing the number or order of calls shifts
    /// later random results.
    /// </summary>
    private static bool Draws(BattleAction context, Func<float, bool> succeeds) => succeeds(context.Random(0, 100));

    private int CheckDamage(BattleAction context)
    {
        if (Draws(context, target.CanDodge))
        {
            return 0;
        }

        int attack = source.ComputeAttack(target);
        if (Draws(context, source.CanCritical))
        {
            // With attack 200 and CriticalDamage 50, critical is 100 and attack becomes 300.
            // BlockDamage 30 then takes 90 off the raised value, leaving 210. The long keeps the
            // product from overflowing.
            critical = (int)((long)attack * source.CriticalDamage / 100d);
            attack += critical;
        }

        if (Draws(context, target.CanBlock))
        {
            blocked = (int)((long)attack * target.BlockDamage / 100d);
            attack -= blocked;
        }

        return attack;
    }

    /// <summary>Gives back what the victim's buffs return. The biter can die of it.</summary>
    private void Reflect(IBattleServiceCachedCommandSender sender, BattleHintConfigData hints)
    {
        // Reflect buffs take the bite as a change of life, hence the minus sign. A negative sum
        // hurts the biter.
        int returned = target.GetBuffsByTag(BattleBuffTag.eTag.REFLECT).Sum(
            buff => ((BattleReflectBuffData)buff.SO).CaculateReflect(BattleReflectBuffData.eReflectModel.RTS_ATTACK, -damage));
        if (returned != 0)
        {
            // The hint shows the whole returned amount, even where the clamp cuts it: at life 15,
            // a return of -20 leaves 0 and shows -20.
            source.Life = Math.Clamp(source.Life + returned, 0, source.MaxLife);
            Hint(sender, hints.Damage_REFLECT, -returned, source);
        }
    }

    /// <summary>
    /// Negative damage counts as healing. Otherwise the rhythm's own hint for the stamp comes
    /// before the defaults.
    /// </summary>
    private BattleUIHintActionData FindHint(BattleSharkFightAnimationData rhythm, int stamp, BattleHintConfigData hints) =>
        damage < 0 ? hints.Heal_BITE
        : rhythm.GetHintActionByTimestampIndex(stamp, critical > 0, rolling > 0)
            ?? (critical > 0 || rolling > 0 ? hints.Damage_CRI_DEFAULT : hints.Damage_DEFAULT);

    /// <summary>
    /// The amount is damage, so its sign is turned for display: 120 reads "-120", -30 reads "+30"
    /// and 0 reads "0".
    /// </summary>
    private void Hint(
        IBattleServiceCachedCommandSender sender, BattleUIHintActionData hint, int amount, BattleSharkData receiver, string log = "") =>
        sender.AddAction(source, hint, new BattleActionHintContext
        {
            InputStringList = [(-amount).ToString("+0;-0;0")],
            InputSharkList = [source, receiver],
            LogSource = log.Length > 0 ? "AttackRTS" : "",
            LogContent = log,
        });
}
