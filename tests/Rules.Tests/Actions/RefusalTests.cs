/*
 * Finds by reflection the classes derived from ZOLTActionException and checks that their codes
 * differ and that four messages keep their fixed codes.
 */
namespace ZOLT.Rules.Tests.Actions;

public sealed class RefusalTests
{
    /// <summary>Players report the number, and pages ask for it.</summary>
    [Fact]
    public void EveryRefusalHasANumberOfItsOwn()
    {
        // ToDictionary throws on a repeated key, so two refusals with the same Code fail here,
        // before a message is compared.
        Dictionary<int, ZOLTActionException> refusals = typeof(ZOLTActionException).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(ZOLTActionException)))
            .Select(type => (ZOLTActionException)Samples.Of(type))
            .ToDictionary(refusal => refusal.Code);
        Assert.Equal("Arena.chestCD must be positive value", refusals[0x10000A].Message);
        Assert.Equal("Can not create currency with item id:x", refusals[0x10000D].Message);
        Assert.Equal("No Familiy for x", refusals[0x100015].Message);
        Assert.Equal("No Breed for id:x", refusals[0x100019].Message);
    }
}
