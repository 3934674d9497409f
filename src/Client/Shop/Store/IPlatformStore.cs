using Newtonsoft.Json;
using Vantor;

namespace ZOLT;

/// <summary>How a purchase has ended: paid, given up by the player, or failed.</summary>
/// <param name="Error">What the player is told; null when nothing went wrong.</param>
/// <param name="OrderId">The store's own name for what was paid.</param>
public sealed record StoreOutcome(bool IsPaid, string? Error = null, string OrderId = "");

/// <summary>The platform's store, where players pay with money.</summary>
public interface IPlatformStore
{
    /// <summary>Asks for the store's own words on the catalogue's products; those that it does not know are left out.</summary>
    /// <param name="failed">Hears why the store cannot be asked.</param>
    void FindProducts(IReadOnlyList<StoreProduct> products, Action<IReadOnlyList<StoreProduct>> found, Action<string> failed);

    /// <summary>Lets the player pay.</summary>
    void Purchase(StoreProduct product, Action<StoreOutcome> ended);
}

/// <summary>A store in which everything is free. It stands in where the platform has none.</summary>
/// <remarks>It can also be slow, fail and be left by the player, as stores are.</remarks>
public sealed class FreeStore(GameEngine engine) : IPlatformStore
{
    /// <summary>Reported instead of any answer.</summary>
    public string? Error { get; set; }

    /// <summary>The player leaves every purchase without paying.</summary>
    public bool Cancels { get; set; }

    /// <summary>Seconds until it answers.</summary>
    public float Delay { get; set; }

    public void FindProducts(IReadOnlyList<StoreProduct> products, Action<IReadOnlyList<StoreProduct>> found, Action<string> failed) =>
        StandInDelay.Run(engine, Delay, () =>
    {
        if (Error is { } error)
        {
            failed(error);
        }
        else
        {
            string json = JsonConvert.SerializeObject(new { price = LumentaLocalization.TryGet("IAP_FREE") });
            foreach (StoreProduct product in products)
            {
                product.Verify(new StoreProduct(JsonConvert.SerializeObject(new { sku = product.id, product.type, json })));
            }

            found(products);
        }
    });

    public void Purchase(StoreProduct product, Action<StoreOutcome> ended) =>
        StandInDelay.Run(engine, Delay, () => ended(new StoreOutcome(IsPaid: Error is null && !Cancels, Error, $"free-{Guid.NewGuid():N}")));
}
