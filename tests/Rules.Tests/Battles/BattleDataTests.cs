/*
 * Checks three pieces of battle data without running a battle: the progress of a periodic action,
 * the weighted choice of an energy pack and the conversion of older skill lists.
 */
namespace ZOLT.Rules.Tests.Battles;

public sealed class BattleDataTests
{
    /// <summary>Half a period must have passed before a skill may be fired.</summary>
    [Theory]
    [InlineData(0.1f, 0.25f, 0.4f, false)]
    [InlineData(0.125f, 0.25f, 0.5f, true)]
    [InlineData(0.5f, 0.25f, 1, true)]
    [InlineData(0.5f, 0, 0, false)]
    public void AnActionKnowsHowFarItsPeriodIs(float passed, float frequency, float progress, bool mayFire)
    {
        BattleAction action = BattleAction.GenerateBattleAction(
            null, new BattleLifeActionData { Frequency = frequency, SkillTriggerTimeProgress = 0.5f });
        // Progress is the time passed divided by the period: 0.1 of 0.25 is 0.4, still under the
        // half, and 0.125 is just enough. 0.5 would give 2 and is capped at 1, and a period of 0
        // gives 0 instead of a division.
        action.SeekFrequency(passed);

        Assert.Equal(progress, action.ActionUpdateProgression, 0.001f);
        Assert.Equal(mayFire, action.CheckSkillTriggerProgress(action.ActionUpdateProgression));
    }

    [Theory]
    [InlineData(0, "common")]
    [InlineData(0.74f, "common")]
    [InlineData(0.76f, "rare")]
    [InlineData(1, "common")]
    public void BubblesComeByTheirWeights(float random, string expected)
    {
        // The weights add up to 4, so "common" reaches up to 0.75 and "rare" takes the rest, while
        // a pack without a weight is passed over. A draw of exactly 1 gives the first pack.
        BattleEnergyPackFactoryConfig factory = new()
        {
            PackArr = [new() { Name = "common", weight = 3 }, new() { Name = "never" }, new() { Name = "rare", weight = 1 }],
        };

        Assert.Equal(expected, factory.GetPackData(random)!.Name);
    }

    /// <summary>Lists of the older form know the levels of slots only.</summary>
    [Fact]
    public void OldListsOfSkillsAreBroughtIntoThePresentForm()
    {
        BattleSharkSkillData[] skills = [.. "abc".Select(static name => new BattleSharkSkillData { Name = $"{name}" })];
        BattleSharkSkillDataList list = new() { slots = [new() { LevelSkillData = [.. skills[..2]] }, new() { LevelSkillData = [skills[2]] }] };

        list.ConverSlotsToSlotsWithSkillUnlockLevel();
        // Without a list of levels, each skill gets level 5. The second call below replaces these
        // with the levels given, one array to a slot.
        Assert.All(Levels(), static level => Assert.Equal(5, level));
        list.ConverSlotsToSlotsWithSkillUnlockLevel([[1, 40], [9]]);
        Assert.Equal([1, 40, 9], Levels());
        Assert.Equal([[skills[0], skills[1]], [skills[2]]], list.SkillDataList);
        // Slots and SkillDataList must show the same skills in the same grouping.
        Assert.Equal(list.SkillDataList, list.Slots.Select(static slot => slot.LevelSkillData));

        IEnumerable<int> Levels() => list.slotsWithSkillUnlockLevel.SelectMany(static slot => slot.SkillConfig).Select(static skill => skill.SkillUnlockLevel);
    }
}
