/*
 * Checks the rules for buffs on one shark: how they stack, share a group, act in time, change a
 * status and end. The tests attach buffs to the owner of a SkillLab that has reached the fight,
 * then read the buff list, the life or the attack. Where time matters they call UpdateBuffs or
 * ClearAllBuff directly and don't run frames, so no bite disturbs the numbers. Conditions, life
 * times and comparisons are also tried as plain objects.
 */
namespace ZOLT.Tests.Battles;

public sealed class BuffTests
{
    /// <summary>
    /// The test framework creates the class anew for each case, so no buff is carried from one case
    /// into the next.
    /// </summary>
    private readonly SkillLab lab = new SkillLab("BASH").UntilFight();

    private BattleSharkData Shark => lab.Owner;

    /// <summary>What five buffs of one kind become, by stacks.</summary>
    [Theory]
    [InlineData(BattleBuffStackData.eStackModel.STAND_ALONE, 3, "1 1 1 1 1")]
    [InlineData(BattleBuffStackData.eStackModel.STACK_ALONE, 3, "3")]
    [InlineData(BattleBuffStackData.eStackModel.STACK_MUITL, 2, "2 2 1")]
    public void BuffsOfOneKindStack(BattleBuffStackData.eStackModel model, int limit, string stacks)
    {
        BattleVisualBuffData buff = new() { Name = "Glow", StackData = new BattleBuffStackData { stackModel = model, stackLimit = limit } };
        // Five buffs with a limit of 2 fill two entries and begin a third: 2 2 1. STACK_ALONE
        // keeps one entry and drops what exceeds its limit of 3, while STAND_ALONE ignores the
        // limit.
        for (int i = 0; i < 5; i++)
        {
            Attach(buff);
        }

        Assert.Equal(stacks, string.Join(' ', Shark.Buffs.Info.Select(one => one.Stack)));
    }

    /// <summary>
    /// A3 and B1 fill the group of two before C0 comes. DISCARD turns C0 away. OVERRIDE removes the
    /// lowest priority among those already attached, which is B1, even though the newcomer ranks
    /// lower still.
    /// </summary>
    [Theory]
    [InlineData(BattleBuffGroup.eOverAttachModel.DISCARD, "A3 B1")]
    [InlineData(BattleBuffGroup.eOverAttachModel.OVERRIDE, "A3 C0")]
    public void AFullGroupTakesNoMoreOrGivesUpItsLeastBuff(BattleBuffGroup.eOverAttachModel model, string left)
    {
        BattleBuffGroup group = new() { attachLimit = 2, overAttachModel = model };
        foreach ((string name, int priority) in new[] { ("A3", 3), ("B1", 1), ("C0", 0) })
        {
            Attach(new BattleVisualBuffData { Name = name, Group = group, Priority = priority });
        }

        Assert.Equal(left, string.Join(' ', Shark.Buffs.Info.Select(buff => buff.SO.Name)));
    }

    /// <summary>Effects can keep to one side, and to sharks that still have room for a buff.</summary>
    [Fact]
    public void ConditionsKnowSidesAndFullGroups()
    {
        // The buff and the condition must name the same group. One buff fills it for the owner,
        // while the foe has none and still has room.
        BattleBuffGroup group = new() { attachLimit = 1 };
        Attach(new BattleVisualBuffData { Name = "Glow", Group = group });
        BattleActionTriggerConditionData hasRoom = new BattleActionBuffGroupConditionData { Group = group };
        BattleActionTriggerConditionData isFoe = new BattleActionMemberGroupConditionData { Group = Battle.BattleGroup.OPPONENT };
        Assert.Equal((false, true), (Matches(hasRoom, Shark), Matches(hasRoom, lab.Foe)));
        Assert.Equal((false, true), (Matches(isFoe, Shark), Matches(isFoe, lab.Foe)));

        bool Matches(BattleActionTriggerConditionData condition, BattleSharkData shark) => condition.MatchShark(shark, lab.Battle.Data, trigger_shark: null);
    }

