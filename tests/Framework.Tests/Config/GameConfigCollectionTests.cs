/*
 * Checks how a GameConfigCollection fills, replaces and hands out its tables. Tables come in as a
 * dictionary, a list of DTOs or JSON representations; placing one rebuilds its lookups, while
 * derivatives are worked out only when resolveConfig is true. The Sum property shows this, as it
 * stays at -1 until SampleSum has been resolved.
 */
using Dorvane.BaseGame.Core.Config;

namespace Dorvane.BaseGame.Tests.Config;

public class GameConfigCollectionTests
{
    private const string Rows = "SampleRows";

    /// <summary>
    /// StaticSampleTable is registered beside its base class, yet the key must start with an empty
    /// SampleTable.
    /// </summary>
    private readonly GameConfigCollection collection =
        new(new GameConfigRegistry([typeof(StaticSampleTable), typeof(SampleTable), typeof(SampleSecretTable), typeof(SampleSum)]));

    private SampleTable Table => (SampleTable)collection.GetConfig(Rows);

    private int Sum => ((SampleSum)collection.GetDerivative("SampleSum")).Rows;

    [Fact]
    public void StartsWithAnEmptyTableOfTheSchemaClassForEveryKey()
    {
        Assert.Equal([Rows, "SampleSecrets"], collection.GetAllConfigKeys());
        Assert.Equal((typeof(SampleTable), Rows, 0), (Table.GetType(), Table.ConfigKey, Table.Elements.Count));
        Assert.Equal("0", collection.ConfigVersion);
    }

    [Fact]
    public void PlacingATableRebuildsLookupsAndLeavesDerivativesUntilAsked()
    {
        collection.LoadFromConfigDictionary(new Dictionary<string, GameConfigBase?> { [Rows] = new StaticSampleTable() }, false);
        // PostLoad ran once, and the derivative has not been resolved.
        Assert.Equal((1, -1), (Table.PostLoads, Sum));
        Assert.NotNull(Table.GetElement("a"));

        // Without a list no table changes; the call only resolves the derivatives.
        collection.LoadFromDTOList(null, resolveConfig: true);
        Assert.Equal(2, Sum);

        collection.LoadFromConfigDictionary(new Dictionary<string, GameConfigBase?> { [Rows] = null, ["Other"] = new SampleTable() }, false);
        // Null puts an empty table in place, which gets its own PostLoad, and a key outside the
        // registry is ignored.
        Assert.Equal((0, 1), (Table.Elements.Count, Table.PostLoads));
        Assert.Null(collection.TryGetConfig("Other"));
    }

    [Fact]
    public void ASentListWithARepeatedKeyChangesNothingAndAnUnreadableTableLeavesTheHeldOne()
    {
        SampleTable held = Table;
        GameConfigDTO sent = new() { Key = Rows, GameConfig = new StaticSampleTable() };

        // The repeated key must be noticed before the first table is placed, or the held one would
        // already be gone.
        Assert.ThrowsAny<ArgumentException>(() => collection.LoadFromDTOList([sent, sent], true));
        Assert.Same(held, Table);
        collection.LoadFromDTOList([new GameConfigDTO { Key = Rows }], true);
        Assert.Same(held, Table);
        collection.LoadFromDTOList([sent], true);
        Assert.Equal(2, Sum);
    }

    [Fact]
    public void WhatLeavesTheServerComesBackFieldByField()
    {
        collection.LoadFromConfigDictionary(new Dictionary<string, GameConfigBase?> { [Rows] = new StaticSampleTable() }, false);
        // SampleSecrets is marked IGameConfigServerOnly and is not sent, while the signatures
        // below cover both tables.
        JsonRepresentation sent = Assert.Single(collection.GetJsonRepresentation());
        Assert.Equal(2, collection.GetSignatures().Count);

        // A representation without content empties the table but keeps its key, unlike a DTO
        // without a table, which leaves the held one.
        collection.LoadFromJsonRepresentation([new JsonRepresentation { Key = Rows }], false);
        Assert.Equal((0, Rows), (Table.Elements.Count, Table.ConfigKey));

        collection.LoadFromJsonRepresentation([sent], resolveConfig: true);
        Assert.Equal((2, sent.Signature), (Sum, Table.GetSignature()));
    }
}
