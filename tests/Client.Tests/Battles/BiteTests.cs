/*
 * Checks what a bite does: its damage under sure luck, the weight a shark gathers while it
 * suffers, and the effects of buffs, mirrors and large gaps in level. Most tests take a SkillLab
 * that has run until the fight, change one thing by a buff or a setting, run some frames and
 * compare lives. Begin sets the damage factor to 1, so that expected damage follows from Attack
 * and the class factor alone. The boss test builds a raid of its own instead.
 */
namespace ZOLT.Tests.Battles;

public sealed class BiteTests
{
    /// <summary>
    /// Bites that the owner lands in the 24 frames of ChanceDecidesInOrder; the two numbers must
    /// change together.
    /// </summary>
    private const int BitesInALoop = 6;

    /// <summary>Sure dodges, critical hits and blocks, and what is left of a bite.</summary>
    [Theory]
    [InlineData(null, null, 100)]
    [InlineData(BattleWrapper.eStatus.DodgeRate, null, 0)]
    [InlineData(BattleWrapper.eStatus.BlockRate, null, 50)]
    [InlineData(null, BattleWrapper.eStatus.CriticalRate, 250)]
    [InlineData(BattleWrapper.eStatus.BlockRate, BattleWrapper.eStatus.CriticalRate, 125)]
    public void ChanceDecidesInOrder(BattleWrapper.eStatus? foesLuck, BattleWrapper.eStatus? ownLuck, int percent)
    {
        SkillLab lab = Begin();
        // Takes chance criticals out of the rows that expect none. Bonuses add up, so where 1000
        // follows below, the owner still ends 700 points above its own rate.
        Bend(lab, lab.Owner, BattleWrapper.eStatus.CriticalRate, -300);
        Bend(lab, lab.Foe, foesLuck, 1000);
        Bend(lab, lab.Owner, ownLuck, 1000);
        float plain = BitesInALoop * lab.Battle.Settings.GetSharkClassDamageFactor(lab.Owner, lab.Foe) * lab.Owner.Attack;
        int life = lab.Foe.Life;
        lab.Frames(24);
        // The last row multiplies both effects: 2.5 for the critical hit times 0.5 for the block
        // is 125 percent. Rounding of the single bites may cost up to 2 percent.
        Assert.Equal(percent / 100f * plain, life - lab.Foe.Life, plain * 0.02f);
    }

    /// <summary>What a shark had to take adds up until it bites back.</summary>
    [Fact]
    public void AnAttackForgetsWhatTheSharkHasSuffered()
    {
        SkillLab lab = new("BASH");
        BattleSharkBehaviourFight fight = lab.Owner.Fight;
        fight.InitSufferWeight(1);
        fight.Prepare();
        Assert.Equal((BattleSharkBehaviourFight.eFightState.ATTACK_PREPARE, 1), (fight.FightState, fight.SufferWeight));
        // Weights add to the one given at the start: 1 + 2 + 3 = 6.
        fight.Suffer(2);
        fight.Suffer(3);
        Assert.Equal((BattleSharkBehaviourFight.eFightState.SUFFER, 6), (fight.FightState, fight.SufferWeight));

        lab.UntilFight().Frames(1);
        Assert.Equal((BattleSharkBehaviourFight.eFightState.ATTACK_LAUNCH, 0), (fight.FightState, fight.SufferWeight));
    }

    [Fact]
    public void HarmlessSharksBiteForNothingAndFrozenOnesDont()
    {
        SkillLab lab = Begin();
        int life = lab.Foe.Life;
        lab.Attach(lab.Owner, new BattleAttackSpeedBuffData { MultiplyFactor = 0 });
        lab.Frames(30);
        Assert.Equal(life, lab.Foe.Life);

        // A new lab, so the first buff is gone; the life noted above still serves, because each
        // lab begins with the same foe.
        lab = Begin();
        lab.Attach(lab.Owner, new BattleStunBuffData { Tags = [BattleBuffTag.eTag.LOST_CTRL] });
        lab.Frames(30);
        Assert.Equal(life, lab.Foe.Life);
    }

    /// <summary>A mirror gives back its share of a bite and never heals the biter.</summary>
    [Fact]
    public void ReflectedBitesHurtTheBiter()
    {
        SkillLab lab = Begin();
        lab.Attach(lab.Foe, new BattleReflectBuffData { MultiplyFactor = 0.5f });
        // The foe's own bites do no harm now, so whatever the owner loses comes from the mirror.
        lab.Attach(lab.Foe, new BattleAttackSpeedBuffData { MultiplyFactor = 0 });
        // At full life a wrongful healing would be hidden by the maximum; at half it would show as
        // a gain.
        lab.Owner.Life = lab.Owner.MaxLife / 2;
        int own = lab.Owner.Life, foes = lab.Foe.Life;
        lab.Frames(10);
        // Without a wound the comparison below would hold as 0 = 0.
        Assert.True(lab.Foe.Life < foes);
        Assert.Equal((foes - lab.Foe.Life) / 2f, own - lab.Owner.Life, 5f);
    }

    /// <summary>
    /// The owner must die and the foe keep its full life, so the fight is over before the owner has
    /// done any harm.
    /// </summary>
    [Fact]
    public void OneBiteIsEnoughFarAboveTheFoe()
    {
        SkillLab lab = new SkillLab("BASH").UntilFight();
        lab.Battle.Settings.RollingDamageApplyLevelOffset = 99; // the foe is 100 levels above
        lab.Frames(30);
        Assert.True(lab.Owner.IsDead);
        Assert.Equal(lab.Foe.MaxLife, lab.Foe.Life);
    }

    /// <summary>However low the boss's level is.</summary>
    [Fact]
    public void ABossFightIsAFight()
    {
        BattleService battle = BattleGround.Create(
            new BattleLog
            {
                Session = "squid",
                PlayerTeam = [new() { uid = "A", breedId = "100012", level = 290 }, new() { uid = "B", breedId = "200013", level = 290 }],
                OpponentTeam = [new() { uid = "boss", breedId = "700003", level = 180, skillLevel = [1, 1, 1] }],
                FPS = 10,
                SkillChargeFactor = 1,
                BiteDamageFactor = 1,
            },
            BattleService.eGameplayMode.RAID);
        BattleSharkData boss = battle.Data.Members.Opponents[0];
        while (boss.Life == boss.MaxLife)
        {
            battle.Update();
        }

        // The sharks stand 110 levels above the boss, yet the first wound may take half its life
        // at most.
        Assert.InRange(boss.Life, boss.MaxLife / 2, boss.MaxLife);
    }

    private static SkillLab Begin()
    {
        SkillLab lab = new SkillLab("BASH").UntilFight();
        lab.Battle.Settings.DamageFactor = 1;
        return lab;
    }

    /// <summary>
    /// A null rate attaches nothing, which is how the rows leave one side's luck alone. Points are
    /// added and not multiplied, so they work on a rate of zero too.
    /// </summary>
    private static void Bend(SkillLab lab, BattleSharkData shark, BattleWrapper.eStatus? rate, int points)
    {
        if (rate is { } status)
        {
            lab.Attach(shark, new BattleStatusBuffData { Status = status, Model = BattleStatusBuffData.eEffectModel.BONUS, Value = points });
        }
    }
}
