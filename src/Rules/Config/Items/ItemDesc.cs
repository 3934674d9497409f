using System.Globalization;
using Dorvane.BaseGame.SerializableData;

namespace ZOLT;

/// <summary>One stack of one item: a reward, a cost or a price.</summary>
[SerializableDataClass("ItemDesc")]
public class ItemDesc : SerializableDataBase
{
    public ItemDesc()
    {
    }

    public ItemDesc(string id, long amount)
    {
        this.id = id;
        this.amount = amount;
    }

    /// <summary>The item's id; null only in a record that was built empty.</summary>
    [SerializableDataField("id")]
    public string id { get; init; } = null!;

    [SerializableDataField("amount")]
    public long amount { get; init; }

    /// <summary>The id as a number, 0 when it is none.</summary>
    public int IdAsInt =>
        int.TryParse(id, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int number) ? number : 0;
}
