namespace ZOLT;

/// <summary>Items that differ only by their id and by a number that is counted up.</summary>
/// <remarks>In its texts, {id} is an item's own id, {n} its number and {nn} the number in two digits.</remarks>
internal sealed class ItemFamily : IdRun
{
    /// <summary>The number of the first item.</summary>
    public int from { get; init; }

    public string name { get; init; } = "";

    public string type_obj { get; init; } = "";

    public string type_para { get; init; } = "";

    public string icon { get; init; } = "";

    public string quality { get; init; } = "";

    public List<ItemDesc> price { get; init; } = [];

    public IEnumerable<ItemConfigItem> Items() => Ids().Select((id, index) => new ItemConfigItem
    {
        id = id,
        name = Fill(name, id, from + index),
        type_id = id[..3],
        type_obj = Fill(type_obj, id, from + index),
        type_para = type_para,
        icon = Fill(icon, id, from + index),
        quality = Fill(quality, id, from + index),
        level_type = "0",
        required_level = 1,
        price = [.. price],
    });

    private static string Fill(string text, string id, int number) => text.Contains('{')
        ? text
            .Replace("{id}", id)
            .Replace("{nn}", number.ToString("00"))
            .Replace("{n}", number.ToString())
        : text;
}
