using Newtonsoft.Json;

namespace ZOLT.Server;

/// <summary>Tells anybody which products of the platform's store the shop sells. They are the same on every platform, and cost nothing.</summary>
internal sealed class StoreEndpoints(GameServices services)
{
    private readonly string products = JsonConvert.SerializeObject(services.Shop.Catalogue.data.offers.Values
        .Select(static offer => offer.iapCost?.bundleId).OfType<string>().Distinct()
        .Select(static id => new { id, type = "inapp", price = 0 }));

    public void Map(WebApplication app) => app.MapGet("/store/v2/packs.php", context =>
    {
        context.Response.ContentType = "application/json";
        return context.Response.WriteAsync(products);
    });
}