    /// <summary>How often a buff acts in 30 frames of 0.1 s.</summary>
    [Theory]
    [InlineData(1, 3)]
    [InlineData(0.3f, 10)]
    [InlineData(0.05f, 60)]
    [InlineData(0, 0)]
    public void ABuffActsInItsOwnTime(float frequency, int times)
    {
        // Each act takes one point of life, so the loss counts the acts. Thirty frames make 3 s: a
        // frequency of 1 s gives 3 acts, 0.05 s gives 60 and so two in each frame, and 0 means
        // never. The life time of 100 outlasts the test.
        Attach(new BattleBaseBuffData
        {
            Name = "Leak",
            Frequency = frequency,
            LifeTime = new BattleLifeTime([BattleLifeTime.eLifeTime.FIGHT_TIME_PASSED], 100),
            Actions = [new BattleLifeActionData { Amount = -1, TargetSharksConfig = new BattleSharkTarget() }],
        });
        int life = Shark.Life;
        for (int frame = 0; frame < 30; frame++)
        {
            Shark.UpdateBuffs(0.1f, BattleLifeTime.eLifeTime.FIGHT_TIME_PASSED);
        }

        Assert.Equal(times, life - Shark.Life);
    }

    /// <summary>Shares of the base add up, factors multiply, points come after them, and one last factor scales everything.</summary>
    [Fact]
    public void StatusBuffsCombineInOneOrder()
    {
        int plain = Shark.Attack;
        // Attached before the additions although it is applied after them, so the result can't
        // depend on the order of attaching.
        Change(BattleStatusBuffData.eEffectModel.MULTIPLY, 0.2f);
        Change(BattleStatusBuffData.eEffectModel.ADDITION, 0.25f);
        Change(BattleStatusBuffData.eEffectModel.ADDITION, 0.25f);
        Change(BattleStatusBuffData.eEffectModel.BONUS, 30);
        // With a plain attack of 100: the shares make 150, the factor 1.2 makes 180, and the
        // points make 210. The cast cuts off the fraction, as the status does.
        Assert.Equal((int)(30 + (1.2f * (1.5f * plain))), Shark.Attack);

        Change(BattleStatusBuffData.eEffectModel.STAND_ALON_MULTIPLY, 1);
        Change(BattleStatusBuffData.eEffectModel.STAND_ALON_MULTIPLY, 0.5f);
        // The two values add up to the factor itself, 1 + 0.5 = 1.5, and are not put on top of 1.
        // An attack of 210 becomes 315.
        Assert.Equal((int)(1.5f * (30 + (1.2f * (1.5f * plain)))), Shark.Attack);
    }

    /// <summary>Which event ends which buff.</summary>
    [Theory]
    [InlineData(BattleLifeTime.eLifeTime.LEAVE_BATTLE, BattleBuffSequence.eClearType.ROUND_END, 1)]
    [InlineData(BattleLifeTime.eLifeTime.LEAVE_BATTLE, BattleBuffSequence.eClearType.LEAVE_BATTLE, 0)]
    [InlineData(BattleLifeTime.eLifeTime.FIGHT_END, BattleBuffSequence.eClearType.ROUND_END, 0)]
    [InlineData(BattleLifeTime.eLifeTime.NULL, BattleBuffSequence.eClearType.DIE, 0)]
    public void BuffsEndWithTheirEvent(BattleLifeTime.eLifeTime condition, BattleBuffSequence.eClearType happened, int left)
    {
        // The rows show that the end of a round also ends a buff meant for the fight but spares
        // one meant for the battle, and that death takes a buff without any condition.
        Attach(new BattleVisualBuffData { Name = "Glow", LifeTime = new BattleLifeTime([condition], 0) });
        Shark.ClearAllBuff(happened);
        Assert.Equal(left, Shark.Buffs.GetBuffCount());
    }

