using System.Globalization;
using Newtonsoft.Json.Linq;

namespace ZOLT;

/// <summary>Something that the platform's store sells: as the catalogue lists it, and with what the store says of it.</summary>
public sealed class StoreProduct
{
    /// <summary>Offers call it the bundle id.</summary>
    public string? id;
    public string? type;
    public string? itemtype;
    public string? title;
    public string? tier;
    public string? currency_iso;
    public float price;
    public string? description;

    /// <summary>The store's own record.</summary>
    public string? json;

    /// <summary>The price as pages show it.</summary>
    public string? formattedPrice;

    /// <summary>The store's details are merged in.</summary>
    public bool verified;
    public string? currency_sigle;

    private const float Micros = 1_000_000;

    public StoreProduct()
    {
    }

    /// <param name="details">The store's answer about one product.</param>
    public StoreProduct(string details)
    {
        JObject read = JObject.Parse(details);
        itemtype = Text(read, "itemType");
        id = Text(read, "sku");
        type = Text(read, "type");
        title = Text(read, "title");
        description = Text(read, "description");
        json = Text(read, "json");
        price = Number(read, "priceValue") ?? 0;
        currency_iso = Filled(Text(read, "currencyCode")) ?? Text(read, "currency_iso");
        ParseFromJson();
        formattedPrice ??= PlainPrice;
    }

    private string PlainPrice => $"{price}{currency_iso}";

    /// <returns>Null when the text is no list of products.</returns>
    public static StoreProduct[]? FromVarnixJson(string json) => JsonUtilityHelper.FromJsonArray<StoreProduct>(json);

    /// <summary>Takes price and currency from the store's own record, if there is one.</summary>
    public void ParseFromJson()
    {
        if (!string.IsNullOrEmpty(json))
        {
            JObject read = JObject.Parse(json);
            price = Number(read, "price_amount_micros") / Micros ?? price;
            currency_iso = Filled(Text(read, "price_currency_code")) ?? currency_iso;
            formattedPrice = Filled(Text(read, "price")) ?? PlainPrice;
        }
    }

    /// <summary>Takes over all that the store has said; where it is silent, the catalogue holds.</summary>
    public void Verify(StoreProduct other)
    {
        currency_iso = Filled(other.currency_iso) ?? currency_iso;
        description = Filled(other.description) ?? description;
        formattedPrice = Filled(other.formattedPrice) ?? formattedPrice;
        json = Filled(other.json) ?? json;
        tier = Filled(other.tier) ?? tier;
        title = Filled(other.title) ?? title;
        price = other.price == 0 ? price : other.price;
        itemtype = Filled(other.itemtype) ?? Filled(other.type) ?? itemtype;
        verified = true;
    }

    public override string ToString()
    {
        (string Name, object? Value)[] facts =
        [
            (nameof(id), id), (nameof(type), type), (nameof(title), title), (nameof(tier), tier), (nameof(currency_iso), currency_iso),
            (nameof(price), price), (nameof(description), description), (nameof(formattedPrice), formattedPrice), (nameof(verified), verified),
        ];
        return "Product:" + string.Concat(facts.Where(static fact => fact.Value is not null).Select(static fact => $" | {fact.Name}: {fact.Value}"));
    }

    private static string Text(JObject record, string key) => (string?)record[key] ?? "";

    private static string? Filled(string? text) => string.IsNullOrEmpty(text) ? null : text;

    private static float? Number(JObject record, string key) =>
        float.TryParse(Text(record, key), NumberStyles.Any, CultureInfo.InvariantCulture, out float number) ? number : null;
}
