/*
 * Checks that a specification builder applies and, or and not strictly from left to right. Each
 * case is a small text of words, which the test turns into builder calls with Fixed rules that
 * give a set answer.
 */
using Dorvane.BaseGame.Core.World;

namespace ZOLT.Rules.Tests.Specifications;

public sealed class SpecificationTests
{
    /// <summary>"x &amp; y", "x | y" and "!" stand for the steps of a chain, each about the whole chain before it.</summary>
    [Theory]
    [InlineData("0 | 1", true)]
    [InlineData("1 & 0", false)]
    [InlineData("1 & 0 | 1", true)]
    [InlineData("0 | 1 & 0", false)]
    [InlineData("1 & 0 !", true)]
    [InlineData("1 ! !", true)]
    public void RulesAreChainedInOrder(string chain, bool expected)
    {
        PlayerData player = TestWorld.Player();
        string[] words = chain.Split(' ');
        GameDataSpecificationBuilder<string> builder = new(player.GameConfigCollection, player);
        builder.Create((_, _) => new Fixed(words[0] == "1"));
        for (int i = 1; i < words.Length; i++)
        {
            // An operator reads its operand from the next word, and the operand itself then falls
            // through to the last arm. The lambdas share one i, so the builder has to call them
            // before the loop moves on.
            _ = words[i] switch
            {
                "&" => builder.Add((_, _) => new Fixed(words[i + 1] == "1")),
                "|" => builder.Or((_, _) => new Fixed(words[i + 1] == "1")),
                "!" => builder.Not(),
                _ => builder,
            };
        }

        Assert.Equal(expected, builder.GetSpecification()!.IsSatisfiedBy(""));
    }

    private sealed class Fixed(bool answer) : ISpecification<string>
    {
        public bool IsSatisfiedBy(string candidate) => answer;
    }
}
