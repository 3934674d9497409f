using System.Globalization;

namespace ZOLT;

/// <summary>A species and the items that stand for it: a young shark, a grown shark and the recipe.</summary>
internal sealed class ItemSpecies
{
    /// <summary>The class digit, three zeros and a number of two digits.</summary>
    public string breed_id { get; init; } = "";

    public string name { get; init; } = "";

    /// <summary>The level of the young shark.</summary>
    public int level { get; init; } = 5;

    private int Class => breed_id[0] - '0';

    /// <summary>From 1 to 5; the species of a class are numbered by quality, apart from two late ones.</summary>
    private int Quality => int.Parse(breed_id.AsSpan(4), NumberStyles.None) switch
    {
        1 => 1,
        <= 3 => 2,
        <= 13 => 3,
        <= 25 or 41 or 47 => 4,
        _ => 5,
    };

    public ItemConfigItem Shark() => Item("301", Class, level);

    public ItemConfigItem GrownShark() => Item("301", Class + 3, 10 * Quality);

    public ItemConfigItem Recipe() => Item("303", Class, breed_id == "300041" ? 5 : null);

    private ItemConfigItem Item(string type, int block, int? parameter)
    {
        long coins = Quality switch { 1 => 25_000, 2 => 40_000, 3 => 50_000, 4 => 100_000, _ => 150_000 };
        return new ItemConfigItem
        {
            id = $"{type}{block}{breed_id[4..]}",
            name = name,
            type_id = type,
            type_obj = breed_id,
            type_para = parameter?.ToString() ?? "",
            icon = name,
            quality = Quality.ToString(),
            level_type = "0",
            required_level = 1,
            price = [new ItemDesc(ItemTypeConfig.Coin, coins), new ItemDesc(ItemTypeConfig.Diamond, 4 * coins)],
        };
    }
}
