/*
 * Compares the keys of the built-in registry with those of the tables that ConfigGroupScript
 * builds, then calls the getters by reflection to list those that answer null.
 */
using Dorvane.BaseGame.Core.Config;

namespace ZOLT.Rules.Tests.Config;

public class TableSetTests
{
    [Fact]
    public void EveryTableThatAWorldHoldsIsBuiltIn() =>
        Assert.Equal(GameConfigRegistry.Instance.Tables.Keys.Order(), ConfigGroupScript.Init().Keys.Order());

    /// <summary>A getter with another table's key would quietly answer null.</summary>
    [Fact]
    public void EveryGetterFindsItsTable()
    {
        // Extension methods are static, so the target is null and the collection is the one
        // argument.
        IEnumerable<string> empty =
            from getter in typeof(GameConfigCollectionExtension).GetMethods()
            where getter.Name.EndsWith("Config") && getter.Invoke(null, [TestWorld.Configs]) is null
            select getter.Name;

        Assert.Empty(empty);
    }
}