    /// <summary>
    /// The lab gives its buffs in the foe's name, so the foe's death ends them. It is noticed at
    /// the next update, whatever event that update reports; while the giver lives, the same update
    /// leaves the buff alone.
    /// </summary>
    [Fact]
    public void ABuffCanEndWithWhoeverGaveIt()
    {
        Attach(new BattleVisualBuffData { Name = "Bond", LifeTime = new BattleLifeTime([BattleLifeTime.eLifeTime.TRIGGER_DIE], 0) });
        Shark.UpdateBuffs(0, BattleLifeTime.eLifeTime.ROUND_END);
        Assert.Equal(1, Shark.Buffs.GetBuffCount());
        lab.Foe.Life = 0;
        Shark.UpdateBuffs(0, BattleLifeTime.eLifeTime.ROUND_END);
        Assert.Equal(0, Shark.Buffs.GetBuffCount());
    }

    /// <summary>What a strong leader gave stays with the shark until something hurts or heals it.</summary>
    [Fact]
    public void ABiteThatMissesLeavesTheLifeAlone()
    {
        // A share of 1 doubles the maximum, say from 1000 to 2000.
        BattleStatusBuffData strength = new()
        {
            Name = "Strength", Status = BattleWrapper.eStatus.Life, Model = BattleStatusBuffData.eEffectModel.ADDITION, Value = 1,
        };
        Attach(strength);
        int strong = Shark.Life = Shark.MaxLife;
        // The maximum falls back to 1000 here, while the life stays at 2000.
        Shark.Buffs.Remove(Shark.Buffs.GetBuff(0));
        Shark.Damage(0);
        Assert.Equal(strong, Shark.Life);
        Shark.Damage(1);
        // Only real damage brings the life under the maximum again: 2000 - 1 is cut to 1000, not
        // left at 1999.
        Assert.Equal(strong / 2, Shark.Life);
    }

    [Fact]
    public void ALifeCanBeginAnew()
    {
        BattleLifeTime life = new([BattleLifeTime.eLifeTime.FIGHT_TIME_PASSED, BattleLifeTime.eLifeTime.FIGHT_END], 1);
        // FIGHT_END is one of the two conditions, so the life is over and Pass returns false.
        // Revive has to undo that, so that the same object can serve again.
        Assert.False(life.Pass(1, BattleLifeTime.eLifeTime.FIGHT_END));
        life.Revive();
        Assert.True(life.Exist);
    }

    /// <summary>A shark has three of something; which comparisons with two, three and four hold.</summary>
    [Theory]
    [InlineData(BattleActionTriggerConditionData.eBuffCompare.MORE, "2")]
    [InlineData(BattleActionTriggerConditionData.eBuffCompare.LESS, "4")]
    [InlineData(BattleActionTriggerConditionData.eBuffCompare.EQUAL, "3")]
    [InlineData(BattleActionTriggerConditionData.eBuffCompare.MORE_EQUAL, "2 3")]
    [InlineData(BattleActionTriggerConditionData.eBuffCompare.LESS_EQUAL, "3 4")]
    public void BuffsAreComparedWithWhatIsAskedFor(BattleActionTriggerConditionData.eBuffCompare compare, string holds) => Assert.Equal(
        holds,
        string.Join(' ', new[] { 2, 3, 4 }.Where(asked => BattleActionTriggerConditionData.BuffCompare(compare, asked, buff_source: 3))));

    private void Attach(BattleBuffData buff) => lab.Attach(Shark, buff);

    /// <summary>
    /// The name is that of the model, so two buffs of one model share it; the two additions above
    /// must count separately all the same.
    /// </summary>
    private void Change(BattleStatusBuffData.eEffectModel model, float value) => Attach(
        new BattleStatusBuffData { Name = $"{model}", Status = BattleWrapper.eStatus.Attack, Model = model, Value = value });
}
