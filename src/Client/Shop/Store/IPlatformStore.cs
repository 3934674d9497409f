namespace ZOLT;

public sealed record StoreProduct(string Id, string FormattedPrice, float Price = 0, string CurrencyCode = "");

/// <summary>The platform's store, where players pay with money.</summary>
public interface IPlatformStore
{
    /// <summary>Asks for the store's own words on some products; those that it does not know are left out.</summary>
    void FindProducts(IEnumerable<string> ids, Action<IReadOnlyList<StoreProduct>> found);

    /// <summary>Lets the player pay.</summary>
    /// <param name="ended">Hears why nothing was paid, or null.</param>
    void Purchase(StoreProduct product, Action<string?> ended);
}

/// <summary>A store in which everything is free. It stands in where the platform has none.</summary>
public sealed class FreeStore : IPlatformStore
{
    public void FindProducts(IEnumerable<string> ids, Action<IReadOnlyList<StoreProduct>> found) =>
        found([.. ids.Select(static id => new StoreProduct(id, LumentaLocalization.TryGet("IAP_FREE")))]);

    public void Purchase(StoreProduct product, Action<string?> ended) => ended(null);
}
