namespace ZOLT;

/// <summary>An item that opens into other items.</summary>
public abstract class PackItem : ConvertibleItem
{
    private PackConfigElement? packConfig;

    public string PackConfigId { get; set; } = "";

    protected PackConfigElement PackConfig =>
        packConfig ?? throw new PackConfigNotExistException(PackConfigId, GetPackeType().ToString());

    public int SubItemsCount => PackConfig.GetItemDescs().Count;

    public abstract PackConfig.Type GetPackeType();

    /// <summary>A new item for each entry, in the order of the table.</summary>
    public List<Item> GetSubItems() => PackConfig.GetItemDescs().ConvertAll(GameConfigCollection.GetItemFactory().SpawnItem);

    public Item GetSubItem(int index) =>
        GameConfigCollection.GetItemFactory().SpawnItem(PackConfig.GetItemDescs()[index]);

    protected override void ResolveGameConfigCollection()
    {
        if (PackConfigId.Length > 0)
        {
            packConfig = GameConfigCollection.GetPackConfig().GetPack(GetPackeType(), PackConfigId);
        }
    }
}

/// <summary>Gives every entry.</summary>
public sealed class NormalPackItem : PackItem
{
    public override PackConfig.Type GetPackeType() => ZOLT.PackConfig.Type.NORMAL;
}

/// <summary>Gives a random number of different entries.</summary>
public sealed class WeightPackItem : PackItem
{
    public override PackConfig.Type GetPackeType() => ZOLT.PackConfig.Type.WEIGHT;

    public int GetMinItems() => ((WeightPackConfigElement)PackConfig).min_items;

    public int GetMaxItems() => ((WeightPackConfigElement)PackConfig).max_items;
}

/// <summary>Tries its entries one after the other, each with its own chance.</summary>
public sealed class PossibilityPackItem : PackItem
{
    public override PackConfig.Type GetPackeType() => ZOLT.PackConfig.Type.POSSIBILITY;

    public int GetMaxItems() => ((PossibilityPackConfigElement)PackConfig).max_items;

    /// <summary>Percent, in the order of the entries.</summary>
    public List<int> GetPossibilities() =>
        ((PossibilityPackConfigElement)PackConfig).items.ConvertAll(entry => entry.possibility);
}

/// <summary>Gives what the player chooses.</summary>
public sealed class SelectablePackItem : PackItem
{
    public override PackConfig.Type GetPackeType() => ZOLT.PackConfig.Type.SELECTABLE;

    public int GetSelectCount() => ((SelectablePackConfigElement)PackConfig).select_count;

    /// <summary>Whether a player may choose these item ids.</summary>
    public bool Allows(List<string>? selectList)
    {
        List<Item> offered = GetSubItems();
        return selectList?.Count == GetSelectCount() && selectList.TrueForAll(id => offered.Exists(entry => entry.ItemId == id));
    }
}
