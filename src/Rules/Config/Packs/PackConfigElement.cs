using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>One pack: its id and what it may give.</summary>
[SerializableDataClass]
public abstract class PackConfigElement : SerializableDataBase
{
    [SerializableDataField("id")]
    public string id { get; init; } = "";

    /// <summary>The pack's entries, in the order of the table.</summary>
    public abstract List<ItemDesc> GetItemDescs();
}

/// <summary>Gives every entry.</summary>
[SerializableDataClass]
public sealed class NormalPackConfigElement : PackConfigElement
{
    [SerializableDataField("items")]
    public List<ItemDesc> items { get; init; } = [];

    public override List<ItemDesc> GetItemDescs() => items;
}

/// <summary>Tries its entries one after the other, each with its own chance.</summary>
[SerializableDataClass]
public sealed class PossibilityPackConfigElement : PackConfigElement
{
    /// <summary>The most entries that one opening gives.</summary>
    [SerializableDataField("max_items")]
    public int max_items { get; init; }

    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("min_items")]
    public int min_items { get; init; }

    [SerializableDataField("items")]
    public List<PossibilityItemDesc> items { get; init; } = [];

    public override List<ItemDesc> GetItemDescs() => [.. items];
}

/// <summary>Gives a random number of different entries.</summary>
[SerializableDataClass]
public sealed class WeightPackConfigElement : PackConfigElement
{
    [SerializableDataField("max_items")]
    public int max_items { get; init; }

    [SerializableDataField("min_items")]
    public int min_items { get; init; }

    [SerializableDataField("items")]
    public List<WeightItemDesc> items { get; init; } = [];

    public override List<ItemDesc> GetItemDescs() => [.. items];
}

/// <summary>Gives the entries that the player chooses.</summary>
[SerializableDataClass]
public sealed class SelectablePackConfigElement : PackConfigElement
{
    [SerializableDataField("select_count")]
    public int select_count { get; init; }

    [SerializableDataField("items")]
    public List<ItemDesc> items { get; init; } = [];

    public override List<ItemDesc> GetItemDescs() => items;
}

/// <summary>An entry with its own chance.</summary>
[SerializableDataClass]
public sealed class PossibilityItemDesc : ItemDesc
{
    /// <summary>Percent.</summary>
    [SerializableDataField("possibility")]
    public int possibility { get; init; }
}

/// <summary>An entry with a weight, which no draw reads.</summary>
[SerializableDataClass]
public sealed class WeightItemDesc : ItemDesc
{
    /// <summary>Nothing reads it.</summary>
    [SerializableDataField("weight")]
    public int weight { get; init; }
}
