namespace ZOLT;

/// <summary>A currency of the wallet.</summary>
public sealed class Currency : FungibleItem;

/// <summary>Experience of the player.</summary>
public sealed class ExpItem : FungibleItem
{
    public ExpItem() => ItemId = ItemTypeConfig.Exp;

    /// <summary>The levels that the experience counts towards.</summary>
    public PlayerLevelConfig? PlayerLevelConfig { get; private set; }

    protected override void ResolveGameConfigCollection() => PlayerLevelConfig = GameConfigCollection.GetPlayerLevelConfig();
}

/// <summary>Goods that are kept in the storage.</summary>
public abstract class StorageItem : FungibleItem;

public sealed class Food : StorageItem;

public sealed class SeaMaterial : StorageItem;
