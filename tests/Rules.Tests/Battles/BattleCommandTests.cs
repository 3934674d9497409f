/*
 * Makes a sample of each concrete BattleCommand by reflection to check that no two share a type,
 * and checks which result a virtual battle derives from its rounds.
 */
namespace ZOLT.Rules.Tests.Battles;

public sealed class BattleCommandTests
{
    /// <summary>Whoever listens to a battle tells commands apart by their type.</summary>
    [Fact]
    public void EveryCommandHasATypeOfItsOwn()
    {
        // ToDictionary throws when a type occurs twice. Abstract classes are left out because no
        // object can be made of them.
        Dictionary<BattleCommand.eType, BattleCommand> commands = typeof(BattleCommand).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(BattleCommand)) && !type.IsAbstract)
            .Select(type => (BattleCommand)Samples.Of(type))
            .ToDictionary(command => command.Type);
        Assert.IsType<BattleHitVisualCommand>(commands[BattleCommand.eType.HIT_VISUAL]);
        Assert.IsType<BattleAttackBreakCommand>(commands[BattleCommand.eType.ATTACK_BREAK]);
    }

    [Theory]
    [InlineData(2, 1, "win")]
    [InlineData(1, 2, "lose")]
    [InlineData(2, 2, "draw")]
    public void AVirtualBattleEndsLikeAnyOther(int won, int lost, string result) =>
        Assert.Equal(result, new BattleVirtualEndCommand(won, lost).Result);
}
