namespace ZOLT;

/// <summary>Hurts the foe in the field, by the shark's own Attack.</summary>
/// <remarks>Tanks take more and Assassins less, so that it costs all of them the same share of life.</remarks>
public sealed class HitWord : BattleSkillWord
{
    private static readonly (BattleSharkData.eSharkClass Class, float Factor)[] Victims =
    [
        (BattleSharkData.eSharkClass.Tank, 1.4f),
        (BattleSharkData.eSharkClass.Fighter, 1),
        (BattleSharkData.eSharkClass.Assassin, 0.7f),
        (BattleSharkData.eSharkClass.SmallBoss, 1),
    ];

    /// <summary>1 is the shark's Attack.</summary>
    public float Strength;

    /// <summary>The strength against the class that the skill hunts, before the class's own factor.</summary>
    public float PreyStrength;
    public BattleSharkData.eSharkClass Prey;

    /// <summary>Cuts that share the strength, one after the other.</summary>
    public int Cuts = 1;

    public HitWord() => Who = BattleSharkTarget.eTarget.OPPONENT;

    internal override IEnumerable<BattleActionData> Build(BattleSkillMaker maker)
    {
        Say(maker, "DAMAGE", Strength * maker.Strength * 100);
        if (PreyStrength > 0)
        {
            float factor = Victims.First(victim => victim.Class == Prey).Factor;
            maker.Say("PREY_DAMAGE", PreyStrength * factor * maker.Strength * 100);
        }

        foreach ((BattleSharkData.eSharkClass victim, float share) in Victims)
        {
            float strength = (victim == Prey ? PreyStrength : Strength) * share * maker.Strength / Cuts;
            var hit = new BattleLifeActionData
            {
                TargetSharksConfig = Target(BattleSharkTarget.eSharkClassFilterModel.INCLUDE, victim),
                FactorStatus = BattleWrapper.eStatus.Attack,
                FactorShark = BattleLifeActionData.eFactorShark.Target,
                FactorValue = -(int)MathF.Round(strength * 10000),
            };
            if (Cuts > 1)
            {
                hit.Frequency = 0.2f;
                hit.LifeTime = new BattleLifeTime(
                    [BattleLifeTime.eLifeTime.FIGHT_TIME_PASSED, BattleLifeTime.eLifeTime.FIGHT_END], (0.2f * (Cuts - 1)) + 0.05f);
            }

            yield return hit;
        }
    }
}

/// <summary>Takes a share of the maximum life and never the last of it.</summary>
public sealed class PayWord : BattleSkillWord
{
    public float Share;

    internal override IEnumerable<BattleActionData> Build(BattleSkillMaker maker) =>
    [
        new BattleLifeActionData { FactorValue = -(int)MathF.Round(Say(maker, "COST", Share * 100) * 100), ForceSurvive = true },
    ];
}

/// <summary>Gives back a share of the maximum life.</summary>
public sealed class HealWord : BattleSkillWord
{
    public float Share;

    internal override IEnumerable<BattleActionData> Build(BattleSkillMaker maker) =>
        [new BattleLifeActionData { FactorValue = (int)MathF.Round(Say(maker, "HEAL", Share * maker.Strength * 100) * 100) }];
}

/// <summary>Takes a share of the maximum life from everybody it reaches, whoever is stronger. Bosses do so.</summary>
public sealed class CrushWord : BattleSkillWord
{
    public float Share;

    internal override IEnumerable<BattleActionData> Build(BattleSkillMaker maker) =>
        [new BattleLifeActionData { FactorValue = -(int)MathF.Round(Say(maker, "DAMAGE", Share * 100) * 100) }];
}

/// <summary>Charges skills.</summary>
public sealed class ChargeWord : BattleSkillWord
{
    public float Share;

    internal override IEnumerable<BattleActionData> Build(BattleSkillMaker maker) =>
        [new BattleSkillProgressActionData { ChargeProgress = Say(maker, "CHARGE", Share * maker.Strength * 100) / 100 }];
}

/// <summary>Frees from everything bad.</summary>
public sealed class CleanWord : BattleSkillWord
{
    internal override IEnumerable<BattleActionData> Build(BattleSkillMaker maker) =>
        [new BattleRemoveBuffActionData { TagList = [BattleBuffTag.eTag.DEBUFF] }];
}
