using System.Globalization;
using Dorvane.BaseGame.Core.Config;

namespace ZOLT;

/// <summary>An amount of one item: a cost, a reward or a holding. Items are values in memory and never stored.</summary>
public abstract class Item
{
    /// <summary>Prices in hard currency stand for this many units.</summary>
    public const float PriceRatio = 1000f;

    private long amount;
    private GameConfigCollection? gameConfigCollection;
    private ItemConfigItem? config;
    private ItemTypeConfigItem? typeConfig;

    public string ItemId { get; set; } = "";

    /// <summary>The id as a number; 0 when it is none.</summary>
    public int RealItemId =>
        int.TryParse(ItemId, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int id) ? id : 0;

    public string Name => config?.name ?? "NoConfigFound";

    /// <exception cref="ArgumentException">The amount is negative; the item keeps its old one.</exception>
    public long Amount
    {
        get => amount;
        set => amount = value >= 0 ? value : throw new ArgumentException("Negative item amount");
    }

    /// <summary>The tables that the item is bound to.</summary>
    public GameConfigCollection GameConfigCollection
    {
        get => gameConfigCollection ?? throw new InvalidOperationException($"Item {ItemId} is not bound to the tables");
        set => SetGameConfigCollection(value);
    }

    /// <summary>What picture or model shows the item.</summary>
    public string VisualId => GetVisualId();

    public string MainTypeName => GetMainTypeName();

    /// <summary>The item's row; null when the table lacks it.</summary>
    public ItemConfigItem? ItemRow => config;

    private ItemTypeConfigItem TypeConfig =>
        typeConfig ?? throw new InvalidOperationException($"Item {ItemId} has no item type");

    /// <summary>Looks up the item's rows, and whatever else its class needs.</summary>
    public void SetGameConfigCollection(GameConfigCollection collection)
    {
        gameConfigCollection = collection;
        config = collection.GetItemConfig().Get(ItemId);
        typeConfig = collection.GetItemTypeConfig().Get(ItemId);
        ResolveGameConfigCollection();
    }

    protected virtual void ResolveGameConfigCollection()
    {
    }

    protected virtual string GetVisualId() => config?.icon ?? "";

    protected virtual string GetMainTypeName() => TypeConfig.main_name;
}

/// <summary>Countable units that are held as a number.</summary>
public abstract class FungibleItem : Item;

/// <summary>Stands for something else and turns into it when it is granted.</summary>
public abstract class ConvertibleItem : Item;

/// <summary>Is about one particular thing.</summary>
public abstract class IdentifiableItem : Item;
